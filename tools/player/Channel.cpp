/*
 * Carries lines of text over a stream socket, to a child process or to a server on a loopback
 * port. Start and Connect open a channel; Ask sends one line and lets ReadLine wait for the
 * answer, keeping what came after the newline for the next call. A channel owns its descriptor and
 * its child. Moving hands both over, and Close gives both up, so the destructor may call it again
 * without harm.
 */
#include "tools/player/Channel.hpp"

#include <arpa/inet.h>
#include <cerrno>
#include <cstring>
#include <netinet/tcp.h>
#include <poll.h>
#include <signal.h>
#include <stdexcept>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>
#include <utility>

namespace {

constexpr int patience = 60'000;  // milliseconds

[[noreturn]] void Fail(const std::string& what) {
  throw std::runtime_error(what + ": " + std::strerror(errno));
}

// Runs in the forked child and never returns. The arguments are a copy, because the placeholder is
// replaced in place and argv points into the strings.
void Become(std::vector<std::string> arguments, int remote, bool lines) {
  // The kernel sends SIGTERM when the parent dies, so the program isn't left behind.
  prctl(PR_SET_PDEATHSIG, SIGTERM);
  std::vector<char*> argv;
  for (auto& argument : arguments) {
    if (argument == "{remote}") argument = std::to_string(remote);
    argv.push_back(argument.data());
  }
  argv.push_back(nullptr);
  if (lines) dup2(remote, STDOUT_FILENO);
  execv(argv[0], argv.data());
  // Reached only if execv fails; _exit leaves the parent's copied buffers and exit handlers alone.
  _exit(127);
}

}  // namespace

Channel Channel::Start(const std::vector<std::string>& arguments) {
  int ends[2];
  if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends)) Fail("no socket pair");
  bool asked = false;
  for (auto& argument : arguments) asked |= argument == "{remote}";
  pid_t child = fork();
  if (child < 0) Fail("can't start " + arguments.at(0));
  // dup drops the close-on-exec flag, so this one copy survives execv.
  if (child == 0) Become(arguments, dup(ends[1]), !asked);
  // With this copy left open, the end of the child would never show as end of file.
  close(ends[1]);
  return {ends[0], child, !asked};
}

Channel Channel::Connect(int port) {
  int fd = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  sockaddr_in to{};
  to.sin_family = AF_INET;
  to.sin_port = htons(static_cast<std::uint16_t>(port));
  to.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  if (connect(fd, reinterpret_cast<sockaddr*>(&to), sizeof to))
    Fail("can't reach port " + std::to_string(port));
  int on = 1;
  setsockopt(fd, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  return {fd, -1, false};
}

int Channel::Reserve() {
  const int fd = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  const int on = 1;
  setsockopt(fd, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
  setsockopt(fd, SOL_SOCKET, SO_REUSEPORT, &on, sizeof on);
  sockaddr_in at{};
  at.sin_family = AF_INET;
  at.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  socklen_t size = sizeof at;
  auto* address = reinterpret_cast<sockaddr*>(&at);
  // The port in the address is 0, so bind picks a free one and getsockname writes it back.
  if (bind(fd, address, size) || getsockname(fd, address, &size)) Fail("no free port");
  return ntohs(at.sin_port);  // it never listens, and stays open
}

Channel::Channel(Channel&& other) noexcept
    : fd(std::exchange(other.fd, -1)),
      child(std::exchange(other.child, -1)),
      hasToBeTold(other.hasToBeTold),
      waiting(std::move(other.waiting)) {}

std::string Channel::ReadLine() {
  for (;;) {
    // Lines already here go first: "a\nb\n" in one read answers two calls.
    if (auto end = waiting.find('\n'); end != waiting.npos) {
      std::string line = waiting.substr(0, end);
      waiting.erase(0, end + 1);
      return line;
    }
    pollfd ready{fd, POLLIN, 0};
    // The minute starts anew with each piece that arrives.
    if (poll(&ready, 1, patience) == 0) throw std::runtime_error("no answer for a minute");
    char bytes[65536];
    ssize_t n = read(fd, bytes, sizeof bytes);
    if (n <= 0) throw std::runtime_error("the other side is gone");
    waiting.append(bytes, static_cast<std::size_t>(n));
  }
}

std::string Channel::Ask(const std::string& line) {
  std::string all = line + "\n";
  for (std::size_t sent = 0; sent < all.size();) {
    // send may take only a part, hence the loop; the flag turns a SIGPIPE into an error.
    ssize_t n = send(fd, all.data() + sent, all.size() - sent, MSG_NOSIGNAL);
    if (n <= 0) throw std::runtime_error("the other side is gone");
    sent += static_cast<std::size_t>(n);
  }
  return ReadLine();
}

int Channel::Close() {
  // Closing comes first, since a child that reads the channel may end by itself on seeing it.
  if (fd >= 0) close(std::exchange(fd, -1));
  if (child < 0) return -1;
  pid_t ending = std::exchange(child, -1);
  int status = 0;
  // Milliseconds before SIGTERM; it must be a multiple of the 10 ms step to be met exactly. After
  // ten seconds SIGKILL follows.
  const int polite = hasToBeTold ? 0 : 2'000;
  for (int waited = 0; waited < 10'000; waited += 10) {
    if (waitpid(ending, &status, WNOHANG) == ending) return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    if (waited == polite) kill(ending, SIGTERM);
    usleep(10'000);
  }
  kill(ending, SIGKILL);
  waitpid(ending, &status, 0);
  return -1;
}

int Channel::Wait() {
  int status = 0;
  // The child is forgotten here, so a later Close won't signal it.
  waitpid(std::exchange(child, -1), &status, 0);
  return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
}
