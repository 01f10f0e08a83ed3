#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

namespace Model {
struct AchievementTaskData;
struct DailyTaskData;
}  // namespace Model
namespace Network {
struct PB_TASK_TaskData;
}

namespace Control {

/// The records of tasks, from the tables and what the server says of them: for the hub's dots and for their
/// screens.
class TaskRecords {
 public:
  /// None for a task that no table has, or that names no levels. `claimed` are the ids of those that are
  /// paid.
  static Engine::OrNone<std::shared_ptr<Model::DailyTaskData>> Daily(
      const Network::PB_TASK_TaskData& entry, const std::vector<std::int32_t>& claimed);
  /// The present step of each chain. One that the server doesn't name is finished to its end.
  static std::vector<std::shared_ptr<Model::AchievementTaskData>> Achievements(
      const std::vector<Network::PB_TASK_TaskData>& entries);
};

}  // namespace Control
