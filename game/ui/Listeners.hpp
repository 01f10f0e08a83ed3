#pragma once
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "game/network/NetManager.hpp"
#include "game/ui/MessageCenter.hpp"

#include "schema/ProtocolIds.hpp"

namespace UIFW {

/// Listeners that go together: they are removed when this is emptied, or ends.
///
///   whileShown.Hear<S2C_MAIL_LIST>({this, &MailUIForm::OnMsgMailList});                  // from the server
///   whileShown.Hear(SysDefine::MSG_UPDATE_USER_INFO, {this, &MailUIForm::UpdateUI});      // inside the game
///   whileShown.Hear(SysDefine::actStrHandle, {this, &MailUIForm::OnMsgRedDot});          // any event
class Listeners {
 public:
  Listeners() = default;
  Listeners(const Listeners&) = delete;
  Listeners& operator=(const Listeners&) = delete;
  ~Listeners();

  template <class Message>
  void Hear(Network::NetManager::MsgListener listener) {
    static_assert(Network::serverID<Message> != 0, "the server sends no such record");
    Hear(Network::serverID<Message>, std::move(listener));
  }
  void Hear(std::int32_t protoID, Network::NetManager::MsgListener listener);
  void Hear(const std::string& key, MessageCenter::DelMessageDelivery handler);
  template <class... A>
  void Hear(Engine::Event<A...>& event, typename Engine::Event<A...>::Listener listener) {
    event.Add(listener);
    removals.push_back([&event, listener = std::move(listener)] { event.Remove(listener); });
  }
  void Clear();

 private:
  std::vector<std::function<void()>> removals;
};

}  // namespace UIFW
