/*
 * Tells which forms are open and leads from one to another. The questions read
 * UI_Define::lisOpenedUIForm, where the form opened last stands in front; opening and closing go
 * through UIManager, which changes that list. What the next form needs, such as an item id or
 * rewards, is put into shared state before the form is shown.
 */
#include <algorithm>

#include "engine/core/During.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace UIFW {

using Global::BlackBoard;
using Global::SysDefine;

bool UIHelps::CheckOpenUIForm(const std::string& uiFormName) {
  HOTFIX_RETURN(bool, uiFormName);
  const auto& open = UI_Define::lisOpenedUIForm;
  return std::find(open.begin(), open.end(), uiFormName) != open.end();
}

bool UIHelps::IsInFront(const std::string& uiFormName) {
  HOTFIX_RETURN(bool, uiFormName);
  const auto& open = UI_Define::lisOpenedUIForm;
  return !open.empty() && open.front() == uiFormName;
}

bool UIHelps::CheckInBattle() {
  HOTFIX_RETURN(bool);
  return CheckOpenUIForm(SysDefine::UI_PRE_NOR_BATTLE_UIFORM);
}

void UIHelps::ReturnUpPage() {
  HOTFIX();
  const auto& open = UI_Define::lisOpenedUIForm;
  if (open.empty()) return Global::Debugger::LogError("错误：");
  // Passed as a copy: CloseUIForms erases the name from this very list and goes on using its
  // argument.
  UIManager::GetInstance().CloseUIForms(std::string(open.front()));
}

void UIHelps::ShowReconnectUIForm(bool isShowUI) {
  HOTFIX(isShowUI);
  // If the form is open already, isShowReconnectUI keeps the value it was opened with.
  if (CheckOpenUIForm(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM)) return;
  BlackBoard::Instance().isShowReconnectUI = isShowUI;
  UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM);
}

void UIHelps::GotoGetStuffPathUIForm(const BaseUIForm* form, int itemId) {
  HOTFIX(form, itemId);
  // Set before the form is shown, as ShowUIForm_ has no parameter for the item.
  SysDefine::currSelectStuffID = itemId;
  UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_POP_GET_PATH_UIFORM);
}

void UIHelps::GoToGetRewardUIForm(const std::optional<Model::IdMap<std::int64_t>>& rewards) {
  HOTFIX(rewards);
  // Without an argument, dicRewardProp keeps the rewards that were put there before.
  if (rewards) SysDefine::dicRewardProp = *rewards;
  UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_POP_BATTLE_REWARD_UIFORM);
}

void UIHelps::GotoTargetUIForm(const BaseUIForm* form, const std::shared_ptr<Model::IFunction>& function) {
  HOTFIX(form, function);
  // Many ways back lead here, so a row that the tables lack mustn't end one.
  if (!function) return GotoUIForm(form, SysDefine::UI_PREFABS_MAIN_CITY_INFO);
  // The limit itself is enough: with a limit of 10, level 9 gets the tip and level 10 goes on.
  if (Model::PlayerKernalData::GetInstance().Level < function->lvl_limit)
    return Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language1028);
  GotoUIForm(form, function);
}

void UIHelps::GotoUIForm(const BaseUIForm* form, const std::shared_ptr<Model::IFunction>& function) {
  HOTFIX(form, function);
  {
    // opens and closes aren't announced
    const Engine::During jump(UI_Define::isJumping);
    GotoUIForm(form, function->jump_to);
  }
  // Sent after `jump` has gone out of scope, so listeners hear of one jump, with its row, in place
  // of the single steps.
  MessageCenter::SendMessage(SysDefine::MSG_JUMP_UI, std::make_shared<KeyValuesUpdate>(nullptr, function));
}

void UIHelps::GotoUIForm(const BaseUIForm* form, const std::string& uiFormName) {
  HOTFIX(form, uiFormName);
  constexpr const char* hub = SysDefine::UI_PREFABS_MAIN_CITY_INFO;
  // A reference to the live list, which each close and show below changes. With C, B and the hub
  // open, C in front, a call for D closes C and B, keeps the hub and shows D on it.
  auto& open = UI_Define::lisOpenedUIForm;
  if (!open.empty() && open.front() == uiFormName) return;
  // closing may run code that opens and closes others, so no more are closed than were open at the start
  for (std::size_t left = open.size(); left > 0 && !open.empty() && open.front() != hub; --left)
    UIManager::GetInstance().CloseUIForms(std::string(open.front()));
  // Needed when the hub wasn't open, or when closing the others has left something else in front.
  if (open.empty() || open.front() != hub) UIManager::GetInstance().ShowUIForm_(hub);
  if (uiFormName != hub) UIManager::GetInstance().ShowUIForm_(uiFormName);
}

bool UIHelps::CheckSendGuildChat() {
  HOTFIX_RETURN(bool);
  return true;
}

}  // namespace UIFW
