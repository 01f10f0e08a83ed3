/*
 * Starts the local game server from its command line: it reads the options, ties its life to its
 * parent, opens the host, reports the ports and runs. Wrong options end it with 2 and the usage
 * text, a later failure with 1 and a line in the log.
 */
#include <cstdio>
#include <functional>
#include <map>
#include <signal.h>
#include <stdexcept>
#include <string>
#include <sys/prctl.h>
#include <unistd.h>

#include "engine/core/Log.hpp"

#include "server/Host.hpp"

namespace {

constexpr char usage[] =
    "usage: server --players FOLDER [--package FOLDER] [--port N] [--second N] [--http N] [--control N] "
    "[--rules FOLDER]...\n"
    "Runs the local game server until its parent ends. Ports are on loopback; 0, and no port, is any free "
    "one.\n"
    "--control opens the control channel for tests; --second tells another game's links apart there. The "
    "ports stand in one JSON line on standard output.\n";

/// The server is nobody's once the program that started it is gone.
void EndWithParent() {
  // The parent is noted before the death signal is asked for. Had it ended in between, no signal
  // would come, but the process would have another parent by then, and the comparison notices
  // that.
  const pid_t parent = getppid();
  prctl(PR_SET_PDEATHSIG, SIGTERM);
  if (getppid() != parent) raise(SIGTERM);
}

// Text without a number makes stoi throw a logic_error too, so main answers both cases with the
// usage.
int Port(const std::string& text) {
  const int port = std::stoi(text);
  if (port < 0 || port > 65535) throw std::out_of_range("no port");
  return port;
}

Server::Settings Read(int count, char** words) {
  Server::Settings settings;
  const std::map<std::string, std::function<void(const std::string&)>> options{
      {"--players", [&](const auto& value) { settings.players = value; }},
      {"--package", [&](const auto& value) { settings.package = value; }},
      {"--rules", [&](const auto& value) { settings.rules.emplace_back(value); }},
      {"--port", [&](const auto& value) { settings.port = Port(value); }},
      {"--second", [&](const auto& value) { settings.secondPort = Port(value); }},
      {"--http", [&](const auto& value) { settings.httpPort = Port(value); }},
      {"--control", [&](const auto& value) { settings.controlPort = Port(value); }}};
  // Options come in pairs, so a last word without a value is refused, and at() throws for an
  // unknown name. A repeated --rules adds a folder; for the others the last value counts.
  for (int i = 1; i < count; i += 2) {
    if (i + 1 == count) throw std::invalid_argument(words[i]);
    options.at(words[i])(words[i + 1]);
  }
  if (settings.players.empty()) throw std::invalid_argument("--players");
  return settings;
}

}  // namespace

int main(int count, char** words) {
  Server::Settings settings;
  try {
    settings = Read(count, words);
  } catch (const std::logic_error&) {
    std::fputs(usage, stderr);
    return 2;
  }
  EndWithParent();
  try {
    Server::Host host(settings);
    std::printf("{\"port\":%d,\"http\":%d,\"control\":%d}\n", host.Port(), host.HttpPort(),
                host.ControlPort());
    // Output to a pipe is buffered, and Run would keep the line from its reader without this.
    std::fflush(stdout);
    host.Run();
  } catch (const std::exception& error) {
    Engine::Log::Error(error.what());
    return 1;
  }
}
