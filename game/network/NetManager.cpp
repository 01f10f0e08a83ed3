/*
 * Turns JSON requests into binary frames for the server, and turns what arrives back into JSON for
 * the listeners. Send encodes with the scripts' codec, adds the header and passes the frame to the
 * current Connection; Update, once a frame, drains that connection's inbox through DecodeMsg and
 * FireMsg and watches for a dead link. Each successful start of a connect puts a new Connection in
 * place, so the rest of the code asks for the current one every time. InitProtobuf has to run
 * before requests or messages can be coded.
 */
#include "game/network/NetManager.hpp"

#include <stdexcept>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/network/Connection.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"

namespace Network {
namespace {

using Engine::Clock;
using Global::Debugger;
using State = Connection::State;

/// Closed before the first connect, so there is always one to ask.
std::shared_ptr<Connection>& Current() {
  static auto current = std::make_shared<Connection>();
  return current;
}

std::vector<std::uint8_t> FrameOf(std::int16_t protoID, const std::vector<std::uint8_t>& body) {
  // The length counts the body alone, without the four header bytes. Send has already refused
  // bodies over 32767 bytes, so the cast loses nothing.
  const auto length = static_cast<std::uint16_t>(body.size());
  const auto id = static_cast<std::uint16_t>(protoID);
  std::vector<std::uint8_t> frame;
  frame.reserve(4 + body.size());
  // Both numbers go low byte first, on every platform. A body of 300 bytes under id 1062 starts
  // with 2C 01 26 04.
  for (std::uint16_t number : {length, id}) {
    frame.push_back(static_cast<std::uint8_t>(number));
    frame.push_back(static_cast<std::uint8_t>(number >> 8));
  }
  frame.insert(frame.end(), body.begin(), body.end());
  return frame;
}

}  // namespace

void NetManager::Connect(const std::string& ip, std::int32_t port) {
  HOTFIX(ip, port);
  if (Current()->GetState() == State::Open) return Debugger::Log("Connect fail,already connected!");
  if (Current()->GetState() == State::Connecting) return Debugger::Log("Connect fail,isConnecting!");
  // The fresh connection must be in place before it is opened. Only a closed one gets this far, so
  // no live link is replaced.
  IniState();
  Current()->Open(ip, port);
}

void NetManager::IniState() {
  HOTFIX();
  Current() = std::make_shared<Connection>();
  Requests::Forget();
  connectTime = Clock::Shared().Real();
  // Both times start anew, or the silence of the old link would count against the new one.
  lastPingTime = lastPongTime = Clock::Shared().Game();
  // Every connect passes here, and a listener added twice would run twice. After
  // ClearAllMsgListener the entry is gone, and the next connect adds it again.
  if (!msgListeners.contains(Net_Define::ID_S2C_PONG))
    AddMsgListener(Net_Define::ID_S2C_PONG, &NetManager::OnMsgPong);
  Debugger::Log("Network 初始化完成，开始连接：");
}

void NetManager::Reconnection(const std::string& ip, std::int32_t port) {
  HOTFIX(ip, port);
  Debugger::Log("网络重新连接。。。");
  // Connect refuses while a link is open or being made, so the old one has to be closed first.
  Close();
  Connect(ip, port);
}

void NetManager::Close() {
  HOTFIX();
  Current()->Close();
}

bool NetManager::CheckSendMsg() {
  HOTFIX_RETURN(bool);
  return Current()->GetState() == State::Open;
}

std::int64_t NetManager::BytesSent() {
  HOTFIX_RETURN(std::int64_t);
  return Current()->bytesSent;
}

std::int64_t NetManager::BytesReceived() {
  HOTFIX_RETURN(std::int64_t);
  return Current()->bytesReceived;
}

void NetManager::Send(std::int16_t protoID, const std::string& message) {
  HOTFIX(protoID, message);
  Debugger::Log("开始发送数据 ：" + std::to_string(protoID));
  if (!CheckSendMsg()) return Debugger::Log("socket is null or socket Connected!");
  lastSendMsgTime = static_cast<std::int32_t>(Clock::Shared().Real());
  if (!protobufConfig || !protobufEncode) throw std::logic_error("a request before the codec is there");
  const auto body = protobufEncode(protobufConfig->protobufC2S.at(protoID), message);
  // The check comes before the link and Requests see anything, so a request that is too long
  // leaves no trace in either.
  if (body.size() > MAX_BODY_LENGTH)
    throw std::length_error("request " + std::to_string(protoID) + " is too long");
  Current()->Send(FrameOf(protoID, body));
  // Only a request that was handed to the link is remembered; one dropped or refused above never
  // gets here.
  Requests::Remember(protoID, message);
}

void NetManager::InitProtobuf(Engine::Lua& _luaEnv) {
  HOTFIX(_luaEnv);
  protobufConfig = std::make_shared<ProtobufConfig>();
  loadProtobuf = _luaEnv.Function<void(bool)>("LoadProtobuf");
  protobufEncode = _luaEnv.Function<std::vector<std::uint8_t>(std::string, std::string)>("ProtobufEncode");
  protobufDecode = _luaEnv.Function<std::string(std::string, std::vector<std::uint8_t>)>("ProtobufDecode");
  // Only this function is called at once, so only it is checked here. Send and DecodeMsg check the
  // other two when they need them.
  if (!loadProtobuf) throw std::logic_error("the scripts have no LoadProtobuf");
  loadProtobuf(false);
}

void NetManager::DisposeProtobuf() {
  // From here on a request on an open link and an arriving message both throw, until InitProtobuf
  // has run again. The listeners stay.
  HOTFIX();
  protobufConfig.reset();
  loadProtobuf = nullptr;
  protobufEncode = nullptr;
  protobufDecode = nullptr;
}

void NetManager::AddMsgListener(std::int32_t protoID, const MsgListener& listener) {
  HOTFIX(protoID, listener);
  msgListeners[protoID].Add(listener);
}

void NetManager::RemoveMsgListener(std::int32_t protoID, const MsgListener& listener) {
  HOTFIX(protoID, listener);
  const auto found = msgListeners.find(protoID);
  // The lookup goes through find, because operator[] would create an entry for an id that never
  // had a listener.
  if (found != msgListeners.end()) found->second.Remove(listener);
}

void NetManager::ClearAllMsgListener() {
  HOTFIX();
  msgListeners.clear();
}

void NetManager::Update() {
  HOTFIX();
  // The order matters: messages are handled before the two checks for a dead link, so a pong that
  // waits in the inbox still counts before the link is given up.
  CheckConnectTimeOut();
  MsgUpdate();
  CheckSilence();
  PingUpdate();
}

void NetManager::CheckConnectTimeOut() {
  HOTFIX();
  const bool late = Clock::Shared().Real() - connectTime > CONNECT_TIME_OUT;
  if (late && Current()->GetState() == State::Connecting) Current()->Fail("the server doesn't answer");
}

void NetManager::MsgUpdate() {
  HOTFIX();
  // The limit counts entries, not messages: ten entries with three bodies each fire thirty
  // messages in one frame. The connection is asked for anew each round, since a listener may have
  // reconnected.
  for (std::int32_t i = 0; i < MAX_MESSAGE_FIRE; ++i) {
    const auto entry = Current()->TakeEntry();
    if (!entry) return;
    for (auto& body : entry->bodies)
      Engine::Scene::Guard("message " + std::to_string(entry->protoID),
                           [&] { DecodeMsg(entry->protoID, body); });
  }
}

void NetManager::DecodeMsg(std::int16_t protoID, const std::vector<std::uint8_t>& body) {
  HOTFIX(protoID, body);
  if (!protobufConfig || !protobufDecode) throw std::logic_error("it came before the codec was there");
  const auto name = protobufConfig->protobufS2C.find(protoID);
  // An id without a name in the table is passed over without a log line.
  if (name == protobufConfig->protobufS2C.end()) return;
  std::string message;
  try {
    message = protobufDecode(name->second, body);
  } catch (...) {
    const Requests::Delivery delivery(protoID, "");  // an answer all the same
    throw;
  }
  // This object lives until the method returns, so the listeners run within its lifetime.
  const Requests::Delivery delivery(protoID, message);
  if (delivery.isRepeated) return Debugger::Log("a reply came twice: " + std::to_string(protoID));
  FireMsg(protoID, message);
}

/// A listener that fails ends only itself: the others of this message still run.
void NetManager::FireMsg(std::int32_t protoID, const std::string& message) {
  HOTFIX(protoID, message);
  if (Debugger::CheckShowDebug())
    Debugger::LogWarningFormat("protoID:{0} msg:{1}",
                               {std::to_string(protoID), Debugger::WithoutSignatures(message)});
  const auto call = [&](auto& listener, auto&... args) {
    Engine::Scene::Guard("listener of message " + std::to_string(protoID), [&] { listener(args...); });
  };
  const auto found = msgListeners.find(protoID);
  if (found == msgListeners.end() || found->second.Empty()) {
    Debugger::Log("分发消息失败，消息监听不存在该分发消息：" + std::to_string(protoID));
  } else {
    // The loop walks a snapshot, so listeners may add or remove others, or clear the table, while
    // it runs.
    for (auto all = found->second.Snapshot(); auto& listener : *all) call(listener, message);
  }
  // Observers also get messages that have no listener of their own.
  for (auto all = msgEvent.Snapshot(); auto& observer : *all) call(observer, protoID, message);
}

/// A half-open link says nothing of itself.
void NetManager::CheckSilence() {
  HOTFIX();
  if (!CheckSendMsg() || !Requests::IsServerSilent()) return;
  Debugger::Log("the server doesn't answer, the link is given up");
  Current()->Fail("");
}

void NetManager::PingUpdate() {
  HOTFIX();
  const double now = Clock::Shared().Game();
  // While the ping is off both times move along, so switching it on starts a full interval instead
  // of an instant time-out.
  if (!isUsePing) lastPingTime = lastPongTime = now;  // a script may switch it on at any time
  if (!isUsePing || !CheckSendMsg()) return;
  if (now - lastPingTime > pingInterval) {
    Send(Net_Define::ID_C2S_PING, Engine::ToJson(C2S_Ping{.Ping = ""}));
    lastPingTime = now;
  }
  // With an interval of 30 a ping goes out after more than 30 seconds, and the link is given up
  // after more than 120 without a pong.
  if (now - lastPongTime <= 4 * pingInterval) return;
  Debugger::Log("超时连接，自动关闭连接！");
  Current()->Fail("");  // the player must hear of it, or the game would go on without a server
}

void NetManager::OnMsgPong(const std::string& message) {
  HOTFIX(message);
  // Only the arrival counts; the text isn't read.
  lastPongTime = Clock::Shared().Game();
}

}  // namespace Network
