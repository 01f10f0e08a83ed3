#include "game/commerce/pay/FundUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Contains.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IPay.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"

namespace View {

using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

void FundUIForm::Wake() {
  HOTFIX(this);
  PayPage::Wake();
  funFund = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_FUND);
  whileAlive.Hear<Network::S2C_FundInfo>({this, &FundUIForm::OnMsgFundInfo});
  whileAlive.Hear<Network::S2C_GetFundAward>({this, &FundUIForm::OnMsgGetFundAward});
}

void FundUIForm::Shown() {
  HOTFIX(this);
  PayPage::Shown();
  whileShown.Hear(SysDefine::MSG_PAY_PROP_FALL, {this, &FundUIForm::SendMsgFundInfo});
}

void FundUIForm::Opened() {
  HOTFIX(this);
  CloseRechargePage();
  UpdateUI();
  SendMsgFundInfo();
}

void FundUIForm::Hidden() {
  HOTFIX(this);
  steps.clear();
  rows.LeavePicture();
  if (std::exchange(curr_grow_type, None) != Comfort) rows.Clear();  // it begins with that
}

void FundUIForm::SendMsgFundInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FundInfo{Player().Pid});
}

// How far the player is.

void FundUIForm::OnMsgFundInfo(const std::string& message) {
  HOTFIX(this, message);
  if (!IsShown()) return;
  const auto reply = Network::Read<Network::S2C_FundInfo>(message);
  if (!Network::Succeeded(reply)) return Debugger::LogError("错误：");
  ReadSteps(*reply);
  UpdateRedDots();
  if (curr_grow_type == None) return IniPage(Comfort);
  for (const auto& row : rows.rows) row->UpdateUI();
  CoinAssi();
}

void FundUIForm::ReadSteps(const Network::S2C_FundInfo& info) {
  HOTFIX(this, info);
  buyed = Network::ReadList(info.buyed);
  ReadKind(GrowUp, info.history_score, info.free_grow_up, info.fund_grow_up);
  ReadKind(Raise, info.educate_score, info.free_upbring, info.fund_upbring);
  ReadKind(Comfort, info.comfort, info.free_comfort, info.fund_comfort);
}

/// Rows on show keep their records.
void FundUIForm::ReadKind(Kind kind, std::int32_t score, const std::string& free, const std::string& paid) {
  HOTFIX(this, kind, score, free, paid);
  const auto freeTaken = Network::ReadList(free), paidTaken = Network::ReadList(paid);
  auto& known = steps[kind];
  const auto* funds = SysDefine::fundMap.Find(kind);
  if (known.empty() && funds)
    for (const auto& fund : *funds) known.push_back(std::make_shared<Model::FundData>(fund));
  for (const auto& step : known) {
    const auto& fund = *step->staticData;
    step->score = score;
    step->isBought = Engine::Contains(buyed, fund.pay_id);
    step->isFreeTaken = Engine::Contains(freeTaken, fund.id);
    step->isPaidTaken = Engine::Contains(paidTaken, fund.id);
  }
}

void FundUIForm::UpdateRedDots() {
  HOTFIX(this);
  const auto show = [this](Kind kind, Engine::Node& dot) {
    const auto* known = steps.Find(kind);
    dot.SetActive(known && std::ranges::any_of(*known, [](const Step& step) {
                    return step->IsFreeWaiting() || step->IsPaidWaiting();
                  }));
  };
  show(GrowUp, *growUpRedDot);
  show(Raise, *raiseRedDot);
  show(Comfort, *comfortRedDot);
}

// The page of a fund.

void FundUIForm::OnClickGrowUp() {
  HOTFIX(this);
  IniPage(GrowUp);
}

void FundUIForm::OnClickRaise() {
  HOTFIX(this);
  IniPage(Raise);
}

void FundUIForm::OnClickComfort() {
  HOTFIX(this);
  IniPage(Comfort);
}

void FundUIForm::IniPage(Kind kind) {
  HOTFIX(this, kind);
  const auto* known = steps.Find(kind);
  if (!known || kind == curr_grow_type) return;
  curr_grow_type = kind;
  btn_grow_select->SetActive(kind == GrowUp);
  btn_raise_select->SetActive(kind == Raise);
  btn_comfort_select->SetActive(kind == Comfort);
  rows.Clear();
  for (const auto& step : *known) {
    auto& row = rows.Add();
    row.Load(step);
    row.onFree = [this, step] { FundClickHandle(*step, false); };
    row.onPaid = [this, step] { FundClickHandle(*step, true); };
  }
  CoinAssi();
  ScrollToUnfinished();
}

/// The first step with something left to do or to take stands at the top, as far as the list reaches.
void FundUIForm::ScrollToUnfinished() {
  HOTFIX(this);
  auto& list = *empty_DetailContents->Get<Engine::Rect>();
  Engine::Layouts::Rebuild(*empty_DetailContents);
  const auto unfinished = std::ranges::find_if(rows.rows, [](const auto& row) {
    return !row->data->IsReached() || row->data->IsFreeWaiting() || row->data->IsPaidWaiting();
  });
  const auto place = static_cast<float>(unfinished - rows.rows.begin());
  const float pitch = rows.rows.empty() ? 0 : list.Height() / static_cast<float>(rows.rows.size());
  const float end = std::max(list.Height() - detailsContent->Get<Engine::Rect>()->Height(), 0.0f);
  list.SetAnchoredPosition({0, std::min(place * pitch, end)});
}

