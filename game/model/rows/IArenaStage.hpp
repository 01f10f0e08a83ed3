/*
 * Plain data for one arena stage, with separate reward lists for a win and a loss.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "arena_stage".
struct IArenaStage {
  static constexpr const char* TABLE = "arena_stage";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::int32_t stage = 0;
  std::string stage_name;
  std::int32_t star = 0;
  std::int32_t lvlUp = 0;
  std::int32_t front_stage = 0;
  std::int32_t decrease = 0;
  std::vector<std::int32_t> award;
  std::vector<std::int32_t> robot;
  // Nested and 64-bit, unlike the flat 32-bit award above, so they need different reading code.
  std::vector<std::vector<std::int64_t>> win_award;
  std::vector<std::vector<std::int64_t>> lose_award;
};

}  // namespace Model
