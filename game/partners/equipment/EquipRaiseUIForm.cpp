#include "game/partners/equipment/EquipRaiseUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICostIncrease.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/RefiningData.hpp"

namespace View {

using Control::CostHelper;
using Control::EquipHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::EquipData;
using Model::Player;
using Network::Requests;

namespace {

/// Of coins the server sends the new totals.
void Spend(const std::vector<std::int32_t>& price) {
  if (price.size() > 1 && !SysHelper::CheckIsCoin(price[0]))
    SysHelper::SetAppointPropNum(price[0], -price[1]);
}

void ShowPrice(InfoCost& cell, const std::vector<std::int32_t>& price) {
  cell.GetNode().SetActive(price.size() > 1);
  if (price.size() > 1) cell.Show(price[0], price[1]);
}

}  // namespace

void EquipRaiseUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  refiningLockCostData = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_REFINING_LOCK_COST);
  refiningCostData = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_REFINING_COST);
  refiningLockCostItem = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_REFINING_LOCK);
  useItemToggle->onChanged.Add([this](bool) { UpdateRefiningCost(); });
  whileAlive.Hear<Network::S2C_UPGRADE_EQUIP_ENHANCE>({this, &EquipRaiseUIForm::OnMsgEnhance});
  whileAlive.Hear<Network::S2C_UPGRADE_EQUIP_STAR>({this, &EquipRaiseUIForm::OnMsgStar});
  whileAlive.Hear<Network::S2C_REFRESH_EQUIP_REFINING>({this, &EquipRaiseUIForm::OnMsgRefining});
}

void EquipRaiseUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &EquipRaiseUIForm::UpdateCosts});
  whileShown.Hear(SysDefine::MSG_GET_ALL_EQUIP, [this](const auto&...) {
    if (equip) UpdateAll();
  });
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &EquipRaiseUIForm::OnMsgUpdateTotalScore});
}

void EquipRaiseUIForm::Opened() {
  HOTFIX(this);
  equip = std::exchange(Global::BlackBoard::Instance().equipRaiseData, nullptr);
  if (!equip) return CloseUIForm();
  lastTotalScore = Player().TotalScore;
  useItemToggle->SetOn(false);
  UpdateRefining(true);
  UpdateAll();
}

// Drawing.

/// What the player has locked stays locked, or the next tap would roll it away.
void EquipRaiseUIForm::UpdateAll() {
  HOTFIX(this);
  infoEquip->Load(equip);
  UpdateRefining(false);
  UpdateCosts();
}

void EquipRaiseUIForm::UpdateCosts() {
  HOTFIX(this);
  if (!equip) return;
  UpdateEnhance();
  UpdateStar();
  UpdateRefiningCost();
}

void EquipRaiseUIForm::UpdateEnhance() {
  HOTFIX(this);
  const auto next = NextEnhance(*equip);
  enhanceBtn->interactable = next != nullptr;
  enhanceMax->SetActive(!next);
  ShowPrice(*enhanceCost, next ? next->cost : Price());
  enhanceRedDot->SetActive(EquipHelper::CheckUpgradeEquipEnhance(Model::Config(), *equip));
}

void EquipRaiseUIForm::UpdateStar() {
  HOTFIX(this);
  const auto next = NextStar(*equip);
  starBtn->interactable = next != nullptr;
  starMax->SetActive(!next);
  ShowPrice(*starCost, next ? next->cost : Price());
  starRedDot->SetActive(EquipHelper::CheckUpgradeEquipStar(Model::Config(), *equip));
}

