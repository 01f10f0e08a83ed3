#include <algorithm>
#include <array>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/PosToFurniture.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/premises/furniture/ItemFurnitureType.hpp"
#include "game/premises/shops/PopShopExpendUIForm.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/premises/shops/ShopView.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Control::ShopView;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;
using Network::Net_Helps;

// A restaurant rises.

void PopShopExpendUIForm::OnMsgRestrUpgrade(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_RestrUpgrade>(message);
  if (!Network::Succeeded(reply)) {
    Global::Debugger::Log("升级失败");
    Control::CostHelper::CheckCosts(this, NextPrice());
    return;
  }
  auto& player = Player();
  player.Level = reply->Level;
  player.comfortLevel = SysHelper::GetComfortLevel(player.totalOnlineTime);
  Raise(0, reply->Level);
  FinishUpgrade();
  const auto growth = Row<Model::IRole_grow>(reply->Level);
  if (!growth) return;
  for (auto slots = static_cast<std::int32_t>(player.EnergyMap.size()); slots < growth->adopt_num;)
    player.EnergyMap[++slots] = growth->energy;
}

void PopShopExpendUIForm::OnMsgShopUpgrade(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_ShopUpgrade>(message);
  if (!Network::Succeeded(reply)) {
    Global::Debugger::Log("升级失败");
    Control::CostHelper::CheckCosts(this, NextPrice());
    return;
  }
  Raise(reply->ShopPid, reply->Level);
  FinishUpgrade();
}

void PopShopExpendUIForm::Raise(std::int32_t shopId, std::int32_t level) {
  HOTFIX(this, shopId, level);
  if (const auto* shop = SysDefine::dicShops.Find(shopId))
    if (auto growth = Row<Model::IRole_grow>(level)) (*shop)->role_Grow = std::move(growth);
  const auto& shopInfos = Player().shopInfoList;
  const auto info = std::ranges::find(shopInfos, shopId, [](const auto& shop) { return shop->shopId; });
  BlackBoard::Instance().upgradeShopInfo = info == shopInfos.end() ? nullptr : *info;
  if (info != shopInfos.end()) (*info)->level = level;
}

void PopShopExpendUIForm::FinishUpgrade() {
  HOTFIX(this);
  UpdateUI();
  confirmPanel->SetActive(false);
  Net_Helps::SendGetTotalScore();
  Net_Helps::SendMsgForDevelopFoods();
  FetchFurniture();
  ShopView::PauseTips(true);
  SendMessage(SysDefine::MSG_UPGRADE_LEVEL);
  SendMessage(SysDefine::MSG_GET_ROLE_SHOPINFO);
}

/// What stands in the new room is needed for its feast, even if the form is closed meanwhile.
void PopShopExpendUIForm::FetchFurniture() {
  HOTFIX(this);
  isSendingFurnInfo = true;
  furnitureListeners.Clear();
  furnitureListeners.Hear(SysDefine::MSG_UPDATE_FURNITURE,
                          {this, &PopShopExpendUIForm::OnMsgUpdateFurniture});
  furnitureListeners.Hear(SysDefine::MSG_GAIN_FURNITURE_INFO_FAIL,
                          {this, &PopShopExpendUIForm::OnMsgGainFurnitureInfoFail});
  Network::Requests::SendOnce(Network::C2S_UserFurnitureInfo{Player().Pid});
}

void PopShopExpendUIForm::OnMsgUpdateFurniture() {
  HOTFIX(this);
  isSendingFurnInfo = false;
  furnitureListeners.Clear();
  if (GetActiveSelf()) CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_POP_CLOUDS_ANI_UIFORM);
}

void PopShopExpendUIForm::OnMsgGainFurnitureInfoFail() {
  HOTFIX(this);
  isSendingFurnInfo = false;
  furnitureListeners.Clear();
  // The restaurant has grown all the same: it stands as far as the game knows it.
  const auto shop = std::exchange(BlackBoard::Instance().upgradeShopInfo, nullptr);
  if (shop)
    ShopView::Reveal(*shop);
  else
    ShopView::PauseTips(false);
}

