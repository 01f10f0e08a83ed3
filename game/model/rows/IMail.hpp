#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "mail".
struct IMail {
  static constexpr const char* TABLE = "mail";

  std::int32_t id = 0;
  std::string from;
  std::string title;
  std::string content;
  std::vector<std::vector<std::int64_t>> items;
  std::int32_t mail_date = 0;
};

}  // namespace Model
