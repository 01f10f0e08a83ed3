/*
 * Registers handlers for network and local messages and keeps a matching removal for each. Clear
 * or the destructor runs them all, so no handler stays registered after its owner's list is gone.
 */
#include "game/ui/Listeners.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/network/Requests.hpp"

namespace UIFW {

using Network::NetManager;
using Network::Requests;

Listeners::~Listeners() { Clear(); }

void Listeners::Hear(std::int32_t protoID, NetManager::MsgListener listener) {
  HOTFIX(this, protoID, listener);
  NetManager::AddMsgListener(protoID, listener);
  removals.push_back([protoID, listener] { NetManager::RemoveMsgListener(protoID, listener); });
}

void Listeners::HearAnswer(std::int32_t requestID, NetManager::MsgListener listener, Engine::Object* asker) {
  HOTFIX(this, requestID, listener, asker);
  // Noted now, because later an asker that has died would look the same as none. Its answers must
  // be dropped, not given to the listener.
  const bool isAnyones = !asker;
  Hear(Requests::ReplyTo(requestID), [=, asker = Engine::Ref(asker)](const std::string& message) {
    if ((isAnyones || asker) && Requests::IsAnswerFor(requestID, asker.Get())) listener(message);
  });
}

void Listeners::Hear(const std::string& key, MessageCenter::DelMessageDelivery handler) {
  HOTFIX(this, key, handler);
  MessageCenter::AddMsgListener(key, handler);
  removals.push_back([key, handler] { MessageCenter::RemoveMsgListener(key, handler); });
}

void Listeners::Clear() {
  HOTFIX(this);
  // The list is emptied before the removals run, so a second Clear finds nothing to remove twice.
  for (const auto& remove : std::exchange(removals, {})) remove();
}

}  // namespace UIFW
