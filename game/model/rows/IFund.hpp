/*
 * Plain data for one row, with no checks of its own; a fresh row has 0 in its numbers and empty
 * lists, so neither shows whether a value was ever given.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "fund".
struct IFund {
  static constexpr const char* TABLE = "fund";

  std::int32_t id = 0;
  std::int32_t grow_type = 0;
  std::int32_t conditon = 0;
  std::string desc;
  std::vector<std::vector<std::int32_t>> award_free;
  std::vector<std::vector<std::int32_t>> award_pay;
  std::vector<std::vector<std::int32_t>> award_show1;
  std::vector<std::vector<std::int32_t>> award_show2;
  std::int32_t return_rate = 0;
  std::int32_t pay_id = 0;
  std::int32_t show_id = 0;
};

}  // namespace Model
