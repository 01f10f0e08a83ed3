#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Delegate.hpp"

#include "game/network/ProtobufConfig.hpp"

namespace Engine {
class Lua;
}

namespace Network {

/// The link to the game server: sends requests, and once a frame hands what arrived to its listeners.
class NetManager {
 public:
  /// Takes the JSON text of one message.
  using MsgListener = Engine::Delegate<void(const std::string&)>;
  using LoadProtobuf = std::function<void(bool isEditor)>;
  using ProtobufEncode =
      std::function<std::vector<std::uint8_t>(const std::string& protoName, const std::string& data)>;
  using ProtobufDecode =
      std::function<std::string(const std::string& protoName, const std::vector<std::uint8_t>& bytes)>;

  // The link. A connection made, and one lost, arrive as messages: ID_S2C_CONNECT_SUCC and
  // ID_S2C_CONNECT_FAIL.
  static void Connect(const std::string& ip, std::int32_t port);
  static void Reconnection(const std::string& ip, std::int32_t port);
  /// Ends the link without a message.
  static void Close();
  /// Whether the link is open.
  static bool CheckSendMsg();
  /// Sends a request, given as JSON text. Without an open link it is dropped with a log line.
  static void Send(std::int16_t protoID, const std::string& message);
  /// Bytes of all frames sent and received on the current link. Scripted play keeps in step with the server
  /// by them.
  static std::int64_t BytesSent();
  static std::int64_t BytesReceived();

  // The codec. It lives in the scripts and changes with them.
  static void InitProtobuf(Engine::Lua& _luaEnv);
  static void DisposeProtobuf();
  inline static std::shared_ptr<ProtobufConfig> protobufConfig;
  inline static LoadProtobuf loadProtobuf;
  inline static ProtobufEncode protobufEncode;
  inline static ProtobufDecode protobufDecode;

  // Whoever listens. An id's listeners run in the order they were added, one added twice runs twice.
  static void AddMsgListener(std::int32_t protoID, const MsgListener& listener);
  static void RemoveMsgListener(std::int32_t protoID, const MsgListener& listener);
  static void ClearAllMsgListener();
  /// Observes every message, after its listeners.
  inline static Engine::Event<std::int32_t, const std::string&> msgEvent;

  /// Once a frame.
  static void Update();
  static void MsgUpdate();

  /// Real seconds since the start when the last request was sent.
  inline static std::int32_t lastSendMsgTime = 0;
  /// The ping is off unless a script switches it on.
  inline static bool isUsePing = false;
  inline static std::int32_t pingInterval = 30;  // seconds of game time

 private:
  static constexpr std::int32_t MAX_MESSAGE_FIRE = 10;    // ids in one frame
  static constexpr std::int32_t MAX_BODY_LENGTH = 32767;  // the frame's header has no room for more
  static constexpr double CONNECT_TIME_OUT = 10;          // seconds of real time

  static void IniState();
  static void CheckConnectTimeOut();
  static void DecodeMsg(std::int16_t protoID, const std::vector<std::uint8_t>& body);
  static void FireMsg(std::int32_t protoID, const std::string& message);
  static void CheckSilence();
  static void PingUpdate();
  static void OnMsgPong(const std::string& message);

  /// An id that once had listeners keeps its entry.
  inline static std::unordered_map<std::int32_t, Engine::Event<const std::string&>> msgListeners;
  inline static double connectTime = 0;
  inline static double lastPingTime = 0, lastPongTime = 0;  // game time
};

}  // namespace Network
