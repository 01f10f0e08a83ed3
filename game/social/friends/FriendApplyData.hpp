#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct UserData;

enum class FriendApplyState : std::int32_t { None = 1, Agreement, Rejection };

/// Someone who wants to be a friend.
struct FriendApplyData {
  std::shared_ptr<UserData> subject;
  std::int32_t friendApplyId = 0;
  FriendApplyState state{};
};

}  // namespace Model
