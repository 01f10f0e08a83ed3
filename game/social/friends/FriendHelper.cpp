#include "game/social/friends/FriendHelper.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

bool FriendHelper::CheckAddFriend(std::int32_t targetPid) {
  HOTFIX_RETURN(bool, targetPid);
  const auto texts = SysHelper::GetLanguage();
  const std::string* obstacle = IsFull()                                    ? &texts->language4801
                                : Player().friendMap.contains(targetPid)    ? &texts->language4802
                                : Player().addFriendMap.contains(targetPid) ? &texts->language4803
                                                                            : nullptr;
  if (obstacle) SysHelper::Tips(*obstacle);
  return !obstacle;
}

bool FriendHelper::IsFull() {
  HOTFIX_RETURN(bool);
  const auto count = static_cast<std::int32_t>(Player().friendMap.size());
  return count >= Model::ValueOf(SysDefine::friendLimitMisc, count + 1);
}

bool FriendHelper::TakeAnswer(const std::string& message) {
  HOTFIX_RETURN(bool, message);
  const auto reply = Network::Read<Network::S2C_Friend_Apply>(message);
  if (!Network::Succeeded(reply)) {
    SysHelper::Tips(SysHelper::GetLanguage(reply ? reply->langId : 0));
    return false;
  }
  if (const auto request = Network::Requests::Answered<Network::C2S_Friend_Apply>())
    Player().addFriendMap[request->targetPid] = true;
  SysHelper::Tips(SysHelper::GetLanguage()->language4800);
  return true;
}

}  // namespace Control
