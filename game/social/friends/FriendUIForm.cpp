#include "game/social/friends/FriendUIForm.hpp"

#include <algorithm>
#include <cstdlib>
#include <ranges>

#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/friends/FriendHelper.hpp"

namespace View {

using Control::FriendHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::FriendApplyData;
using Model::FriendApplyState;
using Model::Player;
using Network::Net_Helps;
using Network::Requests;

void FriendUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  friendToggle->onChanged.Add({this, &FriendUIForm::OnClickFriendPage});
  applyToggle->onChanged.Add({this, &FriendUIForm::OnClickApplyPage});
  // What has happened counts, even if the player has gone on meanwhile.
  whileAlive.Hear<Network::S2C_Friend_Apply>({this, &FriendUIForm::OnMsgAddFriend});
  whileAlive.Hear<Network::S2C_DealFriendApply>({this, &FriendUIForm::OnMsgDealFriendApply});
  whileAlive.Hear<Network::S2C_Praise_OneKey>({this, &FriendUIForm::OnMsgOneKeyLike});
}

void FriendUIForm::Shown() {
  HOTFIX(this);
  for (const char* change :
       {SysDefine::MSG_BE_FRIEND, SysDefine::MSG_GET_FRINED_LIST, SysDefine::MSG_DELETE_FRIEND_FINISH})
    whileShown.Hear(change, {this, &FriendUIForm::OnMsgFriends});
  whileShown.Hear(SysDefine::MSG_FINISH_PRAISE, {this, &FriendUIForm::OnMsgFinishPraise});
  whileShown.Hear(SysDefine::MSG_NEW_FRIEND_APPLY, [this](const auto&...) {
    if (pageType == PageType::Apply)
      OnClickApplyPage(true);
    else
      applyRedDot->SetActive(true);
  });
  whileShown.Hear(SysDefine::MSG_GET_LIKE_INFO, {this, &FriendUIForm::OnMsgFinishPraise});
  whileShown.Hear<Network::S2C_FriendsApplyList>({this, &FriendUIForm::OnMsgApplyList});
}

void FriendUIForm::Opened() {
  HOTFIX(this);
  StartInit();
  UpdateUI();
}

void FriendUIForm::Hidden() {
  HOTFIX(this);
  requests.Forget();
}

void FriendUIForm::StartInit() {
  HOTFIX(this);
  applyRedDot->SetActive(Player().isNewFriendApply);
  friendInfoList.GoToTop();
  applyInfoList.GoToTop();
  if (friendToggle->IsOn())
    OnClickFriendPage(true);
  else
    friendToggle->SetOn(true);
}

void FriendUIForm::OnClickFriendPage(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn) return;
  pageType = PageType::Friend;
  Net_Helps::SendGetFriendList();
}

void FriendUIForm::OnClickApplyPage(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn) return;
  Player().isNewFriendApply = false;
  applyRedDot->SetActive(false);
  SendMessage(SysDefine::MSG_UPDATE_FRIEND_APPLY_REDDOT);
  pageType = PageType::Apply;
  constexpr std::int32_t toThisPlayer = 0;
  Requests::Send(Network::C2S_FriendApplyList{Player().Pid, toThisPlayer});
}

// Drawing.

void FriendUIForm::UpdateUI() {
  HOTFIX(this);
  friendPanel->SetActive(pageType == PageType::Friend);
  applyPanel->SetActive(pageType == PageType::Apply);
  if (pageType == PageType::Friend)
    UpdateFriendUI();
  else
    UpdateApplyUI();
}

/// The newest first.
void FriendUIForm::UpdateFriendUI() {
  HOTFIX(this);
  friends.clear();
  for (const auto& [pid, user] : Player().friendMap) friends.push_back(user);
  std::ranges::reverse(friends);
  friendInfoList.Show(friends.size(), {this, &FriendUIForm::ShowFriend});
  friendEmpty->SetActive(friends.empty());
  onekeyLikeBtn->GetNode().SetActive(!friends.empty());
}

void FriendUIForm::ShowFriend(InfoFriend& row, std::size_t place) {
  HOTFIX(this, row, place);
  const auto& user = friends.at(place);
  row.Load(user);
  row.likeCallback = [this, &row] { OnClickLike(row); };
  row.marryCallback = [this, pid = user->pid] { OnClickMarry(pid); };
  row.catCallback = [this, pid = user->pid] { OnClickCat(pid); };
}

void FriendUIForm::UpdateApplyUI() {
  HOTFIX(this);
  applyInfoList.Show(applyDatas.size(), {this, &FriendUIForm::ShowApply});
  applyEmpty->SetActive(applyDatas.empty());
}

void FriendUIForm::ShowApply(InfoFriendApply& row, std::size_t place) {
  HOTFIX(this, row, place);
  row.Load(applyDatas.at(place));
  row.agreeCallback = [this, &row] { OnClickDealFriendApply(row, true); };
  row.rejectCallback = [this, &row] { OnClickDealFriendApply(row, false); };
}

void FriendUIForm::OnMsgFriends() {
  HOTFIX(this);
  if (pageType == PageType::Friend) UpdateUI();
}

