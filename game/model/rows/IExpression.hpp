#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "expression".
struct IExpression {
  static constexpr const char* TABLE = "expression";

  std::int32_t id = 0;
  std::int32_t id_type_output = 0;
  std::string pic;
  std::string desc;
};

}  // namespace Model
