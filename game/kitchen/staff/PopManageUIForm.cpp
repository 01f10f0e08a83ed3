#include "game/kitchen/staff/PopManageUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Contains.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/ManageUIForm.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Control::ManageHelper;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Net_Helps;

using namespace Post;

namespace {

std::int32_t ValueOf(std::int32_t card) { return Model::CountOf(Player().DicMultipleNature, card); }

std::shared_ptr<Model::ICard> RowOf(std::int32_t card) { return Row<Model::ICard>(card); }

}  // namespace

void PopManageUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  whileAlive.Hear<Network::S2C_SetStaff>({this, &PopManageUIForm::OnMsgSetStaff});
}

void PopManageUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_ADJUST_CARD_WORK, {this, &PopManageUIForm::OnMsgSetStaffSucc});
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &PopManageUIForm::OnMsgCaughtUp});
}

void PopManageUIForm::Opened() {
  HOTFIX(this);
  setStaffConfirmPanel->SetActive(false);
  _Empty_DetailContents->GetRect()->SetAnchoredPosition({});  // back to the top
  isSet = false;
  PostAllocation();
  HalfCardInstantiate();
  PostHeadShow();
}

void PopManageUIForm::Hidden() {
  HOTFIX(this);
  Empty();
}

void PopManageUIForm::Empty() {
  HOTFIX(this);
  heads.Clear();
  lockedHeads.Clear();
  cards.Clear();
  _lisSlectHalfCardID.clear();
  _currPostCardIds.clear();
}

/// Whom the player has chosen meanwhile stays chosen.
void PopManageUIForm::OnMsgCaughtUp() {
  HOTFIX(this);
  const auto chosen = _lisSlectHalfCardID;
  const bool isChanged = !std::ranges::is_permutation(chosen, _currPostCardIds);
  Empty();
  PostAllocation();
  HalfCardInstantiate();
  if (isChanged) _lisSlectHalfCardID = chosen;
  ShowChosen();
}

// The post's places, and everybody who could fill them.

void PopManageUIForm::PostAllocation() {
  HOTFIX(this);
  const auto post = SysDefine::manageCurrentPortType;
  const auto texts = SysHelper::GetLanguage();
  const std::string titles[] = {texts->language2707, texts->language2708, texts->language2709,
                                texts->language2710, texts->language2711};
  if (post < promoter || post > owner) return Debugger::Log("未定义当前岗位：" + std::to_string(post));
  _Tex_PortManage_Title->text = titles[post];
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop || !(*shop)->role_Grow) return;
  const auto places = [post](const Model::IRole_grow& growth) {
    const auto index = static_cast<std::size_t>(post);
    return index < growth.person.size() ? growth.person[index] : 0;
  };
  const auto& growth = *(*shop)->role_Grow;
  const auto next = ManageUIForm::NextGrowth(growth);
  for (std::int32_t i = 0; i < places(growth); ++i)
    heads.Add().onSelect = {this, &PopManageUIForm::PortHeadBtnFunction};
  for (auto i = places(growth); next && i < places(*next); ++i) lockedHeads.Add();
}

void PopManageUIForm::HalfCardInstantiate() {
  HOTFIX(this);
  std::vector<std::int32_t> one, other;
  cardIds = SysHelper::SortDown(one, other);
  std::erase_if(cardIds,
                [](std::int32_t card) { return !RowOf(card); });  // newer than this version of the game
  for (const auto card : cardIds) SelectStateSetUp(card);
  morePartners->SetActive(cardIds.size() <= 6);
  cards.Show(cardIds.size(),
             [this, work = ManageHelper::GetCardWorkMap()](InfoStaffCard& row, std::size_t i) {
               const auto card = cardIds[i];
               row.Load(RowOf(card));
               row.SetEffect(CardEffectInfo(SysDefine::manageCurrentPortType, card));
               const auto* state = work.Find(card);
               row.SetUpSportState(state ? std::optional(*state) : std::nullopt);
               row.onSelect = {this, &PopManageUIForm::HalfCardBtnFunction};
               row.ShowSelected(Engine::Contains(_lisSlectHalfCardID, card));
             });
}

void PopManageUIForm::SelectStateSetUp(std::int32_t card) {
  HOTFIX(this, card);
  const auto post = SeekCardSport(card);
  if (post != SysDefine::manageCurrentPortType || GetCardShopType(post, card) != SysDefine::currShopPid)
    return;
  _lisSlectHalfCardID.push_back(card);
  _currPostCardIds.push_back(card);
}

std::int32_t PopManageUIForm::SeekCardSport(std::int32_t cardID) const {
  HOTFIX_RETURN(std::int32_t, this, cardID);
  for (const auto post : {promoter, cook, waiter, owner})
    if (GetCardShopType(post, cardID) >= 0) return post;
  return 5;
}

std::int32_t PopManageUIForm::GetCardShopType(std::int32_t cardSprt, std::int32_t cardId) const {
  HOTFIX_RETURN(std::int32_t, this, cardSprt, cardId);
  const auto& jobs = Player().LisCard.at(static_cast<std::size_t>(cardSprt));
  const auto job = std::ranges::find(jobs, cardId, &Model::CardShopJob::cardId);
  return job == jobs.end() ? -1 : job->shopPid;
}

std::string PopManageUIForm::CardEffectInfo(std::int32_t sportType, std::int32_t cardID) const {
  HOTFIX_RETURN(std::string, this, sportType, cardID);
  const auto texts = SysHelper::GetLanguage();
  const auto value = std::to_string(ValueOf(cardID));
  switch (sportType) {
    case promoter:
      return texts->language2702 + value;
    case 1:
      return texts->language2703 + value + " 秒";
    case cook:
      return texts->language2717 + value;
    case waiter:
      return texts->language2718 + value;
    case owner:
      return texts->language2719 + value + texts->language2720;
    default:
      Debugger::LogError("没有配备当前岗位，岗位代号：" + std::to_string(sportType));
      return "";
  }
}

