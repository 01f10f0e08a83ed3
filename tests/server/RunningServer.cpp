/*
 * Runs a real server inside the test's process, on a thread of its own and in a temporary folder.
 * SetUp lays out rules, store files and tables before Start, which makes the host, runs it and
 * opens the control channel that Command talks through. End and Start may follow each other within
 * a test, and the folder carries the players over.
 */
#include "tests/server/RunningServer.hpp"

#include "engine/core/Files.hpp"

#include "tools/pack/BundleWriter.hpp"

using Engine::Files::Write;

void RunningServer::SetUp() {
  Write(folder / "rules" / "test.lua", Rules());
  Write(
      folder / "package" / "Android" / "VerifyFile.txt",
      R"({"version":"1.0.0","length":"8","files":[{"file":"textures/icon.ab","md5":"","fileLength":8,"url":""}]})");
  // The eight bytes that VerifyFile.txt gives as its length.
  Write(folder / "package" / "Android" / "textures" / "icon.ab", "old icon");
  Write(folder / "package" / "NetEnv", "not for the store");
  Pack::BundleWriter tables("luafiles/luafiles.ab");
  tables.Add("luaData.lua.txt", Engine::BundleFormat::Kind::Text, Tables());
  Write(folder / "package" / "Android" / "luafiles" / "luafiles.ab", tables.Finish());
  Start();
}

void RunningServer::Start() {
  host = std::make_unique<Server::Host>(Server::Settings{.players = folder / "players",
                                                         .package = folder / "package",
                                                         .rules = {folder / "rules"},
                                                         .controlPort = 0});
  thread = std::thread([this] { host->Run(); });
  control = std::make_unique<asio::ip::tcp::iostream>("127.0.0.1", std::to_string(host->ControlPort()));
  control->rdbuf()->socket().set_option(asio::ip::tcp::no_delay(true));
  // Each start sets the clock to the same second, on which expected timestamps rest.
  Command(R"({"clock":1700000000})");
}

void RunningServer::End() {
  // A test may have ended the server itself before TearDown does.
  if (!host) return;
  host->Stop();
  // The thread uses the host, so it has to finish before the host goes.
  thread.join();
  host.reset();
}

// One line out, one line back: the JSON must not hold a line break.
std::string RunningServer::Command(const std::string& json) {
  *control << json << std::endl;
  std::string answer;
  std::getline(*control, answer);
  return answer;
}

std::unique_ptr<Game> RunningServer::Play(const std::string& account) {
  auto game = std::make_unique<Game>(host->Port());
  const std::string who = R"({"Account":")" + account + R"(","Passwd":"secret","Server":1})";
  // Ask waits for each reply, so the account exists before the login, and the login is done before
  // the name is set.
  game->Ask(100, "C2S_Register", R"({"Account":")" + account + R"(","Passwd":"secret"})");
  game->Ask(101, "C2S_Login", who);
  game->Ask(112, "C2S_SetPlayerName",
            R"({"account":")" + account + R"(","name":"N )" + account + R"(","sid":1})");
  return game;
}
