#include "game/commerce/pay/PayActivityUIForm.hpp"

#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PayHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IPayActivity.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"

namespace View {

using Control::PayHelper;
using Global::SysDefine;
using Model::PayActivityState;
using Model::PayActivityType;
using Model::Player;
using Network::ReadOrTip;
using Network::Requests;

void PayActivityUIForm::Wake() {
  HOTFIX(this);
  PayPage::Wake();
  for (auto& row : Model::Rows<Model::IPayActivity>()) payActivityMap[row->act_type].push_back(row);
  whileAlive.Hear<Network::S2C_GET_PAY_DAILY_INFO>({this, &PayActivityUIForm::OnMsgGetPayDailyInfo});
  whileAlive.Hear<Network::S2C_GET_PAY_CONTINUED_INFO>({this, &PayActivityUIForm::OnMsgGetPayContinuedInfo});
  whileAlive.Hear<Network::S2C_GET_PAY_TOTAL_INFO>({this, &PayActivityUIForm::OnMsgGetPayTotalInfo});
  whileAlive.Hear<Network::S2C_GET_PAY_DAILY_REWARD>({this, &PayActivityUIForm::OnMsgGetPayDailyReward});
  whileAlive.Hear<Network::S2C_GET_PAY_CONTINUED_REWARD>(
      {this, &PayActivityUIForm::OnMsgGetPayContinuedReward});
  whileAlive.Hear<Network::S2C_GET_PAY_TOTAL_REWARD>({this, &PayActivityUIForm::OnMsgGetPayTotalReward});
  LoadTabs();
}

void PayActivityUIForm::LoadTabs() {
  HOTFIX(this);
  for (const auto& type : Model::Rows<Model::IPayActivityType>()) {
    auto& tab = payActivityToggleList.Add();
    tab.Load(type);
    tab.tab->onChanged.Add([this, kind = static_cast<PayActivityType>(type->id)](bool isOn) {
      if (!isOn || kind == currentType) return;
      currentType = kind;
      OnChangePage();
    });
  }
}

void PayActivityUIForm::Shown() {
  HOTFIX(this);
  PayPage::Shown();
  whileShown.Hear(SysDefine::MSG_CLICK_PAY_ACTIVITY, {this, &PayActivityUIForm::OnMsgOnClickPayActivityItem});
  whileShown.Hear(SysDefine::MSG_PAY_PROP_FALL, {this, &PayActivityUIForm::OnMsgPayPropFall});
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PayActivityUIForm::SendAllInfo});
}

void PayActivityUIForm::Opened() {
  HOTFIX(this);
  activityDatas.clear();
  infoPayActivities.LeavePicture();
  const auto& tabs = payActivityToggleList.rows;
  if (tabs.empty() || !tabs.front()->tab->IsOn() || CheckEndTime()) {  // of another tab, or over
    UpdatePayActivityUI();
    endTimeText->text = "";
  } else {
    UpdateEndTime();
  }
  InitStart();
}

/// Always with the first tab. The others are asked for because of their dots.
void PayActivityUIForm::InitStart() {
  HOTFIX(this);
  UpdateUI();
  if (payActivityToggleList.rows.empty()) return;
  auto& first = *payActivityToggleList.rows.front();
  currentType = static_cast<PayActivityType>(first.data->id);
  first.tab->SetOn(true);
  SendAllInfo();
}

void PayActivityUIForm::SendAllInfo() {
  HOTFIX(this);
  OnChangePage();
  for (const auto type :
       {PayActivityType::PayDaily, PayActivityType::PayContinued, PayActivityType::PayTotal})
    if (type != currentType) SendInfo(type);
}

void PayActivityUIForm::OnChangePage() {
  HOTFIX(this);
  SendInfo(currentType);
}

void PayActivityUIForm::SendInfo(PayActivityType type) {
  HOTFIX(this, type);
  initMap[static_cast<std::int32_t>(type)] = true;
  if (type == PayActivityType::PayDaily) SendGetPayDailyInfo();
  if (type == PayActivityType::PayContinued) SendGetPayContinuedInfo();
  if (type == PayActivityType::PayTotal) SendGetPayTotalInfo();
}

