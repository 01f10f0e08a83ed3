#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/model/rows/IAchievementTask.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Model {

struct IFunction;
struct ITaskType;
struct ItemData;

enum class AchievementTaskState : std::int32_t { Received = 1, NotComplete, ToReceive };

/// An achievement and how far it is.
struct AchievementTaskData {
  std::shared_ptr<IAchievementTask> staticData;
  std::int64_t value = 0;
  AchievementTaskState state{};
  std::vector<std::shared_ptr<ItemData>> rewards;
  std::shared_ptr<IFunction> func;
  std::shared_ptr<ITaskType> taskType;
  UIFW::MessageCenter::DelMessageDelivery del;
};

}  // namespace Model
