#pragma once
#include <string>
#include <sys/types.h>
#include <vector>

/// A line of text each way with another process: a child on a socket pair, or a server on a loopback port.
class Channel {
 public:
  /// Starts a program. `{remote}` in its arguments becomes the number of its end of the channel;
  /// without one, the lines come from the program's standard output and nothing can be asked.
  static Channel Start(const std::vector<std::string>& arguments);
  static Channel Connect(int port);
  /// Keeps a free port from other programs for as long as this one runs; a server may still use it, again and
  /// again.
  static int Reserve();
  Channel(Channel&& other) noexcept;
  ~Channel() { Close(); }

  /// Throws when the other side is gone, or says nothing for a minute.
  std::string ReadLine();
  std::string Ask(const std::string& line);
  /// Ends the child, politely at first. Its exit code, or -1.
  int Close();
  /// Until the child ends by itself.
  int Wait();

 private:
  Channel(int f, pid_t c, bool m) : fd(f), child(c), hasToBeTold(m) {}
  int fd = -1;
  pid_t child = -1;
  bool hasToBeTold = false;  // it doesn't notice that the channel is closed
  std::string waiting;       // read, but not asked for yet
};
