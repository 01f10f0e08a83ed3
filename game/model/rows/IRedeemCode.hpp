#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "redeem_code".
struct IRedeemCode {
  static constexpr const char* TABLE = "redeem_code";

  std::int32_t id = 0;
  std::string code;
  std::int32_t code_type = 0;
  std::string mail_id;
  std::string name;
  std::int32_t channl = 0;
};

}  // namespace Model
