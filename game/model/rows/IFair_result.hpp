/*
 * Plain data for one result of a fair, with its texts and rates.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "fair_result".
struct IFair_result {
  static constexpr const char* TABLE = "fair_result";

  std::int32_t result_fair_id = 0;
  std::string pic;
  std::string result_text;
  std::string result_outline;
  std::int32_t rate = 0;
  // Apart from rate above; the type sets no range for either.
  std::int32_t award_1_rate = 0;
  std::int32_t award_2_rate = 0;
  std::vector<std::string> news;
  std::vector<std::string> commit;
};

}  // namespace Model
