#include <algorithm>
#include <limits>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/city/hud/FoodTipUIForm.hpp"
#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/PlayMusicType.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::AudioManager;
using Global::BlackBoard;
using Global::SysDefine;
using Model::Player;

namespace {

constexpr const char* minutesAndSeconds = "{1:D2}:{2:D2}";

}  // namespace

// Into the rush.

void MainCity_Info::ShowFeverDescription() {
  HOTFIX(this);
  if (!feverBtn->GetNode().IsActive()) return;
  feverFrame->SetActive(true);
  Engine::Tween(*feverFrame).Wait(2).Then([this] { feverFrame->SetActive(false); }).RealTime();
}

void MainCity_Info::OnClickFever() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_FEVER_CONFIRM_UIFORM);
}

void MainCity_Info::OnClickFeverExit() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_FEVER_EXIT_CONFIRM_UIFORM);
}

void MainCity_Info::OnMsgChoiceFever() {
  HOTFIX(this);
  AudioManager::StopAudioSource(Global::PlayMusicType::BgMusic);
  AutoPickup(SysDefine::DEL_AUTO_PICKUP);
  feverShopPid = SysDefine::currShopPid;
  BeginFever();
  SendMessage(SysDefine::MSG_BEGIN_FEVER, {}, feverShopPid);

  const Engine::Ref<Engine::Node> counts[] = {feverNumThree, feverNumTwo, feverNumOne, feverGo};
  for (const auto& count : counts) count->SetActive(false);
  feverCountdown.Kill();
  feverCountdown = Engine::Tween(*this).RealTime();
  for (std::size_t i = 0; i < std::size(counts); ++i) {
    feverCountdown.Then([this, now = counts[i], before = i > 0 ? counts[i - 1] : nullptr] {
      if (before) before->SetActive(false);
      now->SetActive(true);
      if (now != feverGo) return;
      feverExitBtn->GetNode().SetActive(feverGold->GetNode().IsActiveSelf());  // not on a page
      StartTickFeverTimer();
      SendMessage(SysDefine::MSG_START_FEVER, {}, feverShopPid);
      AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_FEVER);
    });
    feverCountdown.Wait(1);
  }
  feverCountdown.Then([this] { feverGo->SetActive(false); });
}

void MainCity_Info::BeginFever() {
  HOTFIX(this);
  PlayHideTween(true);
  feverGoldData->itemValue = 0;
  feverGold->UpdateUI();
  ShowFeverUI();
  feverTimeText->text =
      UIFW::UIHelps::TimeFormatConvert(Model::ValueOf(SysDefine::feverTime), minutesAndSeconds);
  BlackBoard::Instance().CanNoticeShowTip = false;
  SendMessage(SysDefine::MSG_UPDATE_TIP_STATE);
}

/// What stays of the hub while the rush runs, also after a look at another page.
void MainCity_Info::ShowFeverUI() {
  HOTFIX(this);
  for (const auto& cell : {titleGold, titleDiamond}) cell->GetNode().SetActive(false);
  for (const auto& node : {leftRoot, midRightRoot}) node->SetActive(false);
  btn_Shops->GetNode().SetActive(false);
  foodTip->GetNode().SetActive(false);
  feverTimeRoot->SetActive(true);
  feverGold->GetNode().SetActive(true);
  feverExitBtn->GetNode().SetActive(feverEnd != 0);
  feverTip->SetActive(true);
  tabsHide.Play();
}

void MainCity_Info::LeaveFeverUI() {
  HOTFIX(this);
  feverGold->GetNode().SetActive(false);
  feverExitBtn->GetNode().SetActive(false);
  feverTip->SetActive(false);
  titleGold->GetNode().SetActive(true);
  tabsHide.PlayBackwards();
}

// The clock, and the gold that is counted apart.

void MainCity_Info::StartTickFeverTimer() {
  HOTFIX(this);
  StopTickFeverTimer();
  feverEnd = Player().Timestamp() + Model::ValueOf(SysDefine::feverTime);
  feverTick = EachSecond({this, &MainCity_Info::TickFeverTimer});
}

void MainCity_Info::StopTickFeverTimer() {
  HOTFIX(this);
  feverTick.Stop();
  feverEnd = 0;
}

void MainCity_Info::ResumeFever() {
  HOTFIX(this);
  if (feverEnd == 0) return;
  feverTick = EachSecond({this, &MainCity_Info::TickFeverTimer});
  if (feverEnd != 0) AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_FEVER);
}

