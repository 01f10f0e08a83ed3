/*
 * Turns one TCP connection into framed messages for its owner. Read collects bytes, CutFrames
 * hands over the whole frames and keeps the rest, and after OnRead the next read begins. Send
 * queues frames and Write sends them one at a time. Finish and failed reads or writes end in Drop;
 * a pending handler keeps the link alive and does nothing once the socket is closed.
 */
#include "server/Link.hpp"

#include <fmt/format.h>
#include <stdexcept>

#include "engine/core/Log.hpp"

namespace Server {
namespace {

constexpr std::size_t headerSize = 4;

// The bytes go through uint8_t so that one above 127 doesn't spread its sign: 0x2c, 0x01 gives
// 300, and 0xff, 0xff gives -1.
int ReadInt16(std::string_view bytes, std::size_t at) {
  return static_cast<std::int16_t>(static_cast<std::uint8_t>(bytes[at]) |
                                   static_cast<std::uint8_t>(bytes[at + 1]) << 8);
}

void AppendInt16(std::string& bytes, int value) {
  bytes += static_cast<char>(value & 0xff);
  bytes += static_cast<char>(value >> 8 & 0xff);
}

std::string AddressOf(const asio::ip::tcp::socket& socket) {
  asio::error_code gone;
  return socket.remote_endpoint(gone).address().to_string();
}

}  // namespace

// The address is declared before the socket and so is asked for first, while the parameter still
// holds the connection.
Link::Link(asio::ip::tcp::socket socket, int number, LinkOwner& owner)
    : number(number), address(AddressOf(socket)), socket(std::move(socket)), owner(owner) {
  asio::error_code ignored;
  this->socket.set_option(asio::ip::tcp::no_delay(true), ignored);
}

void Link::Start() { Read(); }

void Link::Read() {
  socket.async_read_some(asio::buffer(chunk),
                         [self = shared_from_this()](asio::error_code error, std::size_t count) {
                           if (!self->IsOpen()) return;
                           if (error) {
                             self->Deliver();  // its last words
                             return self->Drop();
                           }
                           self->received += count;
                           if (!self->finishing) {
                             self->unread.append(self->chunk.data(), count);
                             if (!self->deferring) self->CutFrames();
                           }
                           self->owner.OnRead(*self);
                           if (self->IsOpen()) self->Read();
                         });
}

void Link::CutFrames() {
  std::size_t at = 0;
  while (IsOpen() && !finishing && unread.size() - at >= headerSize) {
    const int length = ReadInt16(unread, at);
    if (length < 0) {
      Engine::Log::Warning(fmt::format("link {}: a frame of {} bytes; closed", number, length));
      return Drop();
    }
    // The rest of this frame comes with a later read: a body of 300 bytes waits until 304 are
    // there.
    if (unread.size() - at < headerSize + length) break;
    const int id = ReadInt16(unread, at + 2);
    // The view points into unread, so the owner may use it only until the erase below.
    const std::string_view body = std::string_view(unread).substr(at + headerSize, length);
    at += headerSize + length;
    owner.OnFrame(*this, id, body);
  }
  unread.erase(0, at);
}

void Link::Send(int id, std::string_view body) {
  if (body.size() > longestBody) {
    throw std::length_error(
        fmt::format("message {} has {} bytes; a frame holds {}", id, body.size(), longestBody));
  }
  if (!IsOpen() || finishing) return;
  std::string frame;
  frame.reserve(headerSize + body.size());
  AppendInt16(frame, static_cast<int>(body.size()));
  AppendInt16(frame, id);
  frame += body;
  sent += frame.size();
  unsent.push_back(std::move(frame));
  // One frame in the queue means that no write is under way; otherwise the running one gets to it
  // in its turn.
  if (unsent.size() == 1) Write();
}

void Link::Write() {
  // The buffer is the front frame's own memory, so the frame is popped only when the write is
  // over.
  asio::async_write(socket, asio::buffer(unsent.front()),
                    [self = shared_from_this()](asio::error_code error, std::size_t) {
                      if (!self->IsOpen()) return;
                      if (error) return self->Drop();
                      self->unsent.pop_front();
                      if (!self->unsent.empty()) return self->Write();
                      if (self->finishing) self->Drop();
                    });
}

void Link::Finish() {
  finishing = true;
  if (unsent.empty()) Drop();
}

void Link::Drop() {
  // A later call must not reach OnEnd again, for instance when the owner has dropped the link from
  // within OnFrame.
  if (!IsOpen()) return;
  asio::error_code ignored;
  socket.shutdown(asio::ip::tcp::socket::shutdown_both, ignored);
  socket.close(ignored);
  owner.OnEnd(*this);
}

}  // namespace Server
