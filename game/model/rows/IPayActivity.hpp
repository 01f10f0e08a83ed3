#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "pay_activity".
struct IPayActivity {
  static constexpr const char* TABLE = "pay_activity";

  std::int32_t id = 0;
  std::int32_t act_type = 0;
  std::int32_t condition = 0;
  std::vector<std::vector<std::int64_t>> award;
  std::string desc;
  std::int32_t no_progress = 0;
};

}  // namespace Model
