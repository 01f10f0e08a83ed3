#include "game/network/Requests.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"

namespace Network {

bool Requests::SendText(std::int32_t id, const std::string& request, Engine::Object* sender, bool once) {
  HOTFIX_RETURN(bool, id, request, sender, once);
  auto& sameKind = underWay[ReplyTo(id)];
  const auto before = sameKind.size();
  NetManager::Send(static_cast<std::int16_t>(id), request);
  if (sameKind.size() == before) return false;
  sameKind.back().sender = sender;
  sameKind.back().once = once;
  return true;
}

bool Requests::TakeCutOff() {
  HOTFIX_RETURN(bool);
  return std::exchange(isCutOff, false);
}

bool Requests::IsAnswerTo(const Engine::Object& sender) {
  HOTFIX_RETURN(bool, sender);
  return answered && answered->sender == &sender;
}

bool Requests::IsUnderWay(std::int32_t id) {
  HOTFIX_RETURN(bool, id);
  constexpr double patience = 10;
  const double now = Engine::Clock::Shared().Real();
  return NetManager::CheckSendMsg() &&
         std::ranges::any_of(underWay[ReplyTo(id)], [&](const Request& request) {
           return request.id == id && now - request.time < patience;
         });
}

const std::string* Requests::AnsweredText() {
  HOTFIX_RETURN(const std::string*);
  return answered && !answered->text.empty() ? &answered->text : nullptr;
}

std::int32_t Requests::ReplyTo(std::int32_t id) {
  HOTFIX_RETURN(std::int32_t, id);
  switch (id) {
    case Net_Define::ID_C2S_LOGOUT:
    case Net_Define::ID_C2S_CAT_ARENA_REPLAY:
    case Net_Define::ID_C2S_PING:
    case Net_Define::ID_C2S_WORLD_CHAT_ONE:  // what others say comes under the same id
    case Net_Define::ID_C2S_GuildChatOne:
      return 0;
    case Net_Define::ID_C2S_BUSINESS_BATTLE:
      return Net_Define::ID_S2C_CHAPTER_BATTLE;
    case Net_Define::ID_C2S_DUNGEON_SKILLS:
      return Net_Define::ID_S2C_USER_SKILL_SORT;
    case Net_Define::ID_C2S_DUNGEON_SKILL_SUMMARY:
      return Net_Define::ID_S2C_SKILL_SUMMARY;
    case Net_Define::ID_C2S_DUNGEON_SKILL_EDIT:
      return Net_Define::ID_S2C_SKILL_EDIT;
    case Net_Define::ID_C2S_DUNGEON_ADD_ATTRIBUTES:
      return Net_Define::ID_S2C_LINEUP_ATTRIBUTES;
    default:
      return id + (id < 1000 ? 100 : 1000);
  }
}

void Requests::Remember(std::int32_t id, const std::string& request) {
  HOTFIX(id, request);
  const auto reply = ReplyTo(id);
  if (reply == 0) return;
  const bool mayHoldPassword = id < 1000;
  underWay[reply].push_back({id, mayHoldPassword ? "" : request, Engine::Clock::Shared().Real(), nullptr});
}

void Requests::Forget() {
  HOTFIX();
  for (const auto& [reply, requests] : underWay) isCutOff |= std::ranges::any_of(requests, &Request::once);
  underWay.clear();
}

Requests::Delivery::Delivery(std::int32_t protoID) {
  HOTFIX(this, protoID);
  const auto found = underWay.find(protoID);
  if (found == underWay.end() || found->second.empty()) return;
  answered = std::move(found->second.front());
  found->second.pop_front();
}

Requests::Delivery::~Delivery() { answered.reset(); }

}  // namespace Network
