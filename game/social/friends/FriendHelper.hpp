#pragma once
#include <cstdint>
#include <string>

namespace Control {

/// What every way to a new friend has in common.
class FriendHelper {
 public:
  /// Whether the player may ask somebody to be a friend; says why not.
  static bool CheckAddFriend(std::int32_t targetPid);
  /// Whether the player has as many friends as there may be.
  static bool IsFull();
  /// Takes the answer to such a request: what the server says against it is shown, and else that it was sent.
  /// False when it was refused.
  static bool TakeAnswer(const std::string& message);
};

}  // namespace Control