void PayActivityUIForm::SendGetPayDailyInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_DAILY_INFO{Player().Pid});
}

void PayActivityUIForm::SendGetPayContinuedInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_CONTINUED_INFO{Player().Pid});
}

void PayActivityUIForm::SendGetPayTotalInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_TOTAL_INFO{Player().Pid});
}

// How far each kind is.

void PayActivityUIForm::OnMsgGetPayDailyInfo(const std::string& message) {
  HOTFIX(this, message);
  TakeInfo<Network::S2C_GET_PAY_DAILY_INFO>(PayActivityType::PayDaily, message);
}

void PayActivityUIForm::OnMsgGetPayContinuedInfo(const std::string& message) {
  HOTFIX(this, message);
  TakeInfo<Network::S2C_GET_PAY_CONTINUED_INFO>(PayActivityType::PayContinued, message);
}

void PayActivityUIForm::OnMsgGetPayTotalInfo(const std::string& message) {
  HOTFIX(this, message);
  TakeInfo<Network::S2C_GET_PAY_TOTAL_INFO>(PayActivityType::PayTotal, message);
}

template <class Reply>
void PayActivityUIForm::TakeInfo(PayActivityType type, const std::string& message) {
  HOTFIX(this, type, message);
  if (!std::exchange(initMap[static_cast<std::int32_t>(type)], false)) return;
  const auto reply = ReadOrTip<Reply>(message);
  if (!reply) return;
  std::int32_t value = 0;
  if constexpr (requires { reply->payDayCount; })
    value = reply->payDayCount;
  else
    value = reply->payValue;
  const auto received = reply->receivedList.value_or(std::vector<std::int32_t>());
  UpdateTitleToggleRedDot(
      type, PayHelper::CheckPayActivity(static_cast<std::int32_t>(type), value, received, payActivityMap));
  if (type == currentType && IsShown()) DoPayActivity(type, value, received, reply->endTime);
}

void PayActivityUIForm::DoPayActivity(PayActivityType type, std::int32_t value,
                                      const std::vector<std::int32_t>& receivedList, std::int32_t endTime) {
  HOTFIX(this, type, value, receivedList, endTime);
  activityDatas.clear();
  for (const auto& row : payActivityMap[static_cast<std::int32_t>(type)]) {
    const auto state = Engine::Contains(receivedList, row->id) ? PayActivityState::Received
                       : value >= row->condition               ? PayActivityState::Receive
                                                               : PayActivityState::UnReceive;
    activityDatas.push_back(std::make_shared<Model::PayActivityData>(row, value, state));
  }
  currentActivityEndTime = endTime;
  isFirstTick = true;
  EachSecond({this, &PayActivityUIForm::TickEndTime});
  UpdatePayActivityUI();
}

void PayActivityUIForm::UpdateTitleToggleRedDot(PayActivityType type, bool isOn) {
  HOTFIX(this, type, isOn);
  for (const auto& tab : payActivityToggleList.rows)
    if (tab->data->id == static_cast<std::int32_t>(type)) tab->redDot->SetActive(isOn);
}

void PayActivityUIForm::UpdatePayActivityUI() {
  HOTFIX(this);
  payActivityRoot->Get<Engine::Rect>()->SetAnchoredPosition({0, 0});
  for (const auto& tab : payActivityToggleList.rows)
    if (tab->data->id == static_cast<std::int32_t>(currentType)) titleText->text = tab->data->title;
  infoPayActivities.Clear();
  for (const auto& step : activityDatas) {
    auto& row = infoPayActivities.Add();
    row.Load(step);
    row.clickCallback = [this, step] {
      if (step->state == PayActivityState::UnReceive) OnClickGoto();
      if (step->state == PayActivityState::Receive) OnClickReceive(*step);
    };
  }
}

// The time that is left. When it is over, the kind begins anew.

