/*
 * Plain data for one row that mixes single values with lists up to three levels deep; the lists
 * start empty, so check the size at each level before indexing.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "item".
struct IItem {
  static constexpr const char* TABLE = "item";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::string half_pic;
  std::string picture;
  std::int32_t color = 0;
  std::int32_t main_type = 0;
  std::int32_t sub_type = 0;
  std::string desc;
  std::int32_t level = 0;
  std::int32_t popular = 0;
  std::vector<std::int32_t> cost;
  std::vector<std::int32_t> souce;
  // Three levels deep: price[0] is a list of lists and price[0][1][2] a single number, if those
  // elements exist.
  std::vector<std::vector<std::vector<std::int32_t>>> price;
  std::int32_t value = 0;
  std::vector<std::vector<std::string>> chair_pic;
  std::vector<std::vector<float>> chair_pos_fix;
  std::vector<std::int32_t> recycle;
  // Text, unlike the integer id above.
  std::string const_id;
  std::vector<std::int32_t> combine;
  std::vector<std::int32_t> use;
  std::int32_t quick_buy = 0;
  std::int32_t beauty = 0;
  std::vector<std::vector<std::int32_t>> replace;
  std::int32_t isShow = 0;
  std::vector<std::int32_t> beauty_limit;
};

}  // namespace Model
