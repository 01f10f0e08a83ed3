#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "random_notice".
struct IRandomNotice {
  static constexpr const char* TABLE = "random_notice";

  std::int32_t id = 0;
  std::int32_t time = 0;
  std::vector<std::int32_t> notices;
};

}  // namespace Model
