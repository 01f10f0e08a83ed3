#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "login_award".
struct ILogin_award {
  static constexpr const char* TABLE = "login_award";

  std::int32_t id = 0;
  std::vector<std::int32_t> award;
  std::string desc;
};

}  // namespace Model
