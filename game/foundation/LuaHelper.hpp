#pragma once
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/reflect/Any.hpp"
#include "engine/reflect/LuaTable.hpp"

namespace Engine {
class Lua;
}

namespace LuaFW {

/// Owns the game's one script environment. Scripts require their modules from the bundle of Lua files.
class LuaHelper {
 public:
  static LuaHelper& GetInstance();
  LuaHelper(const LuaHelper&) = delete;
  ~LuaHelper();

  /// None, with a log line, between the end of one environment and the next.
  Engine::Lua* GetLuaEnv() const;
  void CreateLuaEnv();
  void DisposeLuaEnv();

  /// With a table, the chunk's globals are that table's fields.
  void DoString(const std::string& chunk, const std::string& chunkName, const Engine::LuaTable& env = {});
  /// The source of a module that was required already.
  std::optional<std::string> GetLuaFileArray(const std::string& fileName) const;
  std::vector<Engine::Any> CallLuaFunction(const std::string& luaScriptName, const std::string& luaMethodName,
                                           const std::vector<Engine::Any>& args);

 private:
  LuaHelper();
  std::optional<std::string> CustomLoader(const std::string& fileName);

  std::unique_ptr<Engine::Lua> _luaEnv;
  std::unordered_map<std::string, std::string> _dicLuaFileArray;
};

}  // namespace LuaFW
