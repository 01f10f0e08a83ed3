/*
 * Reads one line, obeys it, writes the answer and only then reads the next, so answers keep the
 * order of the commands. A sync that comes too early is kept in awaited until Progress succeeds or
 * the timer runs out. The pending handlers hold the shared pointer that keeps the object alive;
 * when a read or write fails, none is started anew.
 */
#include "server/Control.hpp"

#include <rapidjson/document.h>
#include <utility>

namespace Server {
namespace {

constexpr std::chrono::seconds longestWait{10};

std::optional<Control::SyncPoint> SyncOf(std::string_view line) {
  rapidjson::Document json;
  json.Parse(line.data(), line.size());
  if (json.HasParseError() || !json.IsObject()) return std::nullopt;
  const auto found = json.FindMember("sync");
  // A negative or fractional number isn't a sync either: Obey hands such a line to command.
  if (found == json.MemberEnd() || !found->value.IsUint64()) return std::nullopt;
  Control::SyncPoint point{.bytes = found->value.GetUint64()};
  const auto clock = json.FindMember("clock");
  if (clock != json.MemberEnd() && clock->value.IsNumber()) point.clock = clock->value.GetDouble();
  const auto second = json.FindMember("second");
  point.second = second != json.MemberEnd() && second->value.IsTrue();
  return point;
}

}  // namespace

Control::Control(asio::ip::tcp::socket socket, Command command, Sync sync)
    : socket(std::move(socket)),
      patience(this->socket.get_executor()),
      command(std::move(command)),
      sync(std::move(sync)) {
  asio::error_code ignored;
  this->socket.set_option(asio::ip::tcp::no_delay(true), ignored);
}

void Control::Read() {
  asio::async_read_until(socket, asio::dynamic_buffer(input), '\n',
                         [self = shared_from_this()](asio::error_code error, std::size_t size) {
                           if (error) return;
                           const std::string line = self->input.substr(0, size - 1);
                           // The read may have taken in more than one line. For "ab\n" size is 3:
                           // the line is "ab", and whatever follows stays for the next Read.
                           self->input.erase(0, size);
                           self->Obey(line);
                         });
}

void Control::Obey(std::string_view line) {
  const auto point = SyncOf(line);
  if (!point) return Answer(command(line));
  if (auto answer = sync(*point)) return Answer(*std::move(answer));
  Wait(*point);
}

void Control::Wait(const SyncPoint& point) {
  awaited = point;
  patience.expires_after(longestWait);
  patience.async_wait([self = shared_from_this()](asio::error_code error) {
    // Cancelling can't call back an expiry that is already queued, so an empty awaited also means
    // that the answer has been given.
    if (error || !self->awaited) return;
    self->awaited.reset();
    self->Answer(R"({"error":"the game's bytes didn't arrive"})");
  });
}

void Control::Progress() {
  if (!awaited) return;
  // What the sync delivers may end a link, which leads back here.
  const SyncPoint point = *std::exchange(awaited, std::nullopt);
  auto answer = sync(point);
  if (!answer) {
    // The timer runs on untouched, so a failed try doesn't extend the wait.
    awaited = point;
    return;
  }
  patience.cancel();
  Answer(*std::move(answer));
}

void Control::Answer(std::string text) {
  // The text is a member because the buffer must outlive this call, until the write is done.
  output = std::move(text) + '\n';
  asio::async_write(socket, asio::buffer(output),
                    [self = shared_from_this()](asio::error_code error, std::size_t) {
                      if (!error) self->Read();
                    });
}

}  // namespace Server