bool MainCity_Info::TickFeverTimer() {
  HOTFIX_RETURN(bool, this);
  const auto left = feverEnd - Player().Timestamp();
  if (left < 0) {
    feverEnd = 0;
    StopFever(false);
    return false;
  }
  feverTimeText->text = UIFW::UIHelps::TimeFormatConvert(left, minutesAndSeconds);
  const Engine::Ref<Engine::Node> counts[] = {feverNumOne, feverNumTwo, feverNumThree};
  if (left <= 3)
    for (std::int32_t i = 0; i < 3; ++i) counts[i]->SetActive(left == i + 1);
  return true;
}

void MainCity_Info::OnMsgFinishClickGold(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const double now = Engine::Clock::Shared().Real();
  if (coinsArrive <= now) coinsArrive = now + Control::Gold::FLIGHT_TIME;
  const auto drop = kv ? kv->Values.As<Engine::Ref<Control::Gold>>() : nullptr;
  if (!drop || !feverTimeRoot->IsActiveSelf()) return;
  if (drop->shopId != feverShopPid) return;  // it has been reported already
  feverGoldData->itemValue += drop->Sum();
  feverGold->UpdateUI();
}

// Out of it.

void MainCity_Info::StopFever(bool isForce) {
  HOTFIX(this, isForce);
  feverCountdown.Kill();
  PlayHideTween(false);
  for (const auto& count : {feverNumThree, feverNumTwo, feverNumOne, feverGo}) count->SetActive(false);
  titleGold->GetNode().SetActive(true);
  if (midRoot->IsActiveSelf()) {  // else a page shows what is its own
    titleDiamond->GetNode().SetActive(true);
    leftRoot->SetActive(true);
  }
  feverTimeRoot->SetActive(false);
  feverGold->GetNode().SetActive(false);
  feverExitBtn->GetNode().SetActive(false);
  feverTip->SetActive(false);
  btn_Shops->GetNode().SetActive(true);
  midRightRoot->SetActive(true);
  foodTip->GetNode().SetActive(false);
  BlackBoard::Instance().CanNoticeShowTip = true;
  SendMessage(SysDefine::MSG_UPDATE_TIP_STATE);
  SendMessage(SysDefine::MSG_END_FEVER, {}, feverShopPid);
  if (!isForce) {
    constexpr std::int64_t most = std::numeric_limits<std::int32_t>::max();
    BlackBoard::Instance().feverTotalMoney =
        static_cast<std::int32_t>(std::min(feverGoldData->itemValue, most));
    OpenUIForm(SysDefine::UI_PRE_FEVER_RESULT_UIFORM);
  }
  AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_MANAGE);
}

void MainCity_Info::OnMsgForceStopFever() {
  HOTFIX(this);
  if (feverEnd == 0) return;  // none runs, and guests of an ordinary evening stay
  StopTickFeverTimer();
  StopFever(true);
}

// When the server is to be asked for events.

void MainCity_Info::StartBusinessEventTick() {
  HOTFIX(this);
  StopBusinessEventTick();
  businessEventTick = StartRoutine(BusinessEventTick());
}

void MainCity_Info::StopBusinessEventTick() {
  HOTFIX(this);
  businessEventTick.Stop();
}

Engine::Routine MainCity_Info::BusinessEventTick() {
  HOTFIX_TASK(this);
  const auto& state = Player().businessEventState;
  while (true) {
    if (likeRisePanel->IsActive()) UpdateBuffUI();
    const auto now = Player().Timestamp();
    const bool isEventOver =
        now >= state.lastRefreshTime + Model::ValueOf(SysDefine::businessEventRefreshTime);
    const bool isBuffOver = !state.buffList.empty() && now >= state.nextRefreshBuffTime;
    if (isEventOver) {
      Network::Net_Helps::SendMsgBusinessEventRefresh();
    } else if (isBuffOver) {
      Network::Net_Helps::SendMsgNextEventRefreshTime();
    }
    // A reply that brings news begins this anew; without one it is asked again.
    co_await Engine::RealSeconds(isEventOver || isBuffOver ? 30 : 1);
  }
}

void MainCity_Info::OnMsgStartBusinessEvent() {
  HOTFIX(this);
  Network::Net_Helps::SendMsgNextEventRefreshTime();
}

void MainCity_Info::OnMsgUpdateBusinessEvent() {
  HOTFIX(this);
  UpdateLikeRiseValue();
  if (GetActiveSelf()) StartBusinessEventTick();
}

}  // namespace View
