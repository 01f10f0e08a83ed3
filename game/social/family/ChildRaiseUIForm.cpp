#include "game/social/family/ChildRaiseUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/UsePropUIForm.hpp"
#include "game/commerce/shops/ShopQuickBuyUIForm.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/ButtonEx.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/IChildResult.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"

namespace View {

using Control::PrivilegeHelper;
using Global::AudioManager;
using Global::SysDefine;
using Global::SysHelper;
using Model::ChildState;
using Model::CountOf;
using Model::Player;
using Model::Row;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

void ChildRaiseUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  childRaiseProgressMax = Model::Setting("raise_proc_limit");
  childRaiseAdultMax = Model::Setting("raise_adult_limit");
  raiseProgAddAttrSpace = Model::Setting("raise_proc_grade");
  childAtrAddPeriod = Model::Setting("child_atrAdd_period");
  energyRecoverTime = Model::Setting("energy_recover");
  energyPill = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_ENERGY_PILL);
  energyPillShopItem = Model::Config().NamedRow<Model::IShop>(SysDefine::CONST_SHOP_ENERGY_PILL);
  cardExpItem = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_CARDEXP);
  oneKeyRaiseFunc = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_ONE_KEY_CHILD_RAISE);
  raiseFastFunc = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_CHILD_RAISE_FAST);
  raiseRewardEffectPool = UIFW::ObjectPool(raiseRewardEffectModule);

  auto& press = raiseButton->GetOrAdd<Global::ButtonEx>();
  press.callback = press.shortCallback = {this, &ChildRaiseUIForm::OnClickRaise};
  oneKeyEnergyToggle->onChanged.Add({this, &ChildRaiseUIForm::OnClickOneKeyRaise});
  raiseFastToggle->onChanged.Add({this, &ChildRaiseUIForm::OnClickRaiseFast});
  whileAlive.Hear<Network::S2C_GET_CHILDREN>({this, &ChildRaiseUIForm::OnMsgGetChildrenRequest});
  whileAlive.Hear<Network::S2C_SET_CHILD_NAME>({this, &ChildRaiseUIForm::OnMsgSetNameRequest});
  whileAlive.Hear<Network::S2C_CHILD_RAISE>({this, &ChildRaiseUIForm::OnMsgChildRaiseRequest});
  whileAlive.Hear<Network::S2C_GET_MARRIAGE_LIST>({this, &ChildRaiseUIForm::OnMsgGetMarriageListRequest});
  whileAlive.Hear<Network::S2C_GET_CHILD_ATTRIBUTION_TOTAL>(
      {this, &ChildRaiseUIForm::OnMsgGetChildAttributionTotal});

  CreateSlots();
  for (const auto& part : {childRoot, nobody}) part->SetActive(false);  // until the server told who is here
  WriteDescription();
  for (const char* name : {"ExitButton", "TopGold", "TopCardExp"}) UIHelps::MoveByNotch(*Child(name));
}

void ChildRaiseUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &ChildRaiseUIForm::AskForChildren});
  whileShown.Hear(SysDefine::MSG_GO_MARRY, {this, &ChildRaiseUIForm::OnMsgGoMarry});
  whileShown.Hear(SysDefine::MSG_EXIT_CHILD_ADULT_FORM, {this, &ChildRaiseUIForm::StartChildAdultEffect});
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &ChildRaiseUIForm::UpdateTopUI});
  whileShown.Hear(SysDefine::MSG_GET_ENERGY, {this, &ChildRaiseUIForm::OnMsgGetEnergy});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &ChildRaiseUIForm::OnMsgUpdateTotalScore});
}

void ChildRaiseUIForm::Opened() {
  HOTFIX(this);
  roleGrow = Row<Model::IRole_grow>(Player().Level);
  OnClickExitSetName();
  OnClickExitAttributionPanel();
  OnClickExitDescription();
  UpdateUI();
  currentChildData = nullptr;  // who was chosen is still to be seen; the new list chooses anew
  UpdatePrivilegeUI();
  SendGetMarriageListRequest();
  AskForChildren();
  Net_Helps::SendGetEnergyRequest();
}

void ChildRaiseUIForm::Hidden() {
  HOTFIX(this);
  // nobody is left to confirm what they wait for
  for (auto& flight : childAdultEffectQueue) flight.Complete();
  childAdultEffectQueue.clear();
}

void ChildRaiseUIForm::OnClickExit() {
  HOTFIX(this);
  UIHelps::GotoTargetUIForm(this, PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_EXTRA));
}

