#include "game/premises/furniture/FurniturePopUIForm.hpp"

#include <utility>

#include "engine/assets/Prefab.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/PosToFurniture.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/premises/furniture/FurnitureHelper.hpp"
#include "game/premises/furniture/ItemFurnitureGroupData.hpp"
#include "game/premises/furniture/MapFurnitureController.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Control::FurnitureHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::ItemFurnitureState;
using Model::Player;
using Model::Row;
using Network::Requests;

void FurniturePopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  whileAlive.Hear<Network::S2C_BuyFurniture>({this, &FurniturePopUIForm::OnMsgBuyFurniture});
  whileAlive.Hear<Network::S2C_UseFurniture>({this, &FurniturePopUIForm::OnMsgUseFurniture});
}

void FurniturePopUIForm::Opened() {
  HOTFIX(this);
  selectFurniture = std::exchange(Global::BlackBoard::Instance().selectFurniture, nullptr);
  UpdateUI();
}

void FurniturePopUIForm::UpdateUI() {
  HOTFIX(this);
  if (!selectFurniture || !selectFurniture->data) return;
  const auto& data = *selectFurniture->data;
  const auto& row = *data.staticData;
  const auto show = [](InfoItem& cell, const std::shared_ptr<Model::ItemData>& item) {
    cell.GetNode().SetActive(item != nullptr);
    if (item) cell.Load(item);
  };
  const bool isForSale = data.state == ItemFurnitureState::Unlock;
  show(*furnItem, std::make_shared<Model::ItemData>(data.staticData));
  show(*expItem, row.value > 0 ? std::make_shared<Model::ItemData>(SysDefine::expItem, row.value) : nullptr);
  const auto showPrice = [&](InfoItem& cell, const std::shared_ptr<Model::ItemData>& price) {
    show(cell, price);
    if (!price) return;
    using Control::CostHelper;
    CostHelper::Show(
        *UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(cell.GetNode(), "ItemValue"),
        price->staticData->id, price->itemValue,
        isForSale ? CostHelper::Order::NeededOnly : CostHelper::Order::Paid);
  };
  showPrice(*costItem, isForSale ? data.costItem : nullptr);
  showPrice(*extraCostItem, data.extraCostItem);
  nameText->text = row.name;
  descText->text = row.desc;
  comfortRoot->SetActive(row.beauty > 0);
  comfortValueText->text = std::to_string(row.beauty);
  buyBtn->GetNode().SetActive(isForSale);
  notUseBtn->GetNode().SetActive(data.state == ItemFurnitureState::Purchased);
  inUseBtn->GetNode().SetActive(data.state == ItemFurnitureState::InUse);
}

void FurniturePopUIForm::OnClickAction() {
  HOTFIX(this);
  if (!selectFurniture || !selectFurniture->data) return CloseUIForm();
  const auto& data = *selectFurniture->data;
  const auto group = data.groupData.lock();
  if (data.state == ItemFurnitureState::InUse || !group) return CloseUIForm();
  if (data.state == ItemFurnitureState::Unlock) return Buy();
  SendUse(SysDefine::currShopPid, *data.staticData, group->groupIndex + 1);
}

void FurniturePopUIForm::Buy() {
  HOTFIX(this);
  const auto& row = *selectFurniture->data->staticData;
  const auto place = selectFurniture->data->groupData.lock()->groupIndex;
  if (!Control::CostHelper::CheckCosts(this, row.price.at(static_cast<std::size_t>(place)))) return;
  Requests::SendOnce(Network::C2S_BuyFurniture{Player().Pid, SysDefine::currShopPid, place + 1, row.id});
}

void FurniturePopUIForm::SendUse(std::int32_t shopId, const Model::IItem& furniture,
                                 std::int32_t floorNumber) const {
  HOTFIX(this, shopId, furniture, floorNumber);
  Requests::SendOnce(
      Network::C2S_UseFurniture{Player().Pid, furniture.sub_type, floorNumber, furniture.id, shopId});
}

std::string FurniturePopUIForm::PlaceOf(std::int32_t shopId, const Model::IItem& furniture,
                                        std::int32_t floorNumber) {
  HOTFIX_RETURN(std::string, shopId, furniture, floorNumber);
  if (FurnitureHelper::CheckIsSpecial(furniture.sub_type)) return std::to_string(furniture.sub_type);
  const auto* shop = SysDefine::dicShops.Find(shopId);
  if (!shop) return {};
  const auto& growth = *(*shop)->role_Grow;
  auto place = static_cast<std::size_t>(floorNumber - 1);
  for (std::size_t kind = 1; kind < static_cast<std::size_t>(furniture.sub_type); ++kind)
    place += static_cast<std::size_t>(growth.furniture.at(kind - 1));
  return place < growth.furn_pos.size() ? growth.furn_pos[place] : "";
}

