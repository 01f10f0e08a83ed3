#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "dungeon_buff".
struct IDungeonBuff {
  static constexpr const char* TABLE = "dungeon_buff";

  std::int32_t id = 0;
  std::string icon;
  std::string desc;
  std::string name;
  std::vector<std::int32_t> affect;
  std::int32_t suits = 0;
  std::vector<std::vector<std::int32_t>> with;
};

}  // namespace Model
