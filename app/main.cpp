/*
 * Reads the command line as pairs of option and value, sets up the desktop platform and runs one
 * session, either played directly or driven through a remote control. Options take effect as they
 * are read, some on the session's options and others on global settings, so all are read before
 * anything is started. The exit code is 2 for bad arguments, 1 for a standard exception out of the
 * session, and 0 otherwise.
 */
#include <cstdio>
#include <cstdlib>
#include <functional>
#include <map>
#include <memory>
#include <stdexcept>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Unpacking.hpp"
#include "engine/platform/Platform.hpp"

#include "game/boot/GameLoading.hpp"

#include "app/Memory.hpp"
#include "app/RemoteControl.hpp"
#include "app/Session.hpp"

namespace {

constexpr char usage[] =
    "restaurant --package FOLDER --data FOLDER [--width N --height N] [--server PORT]\n"
    "           [--notch UNITS] [--remote N] [--clock SECONDS] [--unseen 1]\n"
    "The game reads the package and writes to the data folder. --server: a game server on this\n"
    "machine in place of the packaged address. --notch: how much of the upper edge the\n"
    "display's cut-out takes. --remote: whoever holds the other end of that file\n"
    "descriptor plays it, at a time of his own that starts at --clock. --unseen: pictures are only\n"
    "unpacked once they are drawn.\n";

}  // namespace

int main(int count, char** words) {
  Session::Options options;
  int remote = -1;
  auto platform = std::make_unique<Engine::DesktopPlatform>();
  const std::map<std::string, std::function<void(const std::string&)>> known{
      {"--package", [&](auto& value) { options.package = value; }},
      {"--data", [&](auto& value) { options.data = value; }},
      {"--width", [&](auto& value) { options.width = std::stoi(value); }},
      {"--height", [&](auto& value) { options.height = std::stoi(value); }},
      {"--server", [&](auto& value) { Control::GameLoading::serverPort = std::stoi(value); }},
      {"--notch", [&](auto& value) { platform->notchHeight = std::stoi(value); }},
      {"--remote", [&](auto& value) { remote = std::stoi(value); }},
      {"--unseen", [](auto& value) { Engine::Unpacking::ahead = value != "1"; }},
      {"--clock", [&](auto& value) { Engine::Clock::Shared().SetWall(std::stoll(value)); }}};
  try {
    // An unknown option makes `at` throw, and a bad number makes `stoi` throw; both are logic
    // errors and end in the usage text. An option without a value meets the null that closes
    // `words` and gets an empty string.
    for (int i = 1; i < count; i += 2) known.at(words[i])(words[i + 1] ? words[i + 1] : "");
    if (options.package.empty() || options.data.empty()) throw std::invalid_argument("folders");
  } catch (const std::logic_error&) {
    std::fputs(usage, stderr);
    return 2;
  }
  if (Engine::Unpacking::ahead) ReserveMemory();
  // `platform` is empty from here on, so the `--notch` handler must not run any more.
  Engine::Platform::Use(std::move(platform));
  try {
    Session session(options);
    if (remote < 0) {
      session.Play();
    } else {
      RemoteControl(session, remote).Run();
    }
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
  }
}
