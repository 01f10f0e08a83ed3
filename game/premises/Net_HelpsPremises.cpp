// Dishes, customers, shops with their furniture, buildings, and business events.
#include <algorithm>
#include <random>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Renewed.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/ISpecial_customer.hpp"
#include "game/model/rows/ITake_out.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/premises/buildings/BuildingData.hpp"
#include "game/premises/buildings/BuildingHelper.hpp"
#include "game/premises/shops/ShopInfoData.hpp"

namespace Network {

using Control::BuildingHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;

namespace {

void TakeFoods(const PB_ShopFood& shop) {
  auto& player = Player();
  auto& developed = player.lisDevelopFoods[shop.ShopPid] = {};
  auto& levels = player.dicDevelopFoodsLev[shop.ShopPid] = {};
  auto& supplied = player.undevelopFoodMatMap[shop.ShopPid] = {};
  auto& unlocked = player.lisUnlockFoods[shop.ShopPid] = shop.LisUnlockFoodds;
  for (const auto& food : shop.LisDvlFoods) {
    developed.push_back(food.Id);
    levels[food.Id] = food.Level;
  }
  std::ranges::sort(developed);
  std::ranges::sort(unlocked);
  for (const auto& food : shop.lisUnlockingFoods) {
    auto& materials = supplied[food.Id] = {};
    for (const auto& item : food.unLockItems) materials[item.id] = true;
  }
}

/// The level of a dish in the shop on screen; null when it can't be cooked there.
const std::int32_t* LevelHere(std::int32_t food) {
  const auto* levels = Player().dicDevelopFoodsLev.Find(SysDefine::currShopPid);
  return levels ? levels->Find(food) : nullptr;
}

/// Whether the player can give a business event what the entry of its list asks for.
bool CanServe(const Model::IBusiness_event& event, std::int32_t request) {
  constexpr std::int32_t takeOut = 1, specialCustomer = 2;
  if (event.event_type == takeOut) {
    const auto row = Model::Row<Model::ITake_out>(request);
    return row && !row->takeout_request.empty() && LevelHere(row->takeout_request[0]);
  }
  if (event.event_type != specialCustomer) return false;
  const auto row = Model::Row<Model::ISpecial_customer>(request);
  return row && Player().Level >= row->create_level_range;
}

/// How much the visitor likes a choice that day: the same however often the game asks, and whatever else
/// there is to choose from by then.
std::uint32_t Liking(std::int32_t choice) {
  constexpr std::int32_t day = 86400;
  const auto& visit = Player().businessEventState;
  std::seed_seq luck{visit.lastRefreshTime / day, visit.currentEvent ? visit.currentEvent->id : 0, choice};
  return static_cast<std::uint32_t>(std::mt19937(luck)());
}

/// The place of the request that the event's visitor brings; -1 when the player could serve none. What the
/// visitor has asked for already stays, though more can be served by now.
std::int32_t ChooseRequest(const Model::IBusiness_event& event, std::int32_t asked) {
  std::vector<std::int32_t> served;
  for (std::size_t i = 0; i < event.event_cost.size(); ++i)
    if (CanServe(event, event.event_cost[i])) served.push_back(static_cast<std::int32_t>(i));
  if (std::ranges::count(served, asked) > 0) return asked;
  return served.empty() ? -1 : std::ranges::max(served, {}, Liking);
}

/// Until the player has learnt about business events, the first visitor stays where it is.
void PlaceVisitor(bool learnt) {
  auto& player = Player();
  if (!learnt && player.businessEventAIIndex >= 0)
    return Debugger::Log("如果未完成引导且生成过经营事件则不再生成");
  if (player.shopInfoList.empty()) return;
  const auto liking = [](const auto& shop) { return Liking(shop->shopId); };
  player.businessEventAIIndex = std::ranges::max(player.shopInfoList, {}, liking)->shopId;
  Post(SysDefine::MSG_GEN_BUSINESS_EVENT_AI);
}

}  // namespace

void Net_Helps::OnMsgFoodsData(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_FoodsData>(message);
  if (!Succeeded(reply)) return Debugger::LogError("错误：请检查。。。");
  Player().lisDevelopFoods.clear();
  Player().dicDevelopFoodsLev.clear();
  Player().lisUnlockFoods.clear();
  Player().undevelopFoodMatMap.clear();
  for (const auto& shop : reply->ShopFoods) TakeFoods(shop);
  auto& shown = SysDefine::currFoodState;
  if (const auto* level = shown.food ? LevelHere(shown.food->id) : nullptr) {
    shown.foodState = Model::FoodStateEnum::Developed;
    shown.level = *level;
  }
  SysDefine::actNormalHandle(SysDefine::DEL_WORKTOP_DEVELOP_UPDATE);
}

void Net_Helps::OnMsgUnLockCustomers(const std::string& message) {
  HOTFIX(message);
  Debugger::Log("-------------- 收到已经解锁的顾客集合：");
  const auto reply = Read<S2C_UnlockCustomers>(message);
  if (!reply) return;
  auto& player = Player();
  player.LisCustomer.clear();
  player.DicCustomer.clear();
  player.DicCustomerTrammels.clear();
  for (const auto& [id, level, trammels] : reply->Customers) {
    if (player.DicCustomer.contains(id)) continue;
    player.LisCustomer.push_back(id);
    player.DicCustomer[id] = level;
    player.DicCustomerTrammels[id] = trammels;
  }
  Post(SysDefine::MSG_UPDATE_CUSTOMER);
  SysDefine::actNormalHandle(SysDefine::DEL_UPDATE_CUSTOMER_UIFORM);
}

void Net_Helps::OnMsgUnlockCus(const std::string& message) {
  HOTFIX(message);
  Debugger::Log("—————— 收到解锁顾客：");
  const auto push = Read<S2C_UnlockCus>(message);
  if (!push) return;
  auto& board = Global::BlackBoard::Instance();
  if (board.unlockCustomer) board.laterCustomers.push_back(board.unlockCustomer);
  board.unlockCustomer = Model::Row<Model::ICustomer>(push->CustomerID);
  RequesUnlockCustomers();
  if (!SysDefine::playingOtherUIform) Post(SysDefine::MSG_SHOW_NEW_UNLOCK_CUSTOMER);
}

void Net_Helps::OnMsgShopInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_ShopInfo>(message);
  if (!Succeeded(reply)) return TipFailure();
  auto& shops = Player().shopInfoList;
  shops.clear();
  const auto add = [&](Model::ShopInfoData shop) {
    shops.push_back(Model::Renewed(shop.shopId, std::make_shared<Model::ShopInfoData>(shop)));
  };
  add({0, Player().Level, 0});
  for (const auto& shop : reply->ShopInfos) add({shop.ShopId, shop.Level, shop.ChainsId});
  Post(SysDefine::MSG_GET_ROLE_SHOPINFO);
}

void Net_Helps::OnMsgUserFurnitureInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_UserFurnitureInfo>(message);
  if (!Succeeded(reply)) {
    Post(SysDefine::MSG_GAIN_FURNITURE_INFO_FAIL);
    return Debugger::Log("错误：");
  }
  Model::IdMap<std::int32_t> levels;
  for (const auto& shop : Player().shopInfoList) levels[shop->shopId] = shop->level;
  const auto comfort = Player().comfort;
  Player().dicUserFurniture = SysHelper::CreateDicUserFurniture(Config(), levels, *reply, Player().comfort);
  if (Player().comfort != comfort) Post(SysDefine::MSG_UPDATE_COMFORT);
  Post(SysDefine::MSG_UPDATE_FURNITURE);
}

void Net_Helps::FurniDataAdd(const std::string& strPosList, int j, Model::PosToFurniture& furniture,
                             const std::string& strCurrPosOwn) {
  HOTFIX(strPosList, j, furniture, strCurrPosOwn);
  SysHelper::FurniDataAdd(strPosList, j, furniture, strCurrPosOwn);
}

void Net_Helps::OnMsgGetUserBuildingInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_UserBuildingInfo>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().isUnlockBulding = reply->isUnlock > 0;
  auto& buildings = Player().buildInfoMap;
  buildings.clear();
  for (const auto& [id, cardId, completeTime] : reply->buildList)
    if (auto building = BuildingHelper::CreateBuildingData(Config(), id, completeTime, cardId))
      buildings[building->staticData->type] = building;
  for (const auto& [type, levels] : SysDefine::buildingMap)
    if (!buildings.contains(type) && !levels.empty())
      buildings[type] = BuildingHelper::CreateEmptyBuildingData(Config(), levels.front());
  for (auto& [type, building] : buildings) building = Model::Renewed(type, std::move(building));
  Post(SysDefine::MSG_GET_BUILDINGS);
}

void Net_Helps::OnMsgNextEventRefreshTime(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_NextEventRefreshTime>(message);
  if (!reply || reply->Result == 2) return TipFailure();
  auto& state = Player().businessEventState;
  const bool isSameVisit = state.currentEvent && state.currentEvent->id == reply->CurrEventId &&
                           state.lastRefreshTime == reply->Time;
  state.currentEvent = Model::Row<Model::IBusiness_event>(reply->CurrEventId);
  state.buffList = reply->BuffIds;
  state.lastRefreshTime = reply->Time;
  const auto asked = isSameVisit ? state.eventCostIndex : -1;
  state.eventCostIndex = state.currentEvent ? ChooseRequest(*state.currentEvent, asked) : -1;
  state.nextRefreshBuffTime = reply->reGetTime;

  const bool learnt = Control::GuideHelper::CheckGuideCompleted(SysDefine::businessEventMainGuide);
  if (learnt) Post(SysDefine::MSG_CLEAR_BUSINESS_EVENT_AI);
  if (reply->CurrEventId != 0) PlaceVisitor(learnt);
  Post(SysDefine::MSG_UPDATE_BUSINESS_EVENT);
  Post(SysDefine::MSG_UPDATE_ORDER);
}

void Net_Helps::OnMsgBusinessEventRefresh(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_BusinessEventRefresh>(message);
  if (Succeeded(reply)) return SendMsgNextEventRefreshTime();
  Debugger::Log("事件刷新错误：" + (reply ? reply->Msg : ""));
}

}  // namespace Network
