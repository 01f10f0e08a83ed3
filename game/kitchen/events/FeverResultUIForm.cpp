#include "game/kitchen/events/FeverResultUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

void FeverResultUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<Network::S2C_FINISH_FEVER>({this, &FeverResultUIForm::OnMsgFinishFever});
}

void FeverResultUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_GET_FEVER_COUNT, {this, &FeverResultUIForm::OnMsgFeverCount});
}

void FeverResultUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
}

void FeverResultUIForm::UpdateUI() {
  HOTFIX(this);
  totalMoney = BlackBoard::Instance().feverTotalMoney;
  countBefore = Player().feverCount;
  isTaken = false;
  ShowParts(false);
  SendFinishFever();
}

void FeverResultUIForm::ShowParts(bool isShow) {
  HOTFIX(this, isShow);
  for (const auto& part : {title, midRoot, moneyRoot, rankRoot, tipText}) part->SetActive(isShow);
  for (const auto& button : {againBtn, shareBtn}) button->GetNode().SetActive(isShow);
  historyText->GetNode().SetActive(isShow);
  retryBtn->GetNode().SetActive(false);
  blockObj->SetActive(!isShow);
}

void FeverResultUIForm::SendFinishFever() {
  HOTFIX(this);
  if (!Network::Requests::IsUnderWay<Network::C2S_FINISH_FEVER>())
    Network::Requests::Send(Network::C2S_FINISH_FEVER{Player().Pid, totalMoney});
  waiting.Stop();
  waiting = StartRoutine(WaitForReply());
}

Engine::Routine FeverResultUIForm::WaitForReply() {
  HOTFIX_TASK(this);
  co_await Engine::RealSeconds(10);
  OfferRetry();
}

void FeverResultUIForm::OnMsgFinishFever(const std::string& message) {
  HOTFIX(this, message);
  waiting.Stop();
  const auto reply = Network::ReadOrTip<Network::S2C_FINISH_FEVER>(message);
  if (!reply) return OfferRetry();
  BlackBoard::Instance().feverTotalMoney = 0;
  Player().feverCount = reply->count;
  if (GetActiveSelf() && !std::exchange(isTaken, true)) {
    Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_BATTLE_VICTORY);
    StartEffect(reply->rank, reply->dailyGoldMax);
  }
  SendMessage(SysDefine::MSG_FINISH_FEVER);
}

void FeverResultUIForm::OnMsgFeverCount() {
  HOTFIX(this);
  if (isTaken) return;
  if (Player().feverCount >= countBefore) return SendFinishFever();
  isTaken = true;
  waiting.Stop();
  StartEffect(-1, totalMoney);
}

void FeverResultUIForm::OfferRetry() {
  HOTFIX(this);
  blockObj->SetActive(false);
  retryBtn->GetNode().SetActive(true);
}

void FeverResultUIForm::OnClickRetry() {
  HOTFIX(this);
  ShowParts(false);
  waiting = StartRoutine(WaitForReply());
  Network::Net_Helps::SendMsgGetFeverCount();
}

void FeverResultUIForm::StartEffect(std::int32_t rank, std::int32_t dailyGoldMax) {
  HOTFIX(this, rank, dailyGoldMax);
  userRank = rank;
  effect.Kill();
  ShowParts(false);
  title->SetLocalScale({0, 1, 1});
  title->SetActive(true);
  effect = Engine::Tween(*title).ScaleX(1, 1).Then([this] {
    midRoot->SetActive(true);
    moneyRoot->SetActive(true);
    moneyText->text = "0";
  });
  effect.CountWhole(0, totalMoney, 1, [this](std::int64_t value) {
    currentMoneyValue = static_cast<std::int32_t>(value);
    moneyText->text = std::to_string(value);
  });
  effect.Then([this, dailyGoldMax] { ShowRank(dailyGoldMax); }).Wait(0.5f).Then([this] {
    for (const auto& button : {againBtn, shareBtn}) button->GetNode().SetActive(true);
    tipText->SetActive(true);
    blockObj->SetActive(false);
  });
}

void FeverResultUIForm::ShowRank(std::int32_t dailyGoldMax) {
  HOTFIX(this, dailyGoldMax);
  const auto texts = SysHelper::GetLanguage();
  historyText->GetNode().SetActive(totalMoney < dailyGoldMax);
  historyText->text = Engine::Format(texts->language4420, dailyGoldMax);
  rankRoot->SetActive(userRank >= 0);
  rankText->text = userRank == 0 ? texts->language3103 : std::to_string(userRank);
}

void FeverResultUIForm::OnClickAgain() {
  HOTFIX(this);
  if (Player().feverCount < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language4423);
  // Whatever else was open meanwhile would hide the next one.
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("fever"));
}

void FeverResultUIForm::OnClickShare() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  if (userRank < 1) {
    SysHelper::Tips(texts->language4418);
  } else {
    Network::Net_Helps::SendWorldChat(Engine::Format(texts->language4419, totalMoney), false);
  }
  CloseUIForm();
}

void FeverResultUIForm::Hidden() {
  HOTFIX(this);
  effect.Kill();
}

}  // namespace View
