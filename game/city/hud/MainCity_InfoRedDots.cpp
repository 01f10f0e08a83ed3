#include <algorithm>
#include <map>
#include <vector>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/raffle/LotteryHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/customers/CustomerHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/talents/TalentHelper.hpp"
#include "game/premises/buildings/BuildingHelper.hpp"
#include "game/premises/furniture/FurnitureHelper.hpp"
#include "game/premises/shops/ExpendHelper.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using namespace Control;

void MainCity_Info::UpdateRedDot(const std::string& msg) {
  HOTFIX(this, msg);
  using Hub = MainCity_Info;
  using Dots = std::vector<void (Hub::*)()>;
  static const std::map<std::string, Dots, std::less<>> dotsByMessage{
      {SysDefine::MSG_UPGRADE_LEVEL,
       {&Hub::UpdateExpendRedDot, &Hub::UpdateFurnitureRedDot, &Hub::UpdateManageRedDot,
        &Hub::UpdateFoodRedDot}},
      {SysDefine::MSG_GET_ROLE_SHOPINFO,
       {&Hub::UpdateExpendRedDot, &Hub::UpdateFurnitureRedDot, &Hub::UpdateManageRedDot,
        &Hub::UpdateFoodRedDot}},
      {SysDefine::MSG_SHOP_SWITCH,
       {&Hub::UpdateFurnitureRedDot, &Hub::UpdateManageRedDot, &Hub::UpdateFoodRedDot}},
      {SysDefine::MSG_MAIN_ITEM_REFRESH,
       {&Hub::UpdateExpendRedDot, &Hub::UpdateFurnitureRedDot, &Hub::UpdateFoodRedDot,
        &Hub::UpdateCustomerRedDot, &Hub::UpdateTalentRedDot}},
      {SysDefine::MSG_UPDATE_BACKPACK,
       {&Hub::UpdateExpendRedDot, &Hub::UpdateFoodRedDot, &Hub::UpdateCustomerRedDot,
        &Hub::UpdateLotteryRedDot, &Hub::UpdateTalentRedDot}},
      {SysDefine::MSG_GET_CARD_LIST,
       {&Hub::UpdateManageRedDot, &Hub::UpdateFoodRedDot, &Hub::UpdatePartnerRedDot,
        &Hub::UpdateLotteryRedDot, &Hub::UpdateTalentRedDot}},
      {SysDefine::MSG_ADJUST_CARD_WORK, {&Hub::UpdateManageRedDot, &Hub::UpdateFoodRedDot}},
      {SysDefine::MSG_FINISH_SET_BUILDING, {&Hub::UpdateManageRedDot}},
      {SysDefine::MSG_COMPLETED_BUILDING, {&Hub::UpdateManageRedDot}},
      {SysDefine::MSG_GET_FOOD_DATA, {&Hub::UpdateFoodRedDot}},
      {SysDefine::MSG_UPDATE_FURNITURE, {&Hub::UpdateFurnitureRedDot}},
      {SysDefine::MSG_UPDATE_CUSTOMER, {&Hub::UpdateCustomerRedDot}},
      {SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP, {&Hub::UpdateCustomerRedDot}},
      {SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS, {&Hub::UpdateCustomerRedDot}},
      {SysDefine::MSG_GET_VIM, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_GET_STORY_COMPLETED, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_GET_ALL_EQUIP, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_EQUIP_PUT_ON, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_EQUIP_PUT_OFF, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_EQUIP_RECYCLE_FINISH, {&Hub::UpdatePartnerRedDot}},
      {SysDefine::MSG_FINISH_LOTTERY, {&Hub::UpdateLotteryRedDot}},
      {SysDefine::MSG_NEW_FRIEND_CHAT, {&Hub::UpdateChatRedDot}},
      {SysDefine::MSG_CLICK_CHAT_PAGE, {&Hub::UpdateChatRedDot}},
      {SysDefine::MSG_NEW_FRIEND_APPLY, {&Hub::UpdateFriendRedDot}},
  };
  static const Dots all{&Hub::UpdateExpendRedDot,  &Hub::UpdateFurnitureRedDot, &Hub::UpdateManageRedDot,
                        &Hub::UpdateFoodRedDot,    &Hub::UpdateCustomerRedDot,  &Hub::UpdatePartnerRedDot,
                        &Hub::UpdateLotteryRedDot, &Hub::UpdateChatRedDot,      &Hub::UpdateFriendRedDot};
  const auto known = dotsByMessage.find(msg);
  for (const auto update : known == dotsByMessage.end() ? all : known->second) (this->*update)();
  UpdateMainRedDot();
}

// What the game can tell by itself.

void MainCity_Info::UpdateExpendRedDot() {
  HOTFIX(this);
  expendRedDot->SetActive(ExpendHelper::CheckHasExpendRoleShop(*luaEnv) ||
                          ExpendHelper::CheckHasUpgradeRoleShop(*luaEnv));
}

void MainCity_Info::UpdateFurnitureRedDot() {
  HOTFIX(this);
  furnitureRedDot->SetActive(FurnitureHelper::CheckHasBuyFurniture(*luaEnv));
}

