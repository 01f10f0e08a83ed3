#include "game/city/tutorial/GuideManager.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/tutorial/GuideData.hpp"
#include "game/city/tutorial/GuideGroupData.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/city/tutorial/GuideUIForm.hpp"
#include "game/city/tutorial/InfoGuide.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IGuide.hpp"
#include "game/model/rows/IGuideGroup.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::SysDefine;
using Model::GuideType;
using UIFW::MessageCenter;

namespace {

std::unique_ptr<GuideManager> current;

bool IsForce(const Model::GuideGroupData& group) {
  return group.staticData->type == static_cast<std::int32_t>(GuideType::Force);
}

}  // namespace

GuideManager::GuideManager() : _luaEnv(LuaFW::LuaHelper::GetInstance().GetLuaEnv()) {
  HOTFIX(this);
  MessageCenter::AddMsgListener(SysDefine::MSG_GUIDE_FINISH, {this, &GuideManager::OnMsgGuideFinish});
  MessageCenter::AddMsgListener(SysDefine::MSG_GUIDE_GROUP_SKIP, {this, &GuideManager::OnMsgGuideGroupSkip});
}

GuideManager& GuideManager::Instance() {
  HOTFIX_RETURN(GuideManager&);
  if (!current) current = std::make_unique<GuideManager>();
  return *current;
}

/// By now nobody listens any more.
void GuideManager::ResetData() {
  HOTFIX();
  RestoreScene();
  current = std::make_unique<GuideManager>();
}

void GuideManager::InitManager() {
  HOTFIX(this);
  Clear();
  const auto& finished = Model::Player().GuideGroupMap;
  for (auto& row : _luaEnv->Rows<Model::IGuideGroup>()) {
    if (finished.contains(row->id)) continue;
    const auto group = std::make_shared<Model::GuideGroupData>();
    group->staticData = std::move(row);
    group->stepIndex = -1;
    group->handle = [this, waiting = std::weak_ptr(group)](const UIFW::Payload&) {
      if (const auto held = waiting.lock()) TryBegin(held);
    };
    GuideHelper::ReceiveGuideGroupMsg(*group);
    guideGroups[group->staticData->id] = group;
  }
  for (const auto& [id, group] : Model::IdMap<Group>(guideGroups)) TryBegin(group);
}

bool GuideManager::CheckExecutingGuide() const {
  HOTFIX_RETURN(bool, this);
  return currentData != nullptr;
}

bool GuideManager::IsPointing() const {
  HOTFIX_RETURN(bool, this);
  return CheckExecutingGuide() || (hint && hint->IsActive());
}

void GuideManager::BeginAgain() {
  HOTFIX(this);
  RestoreScene();
  InitManager();
}

bool GuideManager::IsOutdated(const Model::GuideGroupData& guideGroup) const {
  HOTFIX_RETURN(bool, this, guideGroup);
  return std::ranges::any_of(guideGroup.staticData->condition, &GuideHelper::IsPast);
}

void GuideManager::Clear() {
  HOTFIX(this);
  for (const auto& [id, group] : guideGroups)
    if (group->handle) GuideHelper::RemoveGuideGroupMsg(*group);
  guideGroups.clear();
  currentData = nullptr;
  MessageCenter::SendMessage(SysDefine::MSG_GUIDE_REMOVE_ALL);
}

// Groups.

void GuideManager::TryBegin(const Group& guideGroup) {
  HOTFIX(this, guideGroup);
  if (!guideGroup->handle) return;
  const bool isOutdated = IsOutdated(*guideGroup);
  if (!isOutdated && !CheckGuideGroup(*guideGroup)) return;
  GuideHelper::RemoveGuideGroupMsg(*guideGroup);
  guideGroup->handle = nullptr;
  if (isOutdated) return ReportFinished(*guideGroup);
  if (IsForce(*guideGroup)) currentData = guideGroup;
  DoGuideGroup(guideGroup, nullptr);
}

bool GuideManager::CheckGuideGroup(const Model::GuideGroupData& guideGroup) const {
  HOTFIX_RETURN(bool, this, guideGroup);
  if (IsForce(guideGroup) && currentData) return false;
  return GuideHelper::CheckBeginGuideGroup(*_luaEnv, *guideGroup.staticData);
}

void GuideManager::DoGuideGroup(const Group& guideGroup, const Guide& guide) {
  HOTFIX(this, guideGroup, guide);
  if (GuideHelper::CheckFinishGuideGroup(*guideGroup)) return FinishGuideGroup(guideGroup);
  if (guide && !guideGroup->advanceFinish && guide->staticData->finish > 0) {
    guideGroup->advanceFinish = true;
    Network::Net_Helps::SendFinishGuide(guideGroup->staticData->id);
  }
  DoNextStepGuide(guideGroup);
}

