#include "game/city/hud/NoticeTipUIForm.hpp"

#include "engine/core/Clock.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/city/hud/InfoNotice.hpp"
#include "game/city/hud/NoticeData.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/INotice.hpp"
#include "game/ui/ScoreChangeUIForm.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Engine::Tween;
using Global::SysDefine;

void NoticeTipUIForm::Wake() {
  HOTFIX(this);
  infoNotice->GetNode().SetActive(false);
  sideNotice->GetNode().SetActive(false);
  sign = UIFW::UIHelps::FindTheChildNode(*GetNode().Parent(), "SignRoot");
  mainFunc = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAIN);
  whileAlive.Hear(SysDefine::MSG_JUMP_UI, {this, &NoticeTipUIForm::OnMsgJumpUIForm});
  whileAlive.Hear(SysDefine::MSG_OPEN_UIFORM, {this, &NoticeTipUIForm::OnMsgOpenUIForm});
  whileAlive.Hear(SysDefine::MSG_CLOSE_UIFORM, {this, &NoticeTipUIForm::OnMsgCloseUIForm});
}

void NoticeTipUIForm::Shown() {
  HOTFIX(this);
  lastBusy = Engine::Clock::Shared().Real();
}

void NoticeTipUIForm::Tip(const std::shared_ptr<Model::NoticeData>& notice) {
  HOTFIX(this, notice);
  noticeList.push_back(notice);
  TryShowNotice();
}

void NoticeTipUIForm::Tip(const std::vector<std::shared_ptr<Model::NoticeData>>& notices) {
  HOTFIX(this, notices);
  noticeList.insert(noticeList.end(), notices.begin(), notices.end());
  TryShowNotice();
}

void NoticeTipUIForm::TryShowNotice() {
  HOTFIX(this);
  const double now = Engine::Clock::Shared().Real();
  if (!IsShown() || !IsHubCalm()) lastBusy = now;
  if (now - lastBusy >= CALM_TIME) ShowNotice();
}

bool NoticeTipUIForm::IsHubCalm() const {
  HOTFIX_RETURN(bool, this);
  const auto& toast = SysDefine::tipsUIForm;
  const auto& growth = Global::BlackBoard::Instance().scoreChangeUIForm;
  return mainFunc && UIFW::UIHelps::IsInFront(mainFunc->jump_to) &&
         !Control::GuideManager::Instance().CheckExecutingGuide() &&
         !(toast && toast->GetNode().IsActive()) && !(growth && growth->GetNode().IsActive());
}

void NoticeTipUIForm::OnMsgJumpUIForm() {
  HOTFIX(this);
  TryShowNotice();
}

void NoticeTipUIForm::OnMsgOpenUIForm() {
  HOTFIX(this);
  TryShowNotice();
}

void NoticeTipUIForm::OnMsgCloseUIForm() {
  HOTFIX(this);
  TryShowNotice();
}

void NoticeTipUIForm::ShowNotice() {
  HOTFIX(this);
  if (currentNoticeData || noticeList.empty()) return;
  currentNoticeData = noticeList.front();
  const auto type = static_cast<Model::NoticeType>(currentNoticeData->staticData->type);
  if (type == Model::NoticeType::TopTip)
    ShowTopNotice();
  else
    ShowSideNotice();
}

void NoticeTipUIForm::ShowTopNotice() {
  HOTFIX(this);
  auto& notice = infoNotice->GetNode();
  auto& rect = *notice.GetRect();
  notice.SetActive(true);
  infoNotice->Load(currentNoticeData);
  rect.SetAnchoredPosition({rect.AnchoredPosition().x, 0});
  tween = Tween(notice).MoveY(-rect.Height(), MOVE_TIME).Wait(1).MoveY(0, MOVE_TIME).OnDone([this] {
    NextNotice();
  });
}

void NoticeTipUIForm::ShowSideNotice() {
  HOTFIX(this);
  auto& notice = sideNotice->GetNode();
  canBreak = false;
  notice.SetActive(true);
  sideNotice->Load(currentNoticeData);
  Tween(notice).Fade(0, 0).Complete();
  FadeSign(0);  // the two aren't read through each other
  tween =
      Tween(notice).Fade(1, MOVE_TIME).Then([this] { canBreak = true; }).Wait(4).Fade(0, 1).OnDone([this] {
        NextNotice();
      });
}

void NoticeTipUIForm::FadeSign(float alpha) {
  HOTFIX(this, alpha);
  signTween.Kill();
  signTween = Tween(*sign).Fade(alpha, MOVE_TIME / 2);
}

void NoticeTipUIForm::NextNotice() {
  HOTFIX(this);
  std::erase(noticeList, currentNoticeData);
  currentNoticeData = nullptr;
  infoNotice->GetNode().SetActive(false);  // what can't be seen must not catch taps
  sideNotice->GetNode().SetActive(false);
  FadeSign(1);
  TryShowNotice();
}

/// A finger that moves up sends the top notice away, any finger the one at the side.
void NoticeTipUIForm::Update() {
  HOTFIX(this);
  TryShowNotice();
  if (!tween || breakTween) return;
  if (Control::GuideManager::Instance().CheckExecutingGuide()) return Break();
  const auto& finger = Engine::Input::Current().Primary();
  if (finger.pressed) mousePos = finger.at;
  const bool isTop = infoNotice->GetNode().IsActiveSelf();
  if (isTop ? finger.down && finger.at.y - mousePos.y > MIN_MOVE_DINSTANCE : finger.pressed && canBreak)
    Break();
}

void NoticeTipUIForm::Break() {
  HOTFIX(this);
  tween.Kill();
  const bool isTop = infoNotice->GetNode().IsActiveSelf();
  breakTween = isTop ? Tween(*infoNotice).MoveY(0, MOVE_TIME).Ease(Engine::Ease::Linear)
                     : Tween(*sideNotice).Fade(0, 1);
  breakTween.OnDone([this] { NextNotice(); });
}

}  // namespace View
