#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "chapter_event".
struct IChapterEvent {
  static constexpr const char* TABLE = "chapter_event";

  std::int32_t id = 0;
  std::string name;
  std::string desc;
  std::vector<std::string> item;
  std::vector<std::string> result;
  std::vector<std::vector<std::int32_t>> reward;
};

}  // namespace Model
