#pragma once
#include <cstdint>
#include <memory>

#include "game/ui/MessageCenter.hpp"

namespace Model {

struct GuideGroupData;
struct IGuide;

enum class GuideStartType : std::int32_t {
  None,
  GenerateGold,
  GenerateMenu,
  GenerateExp,
  GenerateBusinessEvent,
  ArriveBusinessEventEndPos,
  ScaleCamera,
  FinishPath
};
enum class GuideEndType : std::int32_t { Auto, Any, Target, Customer, Gold, Menu, Exp, BusinessEvent, Other };
enum class GuideActionType : std::int32_t {
  FocusPath = 1,
  GenerateCustomer,
  TimeScale,
  FocusCustomer,
  FocusGold,
  FocusMenu,
  AdjustScorll,
  FollowCustomer,
  FocusExp,
  ScaleCamera,
  GenerateBusinessEvent,
  FocusBusinessEvent,
  FollowBusinessEvent,
  LockClickTarget,
  FocusCook,
  FocusFurniture
};

/// A step of the tutorial.
struct GuideData {
  std::shared_ptr<IGuide> staticData;
  std::shared_ptr<GuideGroupData> group;
  UIFW::MessageCenter::DelMessageDelivery handle;
  UIFW::MessageCenter::DelMessageDelivery removeHandle;
  UIFW::MessageCenter::DelMessageDelivery startHandle;
  UIFW::MessageCenter::DelMessageDelivery endHandle;
};

}  // namespace Model
