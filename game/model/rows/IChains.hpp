#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "chains".
struct IChains {
  static constexpr const char* TABLE = "chains";

  std::int32_t id = 0;
  std::vector<std::int32_t> unlock;
  std::vector<std::vector<std::int32_t>> award;
  std::string name;
};

}  // namespace Model
