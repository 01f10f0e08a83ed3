#include "game/city/tutorial/GuideUIForm.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/city/tutorial/GuideData.hpp"
#include "game/city/tutorial/GuideGroupData.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/city/tutorial/InfoGuide.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IGuide.hpp"
#include "game/model/rows/IGuideGroup.hpp"
#include "game/ui/ClickEffect.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::GuideHelper;
using Global::SysDefine;
using Model::GuideEndType;
using Model::GuideStartType;

namespace {
constexpr float dark = 0.6f, dim = 0.25f;  // round what shall be tapped, and while somebody talks
}

void GuideUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  focusSize = mask->Size();
  talkPlace = talk->AnchoredPosition().y;
  ringWidth = clickEffectObj->Width();
  UIFW::UIHelps::MoveByNotch(skipBtn->GetNode());
  clickEffect = UIFW::ClickEffect(clickEffectObj->GetNode()).RealTime();
  whileAlive.Hear(SysDefine::MSG_GUIDE_REMOVE_ALL, {this, &GuideUIForm::OnMsgRemoveAllGuide});
}

/// Shown again without a new step, as after a battle that hid it, it still has the old one.
void GuideUIForm::Opened() {
  HOTFIX(this);
  if (Global::BlackBoard::Instance().guide) UpdateUI();
}

void GuideUIForm::Hidden() {
  HOTFIX(this);
  if (list) list->SetEnabled(true);
  list = nullptr;
}

/// In a window that is dragged, what is pointed at may have moved.
void GuideUIForm::SizeChanged() {
  HOTFIX(this);
  if (!pathTarget || !mask->GetNode().IsActiveSelf()) return;
  const bool isToTap = effectRoot->IsActiveSelf();
  FocusPath();
  effectRoot->SetActive(isToTap);
  otherClickBtn->GetNode().SetWorldPosition(mask->GetNode().WorldPosition());
  MakeRoomForFocus();
}

// Before the step.

void GuideUIForm::UpdateUI() {
  HOTFIX(this);
  info = nullptr;
  data = std::exchange(Global::BlackBoard::Instance().guide, nullptr);
  otherClickCallback = nullptr;
  anyClickBtn->GetNode().SetActive(false);
  otherClickBtn->GetNode().SetActive(false);
  BlockInput(true);
  Shade(0);
  skipBtn->GetNode().SetActive(data->group->staticData->skip > 0);
  pathTarget = nullptr;
  HideFocus();
  switch (static_cast<GuideStartType>(data->staticData->startCondition)) {
    case GuideStartType::None:
      return ToExecuteGuide();
    case GuideStartType::FinishPath:
      StartRoutine(WaitForTarget());
      return;
    default:
      if (HasBegun()) return ToExecuteGuide();
      data->startHandle = [this, waiting = std::weak_ptr(data)](const UIFW::Payload&) {
        if (const auto held = waiting.lock()) OnMsgStart(held);
      };
      GuideHelper::ReceiveGuideStartMsg(*data);
  }
}

void GuideUIForm::BlockInput(bool isOn) {
  HOTFIX(this, isOn);
  root->SetActive(!isOn);
  blockRoot->SetActive(isOn);
}

Engine::Routine GuideUIForm::WaitForTarget() {
  HOTFIX_TASK(this);
  // What isn't there by then can't be had, as a piece that costs too much.
  constexpr float longest = 5;  // seconds, without those in the background
  float waited = 0;
  while (!GetPathTarget()) {
    Global::Debugger::Log("等待加载路径");
    co_await Engine::EndOfFrame();
    waited += Engine::Clock::Shared().RealStep();
    if (!UIFW::UIHelps::IsInFront(SysDefine::UI_PRE_GUIDE_UIFORM)) waited = 0;  // the link is made anew
    if (waited < longest) continue;
    OnClickSkip();
    co_return;
  }
  ToExecuteGuide();
}

void GuideUIForm::OnMsgStart(const std::shared_ptr<Model::GuideData>& guide) {
  HOTFIX(this, guide);
  if (!guide->startHandle) return;
  GuideHelper::RemoveGuideStartMsg(*guide);
  guide->startHandle = nullptr;
  if (guide == data) ToExecuteGuide();
}

