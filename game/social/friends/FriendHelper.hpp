#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/social/friends/UserData.hpp"

namespace Control {

/// What every way to a new friend has in common.
class FriendHelper {
 public:
  /// The player of an entry in one of the server's lists.
  template <class Entry>
  static std::shared_ptr<Model::UserData> UserOf(const Entry& entry) {
    HOTFIX_RETURN(std::shared_ptr<Model::UserData>, entry);
    return std::make_shared<Model::UserData>(
        Model::UserData{.pid = entry.pid,
                        .name = entry.name,
                        .portrait = entry.portrait,
                        .beLikeCount = entry.beLikeCount,
                        .score = entry.score,
                        .monthCardMap = PrivilegeHelper::ParseMonthCard(entry.monthCardMap)});
  }
  /// Whether the player may ask somebody to be a friend; says why not.
  static bool CheckAddFriend(std::int32_t targetPid);
  /// Whether the player has as many friends as there may be.
  static bool IsFull();
  /// Takes the answer to such a request: what the server says against it is shown, and else that it was sent.
  /// False when it was refused.
  static bool TakeAnswer(const std::string& message);
};

}  // namespace Control
