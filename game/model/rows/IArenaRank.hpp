#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "arena_rank".
struct IArenaRank {
  static constexpr const char* TABLE = "arena_rank";

  std::int32_t id = 0;
  std::string name;
  std::vector<std::int32_t> rank;
  std::vector<std::int32_t> award;
  std::int32_t mail_id = 0;
};

}  // namespace Model
