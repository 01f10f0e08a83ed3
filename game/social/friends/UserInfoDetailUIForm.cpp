#include "game/social/friends/UserInfoDetailUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/network/records/Social.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/social/friends/FriendHelper.hpp"
#include "game/ui/Question.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Net_Helps;
using Network::Requests;

void UserInfoDetailUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  // What has happened counts, even if the player has gone on meanwhile.
  whileAlive.Hear<Network::S2C_Friend_Apply>({this, &UserInfoDetailUIForm::OnMsgAddFriend});
  whileAlive.Hear<Network::S2C_Delete_Friend>({this, &UserInfoDetailUIForm::OnMsgDeleteFriend});
}

void UserInfoDetailUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_GET_USER_INFO, {this, &UserInfoDetailUIForm::OnMsgUserInfo});
  whileShown.Hear(SysDefine::MSG_FINISH_PRAISE, {this, &UserInfoDetailUIForm::OnMsgFinishPraise});
  for (const char* change :
       {SysDefine::MSG_BE_FRIEND, SysDefine::MSG_GET_FRINED_LIST, SysDefine::MSG_GET_LIKE_INFO})
    whileShown.Hear(change, {this, &UserInfoDetailUIForm::UpdateUI});
  whileShown.Hear(Network::Net_Define::ID_S2C_FRIEND_APPLY_LIST, {this, &UserInfoDetailUIForm::UpdateUI});
  whileShown.Hear<Network::S2C_FRIEND_MARRY_COUNT>({this, &UserInfoDetailUIForm::OnMsgMarryCount});
  whileShown.HearAnswer<Network::C2S_UserFurnitureInfo>({this, &UserInfoDetailUIForm::OnMsgFurniture}, this);
  whileShown.HearAnswer<Network::C2S_StaffData>({this, &UserInfoDetailUIForm::OnMsgStaff}, this);
  whileShown.Hear(Network::Net_Define::ID_S2C_CONNECT_SUCC, {this, &UserInfoDetailUIForm::SendUserInfo});
}

void UserInfoDetailUIForm::Opened() {
  HOTFIX(this);
  StartInit();
  UpdateUI();
}

void UserInfoDetailUIForm::Hidden() {
  HOTFIX(this);
  requests.Forget();
}

void UserInfoDetailUIForm::StartInit() {
  HOTFIX(this);
  HideDeletePanel();
  const auto before = std::exchange(targetPid, BlackBoard::Instance().catUserPid);
  isCatShop = std::exchange(BlackBoard::Instance().isCatUserShop, false);
  targetUserData = nullptr;
  hasFurniture = hasStaff = false;
  page->SetActive(!isCatShop);
  if (targetPid != before) info->GetNode().SetActive(false);  // somebody else's
  SendUserInfo();
}

void UserInfoDetailUIForm::SendUserInfo() {
  HOTFIX(this);
  Net_Helps::SendMsgUserInfo(targetPid);
  requests.Await<Network::C2S_WorldChatUserInfo>();
}

void UserInfoDetailUIForm::OnMsgUserInfo(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  // Somebody else's card may have been open until just now.
  const auto request = Requests::Answered<Network::C2S_WorldChatUserInfo>();
  const auto* message = kv ? kv->Values.Find<std::string>() : nullptr;
  if (!message || (request && request->Pid != targetPid)) return;
  const auto reply = Network::Read<Network::S2C_WorldChatUserInfo>(*message);
  if (!reply || reply->name.empty()) {  // there is nobody with that number
    Network::TipFailure();
    return CloseUIForm();
  }
  targetUserData = std::make_shared<Model::UserData>(
      Model::UserData{.pid = targetPid,
                      .name = reply->name,
                      .portrait = reply->portrait,
                      .shopCount = reply->shopCount,
                      .roleGrow = Control::AI_Helper::GrowthAt(Model::Config(), reply->level),
                      .beLikeCount = reply->praisesCount,
                      .score = reply->score,
                      .monthCardMap = Control::PrivilegeHelper::ParseMonthCard(reply->monthCardMap)});
  if (isCatShop) return OnClickCat();
  info->GetNode().SetActive(true);
  info->Load(targetUserData);
  UpdateUI();
}