void GuideUIForm::ToExecuteGuide() {
  HOTFIX(this);
  constexpr float moment = 1;  // shorter than that there is nothing to watch
  const auto wait = data->staticData->waitTime;
  if (wait <= 0) return ExecuteGuide();
  if (wait < moment) Shade(dark);
  if (!data->staticData->scrollPath.empty()) AdjustScorll();  // before anybody has read the list
  StartRoutine(WaitToExecute(wait));
}

Engine::Routine GuideUIForm::WaitToExecute(float seconds) {
  HOTFIX_TASK(this, seconds);
  // Real time also runs in the background and while a frame waits for its pictures; what is shown doesn't.
  for (float waited = 0; waited < seconds; waited += Engine::Clock::Shared().RealStep())
    co_await Engine::NextFrame();
  ExecuteGuide();
}

// The step.

void GuideUIForm::ExecuteGuide() {
  HOTFIX(this);
  ShowSpeaker();
  contentText->text = data->staticData->dialog;
  contentRoot->SetActive(!data->staticData->dialog.empty());
  BlockInput(false);
  ExecuteGuideActions();
  Shade(mask->GetNode().IsActiveSelf() ? dark : dim);
  MakeRoomForFocus();
  WaitForEnd();
}

void GuideUIForm::ShowSpeaker() {
  HOTFIX(this);
  const auto& row = *data->staticData;
  auto& picture = roleIcon->GetNode();
  if (!row.icon.empty()) SetRoleIcon(row.icon);
  picture.SetActive(!row.icon.empty());
  const auto scale = picture.LocalScale();
  picture.SetLocalScale({std::abs(scale.x) * static_cast<float>(row.flip), scale.y, scale.z});

  const bool isLeft = row.position == 1;
  const auto& name = row.name == "user" ? Model::PlayerKernalData::GetInstance().PlayerName : row.name;
  picture.SetWorldPosition((isLeft ? leftPos : rightPos)->WorldPosition());
  (isLeft ? leftNameText : rightNameText)->text = name;
  leftFrameRoot->SetActive(isLeft && !name.empty());
  rightFrameRoot->SetActive(!isLeft && !name.empty());
}

void GuideUIForm::SetRoleIcon(const std::string& name) {
  HOTFIX(this, name);
  UIFW::UIHelps::SetIcon(*roleIcon, name);
}

void GuideUIForm::WaitForEnd() {
  HOTFIX(this);
  const auto end = static_cast<GuideEndType>(data->staticData->condition);
  tipText->SetActive(end == GuideEndType::Any);
  switch (end) {
    case GuideEndType::Auto:
      return FinishGuide();
    case GuideEndType::Any:
      effectRoot->SetActive(false);  // there is something to see, not to tap
      return anyClickBtn->GetNode().SetActive(true);
    case GuideEndType::Target:
      if (const auto target = GetPathTarget()) WaitForTap(*target);
      return;
    default:
      data->endHandle = [this, waiting = std::weak_ptr(data)](const UIFW::Payload&) {
        if (const auto held = waiting.lock()) OnMsgEnd(held);
      };
      GuideHelper::ReceiveGuideEndMsg(*data);
  }
}

/// Its list stands still, or a finger that slides would take it away from below the hole.
void GuideUIForm::WaitForTap(Engine::Node& target) {
  HOTFIX(this, target);
  info = InfoGuide::Create(target, data);
  if (info) info->SetGuideTarget(target, {this, &GuideUIForm::FinishGuide}, false);
  list = target.GetInParents<Engine::ScrollView>();
  if (list) list->SetEnabled(false);
  if (data->staticData->form == SysDefine::UI_PREFABS_MAIN_CITY_INFO) StartRoutine(WatchTask(target));
}

/// While somebody reads, cooks may finish what the task asks for. Then its button goes, and nothing is left
/// to teach.
Engine::Routine GuideUIForm::WatchTask(Engine::Ref<Engine::Node> button) {
  HOTFIX_TASK(this, button);
  while (button && button->IsActiveSelf()) co_await Engine::NextFrame();
  if (button) OnClickSkip();
}

void GuideUIForm::OnMsgEnd(const std::shared_ptr<Model::GuideData>& guide) {
  HOTFIX(this, guide);
  if (!guide->endHandle) return;
  GuideHelper::RemoveGuideEndMsg(*guide);
  guide->endHandle = nullptr;
  if (guide == data) FinishGuide();
}

void GuideUIForm::FinishGuide() {
  HOTFIX(this);
  const auto finished = data;
  CloseUIForm();
  SendMessage(SysDefine::MSG_GUIDE_FINISH, {}, finished);
}