// Another restaurant opens.

void PopShopExpendUIForm::OnMsgShopExpend(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_ShopExpend>(message);
  if (!Network::Succeeded(reply)) {
    Global::Debugger::Log("---------------- 店铺扩张失败:" + (reply ? std::string(reply->Msg) : ""));
    Control::CostHelper::CheckCosts(this, NextPrice());
    return;
  }
  SysHelper::Tips(SysHelper::GetLanguage()->language122);
  confirmPanel->SetActive(false);
  const auto chain = _lastSelectShop ? _lastSelectShop->data->id : 0;
  if (GetActiveSelf()) CloseUIForm();
  OpenShop(reply->ShopPid, chain);
  UpdateUI();
  SendMessage(SysDefine::MSG_GET_ROLE_SHOPINFO);
  SendMessage(SysDefine::MSG_FINISH_SHOP_EXPEND);
  // The server chose the chain, furnished it, and sent whoever was idle.
  Net_Helps::SendMsgShopInfo();
  Net_Helps::SendMsgStaffData();
  BlackBoard::Instance().upgradeShopInfo = Player().shopInfoList.back();
  FetchFurniture();
  ShopView::PauseTips(true);
}

void PopShopExpendUIForm::OpenShop(std::int32_t shopId, std::int32_t chainsId) {
  HOTFIX(this, shopId, chainsId);
  const auto growth = Row<Model::IRole_grow>(1);
  if (!growth || SysDefine::dicShops.contains(shopId)) return;
  Player().shopInfoList.push_back(std::make_shared<Model::ShopInfoData>(shopId, 1, chainsId));
  AddFurniturePlaces(shopId, *growth);
  AddFirstDish(shopId);
  const auto shown = SysDefine::currShopPid;
  ShopView::Park(shown);
  SysDefine::currShopPid = shopId;  // first, so that it is built where it is seen
  ShopView::Rebuild(shopId, 1);
  SendMessage(SysDefine::MSG_UPDATE_AI_ITEM);
  SysDefine::actNormalHandle(SysDefine::DEL_UPDATE_AUTO_SOLICIT_ORDER);
  Net_Helps::SendMsgForDevelopFoods();
  ShopView::Show(shown);  // until its feast has hidden all in clouds
}

void PopShopExpendUIForm::AddFurniturePlaces(std::int32_t shopId, const Model::IRole_grow& growth) {
  HOTFIX(this, shopId, growth);
  constexpr std::size_t placedKinds = 5;  // the others have a fixed place
  auto& places = Player().dicUserFurniture[shopId];
  places.clear();
  std::size_t count = 0;
  for (std::size_t i = 0; i < growth.furniture.size() && i < placedKinds; ++i)
    count += static_cast<std::size_t>(growth.furniture[i]);
  for (std::size_t i = 0; i < std::min(count, growth.furn_pos.size()); ++i) places[growth.furn_pos[i]] = {};
  auto kind = static_cast<std::int32_t>(Model::ItemFurnitureType::CookTable);
  for (const auto* offered :
       {&growth.cook_table, &growth.cashier, &growth.wall, &growth.floor, &growth.fence, &growth.door}) {
    const auto first = offered->empty() ? 0 : offered->front();
    places[std::to_string(kind++)] = {.usingFurni = first, .isSpecial = true, .posToFurniLis = {first}};
    if (const auto piece = Row<Model::IItem>(first)) Player().comfort += piece->beauty;
  }
  SendMessage(SysDefine::MSG_UPDATE_COMFORT);
}

void PopShopExpendUIForm::AddFirstDish(std::int32_t shopId) {
  HOTFIX(shopId);
  const auto& dishes = Config().Names("foodIds");
  const auto first = dishes.empty() ? nullptr : Row<Model::IFood>(dishes.front());
  if (!first) return;
  auto& player = Player();
  player.lisDevelopFoods[shopId] = {first->id};
  player.dicDevelopFoodsLev[shopId][first->id] = 1;
  player.lisUnlockFoods[shopId] = {first->id};
}

}  // namespace View
