#include "game/partners/cards/PartnerUIForm.hpp"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Partners.hpp"
#include "game/social/family/ChildData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Net_Helps;

void PartnerUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  UIFW::UIHelps::MoveByNotch(*titleBar);
  UIFW::UIHelps::AdjustTopByNotch(*cardList);
  vimPill = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_VIM_PILL);
  vimPillShopItem = Model::Config().NamedRow<Model::IShop>(SysDefine::CONST_SHOP_VIM_PILL);
  oneKeyDateFunc = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_ONE_KEY_DATE);
  vimRecoverTime = Model::Setting("vim_recover");
  oneKeyToggle->onChanged.Add({this, &PartnerUIForm::OnClickOneKeyDate});
  whileAlive.Hear<Network::S2C_DailyInteractNum>({this, &PartnerUIForm::OnMsgDailyInteractNum});
  whileAlive.Hear<Network::S2C_GO_DATE>({this, &PartnerUIForm::OnMsgDateRequest});
  whileAlive.Hear<Network::S2C_GO_DATE_ONE_KEY>({this, &PartnerUIForm::OnMsgOneKeyDateRequest});
  whileAlive.Hear(SysDefine::MSG_GAIN_CHILD_EXIT, {this, &PartnerUIForm::ShowNextChild});
}

void PartnerUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::actNormalHandle, {this, &PartnerUIForm::IniUIForm});
  whileShown.Hear(SysDefine::MSG_GET_VIM, {this, &PartnerUIForm::OnMsgGetVim});
  for (const char* change :
       {SysDefine::MSG_STORY_COMPLETED, SysDefine::MSG_EQUIP_PUT_ON, SysDefine::MSG_EQUIP_PUT_OFF})
    whileShown.Hear(change, {this, &PartnerUIForm::UpdateCardRedDot});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &PartnerUIForm::CardNumAndScore});
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PartnerUIForm::SendDailyInteractTime});
}

void PartnerUIForm::Opened() {
  HOTFIX(this);
  oneKeyChildren.clear();  // the player went on to the hearth, and has met them there
  HideHelp();
  UpdateVimUI();
  ShowCards();
  Net_Helps::SendMsgUserCardInfo();
  Net_Helps::SendMsgCardSoreFrom();
  RestoreOneKeyDate();
}

void PartnerUIForm::Hidden() {
  HOTFIX(this);
  SysDefine::isAutoSwitchRoleUIForm = SysDefine::isAutoSwitchCulture = false;
  here.Clear();
  notHere.Clear();
}

// The list.

void PartnerUIForm::IniUIForm(const std::string& hook) {
  HOTFIX(this, hook);
  if (hook != SysDefine::DEL_UPDATE_PARTNER_UIFORM) return;
  ShowCards();
  SendDailyInteractTime();
  Net_Helps::SendGetVimRequest();
  if (!std::exchange(SysDefine::isAutoSwitchRoleUIForm, false)) return;
  Debugger::Log("----------------- 自动跳转卡牌信息界面。。。。");
  RoleCardBtnFunction(Here, SysDefine::currSkillCardID);
}

void PartnerUIForm::ShowCards() {
  HOTFIX(this);
  roleGrow = Row<Model::IRole_grow>(Player().Level);
  std::vector<std::int32_t> first, second;
  lisHaveSortCard = SysHelper::SortDown(first, second);
  std::erase_if(lisHaveSortCard,
                [](std::int32_t card) { return !Row<Model::ICard>(card); });  // newer than this version
  lisNotHaveSortCard = AccordQualityAndIdSort();
  InstansCard(lisHaveSortCard, Here);
  InstansCard(lisNotHaveSortCard, NotHere);
  CardNumAndScore();
}

/// Those who aren't here yet: the rarest first, and of the same rank the latest.
std::vector<std::int32_t> PartnerUIForm::AccordQualityAndIdSort() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  std::vector<std::pair<std::int32_t, std::int32_t>> ranked;
  for (const auto id : Player().LisNotOwnedCard) {
    const auto item = Row<Model::IItem>(id);
    const auto color = item ? item->color : 0;
    if (color >= 2 && color <= 5) {
      ranked.emplace_back(color, id);
    } else {
      Debugger::LogError("未定义该品质：" + std::to_string(color));
    }
  }
  std::ranges::sort(ranked, std::ranges::greater());
  std::vector<std::int32_t> ids;
  for (const auto& [color, id] : ranked) ids.push_back(id);
  return ids;
}

void PartnerUIForm::InstansCard(const std::vector<std::int32_t>& cards, Section whereLis) {
  HOTFIX(this, cards, whereLis);
  std::vector<std::shared_ptr<Model::ICard>> rows;
  for (const auto id : cards)
    if (auto card = Row<Model::ICard>(id)) rows.push_back(std::move(card));
  if (whereLis == NotHere) notHere_section->SetActive(!cards.empty());
  const auto count = rows.size();
  (whereLis == Here ? here : notHere)
      .Show(count, [this, whereLis, rows = std::move(rows)](PartnerCell& cell, std::size_t i) {
        cell.Load(rows[i]);
        cell.onTap = [this, whereLis, id = rows[i]->id] { RoleCardBtnFunction(whereLis, id); };
      });
}

void PartnerUIForm::RoleCardBtnFunction(std::int32_t whereLis, std::int32_t cardId) {
  HOTFIX(this, whereLis, cardId);
  Debugger::Log("------------------ 打开角色信息页面 ");
  SysDefine::patnerSelectCardID = cardId;
  SysDefine::patnerWhereLis = whereLis;
  SysDefine::lisSortDownCard = whereLis == Here ? lisHaveSortCard : lisNotHaveSortCard;
  OpenUIForm(SysDefine::UI_PREFABS_PARTNER_ROLE_INFO_UIFORM);
}

void PartnerUIForm::UpdateCardRedDot() {
  HOTFIX(this);
  for (const auto& list : {&here, &notHere})
    for (const auto& cell : list->Rows()) cell->UpdateRedDot();
}

void PartnerUIForm::CardNumAndScore() {
  HOTFIX(this);
  tex_cardCount->text = std::to_string(Player().OwnedCards().size());
  tex_totalScore->text = std::to_string(Player().TotalScore);
}

// Talks left today, and what is explained.

void PartnerUIForm::SendDailyInteractTime() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_DailyInteractNum{Player().Pid});
}

void PartnerUIForm::OnMsgDailyInteractNum(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_DailyInteractNum>(message);
  if (!Network::Succeeded(reply)) return;
  SysDefine::dailyInteractionNum = reply->InteractNum;
  ShowInteractions();
}

void PartnerUIForm::ShowInteractions() {
  HOTFIX(this);
  const auto most = Model::Setting("card_interact_time");
  if (most == 0) return;
  tex_interact->text = SysHelper::GetLanguage()->language2944 + " " +
                       std::to_string(std::max(SysDefine::dailyInteractionNum, 0)) + "/" +
                       std::to_string(most);
}

void PartnerUIForm::OnClickTitle() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAIN));
}

void PartnerUIForm::OnClickHelp() {
  HOTFIX(this);
  std::string lines;
  for (const char* name : {"function1004", "function2002"})
    if (const auto function = Row<Model::IFunction>(std::string_view(name)))
      for (const auto& group : function->induce)
        for (const auto& line : group) lines += (lines.empty() ? "" : "\n") + line;
  tex_help->text = lines;
  help_bg->SetActive(true);
}

void PartnerUIForm::HideHelp() {
  HOTFIX(this);
  help_bg->SetActive(false);
}

}  // namespace View
