#pragma once
#include <string>
#include <unordered_map>

#include "engine/core/Delegate.hpp"

#include "game/ui/KeyValuesUpdate.hpp"

namespace UIFW {

/// The bus by which the parts of the game tell each other that something happened. A message reaches its
/// listeners before SendMessage returns; an error in one of them ends the delivery and reaches the sender.
class MessageCenter {
 public:
  using DelMessageDelivery = Engine::Delegate<void(Payload)>;

  static void AddMsgListener(const std::string& key, const DelMessageDelivery& handler);
  /// Removes the last equal handler.
  static void RemoveMsgListener(const std::string& key, const DelMessageDelivery& handler);
  static void SendMessage(const std::string& key, Payload update = nullptr);
  static void ClearAllMsgListener();

 private:
  static std::unordered_map<std::string, Engine::Event<Payload>> _dicMessages;
};

}  // namespace UIFW
