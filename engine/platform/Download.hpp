#pragma once
#include <memory>
#include <string>

#include "engine/core/Bytes.hpp"

namespace Engine {

/// An HTTP GET request in the background: https with a verified certificate, or plain http from this machine
/// only. Destroying it cancels the request. `co_await UntilDone([&] { return download.Done(); });`
class Download {
 public:
  /// Times are in seconds of the game's real time, without those that the game spends in the background.
  struct Limits {
    double stall = 15;  // without a new byte
    double whole = 1800;
    std::size_t bytes = 256 << 20;
  };
  explicit Download(const std::string& url) : Download(url, Limits()) {}
  Download(const std::string& url, Limits limits);
  Download(const Download&) = delete;
  ~Download();

  /// Must be called once a frame, because it also checks the limits.
  bool Done();
  /// What went wrong, an error status included; empty while under way and after success.
  const std::string& Error() const { return error; }
  /// The server's answer, 0 when there was none.
  int Status() const { return status; }
  std::size_t Received() const;
  /// Complete once it is done without an error.
  const Bytes& Content() const { return content; }

  struct Transfer;

 private:
  void Finish(std::string why);

  std::shared_ptr<Transfer> transfer;
  Limits limits;
  double asked = 0;                // when, by the clock
  double waited = 0, stalled = 0;  // seconds
  std::size_t seen = 0;
  bool done = false;
  int status = 0;
  std::string error;
  Bytes content;
};

/// Whether a plain connection to this host stays on this machine.
bool IsLoopback(const std::string& host);

}  // namespace Engine
