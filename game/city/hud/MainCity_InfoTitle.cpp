#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Account.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/ui/ScoreChangeUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using UIFW::UIHelps;

namespace {

/// None while the shops aren't known.
std::shared_ptr<Model::ShopInfoData> ShopOnScreen() {
  const auto& shops = Player().shopInfoList;
  const auto shop =
      std::ranges::find_if(shops, [](const auto& one) { return one->shopId == SysDefine::currShopPid; });
  return shop == shops.end() ? nullptr : *shop;
}

}  // namespace

void MainCity_Info::LoadTitle() {
  HOTFIX(this);
  chainsNameText->text = "";
  titleGoldData = LoadTitleCell(titleGold, "gold", true);
  titleDiamondData = LoadTitleCell(titleDiamond, "diamond", false);
  titleCardExpData = LoadTitleCell(titleCardExp, "cardexp", true);
  feverGoldData = LoadTitleCell(feverGold, "gold", true);
  titleDiamond->sourceCallback = {this, &MainCity_Info::OnClickTitleDiamond};
  titleCardExp->GetNode().SetActive(false);
  feverGold->GetNode().SetActive(false);
  itemEffectPool = UIFW::ObjectPool(effectModule);
  expItem = FindItem("exp");
  UIHelps::SetIcon(*expIcon, expItem->icon);
  expSlider->SetValue(0);
  UpdateCoins();
}

std::shared_ptr<Model::IItem> MainCity_Info::FindItem(const std::string& key) const {
  HOTFIX_RETURN(std::shared_ptr<Model::IItem>, this, key);
  auto row = luaEnv->NamedRow<Model::IItem>(key);
  return row ? row : std::make_shared<Model::IItem>();
}

std::shared_ptr<Model::ItemData> MainCity_Info::LoadTitleCell(const Engine::Ref<InfoItem>& cell,
                                                              const std::string& key, bool isConversion) {
  HOTFIX_RETURN(std::shared_ptr<Model::ItemData>, this, cell, key, isConversion);
  auto amount = std::make_shared<Model::ItemData>(FindItem(key));
  amount->isConversion = isConversion;
  cell->Load(amount);
  return amount;
}

void MainCity_Info::LoadHeadImg() {
  HOTFIX(this);
  using namespace AssetBundleFW;
  const auto& name = Player().HeadImgID;
  // A picture that is still on its way is asked for again when it has come.
  const auto head = name.empty()
                        ? nullptr
                        : AssetBundleMgr::GetInstance().LoadAssetSprite(
                              AB_Define::AB_TEXTURES_ICON, name, false, {this, &MainCity_Info::LoadHeadImg});
  if (head) headImg->picture = head;
  userNameText->text = Player().PlayerName;
  scoreValue->text = std::to_string(Player().TotalScore);
  OnMsgUpdateComfort();
}

void MainCity_Info::UpdateMainUI() {
  HOTFIX(this);
  const auto shop = ShopOnScreen();
  if (!shop) return;
  const auto chain = luaEnv->Row<Model::IChains>(shop->chainsId);
  chainsNameText->text = chain ? chain->name : "";
  shopsText->text = chainsNameText->text;
  chainsLevelText->text = std::to_string(shop->level) + SysHelper::GetLanguage()->language1015;
}

/// How far the shop on screen is from its next level. All shops share the experience.
void MainCity_Info::UpdateExpSlider() {
  HOTFIX(this);
  const auto shop = ShopOnScreen();
  if (!shop) return;
  const auto next = luaEnv->Row<Model::IRole_grow>(shop->level + 1);
  ShowNextLevel(next);
  if (!next) {
    expSlider->SetValue(1);
    expSliderText->text = SysHelper::GetLanguage()->language1259;
    return;
  }
  const auto cost = std::ranges::find_if(
      next->cost, [&](const auto& pair) { return pair.size() > 1 && pair[0] == expItem->id; });
  const int need = cost == next->cost.end() ? 0 : (*cost)[1];
  expSlider->SetValue(need == 0 ? 1 : static_cast<double>(Player().Exp) / need);
  expSliderText->text = Engine::Format("{0}/{1}", Player().Exp, need);
}

/// As soon as there is enough experience: that the shop can rise, or how much gold it still takes.
void MainCity_Info::ShowNextLevel(const std::shared_ptr<Model::IRole_grow>& next) {
  HOTFIX(this, next);
  std::int64_t gold = 0;
  bool isNear = next != nullptr;
  for (std::size_t i = 0; isNear && i < next->cost.size(); ++i) {
    const auto& cost = next->cost[i];
    if (cost.size() > 1 && cost[0] == titleGoldData->staticData->id)
      gold = cost[1] - Player().Gold;
    else
      isNear = Control::CostHelper::CanPay(cost);
  }
  nextLevelBtn->GetNode().SetActive(isNear);
  nextLevelReady->SetActive(gold <= 0);
  nextLevelText->text = gold <= 0 ? std::string(SysHelper::GetLanguage(1269))
                                  : Engine::Format(SysHelper::GetLanguage(1270), gold);
}

