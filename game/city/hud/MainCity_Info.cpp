#include "game/city/hud/MainCity_Info.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/boot/SDKManager.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/ShopInfoData.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Model::PlayerKernalData;
using UIFW::UIHelps;

void MainCity_Info::Wake() {
  HOTFIX(this);
  ShowAs(Type::Fixed);
  luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  chainsNameText->text = "";
  titleGoldData = LoadTitleCell(titleGold, "gold", true);
  titleDiamondData = LoadTitleCell(titleDiamond, "diamond", false);
  OnMsgMainItemRefresh();
  MakeRoomForNotch();

  whileAlive.Hear<Network::S2C_RefreshTitleInfo>({this, &MainCity_Info::OnMsgRefreshTitleInfo});
  whileAlive.Hear<Network::S2C_RANDOM_SHOP_INFO>({this, &MainCity_Info::OnMsgRandomShopInfo});
  whileAlive.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &MainCity_Info::OnMsgMainItemRefresh});
  whileAlive.Hear(SysDefine::MSG_SHOP_SWITCH, {this, &MainCity_Info::OnMsgShopSwitch});
  whileAlive.Hear(SysDefine::MSG_GET_ROLE_SHOPINFO, {this, &MainCity_Info::OnMsgGetRoleShopInfo});
  whileAlive.Hear(SysDefine::MSG_UPDATE_USER_INFO, {this, &MainCity_Info::OnMsgUpdateUserInfo});
  whileAlive.Hear(SysDefine::MSG_REFRESH_RANDOM_SHOP, {this, &MainCity_Info::OnMsgRefreshRandomShop});
  whileAlive.Hear(SysDefine::MSG_OPEN_RANDOM_SHOP, {this, &MainCity_Info::OnMsgOpenRandomShop});
}

/// The top bar hangs below the display's cut-out; its frame still reaches up to the edge.
void MainCity_Info::MakeRoomForNotch() {
  HOTFIX(this);
  UIHelps::MoveByNotch(*titleRoot);
  const auto notch = static_cast<float>(Control::SDKManager::Instance().GetNotchHeight());
  titleFrame->SetOffsets(titleFrame->OffsetMin(), titleFrame->OffsetMax() + Engine::Vec2{0, notch});
}

void MainCity_Info::Start() {
  HOTFIX(this);
  LoadHeadImg();
  UpdateMainUI();
  AskForEvent();
}

void MainCity_Info::Shown() {
  HOTFIX(this);
  Global::AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_MANAGE);
}

// The top bar.

std::shared_ptr<Model::ItemData> MainCity_Info::LoadTitleCell(const Engine::Ref<InfoItem>& cell,
                                                              const std::string& key, bool isConversion) {
  HOTFIX_RETURN(std::shared_ptr<Model::ItemData>, this, cell, key, isConversion);
  const auto& names = luaEnv->NameMap("itemConstIds");
  const auto name = names.find(key);
  auto row = name == names.end() ? nullptr : luaEnv->Row<Model::IItem>(name->second);
  auto amount = std::make_shared<Model::ItemData>(row ? std::move(row) : std::make_shared<Model::IItem>());
  amount->isConversion = isConversion;
  cell->Load(amount);
  return amount;
}

void MainCity_Info::LoadHeadImg() {
  HOTFIX(this);
  const auto& player = PlayerKernalData::GetInstance();
  UIHelps::SetIcon(*headImg, player.HeadImgID);
  userNameText->text = player.PlayerName;
}

void MainCity_Info::UpdateMainUI() {
  HOTFIX(this);
  const auto& shops = PlayerKernalData::GetInstance().shopInfoList;
  const auto shop =
      std::ranges::find_if(shops, [](const auto& one) { return one->shopId == SysDefine::currShopPid; });
  if (shop == shops.end()) return;
  const auto chain = luaEnv->Row<Model::IChains>(SysDefine::TAB_CHAINS, (*shop)->chainsId);
  chainsNameText->text = chain ? chain->name : "";
  chainsLevelText->text = std::to_string((*shop)->level) + Global::SysHelper::GetLanguage()->language1015;
}

void MainCity_Info::OnMsgRefreshTitleInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto push = Engine::FromJson<Network::S2C_RefreshTitleInfo>(message);
  auto& player = PlayerKernalData::GetInstance();
  player.Gold = push.Gold;
  player.Exp = push.Exp;
  player.Diamonds = push.Diamond;
  player.CardExp = push.CardExp;
  SendMessage(SysDefine::MSG_MAIN_ITEM_REFRESH);
}

void MainCity_Info::OnMsgMainItemRefresh() {
  HOTFIX(this);
  const auto& player = PlayerKernalData::GetInstance();
  titleGoldData->itemValue = player.Gold;
  titleDiamondData->itemValue = player.Diamonds;
  titleGold->UpdateUI();
  titleDiamond->UpdateUI();
}

void MainCity_Info::OnMsgUpdateUserInfo() {
  HOTFIX(this);
  LoadHeadImg();
}

void MainCity_Info::OnMsgGetRoleShopInfo() {
  HOTFIX(this);
  UpdateMainUI();
}

void MainCity_Info::OnMsgShopSwitch() {
  HOTFIX(this);
  UpdateMainUI();
}

void MainCity_Info::OnClickHeadImg() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SET_UP_UIFORM);
}

void MainCity_Info::OnClickSetup() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SET_UP_UIFORM);
}

}  // namespace View
