/*
 * Plain data for one row, made of strings, whole numbers and one list of integer lists that starts
 * empty.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "guide".
struct IGuide {
  static constexpr const char* TABLE = "guide";

  std::int32_t id = 0;
  std::string icon;
  std::string name;
  std::int32_t position = 0;
  std::string form;
  std::string path;
  std::string scrollPath;
  std::string dialog;
  std::int32_t startCondition = 0;
  std::int32_t condition = 0;
  std::int32_t flip = 0;
  std::vector<std::vector<std::int32_t>> actions;
  // The row's only number that can hold a fraction.
  float waitTime = 0;
  std::int32_t finish = 0;
};

}  // namespace Model