void GuideManager::FinishGuideGroup(const Group& guideGroup) {
  HOTFIX(this, guideGroup);
  if (guideGroup == currentData) currentData = nullptr;
  if (guideGroup->staticData->type != static_cast<std::int32_t>(GuideType::Normal)) RestoreScene();
  ReportFinished(*guideGroup);
}

void GuideManager::ReportFinished(const Model::GuideGroupData& guideGroup) {
  HOTFIX(this, guideGroup);
  const auto id = guideGroup.staticData->id;
  if (!guideGroup.advanceFinish) Network::Net_Helps::SendFinishGuide(id);
  Model::Player().GuideGroupMap[id] = true;
  MessageCenter::SendMessage(SysDefine::MSG_GUIDE_GROUP_FINISH);
}

void GuideManager::RestoreScene() {
  HOTFIX();
  Engine::Clock::Shared().SetScale(1);
  if (const auto& view = SysDefine::dragZoom) {
    view->StopFollowCustomer();
    view->ReturnTo({}, 0);
  }
  const auto overlay =
      UIFW::UIManager::GetInstance().GetForm<View::GuideUIForm>(SysDefine::UI_PRE_GUIDE_UIFORM);
  if (overlay) overlay->ShowBars(false);
}

// Steps.

void GuideManager::DoNextStepGuide(const Group& guideGroup) {
  HOTFIX(this, guideGroup);
  ++guideGroup->stepIndex;
  const auto guide = GuideHelper::CreateNextGuideData(*_luaEnv, guideGroup);
  if (!guide) return DoGuideGroup(guideGroup, nullptr);  // the tables lack the step
  if (UIFW::UIHelps::IsInFront(guide->staticData->form))
    ExecuteGuide(guideGroup, guide);
  else
    WaitForForm(guide);
}

void GuideManager::WaitForForm(const Guide& guide) {
  HOTFIX(this, guide);
  const std::weak_ptr waiting = guide;
  guide->handle = [this, waiting](const UIFW::Payload&) {
    if (const auto held = waiting.lock()) OnMsgForm(held);
  };
  guide->removeHandle = [this, waiting](const UIFW::Payload&) {
    if (const auto held = waiting.lock()) StopWaiting(*held);
  };
  GuideHelper::ReceiveGuideMsg(*guide);
  waitingGuides[guide->group->staticData->id] = guide;
}

void GuideManager::OnMsgForm(const Guide& guide) {
  HOTFIX(this, guide);
  if (!guide->handle || !UIFW::UIHelps::IsInFront(guide->staticData->form)) return;
  StopWaiting(*guide);
  ExecuteGuide(guide->group, guide);
}

void GuideManager::StopWaiting(Model::GuideData& guide) {
  HOTFIX(this, guide);
  if (!guide.handle) return;
  GuideHelper::RemoveGuideMsg(guide);
  guide.handle = nullptr;
  guide.removeHandle = nullptr;
  waitingGuides.erase(guide.group->staticData->id);
}

void GuideManager::ExecuteGuide(const Group& guideGroup, const Guide& guide) {
  HOTFIX(this, guideGroup, guide);
  if (guideGroup->staticData->type == static_cast<std::int32_t>(GuideType::Normal))
    return ShowHint(guideGroup, guide);
  Global::BlackBoard::Instance().guide = guide;
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_GUIDE_UIFORM);
}

void GuideManager::ShowHint(const Group& guideGroup, const Guide& guide) {
  HOTFIX(this, guideGroup, guide);
  const auto target = GuideHelper::FindGuideTarget(guide->staticData->form, guide->staticData->path);
  if (!target) return;
  const auto hand = View::InfoGuide::Create(*target, guide);
  if (!hand) return;
  hint = &hand->GetNode();
  hand->SetGuideTarget(
      target, [this, guideGroup, guide] { DoGuideGroup(guideGroup, guide); }, true);
}

void GuideManager::OnMsgGuideFinish(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto guide = kv ? kv->Values.As<Guide>() : nullptr;
  const auto* group = guide ? guideGroups.Find(guide->group->staticData->id) : nullptr;
  if (group) DoGuideGroup(Group(*group), guide);
}

void GuideManager::OnMsgGuideGroupSkip(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto guide = kv ? kv->Values.As<Guide>() : nullptr;
  const auto* group = guide ? guideGroups.Find(guide->group->staticData->id) : nullptr;
  if (group) FinishGuideGroup(Group(*group));
}

}  // namespace Control
