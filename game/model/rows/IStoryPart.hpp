#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "story_part".
struct IStoryPart {
  static constexpr const char* TABLE = "story_part";

  std::int32_t id = 0;
  std::string background;
  std::int32_t enter_effect = 0;
  std::int32_t exit_effect = 0;
  std::vector<std::int32_t> dialogues;
  float bg_alpha = 0;
};

}  // namespace Model
