#include "game/ui/Listeners.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace UIFW {

using Network::NetManager;

Listeners::~Listeners() { Clear(); }

void Listeners::Hear(std::int32_t protoID, NetManager::MsgListener listener) {
  HOTFIX(this, protoID, listener);
  NetManager::AddMsgListener(protoID, listener);
  removals.push_back([protoID, listener] { NetManager::RemoveMsgListener(protoID, listener); });
}

void Listeners::Hear(const std::string& key, MessageCenter::DelMessageDelivery handler) {
  HOTFIX(this, key, handler);
  MessageCenter::AddMsgListener(key, handler);
  removals.push_back([key, handler] { MessageCenter::RemoveMsgListener(key, handler); });
}

void Listeners::Clear() {
  HOTFIX(this);
  for (const auto& remove : std::exchange(removals, {})) remove();
}

}  // namespace UIFW