void UserInfoDetailUIForm::UpdateUI() {
  HOTFIX(this);
  const bool isOther = targetPid != Player().Pid;
  const bool isLiked = Player().LikePidMap.contains(targetPid);
  const bool isFriend = Player().friendMap.contains(targetPid);
  const bool isAsked = Player().addFriendMap.contains(targetPid);
  likeBtn->GetNode().SetActive(isOther && !isLiked);
  likedBtn->SetActive(isOther && isLiked);
  marryBtn->GetNode().SetActive(isOther);
  addFriendBtn->GetNode().SetActive(isOther && !isFriend && !isAsked);
  addedFriendBtn->GetNode().SetActive(isOther && !isFriend && isAsked);
  catBtn2->GetNode().SetActive(isOther && !isFriend);
  deleteBtn->GetNode().SetActive(isOther && isFriend);
  talkBtn->GetNode().SetActive(isOther && isFriend);
  ownText->SetActive(!isOther);
}

void UserInfoDetailUIForm::OnClickLike() {
  HOTFIX(this);
  if (requests.IsBusy() || !targetUserData) return;
  if (!SysHelper::CheckLikeTarget(targetPid, targetUserData->beLikeCount)) return;
  Net_Helps::SendPraise(targetPid);
  requests.Await<Network::C2S_Praise>();
}

void UserInfoDetailUIForm::OnMsgFinishPraise() {
  HOTFIX(this);
  const auto request = Requests::Answered<Network::C2S_Praise>();
  if (targetUserData && request && request->PraisePid == targetPid) ++targetUserData->beLikeCount;
  UpdateUI();
}

void UserInfoDetailUIForm::OnClickMarry() {
  HOTFIX(this);
  if (requests.IsBusy()) return;
  BlackBoard::Instance().appointPid = targetPid;
  OpenUIForm(SysDefine::UI_PREFABS_CHILD_MARRIAGE_UIFORM);
}

void UserInfoDetailUIForm::OnClickTalk() {
  HOTFIX(this);
  if (!requests.IsBusy()) requests.Send(Network::C2S_FRIEND_MARRY_COUNT{Player().Pid, targetPid});
}

void UserInfoDetailUIForm::OnMsgMarryCount(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_FRIEND_MARRY_COUNT>();
  const auto reply = Network::ReadOrTip<Network::S2C_FRIEND_MARRY_COUNT>(message);
  if (!reply || !request || request->friendPid != targetPid) return;
  const auto needed = Model::ValueOf(SysDefine::talkConditionMisc);
  if (reply->marryCount < needed)
    return SysHelper::Tips(Engine::Format(SysHelper::GetLanguage()->language4806, needed));
  BlackBoard::Instance().talkFriendPid = targetPid;
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_WORLD_CHAT_UIFORM)) {
    SendMessage(SysDefine::MSG_UPDATE_WORLD_CHAT);
  } else {
    OpenUIForm(SysDefine::UI_PRE_WORLD_CHAT_UIFORM);
  }
  CloseUIForm(SysDefine::UI_PRE_USER_INFO_DETAIL_UIFORM);
}

// Friends.

void UserInfoDetailUIForm::OnClickAddFriend() {
  HOTFIX(this);
  if (requests.IsBusy()) return;
  const auto& function = SysDefine::friendFunc;
  if (function && Player().Level < function->lvl_limit)
    return SysHelper::Tips(Engine::Format(SysHelper::GetLanguage()->language4807, function->lvl_limit));
  if (Control::FriendHelper::CheckAddFriend(targetPid))
    requests.Send(Network::C2S_Friend_Apply{Player().Pid, targetPid});
}

