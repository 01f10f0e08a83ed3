#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "survey".
struct ISurvey {
  static constexpr const char* TABLE = "survey";

  std::int32_t id = 0;
  std::string question;
  std::int32_t q_type = 0;
  std::vector<std::string> section;
  std::int32_t not_null = 0;
};

}  // namespace Model
