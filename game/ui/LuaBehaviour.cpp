#include "game/ui/LuaBehaviour.hpp"

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {
namespace {

void Call(const std::function<void()>& function) {
  if (function) function();
}

}  // namespace

double LuaBehaviour::lastGCTime = 0;

void LuaBehaviour::SetLuaBehaviour(const std::string& module) {
  HOTFIX(this, module);
  auto& helper = LuaFW::LuaHelper::GetInstance();
  const auto source = helper.GetLuaFileArray(module);
  if (!source) return Global::Debugger::LogError("no script has required the form's module " + module);
  auto& lua = *helper.GetLuaEnv();
  scriptEnv = lua.NewScope();
  scriptEnv.Set("self", this);
  lua.Run(*source, module, scriptEnv);
  luaInit = scriptEnv.Function<void()>("Init");
  luaOnEnable = scriptEnv.Function<void()>("OnEnable");
  luaStart = scriptEnv.Function<void()>("Start");
  luaUpdate = scriptEnv.Function<void()>("Update");
  luaOnDisable = scriptEnv.Function<void()>("OnDisable");
  luaOnDestroy = scriptEnv.Function<void()>("OnDestroy");
  Call(luaInit);
}

void LuaBehaviour::Shown() {
  HOTFIX(this);
  Call(luaOnEnable);
}

void LuaBehaviour::Start() {
  HOTFIX(this);
  Call(luaStart);
}

void LuaBehaviour::Update() {
  HOTFIX(this);
  Call(luaUpdate);
  const double now = Engine::Clock::Shared().Game();
  if (now - lastGCTime <= GCInterval) return;
  if (auto* lua = LuaFW::LuaHelper::GetInstance().GetLuaEnv()) lua->Tick();
  lastGCTime = now;
}

void LuaBehaviour::Hidden() {
  HOTFIX(this);
  Call(luaOnDisable);
}

void LuaBehaviour::Destroyed() {
  HOTFIX(this);
  Call(luaOnDestroy);
  luaInit = luaOnEnable = luaStart = luaUpdate = luaOnDisable = luaOnDestroy = nullptr;
  scriptEnv = {};
}

/// It is listed under another name than its class's.
void LuaBehaviour::OnClickExit() {
  HOTFIX(this);
  UIHelps::ReturnUpPage();
}

}  // namespace UIFW
