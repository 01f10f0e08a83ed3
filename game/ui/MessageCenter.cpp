#include "game/ui/MessageCenter.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace UIFW {

std::unordered_map<std::string, Engine::Event<Payload>> MessageCenter::_dicMessages;

void MessageCenter::AddMsgListener(const std::string& key, const DelMessageDelivery& handler) {
  HOTFIX(key, handler);
  _dicMessages[key].Add(handler);
}

void MessageCenter::RemoveMsgListener(const std::string& key, const DelMessageDelivery& handler) {
  HOTFIX(key, handler);
  if (auto found = _dicMessages.find(key); found != _dicMessages.end()) found->second.Remove(handler);
}

void MessageCenter::SendMessage(const std::string& key, Payload update) {
  HOTFIX(key, update);
  auto found = _dicMessages.find(key);
  if (found == _dicMessages.end()) return;
  const auto event = found->second;  // a handler may clear the bus
  event(update);
}

void MessageCenter::ClearAllMsgListener() {
  HOTFIX();
  _dicMessages.clear();
}

}  // namespace UIFW
