#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/DateTime.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBusiness_buff.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::PrivilegeHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using UIFW::UIHelps;

namespace {

void ShowSwitch(const Engine::Ref<Engine::Node>& turnOn, const Engine::Ref<Engine::Node>& turnOff,
                bool isOn) {
  turnOn->SetActive(isOn);
  turnOff->SetActive(!isOn);
}

/// What adds to the takings of the restaurant on screen, in percent.
struct Rise {
  Rise() {
    const auto& player = Player();
    likes = Model::ValueOf(SysDefine::likeAddMisc) * player.BelikeCount;
    if (const auto& buffs = player.businessEventState.buffList; !buffs.empty())
      buff = Row<Model::IBusiness_buff>(buffs.front());
    if (player.comfortLevel) comfort = SysHelper::GetComfortRate(player.comfort, *player.comfortLevel);
    if (const auto* places = player.dicUserFurniture.Find(SysDefine::currShopPid))
      decoration = SysHelper::GetDecorateRate(Model::Config(), *places);
  }
  std::int32_t Sum() const { return likes + (buff ? buff->effect : 0) + comfort + decoration; }

  std::int32_t likes = 0, comfort = 0, decoration = 0;
  std::shared_ptr<Model::IBusiness_buff> buff;
};

}  // namespace

// Work that goes on by itself.

void MainCity_Info::OnClickAutoOrder(bool isOn) {
  HOTFIX(this, isOn);
  const auto function = GetFunction(SysDefine::CONST_FUNC_AUTO_ORDER);
  if (isOn && !PrivilegeHelper::CheckPrivilege(function)) {
    PrivilegeHelper::GotoPrivilege(this, function, true);
    return autoOrderToggle->SetOn(false);
  }
  if (isOn) SendMessage(SysDefine::MSG_CLICK_AUTO_ORDER);
  Player().autoOrder = isOn;
  ShowSwitch(autoOrderTurnOn, autoOrderTurnOff, isOn);
}

void MainCity_Info::OnClickAutoSolicit(bool isOn) {
  HOTFIX(this, isOn);
  const auto function = GetFunction(SysDefine::CONST_FUNC_AUTO_SOLICIT);
  if (isOn && !PrivilegeHelper::CheckPrivilege(function)) {
    PrivilegeHelper::GotoPrivilege(this, function, true);
    return autoSolicitToggle->SetOn(false);
  }
  Player().autoSolicit = isOn;
  ShowSwitch(autoSolicitTurnOn, autoSolicitTurnOff, isOn);
}

void MainCity_Info::UpdateAutoSolicitOrder(const std::string& delId) {
  HOTFIX(this, delId);
  if (delId != SysDefine::DEL_UPDATE_AUTO_SOLICIT_ORDER) return;
  ShowSwitch(autoOrderTurnOn, autoOrderTurnOff, Player().autoOrder);
  ShowSwitch(autoSolicitTurnOn, autoSolicitTurnOff, Player().autoSolicit);
}

void MainCity_Info::OnClickAutoPickup() {
  HOTFIX(this);
  const auto function = GetFunction(SysDefine::CONST_FUNC_ONE_KEY_PICK);
  if (!PrivilegeHelper::CheckPrivilege(function)) return PrivilegeHelper::GotoPrivilege(this, function, true);
  AutoPickup(SysDefine::DEL_AUTO_PICKUP);
}

void MainCity_Info::AutoPickup(const std::string& delId) {
  HOTFIX(this, delId);
  if (delId == SysDefine::DEL_AUTO_PICKUP) AutoPickupGold();
}

void MainCity_Info::AutoPickupGold() {
  HOTFIX(this);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop) return;
  // Each leaves the list when it is picked up.
  const auto& drops = (*shop)->lisGolds;
  for (auto count = drops.size(); count > 0 && !drops.empty(); --count) drops.front()->GoldGuide();
}

/// It may bring a kitchen that cooks what is missing by itself.
void MainCity_Info::OnMsgUpdateMonthCard() {
  HOTFIX(this);
  CheckSatisfyFoodOrder();
}

// What makes the restaurant popular.

void MainCity_Info::UpdateLikeRiseValue() {
  HOTFIX(this);
  const Rise rise;
  const bool falls = rise.comfort < 0;
  likeRiseValueText->text = (rise.Sum() >= 0 ? "+" : "") + std::to_string(rise.Sum()) + "%";
  raiseDownTip->SetActive(falls);
  downIcon->SetActive(falls);
  raiseIcon->SetActive(!falls);
}

void MainCity_Info::OnMsgGetLikeInfo() {
  HOTFIX(this);
  UpdateLikeRiseValue();
}

void MainCity_Info::OnMsgBelike() {
  HOTFIX(this);
  UpdateLikeRiseValue();
}

void MainCity_Info::OnMsgUpdateRaiseBuff() {
  HOTFIX(this);
  UpdateLikeRiseValue();
}

void MainCity_Info::UpdateBuffUI() {
  HOTFIX(this);
  const auto& player = Player();
  const auto texts = SysHelper::GetLanguage();
  const Rise rise;
  const auto left = [&](std::int32_t end, const char* pattern) {
    return UIHelps::TimeFormatConvert(std::max(end - player.Timestamp(), 0), pattern);
  };
  std::string likes = "+" + std::to_string(rise.likes) + "%\t";
  if (player.BelikeCount > 0) likes += left(UIHelps::NextDay(player.Timestamp()), "{0:d2}:{1:d2}:{2:d2}");
  std::string text = Engine::Format(texts->language1252, likes) + "\n";
  if (rise.buff)
    text += rise.buff->desc + "+" + std::to_string(rise.buff->effect) + "%\t" +
            left(player.businessEventState.nextRefreshBuffTime, "{1:d2}:{2:d2}") + "\n";
  text += Engine::Format(rise.comfort < 0 ? texts->language1261 : texts->language1260, rise.comfort,
                         player.comfortLevel ? player.comfortLevel->comfort : 0, player.comfort) +
          "\n";
  likeRiseText->text = text + Engine::Format(texts->language1262, rise.decoration);
}

void MainCity_Info::OnClickLikeRise() {
  HOTFIX(this);
  likeRisePanel->SetActive(true);
  UpdateBuffUI();
}

void MainCity_Info::OnClickLikeRiseExit() {
  HOTFIX(this);
  likeRisePanel->SetActive(false);
}

// A marriage raises the score; by how much is known when the new one is there.

void MainCity_Info::OnMsgBeMarry() {
  HOTFIX(this);
  RemoveBeMarryHandle();
  ReceiveBeMarryHandle();
  Network::Net_Helps::SendGetTotalScore();
}

void MainCity_Info::RemoveBeMarryHandle() {
  HOTFIX(this);
  if (beMarryHandle) RemoveMessage(SysDefine::MSG_UPDATE_TOTAL_SCORE, beMarryHandle);
  beMarryHandle = nullptr;
}

void MainCity_Info::ReceiveBeMarryHandle() {
  HOTFIX(this);
  beMarryHandle = [this, before = Player().TotalScore](const UIFW::Payload&) {
    // In a duel or a story it would seem to come from that, and of the wedding a letter tells.
    if (!UIHelps::CheckInBattle() && !UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_STORY_UIFORM))
      UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
    RemoveBeMarryHandle();
  };
  ReceiveMessage(SysDefine::MSG_UPDATE_TOTAL_SCORE, beMarryHandle);
}

}  // namespace View
