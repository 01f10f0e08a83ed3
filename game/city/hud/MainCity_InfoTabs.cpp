#include "engine/core/During.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::AudioManager;
using Global::SysDefine;
using UIFW::UIHelps;

// A tab that is tapped jumps to its feature. The jump comes back as a message, which turns the tab on once
// more; only then does the hub make room. So it looks the same whichever way led to a form.

bool MainCity_Info::JumpToTab(const char* constId) {
  HOTFIX_RETURN(bool, this, constId);
  if (isJump) return false;
  if (const auto function = GetFunction(constId)) UIHelps::GotoTargetUIForm(this, function);
  return true;
}

void MainCity_Info::OnClickMain(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || JumpToTab(SysDefine::CONST_FUNC_MAIN)) return;
  ShowMainBtn(true);
  extraPanel->SetActive(false);
  titleDetailRoot->SetActive(true);
  ShowTitle(false);
  CheckSatisfyFoodOrder();
  OnMsgUpdateTipState();
  if (feverTimeRoot->IsActiveSelf()) ShowFeverUI();
  AudioManager::PlayAudioSource_0(feverEnd != 0 ? SysDefine::MUSIC_BG_FEVER : SysDefine::MUSIC_BG_MANAGE);
}

/// At home the comfort counts, elsewhere the score.
void MainCity_Info::ShowTitle(bool isAway) {
  HOTFIX(this, isAway);
  comfortRoot->SetActive(!isAway);
  scoreRoot->SetActive(isAway);
  titleDiamond->GetNode().SetActive(true);
  titleCardExp->GetNode().SetActive(false);
}

void MainCity_Info::OnClickBuilding(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || JumpToTab(SysDefine::CONST_FUNC_BUILDING)) return;
  ShowAllBtn(false);
  titleRoot->SetActive(true);
  worldChatBtn->GetNode().SetActive(true);
  PlaceChat(true);
  titleDetailRoot->SetActive(false);
  ShowTitle(true);
  titleDiamond->GetNode().SetActive(false);
  titleCardExp->GetNode().SetActive(true);
  AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_BUILDING);
}

void MainCity_Info::OnClickPartner(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn && !JumpToTab(SysDefine::CONST_FUNC_PARTNER)) ShowAllBtn(false);
}

void MainCity_Info::OnClickAdventure(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn) return;
  if (CheckUnlockFunction(SysDefine::CONST_FUNC_ADVENTURE) && JumpToTab(SysDefine::CONST_FUNC_ADVENTURE))
    return;
  ShowOnlyChat();
}

void MainCity_Info::OnClickArena(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn) return;
  if (CheckUnlockFunction(SysDefine::CONST_FUNC_ARENA) && JumpToTab(SysDefine::CONST_FUNC_ARENA)) return;
  ShowOnlyChat();
  PlaceChat(true);
}

void MainCity_Info::OnClickBackpack(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || JumpToTab(SysDefine::CONST_FUNC_BACKPACK)) return;
  ShowOnlyChat();
  PlaceChat(true);
}

void MainCity_Info::ShowOnlyChat() {
  HOTFIX(this);
  ShowAllBtn(false);
  worldChatBtn->GetNode().SetActive(true);
}

void MainCity_Info::OnClickExtra(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || JumpToTab(SysDefine::CONST_FUNC_EXTRA)) return;
  ShowMainBtn(false);
  for (const auto& node : {titleRoot, titleDetailRoot, mainTaskRoot, extraPanel}) node->SetActive(true);
  worldChatBtn->GetNode().SetActive(true);
  ShowTitle(true);
  CheckSatisfyFoodOrder();
  AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_EXTRA);
}

// A locked tab is covered by its lock.

void MainCity_Info::OnClickBuildingLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_BUILDING);
}

void MainCity_Info::OnClickPartnerLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_PARTNER);
}

void MainCity_Info::OnClickAdventureLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_ADVENTURE);
}

void MainCity_Info::OnClickArenaLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_ARENA);
}

void MainCity_Info::OnClickBackpackLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_BACKPACK);
}

void MainCity_Info::OnClickExtraLock() {
  HOTFIX(this);
  TipLock(SysDefine::CONST_FUNC_EXTRA);
}

void MainCity_Info::OnMsgJumpUIForm(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto function = kv ? kv->Values.As<std::shared_ptr<Model::IFunction>>() : nullptr;
  if (!function) return;
  const auto tab = static_cast<std::size_t>(function->jump_index);
  const Engine::During jump(isJump);
  if (tab < bottomToggleList.size()) {
    const auto& toggle = bottomToggleList[tab];
    if (toggle->IsOn())
      toggle->onChanged(true);
    else
      toggle->SetOn(true);
  }
  if (const auto* button = btnMap.Find(function->jump_to)) (*button)->onClick();
}

/// A form that closed without a jump home leaves the hub as it was for it: nothing but tabs.
void MainCity_Info::OnMsgCloseUIForm() {
  HOTFIX(this);
  if (!UIHelps::IsInFront(SysDefine::UI_PREFABS_MAIN_CITY_INFO)) return;
  OnMsgShowNewUnlockCustomer();
  if (!mainTaskRoot->IsActiveSelf()) UIHelps::GotoUIForm(this, GetFunction(SysDefine::CONST_FUNC_MAIN));
}

}  // namespace View
