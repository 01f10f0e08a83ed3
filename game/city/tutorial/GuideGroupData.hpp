#pragma once
#include <cstdint>
#include <memory>

#include "game/ui/MessageCenter.hpp"

namespace Model {

struct IGuideGroup;

enum class GuideGroupBeginType : std::int32_t {
  UIForm = 1,
  MainTask,
  GuideGroup,
  MainTaskUncomplete,
  MainTaskToReceive
};
enum class GuideType : std::int32_t { Normal = 1, Force };

/// A lesson of the tutorial.
struct GuideGroupData {
  std::shared_ptr<IGuideGroup> staticData;
  std::int32_t stepIndex = 0;
  bool advanceFinish = false;
  UIFW::MessageCenter::DelMessageDelivery handle;
};

}  // namespace Model
