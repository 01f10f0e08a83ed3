#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/boot/GameManager.hpp"
#include "game/boot/StateList.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/PosToFurniture.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;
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
  if (std::exchange(isInterrupted, false)) GuideManager::Instance().BeginAgain();
  if (Player().Level == levelBefore) return;
  Player().comfortLevel = Global::SysHelper::GetComfortLevel(Player().totalOnlineTime);
  Net_Helps::SendGetVimRequest();
  Net_Helps::SendGetEnergyRequest();
  Network::Post(SysDefine::MSG_UPGRADE_LEVEL);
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
