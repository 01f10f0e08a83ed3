#include "game/partners/equipment/EquipUIForm.hpp"

#include <algorithm>
#include <tuple>
#include <utility>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/equipment/EquipHelper.hpp"

namespace View {

using Control::EquipHelper;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::EquipData;
using Model::Player;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

void EquipUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  autoSelectToggle->onChanged.Add({this, &EquipUIForm::AutoSelect});
  whileAlive.Hear<Network::S2C_PUT_ON_EQUIP>({this, &EquipUIForm::OnMsgPutOn});
  whileAlive.Hear<Network::S2C_PUT_OFF_EQUIP>({this, &EquipUIForm::OnMsgPutOff});
  whileAlive.Hear(SysDefine::MSG_GET_CARD_SCORE, {this, &EquipUIForm::OnMsgGetCardScore});
}

void EquipUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_EQUIP_RECYCLE_FINISH, {this, &EquipUIForm::OnMsgEquipRecycle});
  whileShown.Hear(SysDefine::MSG_GET_ALL_EQUIP, {this, &EquipUIForm::OnMsgGetAllEquip});
  for (const char* raise :
       {SysDefine::MSG_REFRESH_EQUIP_REFINING_FINISH, SysDefine::MSG_UPGRADE_EQUIP_ENHANCE_FINISH,
        SysDefine::MSG_UPGRADE_EQUIP_STAR_FINISH})
    whileShown.Hear(raise, {this, &EquipUIForm::OnMsgRaised});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &EquipUIForm::OnMsgUpdateTotalScore});
}

void EquipUIForm::Opened() {
  HOTFIX(this);
  Net_Helps::SendMsgBackpack();
  currentCard = std::exchange(BlackBoard::Instance().selectEquipCardId, 0);
  lastTotalScore = Player().TotalScore;
  ShowBase();
}

EquipUIForm::Piece EquipUIForm::currentEquip() const {
  HOTFIX_RETURN(Piece, this);
  const auto& pieces = Player().EquipDatas;
  const auto worn = std::ranges::find(pieces, currentCard, &EquipData::cardId);
  return currentCard == 0 || worn == pieces.end() ? nullptr : *worn;
}

// The panels.

void EquipUIForm::HidePanels() {
  HOTFIX(this);
  for (const auto& panel : {detailPanel, replacePanel, recyclePanel, putOffPanel}) panel->SetActive(false);
}

void EquipUIForm::ShowBase() {
  HOTFIX(this);
  HidePanels();
  if (!currentEquip()) return ShowReplace();
  detailPanel->SetActive(true);
  UpdateDetail();
}

void EquipUIForm::UpdateDetail() {
  HOTFIX(this);
  const auto piece = currentEquip();
  if (piece) detailEquip->Load(piece);
  auto& lua = Model::Config();
  raiseRedDot->SetActive(piece && (EquipHelper::CheckUpgradeEquipEnhance(lua, *piece) ||
                                   EquipHelper::CheckUpgradeEquipStar(lua, *piece) ||
                                   EquipHelper::CheckEquipRefining(lua, *piece, 0)));
}

void EquipUIForm::ShowReplace() {
  HOTFIX(this);
  replacePanel->SetActive(true);
  UpdateReplace();
}

void EquipUIForm::UpdateReplace() {
  HOTFIX(this);
  const auto worn = currentEquip();
  replaceEquip->GetNode().SetActive(worn != nullptr);
  if (worn) replaceEquip->Load(worn);
  auto& owned = Player().EquipDatas;
  std::ranges::stable_sort(owned, {},
                           [](const Piece& piece) { return std::tuple(piece->cardId != 0, -piece->score); });
  auto others = owned;
  std::erase(others, worn);
  replaceEmpty->SetActive(others.empty());
  const auto count = others.size();
  replaceRows.Show(count, [this, others = std::move(others)](InfoEquip& row, std::size_t i) {
    row.ResetInfo();
    row.Load(others[i]);
    row.clickCallBack = [this, eid = others[i]->eid] { OnClickPutOn(eid); };
    row.holdCallBack = [this, piece = others[i]] { ShowPiece(piece); };
  });
}

void EquipUIForm::ShowRecycle() {
  HOTFIX(this);
  recyclePanel->SetActive(true);
  autoSelectToggle->SetOn(false);
  chosen.clear();
  spare = Player().EquipDatas;
  std::erase_if(spare, [](const Piece& piece) { return piece->cardId != 0; });
  std::ranges::stable_sort(spare, {}, [](const Piece& piece) {
    return std::tuple(piece->itemData->color, piece->star ? piece->star->star : 0,
                      piece->enhance ? piece->enhance->id : 0, piece->score);
  });
  recycleEmpty->SetActive(spare.empty());
  recycleRows.Show(spare.size(), [this](InfoEquip& row, std::size_t i) {
    row.ResetInfo();
    row.Load(spare[i]);
    row.OnSelect(chosen.contains(spare[i]->eid));
    row.selectCallBack = [this, eid = spare[i]->eid](bool on) { Choose(eid, on); };
    row.holdCallBack = [this, piece = spare[i]] { ShowPiece(piece); };
  });
}

void EquipUIForm::Choose(std::int32_t eid, bool on) {
  HOTFIX(this, eid, on);
  if (on) {
    chosen.insert(eid);
  } else {
    chosen.erase(eid);
  }
}

