#pragma once
#include <cstdint>
#include <string>

namespace Control {

/// How tasks make progress. The server counts it; the game only asks again when something may have changed.
class TaskHelper {
 public:
  /// The local message that follows whatever a kind of task asks for; empty for an unknown kind.
  static std::string GetMsgByTaskType(std::int32_t type);
  /// Whether a task with that progress is finished.
  static bool CheckTaskState(std::int32_t type, std::int64_t value, std::int32_t condition);
};

}  // namespace Control
