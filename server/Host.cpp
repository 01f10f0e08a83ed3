/*
 * Each accepted socket becomes a numbered Link in Open; its frames come back through OnFrame,
 * which finds the message type and passes it to the rules, and these answer by link number through
 * Send. Whenever a link has read or ended, OnRead lets waiting control callers try their sync
 * again. Once a sync has brought a clock, links are deferred, and Follow delivers what they hold
 * at the time it sets.
 */
#include "server/Host.hpp"

#include <fmt/format.h>

#include "engine/core/Log.hpp"

namespace Server {
namespace {

/// How long changes may wait to be written down together.
constexpr std::chrono::seconds keepingDelay{1};

asio::ip::tcp::endpoint Loopback(int port) {
  return {asio::ip::address_v4::loopback(), static_cast<asio::ip::port_type>(port)};
}

std::vector<std::filesystem::path> RuleFolders(const Settings& settings) {
  const std::filesystem::path own = SERVER_RULES;
  std::vector<std::filesystem::path> folders{own / "core", own / "rules"};
  folders.insert(folders.end(), settings.rules.begin(), settings.rules.end());
  return folders;
}

}  // namespace

// The folder lock is the first member and the rules are the last, so the lock is taken before the
// rules exist and released after they are gone.
Host::Host(const Settings& settings)
    : players(settings.players),
      messages(SERVER_SCHEMAS),
      store(settings.package, settings.httpPort, time),
      door{Acceptor(context, Loopback(settings.port))},
      rules({*this, messages, store, time, settings.players, settings.package,
             settings.controlPort.has_value()},
            RuleFolders(settings)) {
  if (settings.secondPort) secondDoor = Door{Acceptor(context, Loopback(*settings.secondPort))};
  if (settings.controlPort) controls.emplace(context, Loopback(*settings.controlPort));
  signals.async_wait([this](asio::error_code error, int) {
    if (!error) Stop();
  });
  AcceptLinks(door);
  if (secondDoor) AcceptLinks(*secondDoor);
  if (controls) AcceptControls();
}

Host::~Host() = default;

void Host::Run() {
  context.run();
  // Changes may still be waiting for the timer of KeepSoon, which can't fire once the context has
  // stopped.
  rules.Keep();
}

void Host::AcceptLinks(Door& door) {
  // Sync also accepts directly on this acceptor and relies on an error, not a block, when nobody
  // is waiting.
  door.acceptor.non_blocking(true);
  door.acceptor.async_accept([this, &door](asio::error_code error, Socket socket) {
    if (!error) Open(door, std::move(socket));
    AcceptLinks(door);
  });
}

void Host::Open(Door& door, Socket socket) {
  const auto link = std::make_shared<Link>(std::move(socket), ++linksSoFar, *this);
  links[link->number] = door.newest = link;
  rules.Opened(link->number, link->address);
  // Before Start, so that a new link delivers nothing ahead of the next clock.
  if (followsClock) link->Defer();
  link->Start();
}

void Host::OnFrame(Link& link, int id, std::string_view body) {
  const Messages::Type* type = messages.Request(id);
  if (!type) return Engine::Log::Warning(fmt::format("link {}: no request has the id {}", link.number, id));
  rules.Received(link.number, *type, body);
  KeepSoon();
}

void Host::OnRead(Link&) {
  std::erase_if(callers, [](const auto& caller) { return caller.expired(); });
  for (const auto& caller : callers) {
    if (const auto control = caller.lock()) control->Progress();
  }
}

void Host::OnEnd(Link& link) {
  links.erase(link.number);
  rules.Closed(link.number);
  OnRead(link);
}

void Host::Send(int link, int id, std::string_view body) {
  const auto found = links.find(link);
  // A link that has ended is no longer in the map, and what is meant for it is dropped.
  if (found != links.end()) found->second->Send(id, body);
}

void Host::CloseLink(int link) {
  const auto found = links.find(link);
  // The copy holds the link in case Finish leads to OnEnd, which erases the map's entry.
  if (found != links.end()) std::shared_ptr(found->second)->Finish();
}

void Host::KeepSoon() {
  // Later changes don't push the timer back: those at 0, 0.3 and 0.9 seconds are all written at 1.
  if (keepsSoon) return;
  keepsSoon = true;
  keeping.expires_after(keepingDelay);
  keeping.async_wait([this](asio::error_code) {
    keepsSoon = false;
    rules.Keep();
  });
}

void Host::AcceptControls() {
  controls->async_accept([this](asio::error_code error, Socket socket) {
    if (!error) {
      const auto control = std::make_shared<Control>(
          std::move(socket), [this](std::string_view command) { return rules.Command(command); },
          [this](const Control::SyncPoint& point) { return Sync(point); });
      callers.push_back(control);
      control->Start();
    }
    AcceptControls();
  });
}

std::optional<std::string> Host::Sync(const Control::SyncPoint& point) {
  // A link that the game has just opened may still wait to be accepted.
  Door& through = point.second && secondDoor ? *secondDoor : door;
  asio::error_code none;
  for (Socket socket = through.acceptor.accept(none); !none; socket = through.acceptor.accept(none))
    Open(through, std::move(socket));
  const auto newest = through.newest;
  // With 500 bytes announced and 300 received, the caller waits. A closed link gets no more, so it
  // is answered at once, as is a door that has had no link.
  if (newest && newest->IsOpen() && newest->BytesReceived() < point.bytes) return std::nullopt;
  // Comes before the answer is put together, since delivering can change the bytes sent and
  // whether the link stays open.
  if (point.clock) Follow(*point.clock);
  return fmt::format(R"({{"sent":{},"open":{},"stalled":{}}})", newest ? newest->BytesSent() : 0,
                     newest && newest->StaysOpen(), store.CountStalled());
}

/// What the games sent meanwhile is dealt with at this time.
void Host::Follow(double clock) {
  followsClock = true;
  time.Hold(clock);
  // Runs over a copy, because a delivery may end a link and OnEnd then erases it from links.
  for (const auto& [number, link] : std::map(links)) {
    link->Defer();
    link->Deliver();
  }
}

}  // namespace Server