void MainCity_Info::UpdateManageRedDot() {
  HOTFIX(this);
  manageRedDot->SetActive(ManageHelper::CheckAnySetCardInEmptyPos(SysDefine::currShopPid));
}

void MainCity_Info::UpdateFoodRedDot() {
  HOTFIX(this);
  foodRedDot->SetActive(ManageHelper::CheckSetCardInEmptyPos(SysDefine::currShopPid, Post::cook) ||
                        FoodHelper::CheckHasCanDevelopFood(*luaEnv) ||
                        FoodHelper::CheckHasUpgradeFood(*luaEnv));
}

void MainCity_Info::UpdateCustomerRedDot() {
  HOTFIX(this);
  customerRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_FUNC_CUSTOMER) &&
                            (CustomerHelper::CheckHasCustomerUpgradeFriendship(*luaEnv) ||
                             CustomerHelper::CheckHasCustomerUpgradeTrammels(*luaEnv)));
}

void MainCity_Info::UpdatePartnerRedDot() {
  HOTFIX(this);
  partnerRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_FUNC_PARTNER) &&
                           (PartnerHelper::CheckVimMax(*luaEnv) ||
                            PartnerHelper::CheckAnyHasUnreadStory(*luaEnv) ||
                            EquipHelper::CheckAnyCardPutOnEquip()));
}

void MainCity_Info::UpdateLotteryRedDot() {
  HOTFIX(this);
  lotteryRedDot->SetActive(LotteryHelper::CheckLotteryFast(*luaEnv) ||
                           LotteryHelper::CheckExchangeCard(*luaEnv));
  UpdateTopCollectionRedDot();
}

void MainCity_Info::UpdateChatRedDot() {
  HOTFIX(this);
  chatRedDot->SetActive(Player().hasNewChat);
}

void MainCity_Info::UpdateFriendRedDot() {
  HOTFIX(this);
  friendRedDot->SetActive(Player().isNewFriendApply);
}

void MainCity_Info::UpdateTalentRedDot() {
  HOTFIX(this);
  talentRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_TALENT) &&
                          TalentHelper::CheckAnyUpgradeTalent(*luaEnv, talentMap));
}

void MainCity_Info::UpdateBuildingRedDot() {
  HOTFIX(this);
  buildingRedDot->SetActive(BuildingHelper::CheckAnyReceiveBuilding());
}

/// Buildings are ready when their time has come, whatever else happens.
void MainCity_Info::StartRedDotTick() {
  HOTFIX(this);
  redDotTickCoroutine = EachSecond({this, &MainCity_Info::RedDotTick});
}

void MainCity_Info::StopRedDotTick() {
  HOTFIX(this);
  redDotTickCoroutine.Stop();
}

bool MainCity_Info::RedDotTick() {
  HOTFIX_RETURN(bool, this);
  UpdateBuildingRedDot();
  return true;
}

// What replies have told.

void MainCity_Info::UpdateRankRedDot() {
  HOTFIX(this);
  rankRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_FUNC_RANK) &&
                        (canVisitRankForce || canVisitRankScore));
}

void MainCity_Info::UpdateChildRaiseRedDot() {
  HOTFIX(this);
  childRaiseRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_FUNC_RAISE) &&
                              (hasNoNameChildren || hasChildrenAndFullEnergy || hasUnMarriedChildren));
}

void MainCity_Info::UpdateMailRedDot(bool isOn) {
  HOTFIX(this, isOn);
  mailRedDot->SetActive(isOn);
  leftCollectionRedDot->SetActive(isOn);
}

void MainCity_Info::UpdateSignRedDot(bool isOn) {
  HOTFIX(this, isOn);
  signRedDot->SetActive(isOn);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::UpdateFundRedDot(bool isOn) {
  HOTFIX(this, isOn);
  fundRedDot->SetActive(isOn);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::UpdatePayActivityRedDot() {
  HOTFIX(this);
  payActivityRedDot->SetActive(
      std::ranges::any_of(payActivityReceiveMap, [](const auto& kind) { return kind.second; }));
  UpdateTopCollectionRedDot();
}

// Groups.

namespace {

bool AnyShown(std::initializer_list<Engine::Ref<Engine::Node>> dots) {
  return std::ranges::any_of(dots, [](const auto& dot) { return dot && dot->IsActiveSelf(); });
}

}  // namespace

void MainCity_Info::UpdateMainRedDot() {
  HOTFIX(this);
  roleManageRedDot->SetActive(
      AnyShown({expendRedDot, furnitureRedDot, manageRedDot, foodRedDot, customerRedDot}));
  extraRedDot->SetActive(CheckUnlockFunction(SysDefine::CONST_FUNC_EXTRA) &&
                         AnyShown({rankRedDot, talentRedDot, childRaiseRedDot, guildRedDot}));
}

/// A survey that waits for its answers counts as a dot.
void MainCity_Info::UpdateTopCollectionRedDot() {
  HOTFIX(this);
  topCollectionRedDot->SetActive(AnyShown({signRedDot, dailyTaskRedDot, achievementTaskRedDot, lotteryRedDot,
                                           payRedDot, payActivityRedDot, fundRedDot, SevenRedDot,
                                           onlineAwardRedDot, foodMatRequestRedDot, surveyBtn->GetNode()}));
}

}  // namespace View
