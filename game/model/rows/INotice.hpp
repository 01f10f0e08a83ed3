#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "notice".
struct INotice {
  static constexpr const char* TABLE = "notice";

  std::int32_t id = 0;
  std::int32_t type = 0;
  std::int32_t item_id = 0;
  std::string title;
  std::string content;
  std::string desc;
};

}  // namespace Model
