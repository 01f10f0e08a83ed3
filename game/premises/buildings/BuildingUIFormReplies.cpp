#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingComp.hpp"
#include "game/premises/buildings/BuildingUIForm.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::BuildingState;
using Model::Player;
using Model::Row;
using Network::Requests;

// The quarter opens.

void BuildingUIForm::OnClickUnlock() {
  HOTFIX(this);
  const auto& cost = unlockCostInfo->data;
  if (cost && cost->staticData &&
      !Control::CostHelper::CheckCost(this, cost->staticData->id, cost->itemValue))
    return;
  Requests::SendOnce(Network::C2S_UnlockBuilding{Player().Pid});
}

void BuildingUIForm::OnMsgUnlockBuilding(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_UnlockBuilding>(message)) return;
  SysHelper::Tips(SysHelper::GetLanguage()->language4716);
  Player().isUnlockBulding = true;
  Network::Net_Helps::SendMsgBackpack();
  if (GetActiveSelf()) UpdateUI();
  SendMessage(SysDefine::MSG_UNLOCK_BUILDING_SYS);
}

// A building has finished its round.

void BuildingUIForm::OnMsgCompleteProduction(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_CompleteProduction>(message);
  const auto request = Requests::Answered<Network::C2S_CompleteProduction>();
  const auto row = request ? Row<Model::IBuilding>(request->id) : nullptr;
  const auto* building = row ? Player().buildInfoMap.Find(row->type) : nullptr;
  if (!reply || !building) return;
  std::vector<std::vector<std::int64_t>> rewards;
  for (const auto& reward : reply->rewards) rewards.push_back({reward.id, reward.value});
  Control::RewardHelper::Grant(rewards);
  (*building)->state = BuildingState::NotSet;
  (*building)->card = nullptr;
  (*building)->completeTime = 0;
  if (const auto info = InfoOf(*building)) info->UpdateUI();
  if (const auto comp = CompOf(**building)) comp->DestoryCard();
  SendMessage(SysDefine::MSG_COMPLETED_BUILDING, {}, *building);
}

// Work for everybody.

void BuildingUIForm::OnClickOneKey() {
  HOTFIX(this);
  if (!oneKeySetBuildingQueue.empty()) return;
  std::vector<Building> idle;
  for (const auto& [type, building] : Player().buildInfoMap)
    if (building->state == BuildingState::NotSet) idle.push_back(building);
  if (idle.empty()) return;
  std::ranges::sort(idle, std::greater(),
                    [](const Building& building) { return building->staticData->type; });
  const auto work = Control::ManageHelper::GetCardWorkMap();
  auto next = idle.begin();
  for (const auto& card : Player().OwnedCards()) {
    if (next == idle.end() || card.cardId == -1) break;
    if (!work.contains(card.cardId) && Row<Model::ICard>(card.cardId))
      oneKeySetBuildingQueue.emplace_back(*next++, card.cardId);
  }
  if (oneKeySetBuildingQueue.empty()) return SysHelper::Tips(SysHelper::GetLanguage()->language4719);
  OpenUIForm("BlockUIForm");
  SendNext();
}

void BuildingUIForm::SendNext() {
  HOTFIX(this);
  if (oneKeySetBuildingQueue.empty()) {
    FinishOneKey();
    return SysHelper::Tips(SysHelper::GetLanguage()->language4717);
  }
  const auto& [building, card] = oneKeySetBuildingQueue.front();
  // It isn't sent while somebody's move to another building is still under way, or without a link.
  if (Requests::IsUnderWay<Network::C2S_SetBuildingCard>() ||
      !Requests::SendOnce(Network::C2S_SetBuildingCard{Player().Pid, building->staticData->id, card}, this))
    FinishOneKey();
}

void BuildingUIForm::FinishOneKey() {
  HOTFIX(this);
  oneKeySetBuildingQueue.clear();
  if (UIFW::UIHelps::CheckOpenUIForm("BlockUIForm")) CloseUIForm("BlockUIForm");
}

void BuildingUIForm::OnMsgSetBuildingCard(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_SetBuildingCard>();
  const auto reply = Network::ReadOrTip<Network::S2C_SetBuildingCard>(message);
  const auto row = request ? Row<Model::IBuilding>(request->id) : nullptr;
  const auto* building = row ? Player().buildInfoMap.Find(row->type) : nullptr;
  const auto card = request ? Row<Model::ICard>(request->cardId) : nullptr;
  const bool isOneKey = Requests::IsAnswerTo(*this);
  if (!reply || !building || !card) return isOneKey ? FinishOneKey() : void();
  (*building)->card = std::make_shared<Model::CardData>(Model::CardData{.staticData = card});
  (*building)->completeTime = Player().Timestamp() + row->time;
  (*building)->state = BuildingState::InWork;
  SendMessage(SysDefine::MSG_FINISH_SET_BUILDING, {}, *building);
  if (!isOneKey || oneKeySetBuildingQueue.empty()) return;
  oneKeySetBuildingQueue.pop_front();
  SendNext();
}

// What the pop-ups have changed.

void BuildingUIForm::OnMsgFinishSetBuilding(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto building = kv ? kv->Values.As<Building>() : nullptr;
  const auto info = building ? InfoOf(building) : nullptr;
  if (!info) return;
  info->UpdateUI();
  SetBuildingCard(*building);
}

void BuildingUIForm::OnMsgUseItemBuilding(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto building = kv ? kv->Values.As<Building>() : nullptr;
  const auto info = building ? InfoOf(building) : nullptr;
  if (!info) return;
  if (building->state == BuildingState::Finish) CompOf(*building)->DestoryCard();
  info->UpdateUI();
}

void BuildingUIForm::OnMsgFinishUpgradeBuilding(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto building = kv ? kv->Values.As<Building>() : nullptr;
  const auto info = building ? InfoOf(building) : nullptr;
  if (!info) return;
  info->Load(building);
  CompOf(*building)->SetPicture(building->staticData->pic);
  CompOf(*building)->SetLockPic(false);
  UpdateOneKeyBtn();
}

}  // namespace View
