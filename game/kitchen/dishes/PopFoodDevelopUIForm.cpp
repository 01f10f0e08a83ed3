#include "game/kitchen/dishes/PopFoodDevelopUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Restaurant.hpp"

namespace View {

using Control::CostHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::FoodStateEnum;
using Model::Player;
using Model::Row;
using UIFW::UIHelps;

void PopFoodDevelopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Lucency, Mode::ReverseChange);
  AddMaterials();
  whileAlive.Hear<Network::S2C_DevelopFood>({this, &PopFoodDevelopUIForm::OnMsgDevelopFood});
}

void PopFoodDevelopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &PopFoodDevelopUIForm::OnMsgMainItemRefresh});
  whileShown.Hear(SysDefine::actNormalHandle, {this, &PopFoodDevelopUIForm::OnKitchenNews});
}

void PopFoodDevelopUIForm::Opened() {
  HOTFIX(this);
  developReplaceConfirmPanel->SetActive(false);
  foodMatPanel->SetActive(false);
  UpdateUI();
}

void PopFoodDevelopUIForm::Hidden() {
  HOTFIX(this);
  upgradeLackItem.clear();
}

// What is shown.

PopFoodDevelopUIForm::Cost PopFoodDevelopUIForm::StepCost(const Model::IFood& food, std::int32_t level) {
  HOTFIX_RETURN(Cost, food, level);
  const auto step = static_cast<std::size_t>(std::max(level, 0));
  return step < food.cost.size() ? food.cost[step] : Cost();
}

PopFoodDevelopUIForm::Cost PopFoodDevelopUIForm::StepCost() const {
  HOTFIX_RETURN(Cost, this);
  const auto& state = SysDefine::currFoodState;
  return StepCost(*state.food, state.foodState == FoodStateEnum::Developed ? state.level : 0);
}

bool PopFoodDevelopUIForm::HasSecretRecipe() const {
  HOTFIX_RETURN(bool, this);
  const auto& state = SysDefine::currFoodState;
  return state.food->senior >= 1 && state.foodState == FoodStateEnum::Undeveloped;
}

void PopFoodDevelopUIForm::UpdateUI() {
  HOTFIX(this);
  const auto& state = SysDefine::currFoodState;
  if (!state.food) return;
  const auto& food = *state.food;
  const auto texts = SysHelper::GetLanguage();
  const bool isDeveloped = state.foodState == FoodStateEnum::Developed;
  const bool isLocked = state.foodState == FoodStateEnum::NotUnlocked;
  tex_Title->text = foodNameText->text = food.name;
  tex_foodDesc->text = food.desc;
  if (const auto item = Row<Model::IItem>(food.id))
    UIHelps::SetIcon(*imgFrame, UIHelps::GetItemFrame(item->color));
  UIHelps::SetIcon(*img_foodIcon, food.icon);
  foodLevelText->text = isDeveloped ? Engine::Format("Lv {0}", state.level)
                        : isLocked  ? texts->language1013
                                    : texts->language3929;
  tex_BtnInfo->text = isDeveloped ? texts->language1014
                      : isLocked  ? texts->language1006
                                  : texts->language1025;
  imgMask->SetActive(!isDeveloped);
  ShowUnlock();
  ShowWorth();
  const bool isBest = StepCost().empty();
  costHeading->SetActive(!isBest);
  maxBtn->GetNode().SetActive(isBest);
  showFoodMatBtn->GetNode().SetActive(HasSecretRecipe());
  UpdateCostUI();
}

void PopFoodDevelopUIForm::ShowUnlock() {
  HOTFIX(this);
  const auto& state = SysDefine::currFoodState;
  const auto texts = SysHelper::GetLanguage();
  unlockText->GetNode().SetActive(state.foodState == FoodStateEnum::NotUnlocked);
  if (state.food->lvl_limit != 0) {
    unlockText->text = Engine::Format(texts->language2215, state.food->lvl_limit);
  } else if (state.food->card_limit != 0) {
    const auto card = Row<Model::ICard>(state.food->card_limit);
    unlockText->text = Engine::Format(texts->language3931, card ? card->name : "");
  }
}

void PopFoodDevelopUIForm::ShowWorth() {
  HOTFIX(this);
  const auto& state = SysDefine::currFoodState;
  const auto step = static_cast<std::size_t>(std::max(state.level, 1) - 1);
  const auto entry = [step](const Cost& list) {
    return step < list.size() && list[step].size() >= 2 ? list[step] : std::vector<std::int32_t>();
  };
  const auto affect = entry(state.food->affect), price = entry(state.food->price);
  const auto attribution = affect.empty() ? nullptr : Row<Model::IAttribution>(affect[0]);
  tex_Edible->text = attribution
                         ? Engine::Format("{0} <color=#7647AC>+{1}</color>", attribution->name, affect[1])
                         : SysHelper::GetLanguage()->language3926;
  if (price.empty()) return;
  tex_Sell->text = std::to_string(price[1]);
  const auto& prices = state.food->price;
  const bool rises = state.foodState == FoodStateEnum::Developed && step + 1 < prices.size();
  nextSellText->text = rises ? "→ " + std::to_string(prices[step + 1].at(1)) : "";
  if (const auto coin = Row<Model::IItem>(price[0])) UIHelps::SetIcon(*img_SellIcon, coin->icon);
}

