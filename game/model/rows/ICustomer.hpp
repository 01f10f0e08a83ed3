/*
 * Plain data for one customer, with its texts, tip values and related cards.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "customer".
struct ICustomer {
  static constexpr const char* TABLE = "customer";

  std::int32_t id = 0;
  std::string name;
  std::string prefab;
  std::string picture;
  std::int32_t race = 0;
  std::string sign;
  std::string unlock_desc;
  // Holds a list in spite of its singular name, so it can give no card or several.
  std::vector<std::int32_t> card_id;
  std::int32_t tip_rate = 0;
  std::int32_t tip_add = 0;
  std::vector<std::vector<std::string>> status_result;
  std::string icon;
  std::int32_t exp = 0;
};

}  // namespace Model
