/*
 * Plain data for one business event: its texts, its choices and lists for the ways it can end.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "business_event".
struct IBusiness_event {
  static constexpr const char* TABLE = "business_event";

  std::int32_t id = 0;
  std::int32_t event_type = 0;
  std::string name;
  std::string event_icon;
  std::string text;
  // Each entry is a list of strings, while choice_result holds plain numbers; nothing here keeps
  // the two equal in length.
  std::vector<std::vector<std::string>> choice;
  std::vector<std::int32_t> choice_result;
  std::vector<std::vector<std::string>> dialogue;
  std::vector<std::string> buff_tips;
  std::int32_t monster_id = 0;
  std::vector<std::int32_t> succeed_bonus;
  std::vector<std::int32_t> buff_bonus;
  std::vector<std::int32_t> failed_bonus;
  std::string battle_scene;
  std::vector<std::int32_t> event_cost;
  std::string npc;
};

}  // namespace Model
