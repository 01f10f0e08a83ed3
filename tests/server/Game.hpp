#pragma once
#include <string>
#include <string_view>

#include "engine/platform/Asio.hpp"
#include "engine/script/modules/MessageCodec.hpp"

/// A game as the server sees it: sends requests on a link and waits for what comes back.
class Game {
 public:
  struct Message {
    int id = 0;
    std::string json;
    bool operator==(const Message&) const = default;
  };

  explicit Game(int port);

  void Send(int id, const std::string& name, std::string_view json);
  void Send(int id, std::string_view json);
  /// Bytes as they are, whole frames or not.
  void SendBytes(std::string_view bytes);
  /// The next message; id 0 once the server has closed the link. Fails the test after a few seconds.
  Message Receive();
  Message Ask(int id, const std::string& name, std::string_view json) {
    Send(id, name, json);
    return Receive();
  }
  void Close() { socket.close(); }

  std::size_t bytesSent = 0;
  std::size_t bytesReceived = 0;

 private:
  bool Read(char* target, std::size_t size);

  asio::io_context context;
  asio::ip::tcp::socket socket{context};
};

std::string Frame(int id, std::string_view body);
const Engine::MessageCodec& Codec();
