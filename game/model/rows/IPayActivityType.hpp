#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "pay_activity_type".
struct IPayActivityType {
  static constexpr const char* TABLE = "pay_activity_type";

  std::int32_t id = 0;
  std::string name;
  std::string title;
  std::string icon;
};

}  // namespace Model
