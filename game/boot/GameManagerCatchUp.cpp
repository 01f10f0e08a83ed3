#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/boot/GameManager.hpp"
#include "game/boot/StateList.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/PosToFurniture.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;
using Model::ItemIds;
using Model::Player;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

void GameManager::OnMsgConnectSucc() {
  HOTFIX(this);
  const bool isCutOff = Requests::TakeCutOff();
  // Whoever enters the game asks for everything anyhow.
  if (Player().isLogout || !UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_MAIN_CITY_INFO)) return;
  if (isCutOff) ReturnToHub();
  isInterrupted |= isCutOff;
  CatchUp();
}

/// What the open forms show may no longer hold, and each draws itself anew when it opens.
void GameManager::ReturnToHub() {
  HOTFIX();
  for (const auto open = UIFW::UI_Define::lisOpenedUIForm; const auto& form : open)
    if (form != SysDefine::UI_PREFABS_MAIN_CITY_INFO && form != SysDefine::UI_PRE_POP_RECONNECTION_UIFORM)
      UIFW::UIManager::GetInstance().CloseUIForms(form);
}

void GameManager::CatchUp() {
  HOTFIX(this);
  if (!std::exchange(isCatchingUp, true)) {  // else the link was lost again on the way
    levelBefore = Player().Level;
    ownedBefore = Belongings();
    for (const auto& [id, shop] : SysDefine::dicShops) piecesBefore[id] = PiecesIn(id);
  }
  SysDefine::cookAttr = nullptr;  // or the new ones wouldn't count
  SysDefine::lineupAttributes = nullptr;
  Network::FloorReports::Doubt();
  StateList::AskAgain();
  Requests::Send(Network::C2S_AddTodayOnline{Player().Pid}, this);
}

void GameManager::OnMsgCaughtUp() {
  HOTFIX(this);
  if (!isCatchingUp || !Requests::IsAnswerTo(*this)) return;
  isCatchingUp = false;
  RebuildShops();
  Network::Post(SysDefine::MSG_CAUGHT_UP);
  if (std::exchange(isInterrupted, false)) {
    ShowWhatCame();
    GuideManager::Instance().BeginAgain();
  }
  if (Player().Level == levelBefore) return;
  Player().comfortLevel = Global::SysHelper::GetComfortLevel(Player().totalOnlineTime);
  Net_Helps::SendGetVimRequest();
  Net_Helps::SendGetEnergyRequest();
  Network::Post(SysDefine::MSG_UPGRADE_LEVEL);
}

void GameManager::ShowWhatCame() const {
  HOTFIX(this);
  RewardHelper::Rewards rewards;
  for (const auto& [id, count] : Belongings()) {
    const bool isUncertain = id == ItemIds::gold && !ownedBefore.contains(id);
    const auto more = count - Model::CountOf(ownedBefore, id);
    if (more > 0 && !isUncertain) rewards.push_back({id, more});
  }
  if (!rewards.empty()) RewardHelper::Show(rewards);
}

Model::IdMap<std::int64_t> GameManager::Belongings() {
  HOTFIX_RETURN(Model::IdMap<std::int64_t>);
  constexpr std::int32_t dish = 3;
  const auto& player = Player();
  Model::IdMap<std::int64_t> owned;
  if (Network::FloorReports::AreConfirmed()) owned[ItemIds::gold] = player.Gold;
  owned[ItemIds::diamond] = player.Diamonds;
  owned[ItemIds::cardExp] = player.CardExp;
  for (const auto& [id, count] : player.DicMaterials)
    if (const auto item = Model::Row<Model::IItem>(id); item && item->main_type != dish) owned[id] = count;
  for (const auto& piece : player.EquipDatas)
    if (piece->itemData) ++owned[piece->itemData->id];
  for (const auto& [card, level] : player.DicCardLevel) owned[card] = 1;
  return owned;
}

void GameManager::RebuildShops() {
  HOTFIX(this);
  const bool isFeast = UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_CLOUDS_ANI_UIFORM);  // it rebuilds one
  for (const auto& info : Player().shopInfoList) {
    const auto* shop = SysDefine::dicShops.Find(info->shopId);
    const auto* pieces = piecesBefore.Find(info->shopId);
    if (isFeast || (shop && (*shop)->level == info->level && pieces && *pieces == PiecesIn(info->shopId)))
      continue;
    ShopView::Rebuild(info->shopId, info->level);
    Network::Post(SysDefine::MSG_UPGRADE_SHOP_FINISH, info->shopId);
  }
  piecesBefore.clear();
}

std::vector<std::int32_t> GameManager::PiecesIn(std::int32_t shopId) {
  HOTFIX_RETURN(std::vector<std::int32_t>, shopId);
  std::vector<std::int32_t> pieces;
  if (const auto* places = Player().dicUserFurniture.Find(shopId))
    for (const auto& [key, place] : *places) pieces.push_back(place.usingFurni);
  return pieces;
}

}  // namespace Control
