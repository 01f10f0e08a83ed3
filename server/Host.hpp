#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/platform/Asio.hpp"

#include "server/Control.hpp"
#include "server/FolderLock.hpp"
#include "server/Link.hpp"
#include "server/Messages.hpp"
#include "server/Rules.hpp"
#include "server/Store.hpp"
#include "server/Time.hpp"

namespace Server {

/// How a server is set up. A port of 0 is any free one.
struct Settings {
  std::filesystem::path players;
  /// The package whose files the download store offers; none without one.
  std::filesystem::path package;
  /// Folders of further rules.
  std::vector<std::filesystem::path> rules;
  int port = 0;
  int httpPort = 0;
  /// For the second game of a test, so that the two can be told apart.
  std::optional<int> secondPort;
  /// The control channel is for tests; without a port there is none.
  std::optional<int> controlPort;
};

/// The local game server, on loopback only: takes the games' links, hands their messages to the rules, and
/// runs the download store and the control channel beside them. Everything but the downloads happens on one
/// thread.
class Host final : public LinkOwner, public RulesHost {
 public:
  explicit Host(const Settings& settings);
  ~Host();

  int Port() const { return door.acceptor.local_endpoint().port(); }
  int HttpPort() const { return store.Port(); }
  /// 0 without a control channel.
  int ControlPort() const { return controls ? controls->local_endpoint().port() : 0; }

  /// Returns after Stop, a termination signal or an interrupt, with everything written down.
  void Run();
  /// For any thread.
  void Stop() { context.stop(); }

 private:
  using Socket = asio::ip::tcp::socket;
  using Acceptor = asio::ip::tcp::acceptor;

  void OnFrame(Link& link, int id, std::string_view body) override;
  void OnRead(Link& link) override;
  void OnEnd(Link& link) override;
  void Send(int link, int id, std::string_view body) override;
  void CloseLink(int link) override;

  struct Door {
    Acceptor acceptor;
    std::shared_ptr<Link> newest = nullptr;
  };
  void AcceptLinks(Door& door);
  void AcceptControls();
  void Open(Door& door, Socket socket);
  std::optional<std::string> Sync(const Control::SyncPoint& point);
  void Follow(double clock);
  void KeepSoon();

  const FolderLock players;
  asio::io_context context{1};
  asio::signal_set signals{context, SIGTERM, SIGINT, SIGHUP};
  asio::steady_timer keeping{context};
  bool keepsSoon = false;
  bool followsClock = false;  // of the control channel
  Time time;
  Messages messages;
  Store store;
  Door door;
  std::optional<Door> secondDoor;
  std::optional<Acceptor> controls;
  std::map<int, std::shared_ptr<Link>> links;
  int linksSoFar = 0;
  std::vector<std::weak_ptr<Control>> callers;
  Rules rules;
};

}  // namespace Server
