#pragma once
#include <condition_variable>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <thread>

#include "server/Time.hpp"

namespace httplib {
class Server;
struct Request;
struct Response;
}  // namespace httplib

namespace Server {

/// The download store: the files of a package over HTTP, each under a signed address that runs out.
///
/// An object's name is the channel, "Android" and the file's path, joined by "/". Every channel has the same
/// files. Only names that were found in the folder when it was published exist, so no name leads out of it.
class Store {
 public:
  using Path = std::filesystem::path;
  enum class Fault { None, Refused, Stalled, CutShort, WrongBytes };

  /// Serves on loopback, on any free port when it is 0. An empty folder's store has no files.
  Store(const Path& package, int port, const Time& time);
  ~Store();

  int Port() const { return port; }
  /// Where the object can be fetched for the next minutes; none when there is no such object.
  std::optional<std::string> Address(std::string_view object) const;

  /// Offers a second version: the files of another package take the place of those of the same name.
  void Publish(const Path& package);
  /// Offers a second version made of single files and a new file list.
  void Publish(const std::map<std::string, Path>& files, const std::string& version);
  /// Back to the first version.
  void Withdraw();

  /// What goes wrong with a file from now on. A stalled download goes on once its fault is lifted.
  void Break(const std::string& file, Fault fault);
  int CountStalled() const;

 private:
  /// What is on offer: where each file lies, and the file list when it isn't one of them.
  struct Offer {
    std::map<std::string, Path, std::less<>> files;
    std::string list;
  };

  void Serve(const httplib::Request& request, httplib::Response& response);
  void Serve(const std::string& file, std::string content, httplib::Response& response);
  void WaitWhileStalled(const std::string& file);
  std::string Sign(std::string_view path, std::string_view expires) const;
  bool Has(const std::string& file) const;
  std::optional<std::string> Read(const std::string& file) const;
  Fault FaultOf(const std::string& file) const;

  const Time& time;
  const std::string key;
  const Offer first;
  mutable std::mutex mutex;
  std::condition_variable faultsChanged;
  Offer offer;
  std::map<std::string, Fault> faults;
  int stalled = 0;
  bool closing = false;

  std::unique_ptr<httplib::Server> http;
  int port = 0;
  std::thread thread;
};

}  // namespace Server
