#pragma once
#include <atomic>
#include <cstdint>
#include <deque>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "game/network/ByteArray.hpp"

namespace Network {

/// One connection to the game server: its socket, buffers, send queue and inbox.
/// The next connection gets a fresh one, so whatever still completes here touches nothing of it.
/// The main thread calls the public methods; the link's own thread does the rest, and never holds both locks.
/// No script runs there, so this class has no slots, and scripts don't see it.
class Connection : public std::enable_shared_from_this<Connection> {
 public:
  /// The messages that wait under one protocol id, in the order they arrived.
  struct Entry {
    std::int16_t protoID;
    std::vector<std::vector<std::uint8_t>> bodies;
  };
  enum class State { Connecting, Open, Closed };

  /// Closed until it is opened.
  Connection();
  Connection(const Connection&) = delete;
  ~Connection();

  void Open(const std::string& ip, std::int32_t port);
  /// Ends it without a word. False when it was closed already.
  bool Close();
  /// Ends it and reports the loss; nothing when it was closed already.
  void Fail(const std::string& err);
  State GetState() const;

  void Send(std::vector<std::uint8_t> frame);
  /// The inbox's oldest entry; none in the frame that opens the link, for that a quick link is there by then
  /// is chance.
  std::optional<Entry> TakeEntry();

  /// Whole frames taken for sending, and received into the inbox.
  std::atomic<std::int64_t> bytesSent = 0, bytesReceived = 0;

 private:
  struct Socket;
  void StartConnect(const std::string& ip, std::int32_t port);
  void ConnectCallback(const std::string& error);
  void StartReceive();
  void ReceiveCallback(std::size_t received);
  void OnReceiveDate();
  void StartSend();
  void SendCallback(std::size_t sent);
  void ConnectSucc();
  void ConnectFail(const std::string& err);
  void AddToInbox(std::int16_t protoID, std::vector<std::uint8_t> body);

  double begun = -1;  // when it was opened; the frames' own
  std::atomic<State> state = State::Closed;
  std::unique_ptr<Socket> _socket;  // the link's thread only
  ByteArray _readBuff;              // the link's thread only
  bool isSending = false;           // the link's thread only

  std::mutex sendLock;
  std::deque<ByteArray> _writeQueue;  // the first one is being sent

  std::mutex inboxLock;
  std::deque<Entry> msgDic;
  std::atomic<std::int32_t> _msgCount = 0;
};

}  // namespace Network