void ChildRaiseUIForm::AskForChildren() {
  HOTFIX(this);
  isInit = true;
  SendGetChildrenRequest();
}

void ChildRaiseUIForm::SendGetChildrenRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_CHILDREN{Player().Pid});
}

// The places and who is chosen.

void ChildRaiseUIForm::CreateSlots() {
  HOTFIX(this);
  std::int32_t level = 0;
  for (const auto& name : Model::Config().Names("role_growIds")) {
    ++level;
    const auto growth = Row<Model::IRole_grow>(std::string_view(name));
    while (growth && static_cast<std::int32_t>(adoptUnlockMap.size()) < growth->adopt_num) {
      adoptUnlockMap[static_cast<std::int32_t>(adoptUnlockMap.size()) + 1] = level;
      childInfos.Add().SetLock(true);
    }
  }
}

void ChildRaiseUIForm::UpdateUI() {
  HOTFIX(this);
  for (const auto& [slot, level] : adoptUnlockMap) {
    InfoChild& row = *childInfos.rows[slot - 1];
    row.Select(slot == currentAdoptIndex);
    if (const auto* child = childDataMap.Find(slot)) {
      row.Load(*child);
    } else {
      row.ResetInfo();
      if (Player().Level < level) {
        row.SetLock(true);
        row.clickLockCallback = [level] {
          SysHelper::Tips(Engine::Format(SysHelper::GetLanguage()->language1842, level));
        };
        continue;
      }
      row.SetEmpty();
    }
    row.clickCallBack = [this, slot] { SelectSlot(slot); };
  }
  UpdateTopUI();
  UpdateEnergyUI();
  UpdateChildUI();
  UpdateRedDot();
}

void ChildRaiseUIForm::SelectSlot(std::int32_t slot) {
  HOTFIX(this, slot);
  childInfos.rows[currentAdoptIndex - 1]->Select(false);
  currentAdoptIndex = slot;
  childInfos.rows[slot - 1]->Select(true);
  UpdateEnergyUI();
  const auto* child = childDataMap.Find(slot);
  currentChildData = child ? *child : nullptr;
  UpdateRedDot();
  UpdateChildUI();
  if (currentChildData) AudioManager::PlayAudioSource_2(currentChildData->staticData->voice);
}

void ChildRaiseUIForm::UpdateTopUI() {
  HOTFIX(this);
  topGoldText->text = SysHelper::NumericalConversion(Player().Gold, SysDefine::strUnits);
  topCardExpText->text = std::to_string(Player().CardExp);
}

void ChildRaiseUIForm::UpdateRedDot() {
  HOTFIX(this);
  raiseRedDot->SetActive(currentChildData && IsFullOfEnergy(currentAdoptIndex));
  for (const auto& [slot, level] : adoptUnlockMap)
    childInfos.rows[slot - 1]->UpdateRedDot(childDataMap.Find(slot) && IsFullOfEnergy(slot));
}

void ChildRaiseUIForm::UpdateChildUI() {
  HOTFIX(this);
  childPanelRoot->SetActive(currentChildData != nullptr);
  if (!currentChildData) return;
  const bool isNamed = currentChildData->state == ChildState::Child && currentChildData->raise;
  childNameText->text = isNamed ? currentChildData->name : SysHelper::GetLanguage()->language1803;
  if (isNamed) {
    UpdateUIChildRaiseProgress();
    const auto& cost = currentChildData->raise->cost;
    if (const auto item = cost.size() > 1 ? Row<Model::IItem>(cost[0]) : nullptr) {
      UIHelps::SetIcon(*raiseCostIcon, item->icon);
      raiseCostValueText->text = std::to_string(cost[1]);
    }
  }
  childRaiseProgressRoot->SetActive(isNamed);
  raiseButton->SetActive(isNamed);
  setNameButton->GetNode().SetActive(!isNamed);
  if (const auto& quality = currentChildData->quality) {
    childQualityNameText->text = quality->name;
    childQualityNameText->outlineColor = UIHelps::HexToColor(quality->ui);
  }
  fedMood.Kill();
  ShowPicture();
  UpdateUIChildAttribute();
}

void ChildRaiseUIForm::ShowPicture(const std::string& mood) {
  HOTFIX(this, mood);
  const Model::IChild& child = *currentChildData->staticData;
  const bool isOlder = currentChildData->state == ChildState::Child &&
                       currentChildData->raiseProgressValue >= childRaiseAdultMax;
  childImage->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, (isOlder ? child.pic_2 : child.pic_1) + mood, false,
      &LoadAssetReportErrors);
}

