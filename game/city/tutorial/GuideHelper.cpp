#include "game/city/tutorial/GuideHelper.hpp"

#include <algorithm>
#include <charconv>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/NodePath.hpp"

#include "game/city/tutorial/GuideData.hpp"
#include "game/city/tutorial/GuideEventTrigger.hpp"
#include "game/city/tutorial/GuideGroupData.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/MainTaskData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IGuide.hpp"
#include "game/model/rows/IGuideGroup.hpp"
#include "game/model/rows/IMainTask.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::SysDefine;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

namespace {

const GuideHelper::Keys formKeys{SysDefine::MSG_OPEN_UIFORM, SysDefine::MSG_CLOSE_UIFORM,
                                 SysDefine::MSG_JUMP_UI};

/// Of all the group's conditions, each once.
GuideHelper::Keys KeysOf(const Model::IGuideGroup& group) {
  GuideHelper::Keys keys;
  for (const auto& condition : group.condition)
    for (const auto& key : GuideHelper::GetMsgByGuideGroupBeginType(condition.at(0)))
      if (!Engine::Contains(keys, key)) keys.push_back(key);
  return keys;
}

void Hear(const GuideHelper::Keys& keys, const MessageCenter::DelMessageDelivery& handler) {
  for (const auto& key : keys) MessageCenter::AddMsgListener(key, handler);
}

void Forget(const GuideHelper::Keys& keys, const MessageCenter::DelMessageDelivery& handler) {
  for (const auto& key : keys) MessageCenter::RemoveMsgListener(key, handler);
}

}  // namespace

bool GuideHelper::CheckGuideCompleted(const std::shared_ptr<Model::IMisc_conf>& guideGroups) {
  HOTFIX_RETURN(bool, guideGroups);
  if (!guideGroups) return true;
  const auto& finished = PlayerKernalData::GetInstance().GuideGroupMap;
  return std::ranges::all_of(guideGroups->value,
                             [&](std::int32_t group) { return finished.contains(group); });
}

// Groups.

bool GuideHelper::CheckBeginGuideGroup(Engine::Lua& lua, const Model::IGuideGroup& group) {
  HOTFIX_RETURN(bool, lua, group);
  return std::ranges::all_of(group.condition,
                             [&](const auto& condition) { return CheckBeginCondition(lua, condition); });
}

bool GuideHelper::CheckBeginCondition(Engine::Lua& lua, const std::vector<std::int32_t>& condition) {
  HOTFIX_RETURN(bool, lua, condition);
  using Type = Model::GuideGroupBeginType;
  const auto about = condition.at(1);
  const auto& player = PlayerKernalData::GetInstance();
  const auto& task = player.MainTask;
  const bool isTask = task && task->staticData->id == about;
  switch (static_cast<Type>(condition.at(0))) {
    case Type::UIForm: {
      const auto function = lua.Row<Model::IFunction>(about);
      return function && UIFW::UIHelps::IsInFront(function->jump_to);
    }
    case Type::MainTask:
      return isTask;
    case Type::GuideGroup:
      return player.GuideGroupMap.contains(about);
    case Type::MainTaskUncomplete:
      return isTask && task->state == Model::MainTaskState::NotComplete;
    case Type::MainTaskToReceive:
      return isTask && task->state == Model::MainTaskState::ToReceive;
  }
  return true;
}

bool GuideHelper::IsPast(const std::vector<std::int32_t>& condition) {
  HOTFIX_RETURN(bool, condition);
  using Type = Model::GuideGroupBeginType;
  const auto& task = PlayerKernalData::GetInstance().MainTask;
  if (!task) return false;
  const auto about = condition.at(1), current = task->staticData->id;
  switch (static_cast<Type>(condition.at(0))) {
    case Type::MainTask:
    case Type::MainTaskToReceive:
      return current > about;
    case Type::MainTaskUncomplete:
      return current > about || (current == about && task->state == Model::MainTaskState::ToReceive);
    default:
      return false;
  }
}

GuideHelper::Keys GuideHelper::GetMsgByGuideGroupBeginType(std::int32_t type) {
  HOTFIX_RETURN(Keys, type);
  using Type = Model::GuideGroupBeginType;
  switch (static_cast<Type>(type)) {
    case Type::UIForm:
      return formKeys;
    case Type::GuideGroup:
      return {SysDefine::MSG_GUIDE_GROUP_FINISH};
    case Type::MainTask:
    case Type::MainTaskUncomplete:
    case Type::MainTaskToReceive:
      return {SysDefine::MSG_GET_MAIN_TASK};
  }
  return {};
}

void GuideHelper::ReceiveGuideGroupMsg(const Model::GuideGroupData& group) {
  HOTFIX(group);
  Hear(KeysOf(*group.staticData), group.handle);
}

void GuideHelper::RemoveGuideGroupMsg(const Model::GuideGroupData& group) {
  HOTFIX(group);
  Forget(KeysOf(*group.staticData), group.handle);
}

bool GuideHelper::CheckFinishGuideGroup(const Model::GuideGroupData& group) {
  HOTFIX_RETURN(bool, group);
  return group.stepIndex + 1 >= static_cast<std::int32_t>(group.staticData->guides.size());
}

// Steps.

