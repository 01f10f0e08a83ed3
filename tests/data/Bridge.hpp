#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/script/Lua.hpp"

/// The codec as the game reaches it: typed functions of a script environment.
class Bridge {
 public:
  Bridge();
  std::string Encode(const std::string& message, const std::string& json) const;
  std::string Decode(const std::string& message, std::string_view bytes) const;
  /// What a chunk returns, as text.
  std::string Run(const std::string& chunk);

 private:
  using Bytes = std::vector<std::uint8_t>;
  Engine::Lua lua;
  std::function<Bytes(std::string, std::string)> encode;
  std::function<std::string(std::string, Bytes)> decode;
};

/// The packed schemas that the build has made.
std::string PackedSchemas();
