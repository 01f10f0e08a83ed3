#pragma once
#include <cstdint>
#include <deque>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Ref.hpp"
#include "engine/script/Json.hpp"

#include "schema/ProtocolIds.hpp"

namespace Network {

/// What the server was asked and hasn't answered yet. Replies don't say what they answer, but those of a kind
/// come in the order of their requests. So a handler can act on what was asked then, whatever the player has
/// selected since. Requests of scripts are remembered too; pushes answer nothing.
///
/// Every request ends: in its reply, or with the link. One that leaves a request unanswered for half a minute
/// is given up and made anew.
class Requests {
 public:
  /// Sends a record. Whoever names itself as the sender can tell the reply to its own request from others.
  template <class Request>
  static void Send(const Request& request, Engine::Object* sender = nullptr) {
    SendText(IdOf<Request>(), Engine::ToJson(request), sender, false);
  }
  /// For what the server only hears, as coins picked up: no player waits for its answer.
  template <class Request>
  static void Tell(const Request& request, Engine::Object* sender = nullptr) {
    TellText(IdOf<Request>(), Engine::ToJson(request), sender);
  }
  /// For what costs something, or works once only: a second tap sends nothing while the very same request is
  /// under way. False when nothing was sent. When the link is lost meanwhile, the game goes back to the hub
  /// and asks for the player's state anew.
  template <class Request>
  static bool SendOnce(const Request& request, Engine::Object* sender = nullptr) {
    return SendText(IdOf<Request>(), Engine::ToJson(request), sender, true);
  }
  /// Whether since the last call the link was lost with such a request: what came of it only the server
  /// knows.
  static bool TakeCutOff();

  /// The request that the message being handled now answers; none for a push, or when it answers another
  /// kind, for some kinds share their reply.
  template <class Request>
  static std::optional<Request> Answered() {
    const std::string* text = AnsweredText(IdOf<Request>());
    return text ? std::optional(Engine::FromJson<Request>(*text)) : std::nullopt;
  }
  static bool IsAnswerTo(const Engine::Object& sender);
  /// Whether it answers a request of this kind that the asker sent. Without an asker any will do, unless it
  /// was about another player.
  static bool IsAnswerFor(std::int32_t id, const Engine::Object* asker);

  /// Whether a request of this kind, whatever it says, still waits for its reply.
  template <class Request>
  static bool IsUnderWay() {
    return IsUnderWay(IdOf<Request>());
  }
  static bool IsUnderWay(std::int32_t id);
  /// All requests of this kind that still wait for their reply, the oldest first. When another reply comes,
  /// the server didn't know of them yet.
  template <class Request>
  static std::vector<Request> UnderWay() {
    std::vector<Request> records;
    for (const auto& text : TextsUnderWay(IdOf<Request>()))
      records.push_back(Engine::FromJson<Request>(text));
    return records;
  }

  /// For how long the player has waited for an answer, in seconds: to what a finger has brought about, to
  /// what a page asks for as it opens, and to what follows from such answers, unless they have brought what
  /// was paid for. None while there is nothing to wait for.
  static std::optional<double> PlayerWaits();

  /// The id of the reply; 0 when nobody waits for one, or when its id is pushed too. A logout's never comes:
  /// it ends with the link.
  static std::int32_t ReplyTo(std::int32_t id);

 private:
  friend class NetManager;
  template <class Request>
  static constexpr std::int32_t IdOf() {
    static_assert(requestID<Request> != 0, "the game sends no such record");
    return requestID<Request>;
  }
  struct Request {
    std::int32_t id;
    std::string text;     // empty when it holds a password
    std::int64_t number;  // in the order of sending
    double time;          // on this class's clock
    Engine::Ref<Engine::Object> sender;
    bool isWanted;  // by the player, who waits
    bool once;
  };
  /// How a kind of reply has fared.
  struct Kind {
    std::deque<Request> underWay;
    std::optional<std::size_t> lastAnswer;  // to SendOnce on this link: the hash of its text
    std::int32_t silences = 0;              // links given up for it since it was last answered
  };

  /// False when the link is down, or when the same request is to be sent once only and is under way.
  static bool SendText(std::int32_t id, const std::string& request, Engine::Object* sender, bool once);
  static void TellText(std::int32_t id, const std::string& request, Engine::Object* sender);
  static const std::string* AnsweredText(std::int32_t id);
  static std::vector<std::string> TextsUnderWay(std::int32_t id);

  static void Remember(std::int32_t id, const std::string& request);
  static void Forget();
  /// Once a frame. Whether the server has left a request unanswered for too long.
  static bool IsServerSilent();

  /// While a message is handled, the request that it answers best is the answered one.
  class Delivery {
   public:
    Delivery(std::int32_t protoID, const std::string& message);
    ~Delivery();
    Delivery(const Delivery&) = delete;
    /// Whether what was to be done once would count twice: the same reply has come before, and nothing asked
    /// for another. States may be told again.
    bool isRepeated = false;
  };

  inline static std::unordered_map<std::int32_t, Kind> kinds;  // by the reply's id
  inline static std::optional<Request> answered;
  inline static std::int64_t lastNumber = 0, lastAnswered = 0;
  inline static double clock = 0;  // real seconds in which messages could be heard
  inline static bool isCutOff = false;
};

}  // namespace Network