void FundUIForm::CoinAssi() {
  HOTFIX(this);
  if (rows.rows.empty()) return;
  const Model::FundData& first = *rows.rows.front()->data;
  tex_return_rate_Num->text = std::to_string(first.staticData->return_rate) + "%";
  if (funFund && !funFund->induce.empty()) tex_Tips->text = funFund->induce[0].at(0);
  const auto texts = SysHelper::GetLanguage();
  tex_rush_to_buy->text = first.isBought ? texts->language2402 : texts->language2407;
  UpdateUI();
}

void FundUIForm::UpdateUI() {
  HOTFIX(this);
  const auto coin =
      funFund && !funFund->production.empty() ? Model::Row<Model::IItem>(funFund->production[0]) : nullptr;
  if (!coin) return;
  UIFW::UIHelps::SetIcon(*coin_icon, coin->icon);
  tex_coinNum->text = std::to_string(SysHelper::GetAppointPropNum(coin->id));
}

void FundUIForm::OnClickGetCoin() {
  HOTFIX(this);
  if (funFund && !funFund->production.empty())
    UIFW::UIHelps::GotoGetStuffPathUIForm(this, funFund->production[0]);
}

// What is given.

/// The server counts the parts of all funds through: free and paid of the first, of the second, of the third.
void FundUIForm::FundClickHandle(const Model::FundData& step, bool isPaid) {
  HOTFIX(this, step, isPaid);
  const auto texts = SysHelper::GetLanguage();
  const Model::IFund& fund = *step.staticData;
  if (!step.IsReached()) return SysHelper::Tips(texts->language2403);
  if (isPaid && !step.isBought) return FundRechargePage(fund);
  if (isPaid ? step.isPaidTaken : step.isFreeTaken) return SysHelper::Tips(texts->language2404);
  const std::int32_t code = fund.grow_type * 2 - (isPaid ? 0 : 1);
  Requests::SendOnce(Network::C2S_GetFundAward{Player().Pid, fund.id, code});
}

void FundUIForm::OnMsgGetFundAward(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_GetFundAward>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log("领取失败：");
  SendMsgFundInfo();
  const auto fund = Model::Row<Model::IFund>(reply->fund_id);
  if (!fund) return;
  const bool isPaid = reply->reward_type % 2 == 0;
  const auto& awards = isPaid ? fund->award_pay : fund->award_free;
  Control::RewardHelper::Rewards rewards;
  for (const auto& award : awards) rewards.emplace_back(award.begin(), award.end());
  Control::RewardHelper::Grant(rewards);
  for (const auto& row : rows.rows) {
    if (row->data->staticData->id != fund->id) continue;
    (isPaid ? row->data->isPaidTaken : row->data->isFreeTaken) = true;
    row->UpdateUI();
  }
}

// What buying a fund brings.

void FundUIForm::OnClickRushToBuy() {
  HOTFIX(this);
  if (rows.rows.empty()) return;
  const Model::FundData& first = *rows.rows.front()->data;
  if (!first.isBought) return FundRechargePage(*first.staticData);
  SysHelper::Tips(SysHelper::GetLanguage()->language2402);
}

/// As the highest step that the player has reached tells it.
void FundUIForm::FundRechargePage(const Model::IFund& fund) {
  HOTFIX(this, fund);
  const auto* known = steps.Find(fund.grow_type);
  if (!known || known->empty()) return;
  auto reached = known->front()->staticData;
  for (const auto& step : *known) {
    if (!step->IsReached()) break;
    reached = step->staticData;
  }
  const auto pay = Model::Row<Model::IPay>(reached->pay_id);
  const auto texts = SysHelper::GetLanguage();
  if (pay && pay->currency == 1) tex_purchase->text = std::to_string(pay->price) + texts->language2405;
  if (pay && pay->currency == 2) tex_purchase->text = std::to_string(pay->price) + texts->language2406;
  purchase_mask->SetActive(true);
  ShowPurchase(cumulative, reached->award_show1);
  ShowPurchase(purchase, reached->award_show2);
}

void FundUIForm::ShowPurchase(UIFW::RowList<InfoFundProp>& cells,
                              const std::vector<std::vector<std::int32_t>>& awards) {
  HOTFIX(this, cells, awards);
  cells.Clear();
  for (const auto& award : awards)
    if (const auto item = Model::Row<Model::IItem>(award.at(0)))
      cells.Add().Load(std::make_shared<Model::ItemData>(item, award.at(1)));
}

/// Where the publisher's way to pay begins.
void FundUIForm::OnClickPurchase() {
  HOTFIX(this);
  Debugger::Log("购买接口待接入。。。");
  CloseRechargePage();
}

void FundUIForm::CloseRechargePage() {
  HOTFIX(this);
  purchase_mask->SetActive(false);
  cumulative.Clear();
  purchase.Clear();
}

}  // namespace View
