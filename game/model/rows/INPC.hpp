/*
 * Plain data for one row, with its paths and positions as lists of strings that start empty.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "npc".
struct INPC {
  static constexpr const char* TABLE = "npc";

  std::int32_t id = 0;
  std::int32_t type = 0;
  std::string prefab;
  // The inner lists may differ in length or be empty.
  std::vector<std::vector<std::string>> animCtrl;
  std::vector<std::string> dialogue;
  std::vector<std::int32_t> value;
  std::int32_t time = 0;
  std::vector<std::string> born_pos;
  std::vector<std::string> enter_path;
  std::vector<std::string> exit_path;
  std::vector<std::string> path;
};

}  // namespace Model
