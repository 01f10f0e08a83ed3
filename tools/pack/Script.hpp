#pragma once
#include <filesystem>
#include <memory>
#include <rapidjson/document.h>
#include <string>

struct lua_State;

namespace Pack {

/// Runs the packer's own scripts and those of the content, and hands their results over as plain data.
class Script {
 public:
  /// Scripts see the content's folder as `content`, the packer's as `tools`, `files(folder)` and
  /// `exists(path)`.
  Script(const std::filesystem::path& content, const std::filesystem::path& tools);

  /// Calls the function that the packer's script `name` returns, and gives its result. Throws with the
  /// script's message. The result lives until the next call of the same script object's methods ends.
  rapidjson::Document Call(const std::string& name, const std::string& argument = {});

 private:
  std::unique_ptr<lua_State, void (*)(lua_State*)> lua;
  std::filesystem::path tools;
};

}  // namespace Pack
