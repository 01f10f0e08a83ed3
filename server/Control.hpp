#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/platform/Asio.hpp"

namespace Server {

/// One caller of the control channel: a JSON object on a line each way, answered in order.
///
/// {"sync":n}, n being the bytes that the game has sent on its newest link, is answered as soon as all of
/// them are dealt with: {"sent":bytes sent to it, "open":whether the link stays so, "stalled":downloads that
/// stand still}. It fails when they don't arrive within ten seconds. With "clock":seconds beside it, the
/// server's time stands there, and from then on requests wait for the next such sync, to be dealt with at its
/// time. When two games play, "second":true means the one that came through the second port. All other
/// commands are the scripts' (core/control.lua).
class Control : public std::enable_shared_from_this<Control> {
 public:
  /// Carries out a command.
  using Command = std::function<std::string(std::string_view)>;
  struct SyncPoint {
    std::uint64_t bytes = 0;
    std::optional<double> clock;
    bool second = false;
  };
  /// The answer to a sync; none when it is too early for one.
  using Sync = std::function<std::optional<std::string>(const SyncPoint&)>;

  Control(asio::ip::tcp::socket socket, Command command, Sync sync);

  void Start() { Read(); }
  /// Looks again whether a sync that waits can be answered.
  void Progress();

 private:
  void Read();
  void Obey(std::string_view line);
  void Answer(std::string text);
  void Wait(const SyncPoint& point);

  asio::ip::tcp::socket socket;
  asio::steady_timer patience;
  const Command command;
  const Sync sync;
  std::string input;
  std::string output;
  std::optional<SyncPoint> awaited;
};

}  // namespace Server