void EquipRaiseUIForm::UpdateRefining(bool reset) {
  HOTFIX(this, reset);
  if (!refiningLockCostData || !refiningLockCostItem) return;
  const auto& costs = refiningLockCostData->value;
  const auto& empty = refiningLockCostData->desc;
  while (lines.rows.size() < costs.size()) lines.Add();
  for (std::size_t i = 0; i < costs.size(); ++i) {
    auto& row = *lines.rows[i];
    if (reset) row.ResetInfo();
    auto line = i < equip->refiningList.size() ? equip->refiningList[i]
                                               : std::make_shared<Model::EquipRefiningData>();
    if (line->staticData) {
      line->lockCostItem = std::make_shared<Model::ItemData>(Model::ItemData{refiningLockCostItem, costs[i]});
    } else if (i < empty.size()) {
      line->emptyDescription = empty[i];
    }
    row.Load(std::move(line));
    row.clickCallback = {this, &EquipRaiseUIForm::UpdateRefiningRedDot};
  }
}

void EquipRaiseUIForm::UpdateRefiningCost() {
  HOTFIX(this);
  ShowPrice(*refiningCost, RefiningPrice(*equip, useItemToggle->IsOn()));
  UpdateRefiningRedDot();
  useItemRedDot->SetActive(!useItemToggle->IsOn() &&
                           EquipHelper::CheckEquipRefiningByItem(Model::Config(), *equip));
}

void EquipRaiseUIForm::UpdateRefiningRedDot() {
  HOTFIX(this);
  refiningRedDot->SetActive(
      EquipHelper::CheckEquipRefining(Model::Config(), *equip, LockCost(LockedLines())));
}

// What it costs.

std::shared_ptr<Model::IEquipEnhance> EquipRaiseUIForm::NextEnhance(const EquipData& piece) {
  HOTFIX_RETURN(std::shared_ptr<Model::IEquipEnhance>, piece);
  return EquipHelper::GetEnhance(Model::Config(), piece.enhance ? piece.enhance->id + 1 : 1);
}

std::shared_ptr<Model::IEquipStar> EquipRaiseUIForm::NextStar(const EquipData& piece) {
  HOTFIX_RETURN(std::shared_ptr<Model::IEquipStar>, piece);
  return EquipHelper::GetStar(piece.staticData->id, piece.star ? piece.star->star + 1 : 1);
}

EquipRaiseUIForm::Price EquipRaiseUIForm::RefiningPrice(const EquipData& piece, bool useItem) const {
  HOTFIX_RETURN(Price, this, piece, useItem);
  if (useItem) return refiningCostData ? refiningCostData->value : Price();
  const auto prices = Model::Rows<Model::ICostIncrease>();
  if (prices.empty()) return {};
  const auto last = static_cast<std::int32_t>(prices.size()) - 1;
  return prices[static_cast<std::size_t>(std::clamp(piece.refiningCount, 0, last))]->cost;
}

std::int32_t EquipRaiseUIForm::LockCost(const std::vector<std::int32_t>& locked) const {
  HOTFIX_RETURN(std::int32_t, this, locked);
  std::int32_t sum = 0;
  for (const auto line : locked) sum += refiningLockCostData->value[static_cast<std::size_t>(line - 1)];
  return sum;
}

std::vector<std::int32_t> EquipRaiseUIForm::LockedLines() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  std::vector<std::int32_t> locked;
  for (std::size_t i = 0; i < lines.rows.size(); ++i)
    if (lines.rows[i]->IsLocked()) locked.push_back(static_cast<std::int32_t>(i + 1));
  return locked;
}

// Taps.

bool EquipRaiseUIForm::IsRaising() {
  HOTFIX_RETURN(bool);
  return Requests::IsUnderWay<Network::C2S_UPGRADE_EQUIP_ENHANCE>() ||
         Requests::IsUnderWay<Network::C2S_UPGRADE_EQUIP_STAR>() ||
         Requests::IsUnderWay<Network::C2S_REFRESH_EQUIP_REFINING>();
}

void EquipRaiseUIForm::OnClickEnhance() {
  HOTFIX(this);
  if (IsRaising()) return;
  const auto next = NextEnhance(*equip);
  if (!next) return SysHelper::Tips(SysHelper::GetLanguage()->language2003);
  if (!CostHelper::CheckCosts(this, {next->cost})) return;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_UPGRADE_EQUIP_ENHANCE{Player().Pid, equip->eid});
}

