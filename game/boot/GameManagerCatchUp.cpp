#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/boot/GameManager.hpp"
#include "game/boot/StateList.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/fair/PopEndExhibitionUIForm.hpp"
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
  const bool isAtFair = UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_CUT_SCENE_ANI_UIFORM) ||
                        UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_ENTER_EXHIBITION_UIFORM);
  for (const auto open = UIFW::UI_Define::lisOpenedUIForm; const auto& form : open)
    if (form != SysDefine::UI_PREFABS_MAIN_CITY_INFO && form != SysDefine::UI_PRE_POP_RECONNECTION_UIFORM)
      UIFW::UIManager::GetInstance().CloseUIForms(form);
  if (isAtFair) View::PopEndExhibitionUIForm::LeaveFair();
}

void GameManager::CatchUp() {
  HOTFIX(this);
  if (!std::exchange(isCatchingUp, true)) {  // else the link was lost again on the way
    levelBefore = Player().Level;
    ownedBefore = Belongings();
    for (const auto& [id, shop] : SysDefine::dicShops) piecesBefore[id] = PiecesIn(id);
  }
  // Coins picked up since the link was lost before aren't news.
  if (!Network::FloorReports::AreConfirmed())
    for (auto& list : ownedBefore) list.erase(ItemIds::gold);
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

/// Where nothing was before, the server may have failed to tell: what is in that list isn't called new.
void GameManager::ShowWhatCame() {
  HOTFIX(this);
  RewardHelper::Rewards rewards;
  const auto owned = Belongings();
  for (std::size_t i = 0; i < std::min(owned.size(), ownedBefore.size()); ++i) {
    const auto& before = ownedBefore[i];
    for (const auto& [id, count] : owned[i])
      if (const auto more = count - Model::CountOf(before, id); more > 0 && !before.empty())
        rewards.push_back({id, more});
  }
  if (!rewards.empty()) StartRoutine(ShowInHub(std::move(rewards)));
}

/// With a slow link, the player may have gone on to a page, a duel or a story.
Engine::Routine GameManager::ShowInHub(RewardHelper::Rewards rewards) {
  HOTFIX_TASK(this, rewards);
  while (!UIHelps::IsInFront(SysDefine::UI_PREFABS_MAIN_CITY_INFO)) co_await Engine::EndOfFrame();
  RewardHelper::Show(rewards);
}

std::vector<Model::IdMap<std::int64_t>> GameManager::Belongings() {
  HOTFIX_RETURN(std::vector<Model::IdMap<std::int64_t>>);
  constexpr std::int32_t dish = 3;
  const auto& player = Player();
  Model::IdMap<std::int64_t> gold, things, equipment, partners;
  if (Network::FloorReports::AreConfirmed()) gold[ItemIds::gold] = player.Gold;
  things[ItemIds::diamond] = player.Diamonds;
  things[ItemIds::cardExp] = player.CardExp;
  for (const auto& [id, count] : player.DicMaterials)
    if (const auto item = Model::Row<Model::IItem>(id); item && item->main_type != dish) things[id] = count;
  for (const auto& piece : player.EquipDatas)
    if (piece->itemData) ++equipment[piece->itemData->id];
  for (const auto& [card, level] : player.DicCardLevel) partners[card] = 1;
  return {gold, things, equipment, partners};
}

void GameManager::RebuildShops() {
  HOTFIX(this);
  const bool isFeast = UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_CLOUDS_ANI_UIFORM);  // it rebuilds one
  for (const auto& info : Player().shopInfoList) {
    const auto* shop = SysDefine::dicShops.Find(info->shopId);
    const auto* pieces = piecesBefore.Find(info->shopId);
    if (isFeast || (shop && (*shop)->level == info->level && pieces && *pieces == PiecesIn(info->shopId)))
      continue;
    auto& risen = Global::BlackBoard::Instance().upgradeShopInfo;
    if (isInterrupted && shop && (*shop)->level < info->level && !risen) {  // its feast is still to come
      risen = info;
      ShopView::PauseTips(true);
      UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_POP_CLOUDS_ANI_UIFORM);
      continue;
    }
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
