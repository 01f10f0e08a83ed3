#include "game/kitchen/fair/PopHoldConsumUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/kitchen/fair/FairProfit.hpp"
#include "game/kitchen/fair/PopExhibitionUIForm.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFair.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/ui/Question.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace View {

using Control::CostHelper;
using Control::FoodHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using UIFW::UIHelps;

void PopHoldConsumUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_ThemeResult>({this, &PopHoldConsumUIForm::OnMsgThemeResult});
}

void PopHoldConsumUIForm::Opened() {
  HOTFIX(this);
  IniConsumPanel();
  if (const auto& fair = SysDefine::currFair)
    UIFW::Question::Ask(GetNode(), [id = fair->fair_id] { return IsOffered(id); });
}

/// A new day brings other themes.
bool PopHoldConsumUIForm::IsOffered(std::int32_t fairId) {
  HOTFIX_RETURN(bool, fairId);
  const auto themes =
      UIFW::UIManager::GetInstance().GetForm<PopExhibitionUIForm>(SysDefine::UI_PRE_POP_EXHIBITION_UIFORM);
  return !themes || themes->Offers(fairId);
}

void PopHoldConsumUIForm::Hidden() {
  HOTFIX(this);
  _dicConsumModule.Clear();
}

void PopHoldConsumUIForm::IniConsumPanel() {
  HOTFIX(this);
  _dicConsumModule.Clear();
  const auto& fair = SysDefine::currFair;
  if (!fair) return;
  if (const auto ticket = Row<Model::IItem>(fair->cost_1.at(0)))
    UIHelps::SetIcon(*img_ticketIcon, ticket->icon);
  CostHelper::Show(*tex_holdTicketNum, fair->cost_1.at(0), fair->cost_1.at(1),
                   CostHelper::Order::NeededFirst);
  for (const auto& demand : fair->cost_2) AddDemand(demand.at(0), demand.at(1));
}

void PopHoldConsumUIForm::AddDemand(std::int32_t dishId, std::int32_t level) {
  HOTFIX(this, dishId, level);
  const auto dish = Row<Model::IItem>(dishId);
  if (!dish) return;
  auto& row = _dicConsumModule.Add();
  UIHelps::ColorAssiForItem(*dish, *row.Get<Engine::Image>());
  UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(row, "Img_icon"), dish->icon);
  const auto wanted = std::to_string(level) + SysHelper::GetLanguage()->language1015;
  UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, "Tex_propNum")->text =
      FoodHelper::CheckFoodLevel(dishId, level) ? wanted
                                                : Engine::Format("<color=#D2513D>{0}</color>", wanted);
  UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, "Tex_propName")->text = dish->name;
}

void PopHoldConsumUIForm::Define() {
  HOTFIX(this);
  const auto& fair = SysDefine::currFair;
  if (!fair) return;
  if (!CostHelper::CheckCost(this, fair->cost_1.at(0), fair->cost_1.at(1))) return;
  for (const auto& demand : fair->cost_2)
    if (!FoodHelper::CheckFoodLevel(demand.at(0), demand.at(1)))
      return SysHelper::Tips(SysHelper::GetLanguage()->language2112);
  SendMsgThemeResult();
}

void PopHoldConsumUIForm::SendMsgThemeResult() {
  HOTFIX(this);
  Network::Requests::SendOnce(Network::C2S_ThemeResult{Player().Pid, SysDefine::currFair->fair_id});
}

void PopHoldConsumUIForm::OnMsgThemeResult(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_ThemeResult>(message);
  if (!reply) return PopExhibitionUIForm::AskForThemes();
  const auto request = Network::Requests::Answered<Network::C2S_ThemeResult>();
  const auto fair = request ? Row<Model::IFair>(request->ThemeID) : nullptr;
  if (fair) SysHelper::SetAppointPropNum(fair->cost_1.at(0), -fair->cost_1.at(1));
  const std::vector<std::string> profits(reply->Profits.begin(), reply->Profits.end());
  Book(profits);
  if (!fair || !Play(fair, reply->ResultFairID, profits))
    for (const auto& profit : profits) FairProfit::Read(profit).ShowGain();
  SendMessage(SysDefine::MSG_START_EXHIBITION);
}

bool PopHoldConsumUIForm::Play(const std::shared_ptr<Model::IFair>& fair, std::int32_t result,
                               const std::vector<std::string>& profits) {
  HOTFIX_RETURN(bool, this, fair, result, profits);
  const auto& open = UIFW::UI_Define::lisOpenedUIForm;
  const std::string front = open.empty() ? "" : open.front();
  const bool isHere = front == SysDefine::UI_PRE_POP_HOLD_CONSUM_UIFORM;
  if (!isHere && front != SysDefine::UI_PRE_POP_EXHIBITION_UIFORM) return false;
  SysDefine::currFair = fair;
  SysDefine::exhibitionResultID = result;
  SysDefine::lisExhibitionResult = profits;
  Control::ShopView::PauseTips(true);
  if (isHere) CloseUIForm();
  SysDefine::actNormalHandle("UnregisterExhibitionMask");
  OpenUIForm(SysDefine::UI_PRE_POP_CUT_SCENE_ANI_UIFORM);
  return true;
}

void PopHoldConsumUIForm::Book(const std::vector<std::string>& profits) {
  HOTFIX(this, profits);
  std::vector<std::vector<std::int64_t>> rows;
  for (const auto& profit : profits)
    if (auto row = Network::ReadList<std::int64_t>(profit); row.size() > 1) rows.push_back(std::move(row));
  SysHelper::SetAppointPropNum(rows);
}

}  // namespace View
