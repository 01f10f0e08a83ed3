#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "npc_spawn".
struct INPCSpawn {
  static constexpr const char* TABLE = "npc_spawn";

  std::int32_t id = 0;
  std::vector<std::vector<std::int32_t>> condition;
  std::vector<std::int32_t> time;
  std::int32_t max = 0;
  std::vector<std::vector<std::int32_t>> npc_group;
};

}  // namespace Model
