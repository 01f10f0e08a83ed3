#pragma once
#include <filesystem>
#include <memory>
#include <rapidjson/document.h>
#include <string>

struct lua_State;

namespace Pack {

/// Where everything comes from and goes to.
struct Folders {
  std::filesystem::path content;  // of the repository
  std::filesystem::path tools;    // the packer's own scripts
  std::filesystem::path rows;     // headers of the config rows
  std::filesystem::path schemas;  // the file of packed message schemas
  std::filesystem::path font;     // a font file with Han characters; none in tests
  std::filesystem::path out;
};

/// Runs the packer's own scripts and those of the content, and hands their results over as plain data.
class Script {
 public:
  /// Scripts know the folders `content` and `rows`, `files(folder)` and `exists(path)`; and by its name the
  /// function that another of the packer's scripts returns.
  explicit Script(const Folders& folders);

  /// Calls the function that the packer's script `name` returns. Throws with the script's message.
  rapidjson::Document Call(const std::string& name);

 private:
  std::unique_ptr<lua_State, void (*)(lua_State*)> lua;
};

}  // namespace Pack