void ChildRaiseUIForm::UpdateUIChildRaiseProgress() {
  HOTFIX(this);
  const auto progress = currentChildData->raiseProgressValue;
  childRaiseProgressValueText->text = std::to_string(progress);
  childRaiseProgressValueMaxText->text = std::to_string(childRaiseProgressMax);
  childRaiseProgressSlider->SetValue(childRaiseProgressMax > 0 ? double(progress) / childRaiseProgressMax
                                                               : 0);
}

void ChildRaiseUIForm::UpdateUIChildAttribute() {
  HOTFIX(this);
  const auto& base = currentChildData->staticData->base_attribute;
  const auto kind = base.empty() ? nullptr : Row<Model::IAttribution>(base[0]);
  childAttributeNameText->text = SysHelper::GetLanguage()->language1804 + "：";
  childAttributeText->text =
      std::to_string(std::int64_t{currentChildData->attribute} * (kind ? kind->score : 0) / 10000);
}

void ChildRaiseUIForm::OnMsgGetChildrenRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!std::exchange(isInit, false)) return;
  const auto reply = Network::ReadOrTip<Network::S2C_GET_CHILDREN>(message);
  if (!reply) return;
  for (const auto& part : {childRoot, nobody}) part->SetActive(true);
  const auto chosen = currentChildData ? currentAdoptIndex : 0;
  childDataMap.clear();
  currentChildData = nullptr;
  currentAdoptIndex = 1;
  for (const auto& sent : reply->Children) {
    const auto row = Row<Model::IChild>(sent.Id);
    if (!row || !adoptUnlockMap.Find(sent.adoptIndex)) continue;
    const auto child = std::make_shared<ChildData>();
    child->staticData = row;
    child->cid = sent.Cid;
    child->parent = Row<Model::ICard>(sent.Parent);
    child->name = sent.Name;
    child->state = sent.Raise != 0 ? ChildState::Child : ChildState::NoName;
    child->raise = Row<Model::IChildRaise>(sent.Raise);
    child->quality = Row<Model::IChildQuality>(sent.Quality);
    child->raiseProgressValue = sent.RaiseProgressValue;
    child->attribute = child->CalculateAttribute(raiseProgAddAttrSpace, childAtrAddPeriod);
    child->adoptIndex = sent.adoptIndex;
    childDataMap[child->adoptIndex] = child;
    if (!currentChildData || child->adoptIndex < currentChildData->adoptIndex) currentChildData = child;
  }
  if (const auto* same = childDataMap.Find(chosen)) currentChildData = *same;
  if (currentChildData) {
    currentAdoptIndex = currentChildData->adoptIndex;
    if (GetActiveSelf() && currentAdoptIndex != chosen)
      AudioManager::PlayAudioSource_2(currentChildData->staticData->voice);
  }
  UpdateUI();
}

// Energy.

bool ChildRaiseUIForm::IsFullOfEnergy(std::int32_t slot) const {
  HOTFIX_RETURN(bool, this, slot);
  return roleGrow && CountOf(Player().EnergyMap, slot) >= roleGrow->energy;
}

void ChildRaiseUIForm::SetEnergyData(const std::string& energyStr) {
  HOTFIX(this, energyStr);
  Player().EnergyMap.clear();
  std::int32_t slot = 0;
  for (const auto energy : Network::ReadList(energyStr)) Player().EnergyMap[++slot] = energy;
}

void ChildRaiseUIForm::UpdateEnergyUI() {
  HOTFIX(this);
  const auto energy = CountOf(Player().EnergyMap, currentAdoptIndex);
  const auto left = std::max(Player().EnergyLastTime + energyRecoverTime - Player().Timestamp(), 0);
  energyText->text = energy < 1 ? UIHelps::TimeFormatConvert(left, "{1:d2}:{2:d2}")
                                : Engine::Format("{0}/{1}", energy, roleGrow ? roleGrow->energy : 0);
}

bool ChildRaiseUIForm::CheckRefreshEnergy() const {
  HOTFIX_RETURN(bool, this);
  return Player().Timestamp() >= Player().EnergyLastTime + energyRecoverTime;
}

