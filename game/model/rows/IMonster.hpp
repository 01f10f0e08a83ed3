/*
 * Plain data for one row; its rates and damages are whole numbers that start at 0, so a fraction
 * can't be held in them.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "monster".
struct IMonster {
  static constexpr const char* TABLE = "monster";

  // The row's number is monster_id, not id as in INPC.
  std::int32_t monster_id = 0;
  std::string monster_name;
  // Strings, while skill_group below holds integers, so code written for one list doesn't fit the
  // other.
  std::vector<std::string> monster_group;
  std::vector<std::int32_t> skill_group;
  std::int32_t power_hp = 0;
  std::int32_t warrior = 0;
  std::int32_t king = 0;
  std::int32_t wisdom = 0;
  std::int32_t speed = 0;
  std::int32_t hedge = 0;
  std::int32_t defense = 0;
  std::int32_t crit_rate = 0;
  std::int32_t crit_damage = 0;
  std::int32_t reflex_rate = 0;
  std::int32_t reflex_damage = 0;
  std::int32_t recover_damage = 0;
  std::int32_t vam_rate = 0;
  std::int32_t vam_damage = 0;
  std::int32_t hedge_ignore = 0;
  std::int32_t defense_ignore = 0;
  std::int32_t reflex_ignore = 0;
  std::int32_t abuse_damage = 0;
  std::string camp;
  std::string icon;
  std::vector<std::int32_t> scale;
};

}  // namespace Model
