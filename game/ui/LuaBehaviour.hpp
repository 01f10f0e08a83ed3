#pragma once
#include <functional>
#include <string>

#include "engine/reflect/LuaTable.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace UIFW {

/// A form written in Lua. The module runs in a table of its own, where it finds this form as `self`, and may
/// define the functions Init, OnEnable, Start, Update, OnDisable and OnDestroy.
class LuaBehaviour final : public BaseUIForm {
 public:
  /// Runs the module, which must have been required before, and then its Init.
  void SetLuaBehaviour(const std::string& module);

 protected:
  void Shown() override;
  void Start() override;
  void Update() override;
  void Hidden() override;
  void Destroyed() override;
  void OnClickExit() override;

 private:
  static constexpr float GCInterval = 1;  // seconds
  static double lastGCTime;               // all forms tick the environment together
  Engine::LuaTable scriptEnv;
  std::function<void()> luaInit, luaOnEnable, luaStart, luaUpdate, luaOnDisable, luaOnDestroy;
};

}  // namespace UIFW
