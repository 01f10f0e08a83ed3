/*
 * Plain data for one row, held as strings, integers and lists of both; nothing here parses a
 * string or checks that related lists match in length.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "map".
struct IMap {
  static constexpr const char* TABLE = "map";

  // The row's number is called map_id, so generic code that reads a member id doesn't compile for
  // this type.
  std::int32_t map_id = 0;
  std::string background;
  std::string background_prefab;
  std::string background_front;
  std::vector<std::vector<std::int32_t>> border;
  std::vector<std::vector<std::string>> customer_born_pos;
  std::vector<std::vector<std::string>> customer_born_path;
  std::vector<std::int32_t> customer_born_time;
  std::vector<std::int32_t> customer_count_weight;
  std::vector<std::string> queue_pos;
  std::vector<std::string> check_out;
  std::string worktop_pos;
  std::vector<std::int32_t> cooking_pos;
  std::vector<std::string> gate_pos;
  std::string cashier_gold_pos;
  std::vector<std::vector<std::string>> leave_line;
  // Holds integers while walk_unable holds strings, so the two can't be compared without a
  // conversion.
  std::vector<std::int32_t> walk_able;
  std::vector<std::string> walk_unable;
  std::string bg_morning;
  std::string bg_noon;
  std::string bg_afternoon;
  std::string bg_night;
  std::vector<std::string> business_born_pos;
  std::string event_image;
  std::vector<std::string> event_born_pos;
  std::string map_icon;
  std::string exp_pos;
  std::vector<std::int32_t> sale_born_time;
};

}  // namespace Model
