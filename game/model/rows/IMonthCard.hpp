/*
 * Plain data for one row, with numbers that start at 0 and texts that start empty.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "month_card".
struct IMonthCard {
  static constexpr const char* TABLE = "month_card";

  std::int32_t id = 0;
  std::string icon;
  std::string name;
  std::string description;
  std::int32_t time = 0;
  std::int32_t award = 0;
  std::int32_t daily_award = 0;
  // Text here, while IFund::return_rate is an integer.
  std::string return_rate;
  std::vector<std::int32_t> privilege;
  std::int32_t mail = 0;
};

}  // namespace Model
