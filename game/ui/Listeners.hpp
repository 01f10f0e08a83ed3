#pragma once
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "game/network/NetManager.hpp"
#include "game/network/SharedReplies.hpp"
#include "game/ui/MessageCenter.hpp"

#include "schema/ProtocolIds.hpp"

namespace UIFW {

/// Listeners that go together: they are removed when this is emptied, or ends.
///
///   whileAlive.Hear<S2C_GET_MAIL_LIST>({this, &MailUIForm::OnMsgGetMailList});         // from the server
///   whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &EquipDetailUIForm::UpdateUI});   // inside the game
///   whileAlive.Hear(amount->onChanged, {this, &UsePropUIForm::ShowCount});             // any event
///
/// Some replies answer several requests, or tell about any player. They are heard by what was asked:
///
///   whileShown.HearAnswer<C2S_UserSkillSort>({this, &PopAdventureLevelUIForm::OnMsgUserSkillSort});
///
/// That is the player's own; with `this` behind it, only what this form asked.
class Listeners {
 public:
  Listeners() = default;
  Listeners(const Listeners&) = delete;
  Listeners& operator=(const Listeners&) = delete;
  ~Listeners();

  template <class Message>
  void Hear(Network::NetManager::MsgListener listener) {
    static_assert(Network::serverID<Message> != 0, "the server sends no such record");
    static_assert(!Network::IsAmbiguous(Network::serverID<Message>),
                  "it may answer somebody else: HearAnswer tells by the request");
    Hear(Network::serverID<Message>, std::move(listener));
  }
  /// Of what may tell about any player, only what tells about who plays; with an asker, only the answers to
  /// its own requests, whomever they tell about.
  template <class Request>
  void HearAnswer(Network::NetManager::MsgListener listener, Engine::Object* asker = nullptr) {
    static_assert(Network::requestID<Request> != 0, "the game sends no such record");
    HearAnswer(Network::requestID<Request>, std::move(listener), asker);
  }
  void HearAnswer(std::int32_t requestID, Network::NetManager::MsgListener listener, Engine::Object* asker);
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
