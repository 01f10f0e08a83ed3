/*
 * Plain data for one child: its names, pictures, limits and starting attributes.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "child".
struct IChild {
  static constexpr const char* TABLE = "child";

  std::int32_t child_id = 0;
  std::string icon;
  // A list, not one string as in ICard, and empty by default, so check it before taking name[0].
  std::vector<std::string> name;
  std::int32_t race = 0;
  std::string race_name;
  std::int32_t sex = 0;
  std::string pic_1;
  std::string pic_2;
  std::int32_t lvl_limit = 0;
  std::int32_t card_limit = 0;
  std::string unlock_show;
  std::vector<std::int32_t> base_attribute;
  std::string desc;
  std::string voice;
};

}  // namespace Model
