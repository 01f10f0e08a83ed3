#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "announcement".
struct IAnnouncement {
  static constexpr const char* TABLE = "announcement";

  std::int32_t id = 0;
  std::string title;
  std::string content;
};

}  // namespace Model
