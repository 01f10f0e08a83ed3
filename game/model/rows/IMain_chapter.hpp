#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "main_chapter".
struct IMain_chapter {
  static constexpr const char* TABLE = "main_chapter";

  std::int32_t chap_id = 0;
  std::string chap_name;
  std::string map;
  std::int32_t recommed = 0;
  std::vector<std::int32_t> push_cost;
  std::vector<std::int32_t> push_award;
  std::vector<std::int32_t> award_grade;
  std::int32_t story_id = 0;
  std::vector<std::int32_t> battle_cost;
  std::vector<std::int32_t> battle_award;
  std::int32_t moster_id = 0;
  std::string battle_scene;
  std::vector<std::string> Q_Pre;
  std::string map_pic;
  std::int32_t end_story = 0;  // told after the duel
  std::string page;            // the dish on the page that its friend has kept
};

}  // namespace Model