void PopFoodDevelopUIForm::UpdateCostUI() {
  HOTFIX(this);
  costInfoList.Clear();
  const auto& state = SysDefine::currFoodState;
  const bool isBase = state.food->senior < 1 || state.foodState == FoodStateEnum::Developed;
  const auto& found = Player().undevelopFoodMatMap[SysDefine::currShopPid][state.food->id];
  for (const auto& part : StepCost()) {
    auto item = part.size() >= 2 ? Row<Model::IItem>(part[0]) : nullptr;
    if (!item) continue;
    auto cost = std::make_shared<Model::ItemFoodData>();
    cost->staticData = item;
    cost->baseData = std::make_shared<Model::ItemData>(item, SysHelper::GetAppointPropNum(part[0]), part[1]);
    cost->isUnlock = isBase || found.contains(part[0]);
    cost->isBase = isBase;
    costInfoList.Add().Load(std::move(cost));
  }
  ShowWhetherComplete();
}

void PopFoodDevelopUIForm::OnMsgMainItemRefresh() {
  HOTFIX(this);
  for (const auto& cost : costInfoList.rows) {
    const auto id = cost->data->staticData->id;
    if (!SysHelper::CheckIsCoin(id)) continue;
    cost->data->baseData->itemValue = SysHelper::GetAppointPropNum(id);
    cost->UpdateUI();
  }
}

void PopFoodDevelopUIForm::OnKitchenNews(const std::string& key) {
  HOTFIX(this, key);
  auto& state = SysDefine::currFoodState;
  if (key != SysDefine::DEL_WORKTOP_DEVELOP_UPDATE || !state.food) return;
  const bool wasSought = HasSecretRecipe();
  const auto shop = SysDefine::currShopPid;
  const auto* level = Player().dicDevelopFoodsLev[shop].Find(state.food->id);
  const bool isUnlocked = std::ranges::count(Player().lisUnlockFoods[shop], state.food->id) > 0;
  state.foodState = level        ? FoodStateEnum::Developed
                    : isUnlocked ? FoodStateEnum::Undeveloped
                                 : FoodStateEnum::NotUnlocked;
  state.level = level ? *level : 1;
  if (!wasSought || !HasSecretRecipe()) UpdateUI();  // else the materials that are picked stay
}

// Paying.

void PopFoodDevelopUIForm::RequestUpgrade() {
  HOTFIX(this);
  const auto& state = SysDefine::currFoodState;
  if (!state.food || state.foodState == FoodStateEnum::NotUnlocked) return OnClickExit();
  OnClickUpgradeFood();
}

void PopFoodDevelopUIForm::OnClickUpgradeFood() {
  HOTFIX(this);
  const auto cost = StepCost();
  if (cost.empty()) return;
  if (HasSecretRecipe()) {
    std::vector<std::int32_t> picks;
    for (const auto& [material, slot] : GetSelectedFoodMatMap()) picks.push_back(material);
    if (picks.size() < cost.size()) return SysHelper::Tips(SysHelper::GetLanguage()->language3934);
    return SendDevelopFood({}, picks);
  }
  const auto lack = std::ranges::find_if_not(cost, &CostHelper::CanPay);
  if (lack == cost.end()) return SendDevelopFood({}, {});
  if (SysHelper::CheckIsCoin(lack->at(0))) return void(CostHelper::CheckCosts(this, {*lack}));
  ShowReplaceDevelopConfirmPanel();
}

void PopFoodDevelopUIForm::SendDevelopFood(const Counts& lacks, const std::vector<std::int32_t>& picks) {
  HOTFIX(this, lacks, picks);
  Network::C2S_DevelopFood request{
      .Pid = Player().Pid,
      .FoodId = SysDefine::currFoodState.food->id,
      .ShopPid = SysDefine::currShopPid,
  };
  for (const auto& [item, count] : lacks) request.lackItems.push_back({item, count});
  for (const auto material : picks) request.unLockItems.push_back({material, 1});
  Network::Requests::SendOnce(request);
}

void PopFoodDevelopUIForm::ShowReplaceDevelopConfirmPanel() {
  HOTFIX(this);
  const auto& state = SysDefine::currFoodState;
  const auto step = state.foodState == FoodStateEnum::Developed ? state.level : 0;
  upgradeLackItem =
      Control::FoodHelper::GetLackUpgradeFood(Config(), state.food->id, step).value_or(Counts());
  developReplaceConfirmPanel->SetActive(true);
  std::int32_t diamonds = 0;
  for (const auto& [id, count] : SysHelper::GetReplaceItem(Config(), upgradeLackItem)) {
    const auto item = Row<Model::IItem>(id);
    if (item && item->const_id == "diamond") diamonds = count;
  }
  replaceContent->text = Engine::Format(SysHelper::GetLanguage()->language3932, diamonds);
}

void PopFoodDevelopUIForm::OnClickConfirm() {
  HOTFIX(this);
  for (const auto& [id, count] : SysHelper::GetReplaceItem(Config(), upgradeLackItem))
    if (!CostHelper::CheckCost(this, id, count)) return;
  SendDevelopFood(upgradeLackItem, {});
}

void PopFoodDevelopUIForm::OnClickCancel() {
  HOTFIX(this);
  if (Network::Requests::IsUnderWay<Network::C2S_DevelopFood>()) return;
  upgradeLackItem.clear();
  developReplaceConfirmPanel->SetActive(false);
  ShowFoodUpgradeItemPath();
}

void PopFoodDevelopUIForm::ShowFoodUpgradeItemPath() {
  HOTFIX(this);
  CostHelper::CheckCosts(this, StepCost());
}

}  // namespace View