void GuideUIForm::OnClickSkip() {
  HOTFIX(this);
  const auto skipped = data;
  StopStep();
  CloseUIForm();
  SendMessage(SysDefine::MSG_GUIDE_GROUP_SKIP, {}, skipped);
}

void GuideUIForm::StopStep() {
  HOTFIX(this);
  if (info) info->FinishGuide();
  if (data->startHandle) GuideHelper::RemoveGuideStartMsg(*data);
  if (data->endHandle) GuideHelper::RemoveGuideEndMsg(*data);
  data->startHandle = nullptr;
  data->endHandle = nullptr;
}

/// Whatever the step waited for mustn't end one of its successors.
void GuideUIForm::OnMsgRemoveAllGuide() {
  HOTFIX(this);
  if (data) StopStep();
  if (GetActiveSelf()) CloseUIForm();
}

void GuideUIForm::OnClickOther() {
  HOTFIX(this);
  std::exchange(otherClickCallback, {})();
  SendMessage(SysDefine::MSG_FINISH_CLICK_OTHER);
}

// The focus.

Engine::Ref<Engine::Node> GuideUIForm::GetPathTarget() {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this);
  if (!pathTarget) pathTarget = GuideHelper::FindGuideTarget(data->staticData->form, data->staticData->path);
  return pathTarget;
}

/// The cover stays where it is while its hole moves.
void GuideUIForm::ShowFocus(Engine::Vec3 targetPos) {
  HOTFIX(this, targetPos);
  auto& hole = mask->GetNode();
  hole.SetActive(true);
  hole.SetWorldPosition(targetPos);
  masked->GetNode().SetWorldPosition(GetNode().WorldPosition());
  backdrop->GetNode().SetActive(false);
  effectRoot->SetWorldPosition(hole.WorldPosition());
  effectRoot->SetActive(true);
  clickEffect.Restart();
}

void GuideUIForm::MakeRoomForFocus() {
  HOTFIX(this);
  constexpr float widest = 1.3f, hand = 110;  // how far the ring opens, and the hand reaches to the right
  const auto screen = GetNode().GetRect()->Size();
  const auto middle = mask->AnchoredPosition();
  const float toEdge = screen.x / 2 - std::abs(middle.x);
  const float side = std::min(ringWidth, 2 * toEdge / widest);
  clickEffectObj->SetSize({side, side});
  effectRoot->SetLocalScale({middle.x > 0 && toEdge < hand ? -1.0f : 1.0f, 1, 1});
  // A card is read before it is tapped: the hand lies on its corner, and no ring on its words.
  const bool isCard = mask->Height() > focusSize.y;
  clickEffectObj->GetNode().SetActive(!isCard);
  constexpr float inside = 70;
  if (isCard)
    effectRoot->SetWorldPosition(
        mask->GetNode().World().Point({mask->Width() / 2 - inside, inside - mask->Height() / 2, 0}));

  const float low = screen.y / 2 + middle.y - mask->Height() / 2, high = low + mask->Height();
  const float below = low - talk->Height();
  const bool isFree = !mask->GetNode().IsActiveSelf() || high <= talkPlace || below >= talkPlace;
  MoveTalk(isFree ? talkPlace : below >= 0 ? below : high);
}

void GuideUIForm::MoveTalk(float height) {
  HOTFIX(this, height);
  talkTween.Kill();
  const bool isSeen = Engine::FadeGroup::Above(talk->GetNode()) > 0;  // the step before has hardly gone
  if (!isSeen) return talk->SetAnchoredPosition({0, height});
  talkTween = Engine::Tween(*talk).MoveY(height, 0.25f).Ease(Engine::Ease::OutQuad).RealTime();
}

void GuideUIForm::HideFocus() {
  HOTFIX(this);
  mask->SetSize(focusSize);
  mask->GetNode().SetActive(false);
  backdrop->GetNode().SetActive(true);
  effectRoot->SetActive(false);
  clickEffect.Pause();
}

void GuideUIForm::Shade(float depth) {
  HOTFIX(this, depth);
  shadeTween.Kill();
  shadeTween =
      Engine::Tween(*this)
          .Count(shade, depth, 0.3f, [this](float now) { shade = backdrop->color.a = masked->color.a = now; })
          .RealTime();
}

}  // namespace View
