/*
 * Plain data for one dungeon event, with its values in two shapes.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "dungeon_event".
struct IDungenoEvent {
  // Names the table by itself; the type's name is spelled differently.
  static constexpr const char* TABLE = "dungeon_event";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::string desc;
  std::int32_t event_type = 0;
  std::vector<std::int32_t> value;
  // Nested, whereas value is flat.
  std::vector<std::vector<std::int32_t>> value2;
  std::string enter_name;
  std::int32_t rate = 0;
};

}  // namespace Model