// Choosing.

void PopManageUIForm::HalfCardBtnFunction(InfoStaffCard& row) {
  HOTFIX(this, row);
  Choose(row.data->id);
}

void PopManageUIForm::PortHeadBtnFunction(InfoStaffHead& head) {
  HOTFIX(this, head);
  if (head.data) Choose(head.data->id);
}

/// Or leaves out who was chosen. One more than there are places takes the last one's.
void PopManageUIForm::Choose(std::int32_t card) {
  HOTFIX(this, card);
  auto& chosen = _lisSlectHalfCardID;
  if (std::erase(chosen, card) == 0) {
    ShowCardSelectedTip(card);
    if (!chosen.empty() && chosen.size() >= heads.rows.size()) chosen.pop_back();
    if (chosen.size() < heads.rows.size()) chosen.push_back(card);
  }
  ShowChosen();
}

void PopManageUIForm::ShowChosen() {
  HOTFIX(this);
  for (const auto& row : cards.Rows())
    row->ShowSelected(Engine::Contains(_lisSlectHalfCardID, row->data->id));
  PostHeadShow();
}

void PopManageUIForm::PostHeadShow() {
  HOTFIX(this);
  for (std::size_t i = 0; i < heads.rows.size(); ++i)
    heads.rows[i]->Load(i < _lisSlectHalfCardID.size() ? RowOf(_lisSlectHalfCardID[i]) : nullptr);
  ShowLeaving();
}

void PopManageUIForm::ShowLeaving() {
  HOTFIX(this);
  std::string names;
  for (const auto card : _lisSlectHalfCardID) {
    const auto post = SeekCardSport(card);
    const bool isElsewhere = post <= owner && GetCardShopType(post, card) != SysDefine::currShopPid;
    const auto record = isElsewhere ? RowOf(card) : nullptr;
    if (record) names += (names.empty() ? "" : "、") + record->name;
  }
  leavingText->text = names.empty() ? "" : Engine::Format(SysHelper::GetLanguage()->language2725, names);
}

void PopManageUIForm::ShowCardSelectedTip(std::int32_t cardID) const {
  HOTFIX(this, cardID);
  const auto text = ManageHelper::DescribeWork(SysDefine::manageCurrentPortType, ValueOf(cardID));
  if (!text.empty()) SysHelper::Tips(text);
}

// Deciding.

void PopManageUIForm::OnClickConfirm() {
  HOTFIX(this);
  ConfirmFunction(SysDefine::manageCurrentPortType);
}

void PopManageUIForm::ConfirmFunction(std::int32_t portType) {
  HOTFIX(this, portType);
  const auto texts = SysHelper::GetLanguage();
  const auto& chosen = _lisSlectHalfCardID;
  if (chosen.empty()) {
    setStaffDescription->text = portType == promoter ? texts->language2729
                                : portType == cook   ? texts->language2731
                                : portType == waiter ? texts->language2730
                                                     : texts->language2732;
    return setStaffConfirmPanel->SetActive(true);
  }
  const auto work = ManageHelper::GetCardWorkMap();
  const bool isAway = std::ranges::any_of(chosen, [&](std::int32_t card) {
    const auto* state = work.Find(card);
    return state && *state == inBuilding;
  });
  if (isAway) return SysHelper::Tips(texts->language2735);
  if (!std::ranges::is_permutation(chosen, _currPostCardIds)) return SendMsgSetStaff(portType);
  Debugger::Log("该岗位不做任何配置");
  CloseUIForm();
}

void PopManageUIForm::OnClickLeaveEmpty() {
  HOTFIX(this);
  setStaffConfirmPanel->SetActive(false);
  SendMsgSetStaff(SysDefine::manageCurrentPortType);
}

void PopManageUIForm::OnClickCancel() {
  HOTFIX(this);
  setStaffConfirmPanel->SetActive(false);
}

Network::C2S_SetStaff_StaffType PopManageUIForm::GetServerPostType(std::int32_t portType) const {
  HOTFIX_RETURN(Network::C2S_SetStaff_StaffType, this, portType);
  return ManageUIForm::ConvertNumToPBStaffType(portType);
}

void PopManageUIForm::SendMsgSetStaff(std::int32_t type) {
  HOTFIX(this, type);
  Debugger::Log("_________________ 岗位类型：" + std::to_string(type));
  Network::Requests::SendOnce(Network::C2S_SetStaff{Player().Pid, GetServerPostType(type),
                                                    _lisSlectHalfCardID, SysDefine::currShopPid},
                              this);
}

void PopManageUIForm::OnMsgSetStaff(const std::string& json) {
  HOTFIX(this, json);
  if (!Network::Requests::IsAnswerTo(*this)) return;  // all posts can be filled at once too
  const auto reply = Network::Read<Network::S2C_SetStaff>(json);
  if (!Network::Succeeded(reply)) return Debugger::Log("错误：" + (reply ? std::string(reply->Msg) : ""));
  isSet = true;
  SendMessage(SysDefine::MSG_SET_STAFF);
  Net_Helps::SendMsgStaffData();
  SysHelper::Tips(SysHelper::GetLanguage()->language119);
}

void PopManageUIForm::OnMsgSetStaffSucc() {
  HOTFIX(this);
  if (!std::exchange(isSet, false)) return;  // the list comes after a lost link, too
  // Each of the first two takes the form on top away; the last one shows the posts anew.
  CloseUIForm(SysDefine::UI_PREFABS_MANAGE_UIFORM);
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PREFABS_MANAGE_UIFORM);
}

}  // namespace View
