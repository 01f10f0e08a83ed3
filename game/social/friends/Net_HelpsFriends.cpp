// Friends, likes, and what other players do.
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Renewed.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/friends/FriendHelper.hpp"

namespace Network {

using Global::SysDefine;
using Model::Player;

namespace {

void AddFriend(const C2S_Friend_Data& other) {
  auto user = Control::FriendHelper::UserOf(other);
  user->friendId = other.id;
  Player().friendMap[other.pid] = Model::Renewed(other.pid, std::move(user));
}

}  // namespace

void Net_Helps::OnMsgGetFriendList(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_FriendList>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().friendMap.clear();
  for (const auto& other : reply->friends) AddFriend(other);
  Post(SysDefine::MSG_GET_FRINED_LIST);
}

void Net_Helps::OnMsgNewFriendChat(const std::string& message) {
  HOTFIX(message);
  const auto push = Read<S2C_ReceiveFriendChat>(message);
  if (!Succeeded(push)) return TipFailure();
  Player().hasNewChat = true;
  Post(SysDefine::MSG_NEW_FRIEND_CHAT, *push);
}

void Net_Helps::OnMsgBeFriend(const std::string& message) {
  HOTFIX(message);
  const auto push = Read<S2C_BE_FRIEND>(message);
  if (!push || !push->friend_) return;
  AddFriend(*push->friend_);
  Player().addFriendMap.erase(push->friend_->pid);
  Post(SysDefine::MSG_BE_FRIEND);
}

void Net_Helps::OnMsgNewFriendApply(const std::string& message) {
  HOTFIX(message);
  Player().isNewFriendApply = true;
  Post(SysDefine::MSG_NEW_FRIEND_APPLY);
}

void Net_Helps::OnMsgGetPraiseInfo(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_Praise_Info>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().LikePidMap.clear();
  for (const auto pid : ReadList(reply->praisesPidSet)) Player().LikePidMap[pid] = true;
  Player().BelikeCount = reply->praisesCount;
  Post(SysDefine::MSG_GET_LIKE_INFO);
}

void Net_Helps::OnMsgPraise(const std::string& message) {
  HOTFIX(message);
  if (!Succeeded(Read<S2C_Praise>(message))) return TipFailure();
  const auto request = Requests::Answered<C2S_Praise>();
  Player().LikePidMap[request ? request->PraisePid : SysDefine::praisePid] = true;
  Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language4019);
  Post(SysDefine::MSG_FINISH_PRAISE);
}

void Net_Helps::OnMsgBeLike(const std::string& message) {
  HOTFIX(message);
  const auto push = Read<S2C_BE_LIKE>(message);
  if (!push) return;
  Player().BelikeCount = push->likeCount;
  Post(SysDefine::MSG_BE_LIKE);
}

void Net_Helps::OnMsgBeMarry(const std::string& message) {
  HOTFIX(message);
  Post(SysDefine::MSG_BE_MARRY);
  Post(SysDefine::MSG_MARRY_OR_BE_MARRY);
}

void Net_Helps::OnMsgUserInfo(const std::string& message) {
  HOTFIX(message);
  Post(SysDefine::MSG_GET_USER_INFO, message);
}

}  // namespace Network
