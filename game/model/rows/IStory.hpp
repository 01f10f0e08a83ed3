#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "story".
struct IStory {
  static constexpr const char* TABLE = "story";

  std::int32_t id = 0;
  std::string name;
  std::vector<std::int32_t> parts;
  std::int32_t isRepeat = 0;
};

}  // namespace Model
