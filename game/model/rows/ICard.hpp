/*
 * Describes one card: texts and picture names first, then a long run of whole numbers, then mostly
 * lists. That run, from sale_time to abuse_damage, recurs in ICard_grow with the same names and
 * order, but there it belongs to a level.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "card".
struct ICard {
  static constexpr const char* TABLE = "card";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::string icon2;
  std::string half_pic;
  std::string picture;
  std::int32_t color = 0;
  std::int32_t card_type = 0;
  std::string good_at;
  std::string desc;
  std::int32_t skill = 0;
  // The type fixes no length for the inner lists, so check it before reading an element.
  std::vector<std::vector<std::int32_t>> talk;
  std::vector<std::vector<std::int32_t>> favor_stroy;
  std::vector<std::vector<std::int32_t>> interaction;
  std::vector<std::vector<std::int32_t>> interaction_area;
  // A 0 here can also mean that nothing was filled in, as it is the default.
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
  // The run shared with ICard_grow ends above; this has no counterpart there.
  std::int32_t grow_rate = 0;
  std::int32_t like = 0;
  std::vector<std::int32_t> customer;
  std::string prefab;
  std::int32_t talent = 0;
  std::vector<std::int32_t> skill_group;
  std::vector<std::vector<std::string>> standby_dia;
  std::int32_t interval = 0;
  // Has the same shape in ICard_grow.
  std::vector<std::vector<std::int32_t>> attribution;
  std::vector<std::string> voice;
  std::string solo_talk;
  std::string Q_picture;
};

}  // namespace Model