void EquipUIForm::AutoSelect(bool on) {
  HOTFIX(this, on);
  constexpr std::int32_t AUTO_SELECT_COLOR = 2;  // the best that is taken unasked
  for (const auto& piece : spare)
    if (piece->itemData->color <= AUTO_SELECT_COLOR) Choose(piece->eid, on);
  for (const auto& row : recycleRows.Rows()) row->OnSelect(chosen.contains(row->data->eid));
}

void EquipUIForm::ShowPiece(const Piece& piece) {
  HOTFIX(this, piece);
  BlackBoard::Instance().equipDetailData = piece;
  OpenUIForm("EquipDetailUIForm");
}

void EquipUIForm::OpenRecycleConfirm(std::vector<Piece> pieces) {
  HOTFIX(this, pieces);
  BlackBoard::Instance().equipRecycleList = std::move(pieces);
  OpenUIForm("EquipRecycleConfirmUIForm");
}

// Taps.

bool EquipUIForm::IsChanging() const {
  HOTFIX_RETURN(bool, this);
  return Requests::IsUnderWay<Network::C2S_PUT_ON_EQUIP>() ||
         Requests::IsUnderWay<Network::C2S_PUT_OFF_EQUIP>();
}

void EquipUIForm::OnClickPutOn(std::int32_t eid) {
  HOTFIX(this, eid);
  if (IsChanging()) return;
  const auto worn = currentEquip();
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_PUT_ON_EQUIP{Player().Pid, currentCard, eid, worn ? worn->eid : 0});
}

void EquipUIForm::OnClickPutOff() {
  HOTFIX(this);
  putOffPanel->SetActive(true);
}

void EquipUIForm::OnClickPutOffConfirm() {
  HOTFIX(this);
  const auto worn = currentEquip();
  if (!worn || IsChanging()) return;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_PUT_OFF_EQUIP{Player().Pid, currentCard, worn->eid});
}

void EquipUIForm::OnClickPutOffCancel() {
  HOTFIX(this);
  putOffPanel->SetActive(false);
}

void EquipUIForm::OnClickRaise() {
  HOTFIX(this);
  BlackBoard::Instance().equipRaiseData = currentEquip();
  OpenUIForm("EquipRaiseUIForm");
}

void EquipUIForm::OnClickRecycle() {
  HOTFIX(this);
  if (const auto worn = currentEquip()) OpenRecycleConfirm({worn});
}

void EquipUIForm::OnClickRecycleConfirm() {
  HOTFIX(this);
  auto pieces = spare;
  std::erase_if(pieces, [this](const Piece& piece) { return !chosen.contains(piece->eid); });
  if (pieces.empty()) return SysHelper::Tips(SysHelper::GetLanguage()->language2006);
  OpenRecycleConfirm(std::move(pieces));
}

void EquipUIForm::OnClickRecycleExit() {
  HOTFIX(this);
  recyclePanel->SetActive(false);
}

void EquipUIForm::OnClickReplaceExit() {
  HOTFIX(this);
  replacePanel->SetActive(false);
  if (!currentEquip()) CloseUIForm();
}

// What comes in. The form may be closed by then, or show another partner.

void EquipUIForm::OnMsgPutOn(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_PUT_ON_EQUIP>();
  if (!Network::ReadOrTip<Network::S2C_PUT_ON_EQUIP>(message) || !request) return;
  const auto chosen = EquipHelper::FindPiece(request->Eid);
  if (!chosen) return;
  for (const auto& piece : Player().EquipDatas)
    if (piece->cardId == request->CardId) piece->cardId = 0;
  const auto before = std::exchange(chosen->cardId, request->CardId);
  Network::Post(SysDefine::MSG_EQUIP_PUT_ON, chosen);
  OnWearerChanged({request->CardId, before});
}

void EquipUIForm::OnMsgPutOff(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_PUT_OFF_EQUIP>();
  if (!Network::ReadOrTip<Network::S2C_PUT_OFF_EQUIP>(message) || !request) return;
  const auto piece = EquipHelper::FindPiece(request->Eid);
  if (!piece) return;
  piece->cardId = 0;
  Network::Post(SysDefine::MSG_EQUIP_PUT_OFF, piece);
  OnWearerChanged({request->CardId});
}

void EquipUIForm::OnWearerChanged(std::vector<std::int32_t> cards) {
  HOTFIX(this, cards);
  if (GetActiveSelf() && Engine::Contains(cards, currentCard)) ShowBase();
  changedCards.insert(changedCards.end(), cards.begin(), cards.end());
  Net_Helps::SendGetTotalScore();
  Net_Helps::SendMsgCardSoreFrom();
}

/// Who wears something else works differently from now on.
void EquipUIForm::OnMsgGetCardScore() {
  HOTFIX(this);
  for (const auto id : std::exchange(changedCards, {}))
    if (const auto card = Model::Row<Model::ICard>(id))
      SendMessage(SysDefine::MSG_UPDATE_CARD_ATTR, "", card);
}

void EquipUIForm::OnMsgEquipRecycle(UIFW::Payload recycled) {
  HOTFIX(this, recycled);
  recyclePanel->SetActive(false);
  if (!currentEquip()) {
    detailPanel->SetActive(false);
    replacePanel->SetActive(true);
  }
  UpdateReplace();
}

void EquipUIForm::OnMsgGetAllEquip() {
  HOTFIX(this);
  if (!replacePanel->IsActiveSelf()) return ShowBase();
  UpdateDetail();
  UpdateReplace();
}

void EquipUIForm::OnMsgRaised() {
  HOTFIX(this);
  if (detailPanel->IsActiveSelf()) UpdateDetail();
}

void EquipUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  if (!UIHelps::CheckOpenUIForm("EquipRaiseUIForm"))
    UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

}  // namespace View