/// A reply that comes with a time in the past is followed by another question a second later, not at once.
bool PayActivityUIForm::TickEndTime() {
  HOTFIX_RETURN(bool, this);
  UpdateEndTime();
  if (std::exchange(isFirstTick, false) || !CheckEndTime()) return true;
  OnChangePage();
  return false;
}

void PayActivityUIForm::UpdateEndTime() {
  HOTFIX(this);
  constexpr std::int32_t day = 86400;
  const auto texts = Global::SysHelper::GetLanguage();
  const auto left = std::max(currentActivityEndTime - Player().Timestamp(), 0);
  endTimeText->text =
      UIFW::UIHelps::TimeFormatConvert(left, left < day ? texts->language2805 : texts->language3002);
}

bool PayActivityUIForm::CheckEndTime() const {
  HOTFIX_RETURN(bool, this);
  return currentActivityEndTime - Player().Timestamp() < 1;
}

// What is given.

void PayActivityUIForm::OnClickReceive(const Model::PayActivityData& step) {
  HOTFIX(this, step);
  const auto id = step.staticData->id;
  switch (static_cast<PayActivityType>(step.staticData->act_type)) {
    case PayActivityType::PayDaily:
      Requests::SendOnce(Network::C2S_GET_PAY_DAILY_REWARD{Player().Pid, id});
      break;
    case PayActivityType::PayContinued:
      Requests::SendOnce(Network::C2S_GET_PAY_CONTINUED_REWARD{Player().Pid, id});
      break;
    case PayActivityType::PayTotal:
      Requests::SendOnce(Network::C2S_GET_PAY_TOTAL_REWARD{Player().Pid, id});
      break;
    default:
      break;
  }
}

void PayActivityUIForm::OnMsgGetPayDailyReward(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_GET_PAY_DAILY_REWARD>();
  if (!ReadOrTip<Network::S2C_GET_PAY_DAILY_REWARD>(message) || !request) return;
  ShowPayActivityReward(PayActivityType::PayDaily, request->id);
  SendGetPayDailyInfo();  // for the hub's dot
}

void PayActivityUIForm::OnMsgGetPayContinuedReward(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_GET_PAY_CONTINUED_REWARD>();
  if (!ReadOrTip<Network::S2C_GET_PAY_CONTINUED_REWARD>(message) || !request) return;
  ShowPayActivityReward(PayActivityType::PayContinued, request->id);
  SendGetPayContinuedInfo();
}

void PayActivityUIForm::OnMsgGetPayTotalReward(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_GET_PAY_TOTAL_REWARD>();
  if (!ReadOrTip<Network::S2C_GET_PAY_TOTAL_REWARD>(message) || !request) return;
  ShowPayActivityReward(PayActivityType::PayTotal, request->id);
  SendGetPayTotalInfo();
}

/// By now another tab may be on show.
void PayActivityUIForm::ShowPayActivityReward(PayActivityType type, std::int32_t stepId) {
  HOTFIX(this, type, stepId);
  for (const auto& row : infoPayActivities.rows) {
    if (row->data->staticData->id != stepId) continue;
    row->data->state = PayActivityState::Received;
    row->UpdateUI();
  }
  if (type == currentType)
    UpdateTitleToggleRedDot(type, PayHelper::CheckPayActivity(activityDatas));
  else
    initMap[static_cast<std::int32_t>(type)] = true;  // what the hub asks for tells about the dot
  if (const auto step = Model::Row<Model::IPayActivity>(stepId)) Control::RewardHelper::Grant(step->award);
}

void PayActivityUIForm::OnMsgOnClickPayActivityItem(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  if (const auto item = kv ? kv->Values.As<std::shared_ptr<Model::ItemData>>() : nullptr)
    UIFW::UIHelps::GotoGetStuffPathUIForm(this, item->staticData->id);
}

/// After a purchase the hub asks about all kinds.
void PayActivityUIForm::OnMsgPayPropFall() {
  HOTFIX(this);
  for (auto& [type, isAwaited] : initMap) isAwaited = true;
}

}  // namespace View
