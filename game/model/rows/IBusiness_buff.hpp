#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "business_buff".
struct IBusiness_buff {
  static constexpr const char* TABLE = "business_buff";

  std::int32_t id = 0;
  std::string desc;
  std::int32_t buff_type = 0;
  std::int32_t effect = 0;
  std::int32_t accu_or_not = 0;
  std::int32_t time = 0;
};

}  // namespace Model
