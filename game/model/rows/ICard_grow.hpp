/*
 * Plain data for one level: lists first, then the same run of values as in ICard, from sale_time
 * to abuse_damage.
 */
#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "card_grow".
struct ICard_grow {
  static constexpr const char* TABLE = "card_grow";

  // Stands where many other rows have an id.
  std::int32_t level = 0;
  std::vector<std::int32_t> revolution;
  std::vector<std::int32_t> lvlup_cost;
  // One level deeper than lvlup_cost: break_cost[0] is itself a list, so a number takes two
  // indexes.
  std::vector<std::vector<std::int32_t>> break_cost;
  // These values are 32-bit, so a sum over many levels needs a wider type if it can pass
  // 2147483647.
  std::int32_t sale_time = 0;
  std::int32_t order_time = 0;
  std::int32_t cook_speed = 0;
  std::int32_t tips_rate = 0;
  std::int32_t move_speed = 0;
  std::int32_t collect_time = 0;
  std::int32_t collect_limit = 0;
  std::int32_t power = 0;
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
  std::vector<std::vector<std::int32_t>> attribution;
};

}  // namespace Model
