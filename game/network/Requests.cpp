#include "game/network/Requests.hpp"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <functional>
#include <rapidjson/document.h>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/model/Player.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/SharedReplies.hpp"

namespace Network {

namespace {

using Json = rapidjson::Value;

/// Requests that mustn't stay in memory.
bool HoldsPassword(std::string_view request) { return request.find("\"Passwd\"") != std::string_view::npos; }

const Json* FindNumber(const Json& record, std::string_view name) {
  const auto isSame = [](char a, char b) { return std::tolower(a) == std::tolower(b); };
  for (const auto& [key, value] : record.GetObject())
    if (value.IsInt() &&
        std::ranges::equal(std::string_view(key.GetString(), key.GetStringLength()), name, isSame))
      return &value;
  return nullptr;
}

/// In how many of the numbers that both name, such as the shop, a reply differs from a request.
int Differences(const Json& reply, const std::string& text) {
  rapidjson::Document request;
  if (!reply.IsObject() ||
      !request.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size()).IsObject())
    return 0;
  return static_cast<int>(std::ranges::count_if(reply.GetObject(), [&](const auto& field) {
    if (!field.value.IsInt()) return false;
    const auto* asked = FindNumber(request, {field.name.GetString(), field.name.GetStringLength()});
    return asked && asked->GetInt() != field.value.GetInt();
  }));
}

}  // namespace

bool Requests::SendText(std::int32_t id, const std::string& request, Engine::Object* sender, bool once) {
  HOTFIX_RETURN(bool, id, request, sender, once);
  auto& sameKind = kinds[ReplyTo(id)].underWay;
  const auto isTheSame = [&](const Request& other) {
    return other.id == id && (other.text == request || HoldsPassword(request));
  };
  if (once && IsUnderWay(id) && std::ranges::any_of(sameKind, isTheSame)) return false;
  const auto before = sameKind.size();
  NetManager::Send(static_cast<std::int16_t>(id), request);
  if (sameKind.size() == before) return false;
  sameKind.back().sender = sender;
  sameKind.back().once = once;
  if (once && answered) sameKind.back().isWanted = true;  // a step of what the player has begun
  return true;
}

void Requests::TellText(std::int32_t id, const std::string& request, Engine::Object* sender) {
  HOTFIX(id, request, sender);
  if (SendText(id, request, sender, false)) kinds[ReplyTo(id)].underWay.back().isWanted = false;
}

bool Requests::TakeCutOff() {
  HOTFIX_RETURN(bool);
  return std::exchange(isCutOff, false);
}

bool Requests::IsAnswerTo(const Engine::Object& sender) {
  HOTFIX_RETURN(bool, sender);
  return answered && answered->sender == &sender;
}

bool Requests::IsAnswerFor(std::int32_t id, const Engine::Object* asker) {
  HOTFIX_RETURN(bool, id, asker);
  const auto* text = AnsweredText(id);
  if (!text || asker) return text && IsAnswerTo(*asker);
  if (!IsAboutAnyone(ReplyTo(id))) return true;
  rapidjson::Document request;
  request.Parse<rapidjson::kParseIterativeFlag>(text->data(), text->size());
  const auto* pid = request.IsObject() ? FindNumber(request, "Pid") : nullptr;
  return pid && pid->GetInt() == Model::Player().Pid;
}

bool Requests::IsUnderWay(std::int32_t id) {
  HOTFIX_RETURN(bool, id);
  return NetManager::CheckSendMsg() &&
         std::ranges::any_of(kinds[ReplyTo(id)].underWay,
                             [id](const Request& other) { return other.id == id; });
}

std::optional<double> Requests::PlayerWaits() {
  HOTFIX_RETURN(std::optional<double>);
  std::optional<double> longest;
  if (!NetManager::CheckSendMsg()) return longest;
  for (const auto& [reply, kind] : kinds)
    for (const auto& request : kind.underWay)
      if (request.isWanted) longest = std::max(longest, std::optional(clock - request.time));
  return longest;
}

