/*
 * Speaks the server's framed protocol over a blocking socket. Send encodes JSON with the shared
 * codec, puts a header before it and writes it out; Receive reads a header, then as many bytes as
 * it names, and decodes them. Both count bytes, header included, so that a test can compare them
 * with what the server says it has handled.
 */
#include "tests/server/Game.hpp"

#include <algorithm>
#include <gtest/gtest.h>
#include <span>

#include "engine/core/Files.hpp"

#include "schema/ProtocolNames.hpp"

namespace {

const char* NameOf(int id, std::span<const Network::ProtocolName> names) {
  const auto found = std::ranges::find(names, id, &Network::ProtocolName::id);
  return found == names.end() ? "" : found->message;
}

char Byte(int value) { return static_cast<char>(value & 0xff); }

}  // namespace

const Engine::MessageCodec& Codec() {
  static Engine::MessageCodec codec;
  static const bool loaded = (codec.Load(Engine::Files::Read(SCHEMAS).value()), true);
  return static_cast<void>(loaded), codec;
}

std::string Frame(int id, std::string_view body) {
  const int size = static_cast<int>(body.size());
  // Size and id go low byte first, and the size leaves out the header: Frame(10000, "") is 00 00
  // 10 27 in hex.
  return std::string{Byte(size), Byte(size >> 8), Byte(id), Byte(id >> 8)}.append(body);
}

Game::Game(int port) {
  socket.connect({asio::ip::address_v4::loopback(), static_cast<asio::ip::port_type>(port)});
  const timeval patience{5, 0};
  // Bounds each recv to five seconds, so a silent server fails the test instead of hanging it.
  setsockopt(socket.native_handle(), SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
}

void Game::Send(int id, const std::string& name, std::string_view json) {
  SendBytes(Frame(id, Codec().Encode(name, json)));
}

void Game::Send(int id, std::string_view json) { Send(id, NameOf(id, Network::requestNames), json); }

void Game::SendBytes(std::string_view bytes) {
  bytesSent += asio::write(socket, asio::buffer(bytes.data(), bytes.size()));
}

bool Game::Read(char* target, std::size_t size) {
  while (size > 0) {
    const ssize_t count = recv(socket.native_handle(), target, size, 0);
    // A reset counts as a closed link, like a count of 0; other errors, a timeout among them, fail
    // the test.
    if (count < 0 && errno != ECONNRESET) ADD_FAILURE() << "nothing came";
    if (count <= 0) return false;
    target += count;
    size -= count;
    bytesReceived += count;
  }
  return true;
}

Game::Message Game::Receive() {
  unsigned char header[4];
  if (!Read(reinterpret_cast<char*>(header), sizeof header)) return {};
  std::string body(header[0] | header[1] << 8, '\0');
  Read(body.data(), body.size());
  const int id = header[2] | header[3] << 8;
  return {id, Codec().Decode(NameOf(id, Network::serverNames), body)};
}