void FurniturePopUIForm::OnMsgBuyFurniture(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_BuyFurniture>(message);
  const auto request = Requests::Answered<Network::C2S_BuyFurniture>();
  if (!Network::Succeeded(reply) || !request) return Global::Debugger::Log("购买失败");
  const auto furniture = Row<Model::IItem>(request->FurniturId);
  const auto shopId = reply->ShopPid;
  const auto mapPos = PlaceOf(shopId, *furniture, request->FloorNumber);

  UIFW::UIHelps::ShowComfortChange(this, Player().comfort, furniture->beauty);
  Player().comfort += furniture->beauty;
  SendMessage(SysDefine::MSG_UPDATE_COMFORT);
  auto price = furniture->price.at(static_cast<std::size_t>(request->FloorNumber - 1));
  for (auto& part : price) part.at(1) = -part.at(1);
  SysHelper::SetAppointPropNum(price);

  const bool isPutUp = Own(shopId, mapPos, *furniture);
  if (isPutUp) SendUse(shopId, *furniture, request->FloorNumber);
  if (Shows(furniture, mapPos)) {
    selectFurniture->data->state = ItemFurnitureState::Purchased;
    selectFurniture->UpdateUI();
    if (!isPutUp && GetActiveSelf()) CloseUIForm();
  }
  SendMessage(SysDefine::MSG_BUY_TABLE, {}, furniture);
  SendMessage(SysDefine::MSG_BUY_FURNITURE, {}, furniture);
  SendMessage(SysDefine::MSG_UPDATE_RAISE_BUFF);
  if (furniture->value > 0) SysHelper::GainItemTip(SysDefine::expItem, furniture->value);
  SysHelper::GainItemTip(furniture, 1);
}

bool FurniturePopUIForm::Own(std::int32_t shopId, const std::string& mapPos,
                             const Model::IItem& furniture) const {
  HOTFIX_RETURN(bool, this, shopId, mapPos, furniture);
  auto& place = Player().dicUserFurniture[shopId][mapPos];
  place.isSpecial = FurnitureHelper::CheckIsSpecial(furniture.sub_type);
  place.posToFurniLis.push_back(furniture.id);
  return furniture.id >= place.usingFurni;
}

bool FurniturePopUIForm::Shows(const std::shared_ptr<Model::IItem>& furniture,
                               const std::string& mapPos) const {
  HOTFIX_RETURN(bool, this, furniture, mapPos);
  if (!selectFurniture || !selectFurniture->data) return false;
  const auto group = selectFurniture->data->groupData.lock();
  return selectFurniture->data->staticData == furniture && group && group->mapPos == mapPos;
}

void FurniturePopUIForm::OnMsgUseFurniture(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_UseFurniture>(message);
  const auto request = Requests::Answered<Network::C2S_UseFurniture>();
  if (!reply || !request) return UpdateUI();  // what was bought can still be put up
  const auto furniture = Row<Model::IItem>(request->FurniturID);
  const auto mapPos = PlaceOf(reply->ShopPid, *furniture, request->FloorNumber);
  auto& place = Player().dicUserFurniture[reply->ShopPid][mapPos];
  const bool wasEmpty = std::exchange(place.usingFurni, furniture->id) == 0;
  if (GetActiveSelf()) CloseUIForm();
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_FURNITURE_UIFORM))
    CloseUIForm(SysDefine::UI_PREFABS_FURNITURE_UIFORM);

  ShowOnMap(reply->ShopPid, mapPos, furniture);
  if (const auto* shop = SysDefine::dicShops.Find(reply->ShopPid); shop && !place.isSpecial) {
    if (wasEmpty)
      (*shop)->aiManager->AddFurniture(mapPos, true);
    else
      (*shop)->aiManager->UpdateFurnData(mapPos);
  }
  SendMessage(SysDefine::MSG_UPDATE_AI_ITEM);
  SendMessage(SysDefine::MSG_UPDATE_RAISE_BUFF);
  SysHelper::Tips(SysHelper::GetLanguage()->language116);
}

void FurniturePopUIForm::ShowOnMap(std::int32_t shopId, const std::string& mapPos,
                                   const std::shared_ptr<Model::IItem>& furniture) {
  HOTFIX(this, shopId, mapPos, furniture);
  using AssetBundleFW::AB_Define;
  const auto* found = SysDefine::dicShops.Find(shopId);
  if (!found) return;
  auto& shop = **found;
  if (FurnitureHelper::CheckIsSpecial(furniture->sub_type))
    return shop.mapFurnitureController->SwitchMapFurniture(*shop.role_Grow, *furniture);
  const auto* slot = shop.dicPosToFurnitureOrder.Find(mapPos);
  const auto row = slot ? Row<Model::IFurniture>(SysDefine::TAB_FURNITURE + *slot) : nullptr;
  if (!row) return;
  const auto display =
      std::dynamic_pointer_cast<Engine::Prefab>(AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObj(
          AB_Define::AB_PRE_MAP_PROP, "MapPropDisplay.prefab", false, nullptr));
  SysHelper::MapSwitchFurniture(shop, AB_Define::AB_TEXTURES_FURNITURE, mapPos, furniture, *row, display,
                                true, false);
}

}  // namespace View
