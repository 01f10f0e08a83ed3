#pragma once
#include <algorithm>
#include <cstdint>

#include "schema/ProtocolIds.hpp"

namespace Network {

/// Requests that are answered under the id of another one's reply.
struct SharedReply {
  std::int32_t request, reply;
};
inline constexpr SharedReply sharedReplies[] = {
    {ProtocolIds::ID_C2S_BUSINESS_BATTLE, ProtocolIds::ID_S2C_CHAPTER_BATTLE},
    {ProtocolIds::ID_C2S_CAT_ARENA_REPLAY, ProtocolIds::ID_S2C_ARENA_BATTLE},
    {ProtocolIds::ID_C2S_DUNGEON_SKILLS, ProtocolIds::ID_S2C_USER_SKILL_SORT},
    {ProtocolIds::ID_C2S_DUNGEON_SKILL_SUMMARY, ProtocolIds::ID_S2C_SKILL_SUMMARY},
    {ProtocolIds::ID_C2S_DUNGEON_SKILL_EDIT, ProtocolIds::ID_S2C_SKILL_EDIT},
    {ProtocolIds::ID_C2S_DUNGEON_ADD_ATTRIBUTES, ProtocolIds::ID_S2C_LINEUP_ATTRIBUTES},
};

/// Replies that tell about whichever player was asked for.
inline constexpr std::int32_t repliesAboutAnyone[] = {
    ProtocolIds::ID_S2C_USER_FURNITURE_INFO,  ProtocolIds::ID_S2C_STAFF_DATA,
    ProtocolIds::ID_S2C_WORLD_CHAT_USER_INFO, ProtocolIds::ID_S2C_USER_SKILL_SORT,
    ProtocolIds::ID_S2C_LINEUP_ATTRIBUTES,
};

constexpr bool IsAboutAnyone(std::int32_t reply) {
  return std::ranges::find(repliesAboutAnyone, reply) != std::end(repliesAboutAnyone);
}

/// Whether a reply means nothing to who doesn't know what it answers.
constexpr bool IsAmbiguous(std::int32_t reply) {
  return IsAboutAnyone(reply) ||
         std::ranges::find(sharedReplies, reply, &SharedReply::reply) != std::end(sharedReplies);
}

}  // namespace Network
