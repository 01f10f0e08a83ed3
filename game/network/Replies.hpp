#pragma once
#include <memory>
#include <string>

#include "engine/script/Json.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Requests.hpp"
#include "game/ui/MessageCenter.hpp"

/// What the handlers of replies share.
namespace Network {

/// The record of a message; none when its text is null.
template <class Reply>
std::shared_ptr<Reply> Read(const std::string& message) {
  if (message == "null") return nullptr;
  return std::make_shared<Reply>(Engine::FromJson<Reply>(message));
}

/// Whether a reply is there and reports a success.
template <class Reply>
bool Succeeded(const std::shared_ptr<Reply>& reply) {
  if constexpr (requires { reply->Result; }) {
    return reply && reply->Result == 1;
  } else {
    return reply && reply->result == 1;
  }
}

/// Tells the player that something didn't work. Who is on the way out has been told why.
inline void TipFailure() {
  if (Model::Player().isLogout) return;
  Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language114);
}

/// Tells that nothing is there or left, unless the server is being asked about just that.
template <class Request>
void TipNothing(const std::string& text) {
  if (!Requests::IsUnderWay<Request>()) Global::SysHelper::Tips(text);
}

/// The record of a reply that reports a success. Of any other the player is told, and there is none.
template <class Reply>
std::shared_ptr<Reply> ReadOrTip(const std::string& message) {
  auto reply = Read<Reply>(message);
  if (Succeeded(reply)) return reply;
  TipFailure();
  return nullptr;
}

inline void Post(const char* key) { UIFW::MessageCenter::SendMessage(key); }
inline void Post(const char* key, Engine::Any values) {
  UIFW::MessageCenter::SendMessage(
      key, std::make_shared<UIFW::KeyValuesUpdate>(UIFW::KeyValuesUpdate{nullptr, std::move(values)}));
}

}  // namespace Network