void FriendUIForm::OnMsgApplyList(const std::string& message) {
  HOTFIX(this, message);
  // The same message tells whom the player has asked: after a lost link, or when somebody has said no.
  const auto request = Requests::Answered<Network::C2S_FriendApplyList>();
  if (request && request->type != 0) return;
  const auto reply = Network::ReadOrTip<Network::S2C_FriendsApplyList>(message);
  if (!reply || reply->type != 0) return;
  applyDatas.clear();
  for (const auto& apply : reply->applys | std::views::reverse)
    applyDatas.push_back(std::make_shared<FriendApplyData>(
        FriendApplyData{FriendHelper::UserOf(apply), apply.id, FriendApplyState::None}));
  if (pageType != PageType::Apply) return;
  Engine::Input::Current().CancelTaps(*applyPanel);  // somebody else may lie under the finger now
  Player().isNewFriendApply = false;                 // the same list tells a login that somebody waits
  UpdateUI();
}

// What one can do for a friend.

void FriendUIForm::OnClickLike(InfoFriend& row) {
  HOTFIX(this, row);
  if (requests.IsBusy() || !SysHelper::CheckLikeTarget(row.data->pid, row.data->beLikeCount)) return;
  Net_Helps::SendPraise(row.data->pid);
  requests.Await<Network::C2S_Praise>();
}

void FriendUIForm::OnMsgFinishPraise() {
  HOTFIX(this);
  for (const auto& row : friendInfoList.Rows()) row->UpdateUI();
}

void FriendUIForm::OnClickOneKeyLike() {
  HOTFIX(this);
  if (requests.IsBusy() || Player().friendMap.empty()) return;
  const auto liked = static_cast<std::int32_t>(Player().LikePidMap.size());
  if (liked >= Model::ValueOf(SysDefine::likeNumMisc, liked + 1))
    return SysHelper::Tips(SysHelper::GetLanguage()->language4017);
  requests.Send(Network::C2S_Praise_OneKey{Player().Pid});
}

/// Those who were liked before one was refused count all the same.
void FriendUIForm::OnMsgOneKeyLike(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_Praise_OneKey>(message);
  if (!Network::Succeeded(reply)) SysHelper::Tips(SysHelper::GetLanguage(reply ? reply->langid : 0));
  if (!reply || reply->likedIdList.empty()) return;
  for (const auto pid : reply->likedIdList) Player().LikePidMap[pid] = true;
  SysHelper::Tips(SysHelper::GetLanguage()->language4019);
  UpdateUI();
  SendMessage(SysDefine::MSG_FINISH_PRAISE);
}

void FriendUIForm::OnClickMarry(std::int32_t pid) {
  HOTFIX(this, pid);
  if (requests.IsBusy()) return;
  Global::BlackBoard::Instance().appointPid = pid;
  OpenUIForm(SysDefine::UI_PREFABS_CHILD_MARRIAGE_UIFORM);
}

void FriendUIForm::OnClickCat(std::int32_t pid) {
  HOTFIX(this, pid);
  if (requests.IsBusy()) return;
  Global::BlackBoard::Instance().catUserPid = pid;
  OpenUIForm(SysDefine::UI_PRE_USER_INFO_DETAIL_UIFORM);
}

// New friends.

void FriendUIForm::OnClickAddFriend() {
  HOTFIX(this);
  const std::string text = inputFieldFriend->Text();
  if (requests.IsBusy() || text.empty()) return;
  char* rest = nullptr;
  const auto pid = static_cast<std::int32_t>(std::strtol(text.c_str(), &rest, 10));
  if (pid == 0 || *rest != '\0') return SysHelper::Tips(SysHelper::GetLanguage()->language4828);
  if (FriendHelper::CheckAddFriend(pid)) requests.Send(Network::C2S_Friend_Apply{Player().Pid, pid});
}

/// The profile above this form asks too, and hears its answer itself.
void FriendUIForm::OnMsgAddFriend(const std::string& message) {
  HOTFIX(this, message);
  if (Requests::IsAnswerTo(*this)) FriendHelper::TakeAnswer(message);
}

void FriendUIForm::OnClickDealFriendApply(InfoFriendApply& row, bool accept) {
  HOTFIX(this, row, accept);
  if (requests.IsBusy()) return;
  const auto texts = SysHelper::GetLanguage();
  if (accept && Player().friendMap.contains(row.data->subject->pid))
    return SysHelper::Tips(texts->language4802);
  if (accept && FriendHelper::IsFull()) return SysHelper::Tips(texts->language4801);
  constexpr std::int32_t agree = 1, reject = 2;
  requests.Send(Network::C2S_DealFriendApply{Player().Pid, row.data->friendApplyId, accept ? agree : reject});
}

void FriendUIForm::OnMsgDealFriendApply(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_DealFriendApply>(message);
  if (!Network::Succeeded(reply)) return SysHelper::Tips(SysHelper::GetLanguage(reply ? reply->langId : 0));
  const auto request = Requests::Answered<Network::C2S_DealFriendApply>();
  const auto apply = std::ranges::find_if(
      applyDatas, [&](const auto& one) { return request && one->friendApplyId == request->friendApplyId; });
  if (apply == applyDatas.end()) return;
  (*apply)->state = request->type == 1 ? FriendApplyState::Agreement : FriendApplyState::Rejection;
  for (const auto& row : applyInfoList.Rows()) row->UpdateUI();
  if ((*apply)->state != FriendApplyState::Agreement) return;
  Player().friendMap[(*apply)->subject->pid] = (*apply)->subject;
  Player().addFriendMap.erase((*apply)->subject->pid);  // both may have asked
  Net_Helps::SendGetFriendList();  // only there stands the number by which the friendship can be ended
}

}  // namespace View
