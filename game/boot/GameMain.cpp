#include "game/boot/GameMain.hpp"

#include "engine/core/Clock.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Helps.hpp"

namespace Control {

using Global::Debugger;
using Global::SysDefine;
using Network::NetManager;

void GameMain::Start() {
  HOTFIX(this);
  SysDefine::gameMain = this;
  auto& platform = Engine::Platform::Shared();
  platform.onPause.Add({this, &GameMain::OnApplicationPause});
  platform.onQuit.Add({this, &GameMain::OnApplicationQuit});
  SDKManager::Instance().Init();
  StartRoutine(NetUpdate());
  Global::SysHelper::InitGame();
}

void GameMain::Destroyed() {
  HOTFIX(this);
  auto& platform = Engine::Platform::Shared();
  platform.onPause.Remove({this, &GameMain::OnApplicationPause});
  platform.onQuit.Remove({this, &GameMain::OnApplicationQuit});
}

Engine::Routine GameMain::NetUpdate() {
  HOTFIX_TASK(this);
  for (;;) {
    co_await Engine::EndOfFrame();
    NetManager::Update();
  }
}

void GameMain::OnApplicationPause(bool pause) {
  HOTFIX(this, pause);
  const double now = Engine::Clock::Shared().Real();
  if (pause) {
    lastAppPauseTime = now;
    return;
  }
  if (!NetManager::CheckSendMsg()) return Global::SysHelper::RestartGame();
  if (now - lastAppPauseTime < SysDefine::APP_PAUSE_LIMIT_TIME) return;
  // The server closes the connection then, and the game starts anew.
  Model::PlayerKernalData::GetInstance().isLogout = true;
  Network::Net_Helps::SendLogout();
  Debugger::Log("后台运行时间太长切回登录");
}

void GameMain::OnApplicationQuit() {
  HOTFIX(this);
  Debugger::Log("程序退出处理：");
  NetManager::Close();
}

}  // namespace Control