const std::string* Requests::AnsweredText(std::int32_t id) {
  HOTFIX_RETURN(const std::string*, id);
  return answered && answered->id == id && !answered->text.empty() ? &answered->text : nullptr;
}

std::vector<std::string> Requests::TextsUnderWay(std::int32_t id) {
  HOTFIX_RETURN(std::vector<std::string>, id);
  std::vector<std::string> texts;
  for (const auto& request : kinds[ReplyTo(id)].underWay)
    if (request.id == id) texts.push_back(request.text);
  return texts;
}

std::int32_t Requests::ReplyTo(std::int32_t id) {
  HOTFIX_RETURN(std::int32_t, id);
  switch (id) {
    case Net_Define::ID_C2S_PING:
    case Net_Define::ID_C2S_WORLD_CHAT_ONE:  // what others say comes under the same id
    case Net_Define::ID_C2S_GuildChatOne:
      return 0;
    default:
      break;
  }
  const auto shared = std::ranges::find(sharedReplies, id, &SharedReply::request);
  if (shared != std::end(sharedReplies)) return shared->reply;
  return id + (id < 1000 ? 100 : 1000);
}

void Requests::Remember(std::int32_t id, const std::string& request) {
  HOTFIX(id, request);
  const auto reply = ReplyTo(id);
  if (reply == 0) return;
  // What was paid for has come with its answer; the game only brings itself up to date then.
  const bool isWanted = answered ? answered->isWanted && !answered->once : Engine::Input::HasJustActed();
  kinds[reply].underWay.push_back(
      {id, HoldsPassword(request) ? "" : request, ++lastNumber, clock, nullptr, isWanted});
}

void Requests::Forget() {
  HOTFIX();
  for (auto& [reply, kind] : kinds) {
    isCutOff |= std::ranges::any_of(kind.underWay, &Request::once);
    kind.underWay.clear();
    kind.lastAnswer.reset();
  }
}

bool Requests::IsServerSilent() {
  HOTFIX_RETURN(bool);
  constexpr double patience = 30;
  clock += Engine::Clock::Shared().RealStep();
  // What the server never answers mustn't end one link after the other: it gets twice the time each time.
  const auto late = std::ranges::find_if(kinds, [](const auto& entry) {
    const auto& [reply, kind] = entry;
    return !kind.underWay.empty() && clock - kind.underWay.front().time > std::ldexp(patience, kind.silences);
  });
  if (late == kinds.end()) return false;
  ++late->second.silences;
  return true;
}

/// The oldest one, unless another fits better: the reply may name what was asked for, and a request that the
/// server passed over long ago may never be answered.
Requests::Delivery::Delivery(std::int32_t protoID, const std::string& message) {
  HOTFIX(this, protoID, message);
  const auto found = kinds.find(protoID);
  if (found == kinds.end()) return;
  auto& [underWay, lastAnswer, silences] = found->second;
  const auto text = std::hash<std::string>()(message);
  const bool isKnown = lastAnswer == text;
  isRepeated = isKnown && underWay.empty();
  if (underWay.empty()) return;

  rapidjson::Document reply;
  if (isKnown || underWay.size() > 1)
    reply.Parse<rapidjson::kParseIterativeFlag>(message.data(), message.size());
  const auto misfit = [&](const Request& request) {
    constexpr double longAgo = 10;
    const bool isPassedOver = request.number < lastAnswered && clock - request.time > longAgo;
    return std::pair(Differences(reply, request.text), isPassedOver);
  };
  auto best = std::ranges::find(underWay, std::pair(0, false), misfit);  // mostly the oldest, of many
  if (best == underWay.end()) best = std::ranges::min_element(underWay, {}, misfit);
  isRepeated = isKnown && misfit(*best).first > 0;
  if (isRepeated) return;
  answered = std::move(*best);
  underWay.erase(best);
  lastAnswered = std::max(lastAnswered, answered->number);
  lastAnswer.reset();
  if (answered->once) lastAnswer = text;
  silences = 0;
}

Requests::Delivery::~Delivery() { answered.reset(); }

}  // namespace Network