void EquipRaiseUIForm::OnClickStar() {
  HOTFIX(this);
  if (IsRaising()) return;
  const auto next = NextStar(*equip);
  if (!next) return SysHelper::Tips(SysHelper::GetLanguage()->language2004);
  if (!CostHelper::CheckCosts(this, {next->cost})) return;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_UPGRADE_EQUIP_STAR{Player().Pid, equip->eid});
}

void EquipRaiseUIForm::OnClickRefining() {
  HOTFIX(this);
  if (IsRaising()) return;
  const bool useItem = useItemToggle->IsOn();
  if (!CostHelper::CheckCosts(this, {RefiningPrice(*equip, useItem)})) return;
  const auto locked = LockedLines();
  if (const auto locks = LockCost(locked);
      locks > 0 && !CostHelper::CheckCost(this, refiningLockCostItem->id, locks))
    return;
  if (std::ranges::none_of(lines.rows, [](const auto& row) { return row->IsFilled() && !row->IsLocked(); }))
    return SysHelper::Tips(SysHelper::GetLanguage()->language2002);
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_REFRESH_EQUIP_REFINING{Player().Pid, equip->eid, locked, useItem ? 1 : 0});
}

// Replies. They may come when the form is closed, or shows another piece.

void EquipRaiseUIForm::OnMsgEnhance(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_UPGRADE_EQUIP_ENHANCE>();
  if (!Network::ReadOrTip<Network::S2C_UPGRADE_EQUIP_ENHANCE>(message) || !request) return;
  const auto piece = EquipHelper::FindPiece(request->Eid);
  const auto next = piece ? NextEnhance(*piece) : nullptr;
  if (!next) return;
  Spend(next->cost);
  piece->enhance = next;
  OnRaised(piece, SysDefine::MSG_UPGRADE_EQUIP_ENHANCE_FINISH);
}

void EquipRaiseUIForm::OnMsgStar(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_UPGRADE_EQUIP_STAR>();
  if (!Network::ReadOrTip<Network::S2C_UPGRADE_EQUIP_STAR>(message) || !request) return;
  const auto piece = EquipHelper::FindPiece(request->Eid);
  const auto next = piece ? NextStar(*piece) : nullptr;
  if (!next) return;
  Spend(next->cost);
  piece->star = next;
  OnRaised(piece, SysDefine::MSG_UPGRADE_EQUIP_STAR_FINISH);
}

void EquipRaiseUIForm::OnMsgRefining(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_REFRESH_EQUIP_REFINING>();
  const auto reply = Network::ReadOrTip<Network::S2C_REFRESH_EQUIP_REFINING>(message);
  const auto piece = reply && request ? EquipHelper::FindPiece(request->Eid) : nullptr;
  if (!piece) return;
  Spend(RefiningPrice(*piece, request->UseItem != 0));
  if (const auto locks = LockCost(request->LockRefiningIndex); locks > 0)
    Spend({refiningLockCostItem->id, locks});
  ++piece->refiningCount;
  piece->refiningList =
      EquipHelper::MakeRefiningList(Network::ReadList<Model::RefiningData>(reply->Refining), Model::Config());
  OnRaised(piece, SysDefine::MSG_REFRESH_EQUIP_REFINING_FINISH);
  if (IsShown()) Engine::Input::Current().CountLastTapOnce();
}

void EquipRaiseUIForm::OnRaised(const Piece& piece, const char* key) {
  HOTFIX(this, piece, key);
  piece->score = EquipHelper::CalculateEquipSorce(*piece, Model::Config());
  if (GetActiveSelf() && piece == equip) UpdateAll();
  Network::Post(key, piece);
  Network::Net_Helps::SendGetTotalScore();
  Network::Net_Helps::SendMsgCardSoreFrom();
}

void EquipRaiseUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  UIFW::UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

}  // namespace View
