#pragma once
#include <cstdint>
#include <memory>

#include "game/ui/MessageCenter.hpp"

namespace Model {

struct IFunction;
struct IMainTask;
struct ITaskType;

enum class MainTaskState : std::int32_t { NotComplete = 1, ToReceive };

/// The main task and how far it is.
struct MainTaskData {
  std::shared_ptr<IMainTask> staticData;
  std::int64_t value = 0;
  MainTaskState state{};
  std::shared_ptr<IFunction> func;  // where the task leads
  std::shared_ptr<ITaskType> taskType;
  UIFW::MessageCenter::DelMessageDelivery del;  // follows the progress
};

}  // namespace Model
