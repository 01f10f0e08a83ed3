#include "game/kitchen/events/BusinessEventsUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/ISpecial_customer.hpp"
#include "game/model/rows/ITake_out.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Customers.hpp"
#include "game/network/records/Player.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;

void BusinessEventsUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  // What the server has taken counts, even if the form is closed meanwhile.
  whileAlive.Hear<Network::S2C_UserEventSelect>({this, &BusinessEventsUIForm::OnMsgUserEventSelect});
  whileAlive.HearAnswer<Network::C2S_BusinessBattle>({this, &BusinessEventsUIForm::OnMsgChapterBattle});
  whileAlive.Hear<Network::S2C_Backpack>({this, &BusinessEventsUIForm::OnMsgBackpack});
  whileAlive.Hear(SysDefine::MSG_UPDATE_BUSINESS_EVENT, {this, &BusinessEventsUIForm::PayUnheard});
}

void BusinessEventsUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Network::Net_Define::ID_S2C_CONNECT_SUCC, {this, &BusinessEventsUIForm::OnMsgConnectSucc});
  whileShown.Hear(SysDefine::MSG_UPDATE_BUSINESS_EVENT,
                  {this, &BusinessEventsUIForm::OnMsgUpdateBusinessEvent});
  whileShown.Hear(SysDefine::MSG_BATTLE_FINISH, {this, &BusinessEventsUIForm::OnMsgBattleFinish});
  BlackBoard::Instance().canWaiterDelivery = false;
}

void BusinessEventsUIForm::Hidden() {
  HOTFIX(this);
  isSending = false;
  BlackBoard::Instance().canWaiterDelivery = true;
}

void BusinessEventsUIForm::FinishUp() {
  HOTFIX(this);
  Settle();
  if (!UIFW::UIHelps::CheckInBattle()) TakeBattleReward();
}

void BusinessEventsUIForm::Opened() {
  HOTFIX(this);
  InitStart();
}

void BusinessEventsUIForm::InitStart() {
  HOTFIX(this);
  StartTickRefreshTime();
  UpdateUI();
  eventTipRoot->SetActive(false);
}

void BusinessEventsUIForm::OnMsgUpdateBusinessEvent() {
  HOTFIX(this);
  Engine::Input::Current().CancelTaps(*optionRoot);  // the answer may be to somebody else now
  Settle();
  InitStart();
}

void BusinessEventsUIForm::OnMsgConnectSucc(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
}

void BusinessEventsUIForm::UpdateUI() {
  HOTFIX(this);
  ShowCashier();
  options.Clear();
  const auto& state = Player().businessEventState;
  const auto event = state.currentEvent;
  eventIcon->GetNode().SetActive(event != nullptr);
  eventTitle->text = event ? event->name : "";
  eventDescription->text = event ? event->text : SysHelper::GetLanguage()->language1702;
  const auto cost = event ? CostOf(*event, state.eventCostIndex) : Portions{};
  costRoot->SetActive(cost.dish != 0);
  if (!event) return;
  eventIcon->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_Q_ROLE, event->event_icon, false, nullptr);
  if (cost.dish != 0) {
    costInfo->Load(std::make_shared<Model::ItemData>(Row<Model::IItem>(cost.dish), cost.count));
    UpdateCostUI();
  }
  ShowOptions(event);
}

void BusinessEventsUIForm::ShowCashier() {
  HOTFIX(this);
  constexpr std::int32_t cashierPost = 4;
  const auto* posts = Player().StaffMap.Find(SysDefine::currShopPid);
  const auto* cashiers = posts ? posts->Find(cashierPost) : nullptr;
  const auto card = cashiers && !cashiers->empty() ? Row<Model::ICard>(cashiers->front()) : nullptr;
  cashierImg->GetNode().SetActive(card != nullptr);
  if (card) UIFW::UIHelps::SetIcon(*cashierImg, card->half_pic);
}

void BusinessEventsUIForm::ShowOptions(const Event& event) {
  HOTFIX(this, event);
  for (std::size_t i = 0; i < std::min(event->choice.size(), event->choice_result.size()); ++i) {
    auto& option = options.Add();
    UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(option, "Content")->text =
        event->choice[i].empty() ? "" : event->choice[i].front();
    RigisterButton(option, [this, i](Engine::Node*) { OnClickOption(static_cast<std::int32_t>(i)); });
  }
}

