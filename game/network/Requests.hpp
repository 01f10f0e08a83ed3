#pragma once
#include <cstdint>
#include <deque>
#include <optional>
#include <string>
#include <unordered_map>

#include "engine/core/Ref.hpp"
#include "engine/script/Json.hpp"

#include "schema/ProtocolIds.hpp"

namespace Network {

/// What the server was asked and hasn't answered yet. Replies don't say what they answer, but those of a kind
/// come in the order of their requests. So a handler can act on what was asked then, whatever the player has
/// selected since. Requests of scripts are remembered too; pushes answer nothing.
class Requests {
 public:
  /// Sends a record. Whoever names itself as the sender can tell the reply to its own request from others.
  template <class Request>
  static void Send(const Request& request, Engine::Object* sender = nullptr) {
    SendText(IdOf<Request>(), Engine::ToJson(request), sender, false);
  }
  /// For what costs something, or works once only: a second tap sends nothing until the reply is there, or
  /// ten seconds have passed. False when nothing was sent. When the link is lost meanwhile, the game goes
  /// back to the hub and asks for the player's state anew.
  template <class Request>
  static bool SendOnce(const Request& request, Engine::Object* sender = nullptr) {
    if (IsUnderWay<Request>()) return false;
    return SendText(IdOf<Request>(), Engine::ToJson(request), sender, true);
  }
  /// Whether since the last call the link was lost with such a request: what came of it only the server
  /// knows.
  static bool TakeCutOff();

  /// The request that the message being handled now answers; none for a push.
  template <class Request>
  static std::optional<Request> Answered() {
    const std::string* text = AnsweredText();
    return text ? std::optional(Engine::FromJson<Request>(*text)) : std::nullopt;
  }
  static bool IsAnswerTo(const Engine::Object& sender);

  /// Whether a request of this kind still waits for its reply; after ten seconds it counts as lost.
  template <class Request>
  static bool IsUnderWay() {
    return IsUnderWay(IdOf<Request>());
  }
  static bool IsUnderWay(std::int32_t id);

 private:
  friend class NetManager;
  template <class Request>
  static constexpr std::int32_t IdOf() {
    static_assert(requestID<Request> != 0, "the game sends no such record");
    return requestID<Request>;
  }
  struct Request {
    std::int32_t id;
    std::string text;
    double time;  // real
    Engine::Ref<Engine::Object> sender;
    bool once = false;
  };

  /// False when the link is down.
  static bool SendText(std::int32_t id, const std::string& request, Engine::Object* sender, bool once);
  static const std::string* AnsweredText();

  /// The id of the reply; 0 when the request has none, or when its reply's id is pushed too.
  static std::int32_t ReplyTo(std::int32_t id);
  static void Remember(std::int32_t id, const std::string& request);
  static void Forget();
  /// While a message is handled, the oldest request that it can answer is the answered one.
  class Delivery {
   public:
    explicit Delivery(std::int32_t protoID);
    ~Delivery();
    Delivery(const Delivery&) = delete;
  };

  inline static std::unordered_map<std::int32_t, std::deque<Request>> underWay;  // by the reply's id
  inline static std::optional<Request> answered;
  inline static bool isCutOff = false;
};

}  // namespace Network
