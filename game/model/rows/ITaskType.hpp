#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "task_type".
struct ITaskType {
  static constexpr const char* TABLE = "task_type";

  std::int32_t id = 0;
  std::string desc;
  std::int32_t no_progress = 0;
  std::int32_t compare = 0;
};

}  // namespace Model
