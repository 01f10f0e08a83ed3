// Outings with partners: what they take and what they bring.
#include <algorithm>
#include <utility>

#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/UsePropUIForm.hpp"
#include "game/commerce/shops/ShopQuickBuyUIForm.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/partners/cards/PartnerUIForm.hpp"
#include "game/social/family/ChildArrival.hpp"
#include "game/social/family/ChildData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::ChildArrival;
using Control::PrivilegeHelper;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

namespace {

/// What one outing brings: an item and how many.
std::vector<std::int32_t> Award() {
  const auto award = Model::Settings("data_award");
  return award.size() > 1 ? award : std::vector<std::int32_t>{0, 0};
}

}  // namespace

// Strength for them, which comes back with time.

void PartnerUIForm::OnMsgGetVim() {
  HOTFIX(this);
  UpdateVimUI();
  vimHeardAt = Player().Timestamp();
  EachSecond({this, &PartnerUIForm::VimTick});
}

void PartnerUIForm::UpdateVimUI() {
  HOTFIX(this);
  roleGrow = Row<Model::IRole_grow>(Player().Level);
  tex_vim->text = std::to_string(Player().Vim) + "/" + std::to_string(roleGrow ? roleGrow->vim : 0);
  vimRedDot->SetActive(Control::PartnerHelper::CheckVimMax(Model::Config()));
  UpdateVimRefreshTime();
}

void PartnerUIForm::UpdateVimRefreshTime() {
  HOTFIX(this);
  const bool isTired = Player().Vim <= 0;
  tex_vim->GetNode().SetActive(!isTired);
  tex_vimTime->GetNode().SetActive(isTired);
  const auto left = std::max(Player().VimLastTime + vimRecoverTime - Player().Timestamp(), 0);
  if (isTired) tex_vimTime->text = UIHelps::TimeFormatConvert(left, "{1:d2}:{2:d2}");
}

bool PartnerUIForm::CheckRefreshVim() const {
  HOTFIX_RETURN(bool, this);
  return roleGrow && Player().Vim < roleGrow->vim &&
         Player().Timestamp() >= Player().VimLastTime + vimRecoverTime;
}

bool PartnerUIForm::VimTick() {
  HOTFIX_RETURN(bool, this);
  UpdateVimRefreshTime();
  if (!CheckRefreshVim() || Player().Timestamp() <= vimHeardAt) return true;
  Net_Helps::SendGetVimRequest();
  return false;
}

void PartnerUIForm::OnClickDate() {
  HOTFIX(this);
  if (Requests::IsUnderWay<Network::C2S_GO_DATE>() || Requests::IsUnderWay<Network::C2S_GO_DATE_ONE_KEY>())
    return;
  if (Player().Vim > 0) {
    spentVim = Player().Vim;
    if (oneKeyToggle->IsOn()) {
      Requests::SendOnce(Network::C2S_GO_DATE_ONE_KEY{Player().Pid, Player().Level});
    } else {
      const Network::C2S_GO_DATE request{Player().Pid, Player().Level};
      Global::Debugger::Log(Engine::ToJson(request));
      Requests::SendOnce(request);
    }
    return;
  }
  OnClickObtain();
}

void PartnerUIForm::OnClickObtain() {
  HOTFIX(this);
  if (!vimPill) return;
  if (SysHelper::GetAppointPropNum(vimPill->id) < 1 && vimPillShopItem)
    return ShopQuickBuyUIForm::Offer(vimPillShopItem);
  UsePropUIForm::Offer(vimPill);
}

// All at once. What was chosen is kept on the device for each player.

std::string PartnerUIForm::OneKeyDateKey() const {
  HOTFIX_RETURN(std::string, this);
  return std::to_string(Player().Pid) + "OneKeyDate";
}

void PartnerUIForm::KeepOneKeyDate(bool isOn) const {
  HOTFIX(this, isOn);
  Engine::Preferences::SetInt(OneKeyDateKey(), isOn ? 1 : 0);
}

void PartnerUIForm::RestoreOneKeyDate() {
  HOTFIX(this);
  const bool isWanted = Engine::Preferences::GetInt(OneKeyDateKey(), 0) == 1;
  const bool isAllowed = PrivilegeHelper::CheckPrivilege(oneKeyDateFunc);
  if (isWanted && !isAllowed) KeepOneKeyDate(false);
  oneKeyToggle->SetOn(isWanted && isAllowed);
}

void PartnerUIForm::OnClickOneKeyDate(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || PrivilegeHelper::CheckPrivilege(oneKeyDateFunc)) return KeepOneKeyDate(isOn);
  oneKeyToggle->SetOn(false);
  PrivilegeHelper::GotoPrivilege(this, oneKeyDateFunc, true);
}

// What they bring.

void PartnerUIForm::OnMsgDateRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GO_DATE>(message);
  if (!reply) return;
  Net_Helps::SendGetVimRequest();
  auto& board = BlackBoard::Instance();
  board.dateTarget = Row<Model::ICard>(reply->Target);
  board.dateChild = reply->Child
                        ? ChildArrival::Make(reply->Child->Id, reply->Child->Parent, reply->Child->Quality)
                        : nullptr;
  if (board.dateChild) SendMessage(SysDefine::MSG_GAIN_CHILD);
  const auto award = Award();
  SysHelper::SetAppointPropNum(std::vector<std::vector<std::int32_t>>{award});
  if (GetActiveSelf()) {
    OpenUIForm("DateUIForm");
  } else {  // the player has gone on, and hears only what came of it
    board.itemRewards = {{award[0], award[1]}};
    OpenUIForm(board.dateChild ? "ChildGainUIForm" : "ItemGainUIForm");
  }
  SendMessage(SysDefine::MSG_FINISH_DATE);
}

void PartnerUIForm::OnMsgOneKeyDateRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GO_DATE_ONE_KEY>(message);
  if (!reply) return;
  const auto award = Award();
  const std::vector<std::vector<std::int64_t>> rewards{{award[0], std::int64_t{award[1]} * spentVim}};
  Net_Helps::SendGetVimRequest();
  oneKeyChildren.clear();
  for (const auto& born : reply->Children) {
    const auto child = ChildArrival::Make(born.Id, born.Parent, born.Quality);
    if (!child) continue;
    SendMessage(SysDefine::MSG_GAIN_CHILD, "", child);
    oneKeyChildren.push_back(child);
  }
  SysHelper::SetAppointPropNum(rewards);
  BlackBoard::Instance().itemRewards = rewards;
  ShowNextChild();  // with a child come the rewards, too
  if (BlackBoard::Instance().itemRewards) OpenUIForm("ItemGainUIForm");
  SendMessage(SysDefine::MSG_FINISH_DATE);
}

void PartnerUIForm::ShowNextChild() {
  HOTFIX(this);
  if (oneKeyChildren.empty()) return;
  BlackBoard::Instance().dateChild = oneKeyChildren.front();
  oneKeyChildren.pop_front();
  OpenUIForm("ChildGainUIForm");
}

}  // namespace View
