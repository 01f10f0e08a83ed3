#pragma once
#include <cstdint>
#include <memory>

#include "game/model/rows/IDailyTask.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Model {

struct IFunction;
struct ITaskType;
struct ItemData;

enum class DailyTaskState : std::int32_t { Received = 1, NotComplete, ToReceive };

/// A daily task and how far it is.
struct DailyTaskData {
  std::shared_ptr<IDailyTask> staticData;
  std::int64_t value = 0;
  DailyTaskState state{};
  std::shared_ptr<ItemData> reward;
  std::shared_ptr<IFunction> func;
  std::shared_ptr<ITaskType> taskType;
  UIFW::MessageCenter::DelMessageDelivery del;
};

}  // namespace Model
