/*
 * Plain data for one row without lists; copying it copies its three strings as well.
 */
#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "story_dialogue".
struct IStoryDialogue {
  static constexpr const char* TABLE = "story_dialogue";

  std::int32_t id = 0;
  std::string name;
  std::string content;
  std::int32_t content_position = 0;
  std::int32_t position = 0;
  std::int32_t enter_effect = 0;
  std::int32_t exit_effect = 0;
  std::string picture;
  std::int32_t flip = 0;
  std::int32_t isAside = 0;
  // The row's only float, which starts at 0 like the integers.
  float size = 0;
};

}  // namespace Model
