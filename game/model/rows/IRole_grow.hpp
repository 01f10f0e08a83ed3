/*
 * Plain data for one row, made of whole numbers, one string and many separate lists that start
 * empty; nothing here ties the length of one list to that of another.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "role_grow".
struct IRole_grow {
  static constexpr const char* TABLE = "role_grow";

  // This row has no member id, so code that looks rows up by id can't be used for it unchanged.
  std::int32_t level = 0;
  std::int32_t map_id = 0;
  std::vector<std::vector<std::int32_t>> border;
  std::int32_t customer_auto_time = 0;
  std::vector<std::int32_t> furniture;
  std::vector<std::int32_t> single_table;
  std::vector<std::int32_t> double_table;
  std::vector<std::int32_t> triable_table;
  // Integers, while desc further down holds lists of strings, so the two similar names can't stand
  // in for each other.
  std::vector<std::int32_t> descri;
  std::vector<std::string> furn_pos;
  // Strings, although furniture above holds integers.
  std::vector<std::string> furn_id;
  std::vector<std::int32_t> person;
  std::vector<std::vector<std::string>> person_pos;
  std::string food_add;
  std::vector<std::vector<std::int32_t>> food;
  std::vector<std::vector<std::int32_t>> cost;
  std::int32_t time = 0;
  std::int32_t adopt_num = 0;
  std::vector<std::int32_t> adopt_lvl;
  std::int32_t energy = 0;
  std::int32_t vim = 0;
  std::vector<std::vector<std::int32_t>> person_direct;
  std::int32_t exp_drop = 0;
  std::vector<std::vector<std::string>> desc;
  std::vector<std::int32_t> notices_id;
  std::vector<std::int32_t> sale_table;
  std::vector<std::int32_t> cook_table;
  std::vector<std::int32_t> cashier;
  std::vector<std::int32_t> wall;
  std::vector<std::int32_t> floor;
  std::vector<std::int32_t> fence;
  std::vector<std::int32_t> door;
};

}  // namespace Model
