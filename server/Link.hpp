#pragma once
#include <array>
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <string_view>

#include "engine/platform/Asio.hpp"

namespace Server {

class Link;

/// What a link tells about.
class LinkOwner {
 public:
  virtual void OnFrame(Link& link, int id, std::string_view body) = 0;
  /// Everything that came in so far is dealt with.
  virtual void OnRead(Link& link) = 0;
  /// Comes once; nothing more is read or sent.
  virtual void OnEnd(Link& link) = 0;

 protected:
  ~LinkOwner() = default;
};

/// The connection of one game: cuts frames from its stream and sends frames in order.
///
/// A frame is the body's length and the message's id, both 16 bits, signed, low byte first, then the body.
class Link : public std::enable_shared_from_this<Link> {
 public:
  static constexpr std::size_t longestBody = 32767;

  Link(asio::ip::tcp::socket socket, int number, LinkOwner& owner);

  void Start();
  /// Frames that come in wait for Deliver. For tests, which say at what time they are dealt with.
  void Defer() { deferring = true; }
  void Deliver() { CutFrames(); }
  /// Throws when the body is too long for a frame.
  void Send(int id, std::string_view body);
  /// Sends what waits, then closes. Reads nothing more.
  void Finish();
  /// Closes at once.
  void Drop();

  const int number;
  const std::string address;
  std::uint64_t BytesReceived() const { return received; }
  /// Those that wait to be sent count as well.
  std::uint64_t BytesSent() const { return sent; }
  bool IsOpen() const { return socket.is_open(); }
  /// Not when it closes as soon as everything is sent.
  bool StaysOpen() const { return IsOpen() && !finishing; }

 private:
  void Read();
  void CutFrames();
  void Write();

  asio::ip::tcp::socket socket;
  LinkOwner& owner;
  std::array<char, 65536> chunk;
  std::string unread;
  std::deque<std::string> unsent;
  std::uint64_t received = 0;
  std::uint64_t sent = 0;
  bool finishing = false;
  bool deferring = false;
};

}  // namespace Server