void UserInfoDetailUIForm::OnMsgAddFriend(const std::string& message) {
  HOTFIX(this, message);
  if (Requests::IsAnswerTo(*this) && Control::FriendHelper::TakeAnswer(message)) UpdateUI();
}

void UserInfoDetailUIForm::OnClickDelete() {
  HOTFIX(this);
  if (Player().friendMap.contains(targetPid))
    UIFW::Question::Ask(*deleteConfirmPanel, [pid = targetPid] { return Player().friendMap.contains(pid); });
}

void UserInfoDetailUIForm::HideDeletePanel() {
  HOTFIX(this);
  deleteConfirmPanel->SetActive(false);
}

void UserInfoDetailUIForm::OnClickDeleteConfirm() {
  HOTFIX(this);
  const auto* user = Player().friendMap.Find(targetPid);
  if (!user) return HideDeletePanel();
  if (!requests.IsBusy()) requests.Send(Network::C2S_Delete_Friend{Player().Pid, (*user)->friendId});
}

void UserInfoDetailUIForm::OnMsgDeleteFriend(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_Delete_Friend>(message)) return;
  const auto request = Requests::Answered<Network::C2S_Delete_Friend>();
  auto& friends = Player().friendMap;
  const auto gone = std::ranges::find_if(
      friends, [&](const auto& entry) { return request && entry.second->friendId == request->id; });
  if (gone == friends.end()) return;
  const bool isTarget = gone->first == targetPid;
  friends.erase(gone);
  if (isTarget && IsShown()) CloseUIForm();
  SendMessage(SysDefine::MSG_DELETE_FRIEND_FINISH);
}

// The restaurant.

/// Its main one, whose level is the player's.
void UserInfoDetailUIForm::OnClickCat() {
  HOTFIX(this);
  if (requests.IsBusy() || !targetUserData) return;
  targetUserData->shopId = 0;
  requests.Send(Network::C2S_UserFurnitureInfo{targetPid});
  requests.Send(Network::C2S_StaffData{targetPid});
}

void UserInfoDetailUIForm::OnMsgFurniture(const std::string& message) {
  HOTFIX(this, message);
  if (!targetUserData) return;
  const auto reply = Network::ReadOrTip<Network::S2C_UserFurnitureInfo>(message);
  if (!reply) return StayOutside();
  auto& user = *targetUserData;
  user.dicUserFurniture = SysHelper::CreateDicUserFurniture(
      Model::Config(), {{user.shopId, user.roleGrow->level}}, *reply, user.comfort);
  hasFurniture = true;
  EnterShop();
}

void UserInfoDetailUIForm::OnMsgStaff(const std::string& message) {
  HOTFIX(this, message);
  if (!targetUserData) return;
  const auto reply = Network::ReadOrTip<Network::S2C_StaffData>(message);
  if (!reply) return StayOutside();
  targetUserData->staffMap.clear();
  for (const auto& shop : reply->ShopStaffs) {
    if (shop.ShopPid != targetUserData->shopId) continue;
    using Network::ReadList;
    targetUserData->staffMap[shop.ShopPid] = {{0, ReadList(shop.ExtendSet)},
                                              {2, ReadList(shop.CookSet)},
                                              {3, ReadList(shop.ServeSet)},
                                              {4, ReadList(shop.Shopowner)}};
  }
  hasStaff = true;
  EnterShop();
}

/// Whoever came for the restaurant only has no card to go back to.
void UserInfoDetailUIForm::StayOutside() {
  HOTFIX(this);
  requests.Forget();
  if (isCatShop) CloseUIForm();
}

void UserInfoDetailUIForm::EnterShop() {
  HOTFIX(this);
  if (!hasFurniture || !hasStaff) return;
  BlackBoard::Instance().catUserData = targetUserData;
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("main"));
  OpenUIForm(SysDefine::UI_PRE_CAT_USER_SHOP_UIFORM);
}

}  // namespace View
