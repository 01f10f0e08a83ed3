/*
 * Builds, hands out and ends the script environment, and runs chunks and functions in it. When a
 * script requires a module, CustomLoader answers from _dicLuaFileArray, or else reads the bundle
 * and stores the text there. The constructor already creates an environment; after DisposeLuaEnv,
 * CreateLuaEnv has to be called before scripts can run again.
 */
#include "game/foundation/LuaHelper.hpp"

#include "engine/core/Asset.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/script/modules/NativeModules.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/ui/UI_Define.hpp"

namespace LuaFW {

LuaHelper& LuaHelper::GetInstance() {
  HOTFIX_RETURN(LuaHelper&);
  static LuaHelper _Instance;
  return _Instance;
}

LuaHelper::LuaHelper() {
  HOTFIX(this);
  CreateLuaEnv();
}

// Defined here because the header only declares Engine::Lua, and unique_ptr needs the full type to
// delete it.
LuaHelper::~LuaHelper() = default;

Engine::Lua* LuaHelper::GetLuaEnv() const {
  HOTFIX_RETURN(Engine::Lua*, this);
  if (!_luaEnv) Global::Debugger::LogError("获取 lua 环境失败，请检查！");
  return _luaEnv.get();
}

void LuaHelper::CreateLuaEnv() {
  HOTFIX(this);
  // A second call replaces the environment but leaves the cached sources, which only DisposeLuaEnv
  // clears.
  _luaEnv = std::make_unique<Engine::Lua>();
  _luaEnv->AddLoader([this](const std::string& module) { return CustomLoader(module); });
  _luaEnv->AddModule("pb", Engine::OpenPb);
  _luaEnv->AddModule("rapidjson", Engine::OpenRapidJson);
}

void LuaHelper::DisposeLuaEnv() {
  HOTFIX(this);
  // Emptied so that the next environment reads its modules from the bundle again.
  _dicLuaFileArray.clear();
  UIFW::UI_Define::sys_language = nullptr;  // read from its tables
  _luaEnv.reset();
}

void LuaHelper::DoString(const std::string& chunk, const std::string& chunkName,
                         const Engine::LuaTable& env) {
  HOTFIX(this, chunk, chunkName, env);
  // Without an environment the chunk is skipped; GetLuaEnv has logged that by then.
  if (auto* lua = GetLuaEnv()) lua->Run(chunk, chunkName, env);
}

std::optional<std::string> LuaHelper::GetLuaFileArray(const std::string& fileName) const {
  HOTFIX_RETURN(std::optional<std::string>, this, fileName);
  const auto found = _dicLuaFileArray.find(fileName);
  if (found == _dicLuaFileArray.end()) return {};
  return found->second;
}

std::vector<Engine::Any> LuaHelper::CallLuaFunction(const std::string& luaScriptName,
                                                    const std::string& luaMethodName,
                                                    const std::vector<Engine::Any>& args) {
  HOTFIX_RETURN(std::vector<Engine::Any>, this, luaScriptName, luaMethodName, args);
  auto* lua = GetLuaEnv();
  return lua ? lua->Call(luaScriptName, luaMethodName, args) : std::vector<Engine::Any>();
}

std::optional<std::string> LuaHelper::CustomLoader(const std::string& fileName) {
  HOTFIX_RETURN(std::optional<std::string>, this, fileName);
  if (auto known = GetLuaFileArray(fileName)) return known;
  using namespace AssetBundleFW;
  const auto file = AssetBundleMgr::GetInstance().LoadAssetTextAsset(AB_Define::AB_LUA_FILES,
                                                                     fileName + ".lua.txt", false, nullptr);
  // A miss isn't remembered, so the next require looks in the bundle again.
  if (!file) return {};
  return _dicLuaFileArray[fileName] = std::move(file->text);
}

}  // namespace LuaFW