void ChildRaiseUIForm::OnMsgGetEnergy() {
  HOTFIX(this);
  energyHeardAt = Player().Timestamp();
  UpdateRedDot();
  EachSecond({this, &ChildRaiseUIForm::EnergyTick});
}

/// Until more should be there: then the server is asked, and its answer begins the next countdown.
bool ChildRaiseUIForm::EnergyTick() {
  HOTFIX_RETURN(bool, this);
  UpdateEnergyUI();
  if (!CheckRefreshEnergy() || Player().Timestamp() <= energyHeardAt) return true;
  Net_Helps::SendGetEnergyRequest();
  return false;
}

void ChildRaiseUIForm::OnClickAddEnergyBtn() {
  HOTFIX(this);
  if (energyPill) UsePropUIForm::Offer(energyPill, currentAdoptIndex);
}

// Raising.

/// How many meals a tap serves.
std::int32_t ChildRaiseUIForm::RaiseCount() const {
  HOTFIX_RETURN(std::int32_t, this);
  const auto grade = currentChildData->raise->grade;
  const bool isFast = raiseFastToggle->GetNode().IsActiveSelf() && raiseFastToggle->IsOn();
  if (!isFast || grade == 0) return 1;
  return std::clamp((childRaiseProgressMax - currentChildData->raiseProgressValue) / grade, 1, 10);
}

void ChildRaiseUIForm::OnClickRaise() {
  HOTFIX(this);
  if (!currentChildData || !currentChildData->raise) return;  // grown up under a finger that still presses
  const auto count = RaiseCount();
  if (CountOf(Player().EnergyMap, currentChildData->adoptIndex) < count) {
    if (!energyPill || SysHelper::GetAppointPropNum(energyPill->id) > 0 || !energyPillShopItem)
      return OnClickAddEnergyBtn();
    return ShopQuickBuyUIForm::Offer(energyPillShopItem);
  }
  const auto& cost = currentChildData->raise->cost;
  if (cost.size() > 1 && !Control::CostHelper::CheckCost(this, cost[0], std::int64_t{cost[1]} * count))
    return;
  SendChildRaiseRequest(count);
}

void ChildRaiseUIForm::SendChildRaiseRequest(std::int32_t count) {
  HOTFIX(this, count);
  constexpr std::int32_t everything = 10000;
  const bool isOneKey = oneKeyEnergyToggle->IsOn(), isFast = raiseFastToggle->IsOn();
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_CHILD_RAISE{
      .Pid = Player().Pid,
      .Cid = currentChildData->cid,
      .IsOneKey = isFast || isOneKey,
      .Rounds = isOneKey ? everything
                : isFast ? count
                         : 0,
      .adoptIndex = currentChildData->adoptIndex,
  });
}

void ChildRaiseUIForm::OnMsgChildRaiseRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_CHILD_RAISE>(message);
  if (!reply) return;
  SetEnergyData(reply->energyStr);
  UpdateEnergyUI();
  // Who was fed may not be the one who is chosen by now.
  const auto request = Requests::Answered<Network::C2S_CHILD_RAISE>();
  const auto* found = request ? childDataMap.Find(request->adoptIndex) : nullptr;
  if (!found || (*found)->cid != request->Cid) return UpdateRedDot();
  const auto child = *found;
  if (oneKeyEnergyToggle->IsOn() && reply->AdultResult == 0) {
    const auto texts = SysHelper::GetLanguage();
    const bool isTired = CountOf(Player().EnergyMap, child->adoptIndex) == 0;
    SysHelper::Tips(isTired ? texts->language1805 : texts->language115);
  }
  AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_RAISE_CHILDREN);
  const auto before = child->attribute;
  child->raiseProgressValue = reply->RaiseProgressValue;
  child->adultResult = Row<Model::IChildResult>(reply->AdultResult);
  child->attribute = child->CalculateAttribute(raiseProgAddAttrSpace, childAtrAddPeriod);
  UpdateChildUI();
  UpdateRedDot();
  if (child == currentChildData && !child->adultResult) {
    ShowPicture("_fed");
    fedMood = Engine::Tween(*childImage).Wait(0.6f).Then([this] {
      if (currentChildData) ShowPicture();
    });
  }
  if (child->adultResult) GrowUp(child);
  if (GetActiveSelf()) StartRaiseRewardEffect();
  SendMessage(SysDefine::MSG_RAISE_CHILD);
  if (reply->AdultResult != 0 || child->attribute != before) Net_Helps::SendGetTotalScore();
}

}  // namespace View
