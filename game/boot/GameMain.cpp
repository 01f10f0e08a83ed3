#include "game/boot/GameMain.hpp"

#include "engine/platform/Platform.hpp"
#include "engine/script/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/network/NetManager.hpp"

namespace Control {

using Network::NetManager;

void GameMain::Start() {
  HOTFIX(this);
  Global::SysDefine::gameMain = this;
  Engine::Platform::Shared().onQuit.Add({this, &GameMain::OnApplicationQuit});
  StartRoutine(NetUpdate());
}

void GameMain::Destroyed() {
  HOTFIX(this);
  Engine::Platform::Shared().onQuit.Remove({this, &GameMain::OnApplicationQuit});
}

Engine::Routine GameMain::NetUpdate() {
  HOTFIX_TASK(this);
  for (;;) {
    co_await Engine::EndOfFrame();
    NetManager::Update();
  }
}

void GameMain::OnApplicationQuit() {
  HOTFIX(this);
  Global::Debugger::Log("程序退出处理：");
  NetManager::Close();
}

}  // namespace Control