std::shared_ptr<Model::GuideData> GuideHelper::CreateNextGuideData(
    Engine::Lua& lua, const std::shared_ptr<Model::GuideGroupData>& group) {
  HOTFIX_RETURN(std::shared_ptr<Model::GuideData>, lua, group);
  const auto id = group->staticData->guides.at(static_cast<std::size_t>(group->stepIndex));
  auto row = lua.Row<Model::IGuide>(id);
  if (!row) return nullptr;
  auto guide = std::make_shared<Model::GuideData>();
  guide->staticData = std::move(row);
  guide->group = group;
  return guide;
}

void GuideHelper::ReceiveGuideMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Hear(formKeys, guide.handle);
  Hear({SysDefine::MSG_GUIDE_REMOVE_ALL}, guide.removeHandle);
}

void GuideHelper::RemoveGuideMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Forget(formKeys, guide.handle);
  Forget({SysDefine::MSG_GUIDE_REMOVE_ALL}, guide.removeHandle);
}

GuideHelper::Keys GuideHelper::GetMsgByGuideStartType(std::int32_t type) {
  HOTFIX_RETURN(Keys, type);
  using Type = Model::GuideStartType;
  switch (static_cast<Type>(type)) {
    case Type::GenerateGold:
      return {SysDefine::MSG_GENERATE_GOLD};
    case Type::GenerateMenu:
      return {SysDefine::MSG_GENERATE_MENU};
    case Type::GenerateExp:
      return {SysDefine::MSG_GENERATE_EXP};
    case Type::GenerateBusinessEvent:
      return {SysDefine::MSG_FINISH_GEN_BUSINESS_EVENT_AI};
    case Type::ArriveBusinessEventEndPos:
      return {SysDefine::MSG_ARRIVE_BUSINESS_EVENT_END_POINT};
    case Type::ScaleCamera:
      return {SysDefine::MSG_FINISH_GUIDE_SCALE_CAREMA};
    case Type::None:
    case Type::FinishPath:
      break;
  }
  return {};
}

void GuideHelper::ReceiveGuideStartMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Hear(GetMsgByGuideStartType(guide.staticData->startCondition), guide.startHandle);
}

void GuideHelper::RemoveGuideStartMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Forget(GetMsgByGuideStartType(guide.staticData->startCondition), guide.startHandle);
}

GuideHelper::Keys GuideHelper::GetMsgByGuideEndType(std::int32_t type) {
  HOTFIX_RETURN(Keys, type);
  using Type = Model::GuideEndType;
  switch (static_cast<Type>(type)) {
    case Type::Customer:
      return {SysDefine::MSG_FINISH_CLICK_CUSTOMER};
    case Type::Gold:
      return {SysDefine::MSG_FINISH_CLICK_GOLD};
    case Type::Menu:
      return {SysDefine::MSG_FINISH_CLICK_MENU};
    case Type::Exp:
      return {SysDefine::MSG_FINISH_CLICK_EXP};
    case Type::BusinessEvent:
      return {SysDefine::MSG_FINISH_CLICK_BUSINESS_EVENT};
    case Type::Other:
      return {SysDefine::MSG_FINISH_CLICK_OTHER};
    case Type::Auto:
    case Type::Any:
    case Type::Target:
      break;
  }
  return {};
}

void GuideHelper::ReceiveGuideEndMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Hear(GetMsgByGuideEndType(guide.staticData->condition), guide.endHandle);
}

void GuideHelper::RemoveGuideEndMsg(const Model::GuideData& guide) {
  HOTFIX(guide);
  Forget(GetMsgByGuideEndType(guide.staticData->condition), guide.endHandle);
}

// Targets.

Engine::Ref<Engine::Node> GuideHelper::FindGuideTarget(const std::string& form, const std::string& path) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, form, path);
  if (path.empty()) return nullptr;
  const auto loaded = UIFW::UIManager::GetInstance().GetBaseUIForm(form);
  Engine::Ref<Engine::Node> target = loaded ? &loaded->GetNode() : nullptr;
  for (std::size_t begin = 0; target && begin <= path.size();) {
    const auto end = std::min(path.find('|', begin), path.size());
    const auto segment = path.substr(begin, end - begin);
    begin = end + 1;
    if (segment.ends_with(']')) {
      target = Engine::NodePath::Find(*target, segment);
      continue;
    }
    const auto colon = segment.find(':');
    if (colon == std::string::npos) {
      target = UIFW::UIHelps::FindTheChildNode(*target, segment);
      continue;
    }
    const char *first = segment.data() + colon + 1, *last = segment.data() + segment.size();
    int index = -1;
    const auto [stop, error] = std::from_chars(first, last, index);
    if (error != std::errc() || stop != last || index < 0 || index >= target->ChildCount()) return nullptr;
    target = target->Child(index);
  }
  return target;
}

void GuideHelper::AddGuideClickCallback(GuideEventTrigger& trigger,
                                        const Engine::Delegate<void()>& callback) {
  HOTFIX(trigger, callback);
  trigger.onClick.Add(callback);
}

void GuideHelper::RemoveGuideClickCallback(GuideEventTrigger& trigger,
                                           const Engine::Delegate<void()>& callback) {
  HOTFIX(trigger, callback);
  trigger.onClick.Remove(callback);
}

}  // namespace Control
