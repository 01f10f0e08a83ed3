#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "online_award".
struct IOnlineAward {
  static constexpr const char* TABLE = "online_award";

  std::int32_t id = 0;
  std::int32_t time = 0;
  std::vector<std::int32_t> award;
};

}  // namespace Model