BusinessEventsUIForm::Portions BusinessEventsUIForm::CostOf(const Model::IBusiness_event& event,
                                                            std::int32_t index) {
  HOTFIX_RETURN(Portions, event, index);
  if (index < 0 || static_cast<std::size_t>(index) >= event.event_cost.size()) return {};
  const auto id = event.event_cost[static_cast<std::size_t>(index)];
  std::vector<std::int32_t> wanted;
  switch (static_cast<BusinessEventType>(event.event_type)) {
    case BusinessEventType::TakeOut:
      if (const auto row = Row<Model::ITake_out>(id)) wanted = row->takeout_request;
      break;
    case BusinessEventType::SpecialCustomer:
      if (const auto row = Row<Model::ISpecial_customer>(id)) wanted = row->request;
      break;
    default:
      break;
  }
  return wanted.size() < 2 ? Portions{} : Portions{wanted[0], wanted[1]};
}

void BusinessEventsUIForm::UpdateCostUI() {
  HOTFIX(this);
  const auto& state = Player().businessEventState;
  if (!state.currentEvent) return;
  const auto cost = CostOf(*state.currentEvent, state.eventCostIndex);
  using Control::CostHelper;
  CostHelper::Show(*costUserValue, cost.dish, cost.count, CostHelper::Order::InWords);
}

void BusinessEventsUIForm::StartTickRefreshTime() {
  HOTFIX(this);
  refreshTick = EachSecond({this, &BusinessEventsUIForm::TickRefreshTime});
}

void BusinessEventsUIForm::StopTickRefreshTime() {
  HOTFIX(this);
  refreshTick.Stop();
}

bool BusinessEventsUIForm::TickRefreshTime() {
  HOTFIX_RETURN(bool, this);
  UpdateRefreshTime();
  return Player().Timestamp() < NextRefresh();
}

void BusinessEventsUIForm::UpdateRefreshTime() {
  HOTFIX(this);
  const auto left = std::max(NextRefresh() - Player().Timestamp(), 0);
  refreshTimeText->text =
      SysHelper::GetLanguage()->language1704 + UIFW::UIHelps::TimeFormatConvert(left, "{1:D2}:{2:D2}");
}

std::int32_t BusinessEventsUIForm::NextRefresh() {
  HOTFIX_RETURN(std::int32_t);
  return Player().businessEventState.lastRefreshTime + Model::ValueOf(SysDefine::businessEventRefreshTime);
}

void BusinessEventsUIForm::OnClickOption(std::int32_t choice) {
  HOTFIX(this, choice);
  const auto& state = Player().businessEventState;
  if (isSending || !isSettled || !state.currentEvent) return;
  if (Network::Requests::IsUnderWay<Network::C2S_UserEventSelect>()) return;  // one choice for each visitor
  const auto result = state.currentEvent->choice_result.at(static_cast<std::size_t>(choice));
  const bool isServed = result == 1 || result == 2;
  SendMsgUserEventSelect(state.currentEvent, result, choice, isServed ? state.eventCostIndex : -1);
}

void BusinessEventsUIForm::SendMsgUserEventSelect(const Event& event, std::int32_t choiceType,
                                                  std::int32_t choiceIndex, std::int32_t eventCostIndex) {
  HOTFIX(this, event, choiceType, choiceIndex, eventCostIndex);
  isSending = true;
  answer = {event, choiceIndex, choiceType, CostOf(*event, eventCostIndex), SysDefine::currShopPid};
  answer.canPay =
      answer.cost.dish != 0 && SysHelper::GetAppointPropNum(answer.cost.dish) >= answer.cost.count;
  const auto cost =
      answer.cost.dish != 0 ? event->event_cost.at(static_cast<std::size_t>(eventCostIndex)) : 0;
  Network::Requests::SendOnce(
      Network::C2S_UserEventSelect{Player().Pid, choiceType, cost, choiceIndex + 1, event->id});
}

void BusinessEventsUIForm::OnClickExit() {
  HOTFIX(this);
  if (!isSending) CloseUIForm();
}

}  // namespace View