/// The score is made of two replies, whichever comes first.
void MainCity_Info::TotalScore(const std::string& key) {
  HOTFIX(this, key);
  if (key != SysDefine::DEL_MAIN_INFO_TOTAL_SCORE || !SysDefine::cookAttr || !SysDefine::lineupAttributes)
    return;
  Player().TotalScore = static_cast<std::int32_t>(SysHelper::TotalScore(*luaEnv));
  scoreValue->text = std::to_string(Player().TotalScore);
  SendMessage(SysDefine::MSG_UPDATE_TOTAL_SCORE);
}

void MainCity_Info::OnMsgRefreshTitleInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto push = Network::Read<Network::S2C_RefreshTitleInfo>(message);
  if (!push) return;
  Player().Gold = push->Gold;
  Player().Exp = push->Exp;
  Player().Diamonds = push->Diamond;
  Player().CardExp = push->CardExp;
  SendMessage(SysDefine::MSG_MAIN_ITEM_REFRESH);
}

void MainCity_Info::OnMsgMainItemRefresh() {
  HOTFIX(this);
  const bool hasPaid =
      Player().Gold < titleGoldData->itemValue || Player().Diamonds < titleDiamondData->itemValue;
  if (hasPaid) Global::AudioManager::PlayAudioSource_2("ef_pay");
  UpdateCoins();
  UpdateExpSlider();
  UpdateRedDot(SysDefine::MSG_MAIN_ITEM_REFRESH);
}

/// Coins that still fly are counted when they arrive.
void MainCity_Info::CountGold() {
  HOTFIX(this);
  countingGold.Kill();
  const auto show = [this](std::int64_t amount) {
    titleGoldData->itemValue = amount;
    titleGold->UpdateUI();
  };
  const auto shown = titleGoldData->itemValue, owned = Player().Gold;
  const double left = coinsArrive - Engine::Clock::Shared().Real();
  if (left <= 0 || owned <= shown) return show(owned);
  countingGold = Engine::Tween(*titleGold)
                     .Wait(static_cast<float>(left))
                     .CountWhole(shown, owned, 0.4f, show)
                     .RealTime();
}

void MainCity_Info::UpdateCoins() {
  HOTFIX(this);
  CountGold();
  titleDiamondData->itemValue = Player().Diamonds;
  titleCardExpData->itemValue = Player().CardExp;
  for (const auto& cell : {titleDiamond, titleCardExp}) cell->UpdateUI();
}

void MainCity_Info::OnMsgUpdateUserInfo() {
  HOTFIX(this);
  LoadHeadImg();
}

/// A gain that floats up is counted here and there together.
void MainCity_Info::OnMsgUpdateComfort() {
  HOTFIX(this);
  countingComfort.Kill();
  const auto show = [this](std::int64_t comfort) {
    shownComfort = comfort;
    comfortValue->text = std::to_string(comfort);
  };
  const auto gain = Global::BlackBoard::Instance().scoreChangeUIForm;
  if (!gain || !gain->GetNode().IsActiveSelf()) return show(Player().comfort);
  countingComfort = Engine::Tween(*comfortValue)
                        .Wait(ScoreChangeUIForm::untilCounting)
                        .CountWhole(shownComfort, Player().comfort, ScoreChangeUIForm::counting, show);
}

/// The bar and the level wait for the shops' new data, which follows.
void MainCity_Info::OnMsgUpgardeLevel() {
  HOTFIX(this);
  CheckAndUpdateFunctionUI();
  UpdateRedDot(SysDefine::MSG_UPGRADE_LEVEL);
  UpdateLikeRiseValue();
  SendDailyTaskInfoRequest();
}

void MainCity_Info::OnClickHeadImg() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_SET_UP_UIFORM);
}

void MainCity_Info::OnClickTitleDiamond() {
  HOTFIX(this);
  UIHelps::GotoTargetUIForm(this, GetFunction(SysDefine::CONST_FUNC_PAY));
}

void MainCity_Info::OnMsgBuyFurniture() {
  HOTFIX(this);
  StartGainExpEffect();
}

void MainCity_Info::StartGainExpEffect() {
  HOTFIX(this);
  const auto effect = itemEffectPool.GetObject();
  effect->SetActive(true);
  effect->SetParent(&*effectRoot);
  effect->SetLocalPosition({});
  effect->GetOrAdd<InfoItem>().Load(std::make_shared<Model::ItemData>(expItem));
  const auto bar = expSlider->GetNode().WorldPosition();
  Engine::Tween(*effect).MoveWorld(bar.XY(), 1).Then([this, effect] {
    effect->SetActive(false);
    itemEffectPool.RecycleObject(effect);
  });
}

}  // namespace View
