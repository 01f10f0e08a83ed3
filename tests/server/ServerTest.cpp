/*
 * Tests the server from outside: through game links, its HTTP store, its control channel and the
 * files it leaves. Many tests log in a player with Play, send requests and compare replies word
 * for word, including messages the server pushes after a reply, which must be read in turn.
 * Starting the server again over the same folder shows what was kept. The clock moves on command,
 * so expiries are tested without waiting. The last test runs the program itself as a process.
 */
#include <gtest/gtest.h>
#include <httplib.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <thread>

#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"

#include "tests/fixtures/Places.hpp"
#include "tests/fixtures/RunningServer.hpp"

namespace {

using Engine::Files::Read;
using Engine::Files::Write;

class ServerTest : public RunningServer {
 protected:
  std::string Tables() const override {
    return "misc_confname_length={value={12}} item7={id=7} "
           "pay3={id=3,price=6,award=60,fisrt_charge_award=60,charge_award=0}";
  }
  // Gives C2S_PickupGold a rule with a limit of 100, so the tests can tell accepted amounts from
  // refused ones. The second rule answers with a field its message lacks, which has to reach the
  // game as a refusal.
  std::string Rules() const override {
    return R"(
Answer("C2S_PickupGold", function(message, player)
  player.gold = player.gold + Amount(message.GoldNum, 100)
  return {Result = 1}
end)
Answer("C2S_DROP_GOLD", function() return {Result = 1} end)  -- it has no such field
)";
  }
};

const Game::Message refused{"S2C_PickupGold", R"({"Result":2})"};
const Game::Message pickedUp{"S2C_PickupGold", R"({"Result":1})"};
const Game::Message thrownOut{"S2C_RemoteLogin", R"({"ExceptionType":1})"};

TEST_F(ServerTest, AccountsAndNames) {
  struct Case {
    const char* request;
    const char* json;
    std::string reply;
  };
  // Left without its closing brace, because the login's reply goes on with two more fields.
  const std::string welcome =
      R"({"Result":1,"Pid":10001,"Level":1,"Timestamp":1700000000,"MonthCardMap":"{}")";
  // The order matters: each request meets what the earlier ones left. Login gives Pid 0 until anna
  // has a player, then 10001; "Anna" is taken on server 2 too, and a second player on server 1 is
  // refused. The name with U+200B looks like Anna but counts as none.
  const Case cases[] = {
      {"C2S_Register", R"({"Account":"anna","Passwd":"secret"})", R"({"Result":1})"},
      {"C2S_Register", R"({"Account":"anna","Passwd":"other"})", R"({"Result":2})"},
      {"C2S_Register", R"({"Account":"../anna","Passwd":"secret"})", R"({"Result":3})"},
      {"C2S_Register", R"({"Account":null,"Passwd":null})", R"({"Result":3})"},
      {"C2S_PreLogin", R"({"Account":"anna","Passwd":"secret","ServerId":1})", R"({"result":1})"},
      {"C2S_PreLogin", R"({"Account":"anna","Passwd":"wrong","ServerId":1})", R"({"result":2,"langid":105})"},
      {"C2S_PreLogin", R"({"Account":"bert","Passwd":"secret","ServerId":1})",
       R"({"result":2,"langid":104})"},
      {"C2S_SetPlayerName", R"({"account":"anna","name":"Anna","sid":1})",
       R"({"Result":2,"msg":"not logged in"})"},
      {"C2S_Login", R"({"Account":"anna","Passwd":"wrong","Server":1})",
       R"({"Result":2,"msg":"wrong password"})"},
      {"C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":9})",
       R"({"Result":2,"msg":"no such server"})"},
      {"C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})",
       R"({"Result":1,"Pid":0,"Timestamp":1700000000})"},
      {"C2S_SetPlayerName", R"({"account":"bert","name":"Anna","sid":1})",
       R"({"Result":2,"msg":"not logged in"})"},
      {"C2S_SetPlayerName", R"({"account":"anna","name":"Anna","sid":1})", welcome + "}"},
      {"C2S_SetPlayerName", "{\"account\":\"anna\",\"name\":\"Anna\u200b\",\"sid\":2}",
       R"({"Result":2,"msg":"no name"})"},
      {"C2S_SetPlayerName", R"({"account":"anna","name":"Anna","sid":2})",
       R"({"Result":2,"msg":"the name is taken"})"},
      {"C2S_SetPlayerName", R"({"account":"anna","name":"Bert","sid":1})",
       R"({"Result":2,"msg":"no player can be made there"})"},
      {"C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})",
       welcome + R"(,"isFinishSurvey":0,"totalOnlineTime":0})"},
      {"C2S_Ping", R"({"Ping":""})", R"({"Pong":""})"},
  };
  Game game(host->Port());
  for (const Case& one : cases) {
    EXPECT_EQ(game.Ask(one.request, one.json).json, one.reply) << one.request << one.json;
  }
}

TEST_F(ServerTest, ARulesChangesLastAndTheGameHearsOfThem) {
  auto game = Play("anna");
  EXPECT_EQ(game->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":60})"), pickedUp);
  // Pushed behind the reply: 5000 at the start and 60 picked up.
  EXPECT_EQ(game->Receive(),
            (Game::Message{"S2C_RefreshTitleInfo", R"({"Gold":5060,"Exp":0,"Diamond":200,"CardExp":500})"}));
  EXPECT_EQ(game->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":101})"), refused);
  EXPECT_EQ(game->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":-5})"), refused);
  EXPECT_EQ(game->Ask("C2S_DROP_GOLD", R"({"pid":10001})"),
            (Game::Message{"S2C_DROP_GOLD", R"({"result":2})"}));
  End();
  Start();
  Game later(host->Port());
  later.Ask("C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})");
  later.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})");
  // 5060 + 1 also shows that the refused 101 and -5 changed nothing.
  EXPECT_EQ(later.Receive(),
            (Game::Message{"S2C_RefreshTitleInfo", R"({"Gold":5061,"Exp":0,"Diamond":200,"CardExp":500})"}));
}

TEST_F(ServerTest, OnlyOneForTestsGrantsItemsAndPayments) {
  constexpr const char* grant = R"({"Pid":10001,"PropID":7,"Num":3})";
  constexpr const char* payment = R"({"Pid":10001,"PayId":3})";
  auto game = Play("anna");
  EXPECT_EQ(game->Ask("C2S_GrantProp", grant), (Game::Message{"S2C_GrantProp", R"({"Result":1})"}));
  Game::Message reply = game->Ask("C2S_PayNotice", payment);
  // Stops at an empty name as well, so a closed link can't keep it looping.
  while (reply.name == "S2C_RefreshTitleInfo" || reply.name == "S2C_PayPropFall")
    reply = game->Receive();  // the new totals, and what was bought
  EXPECT_EQ(reply, (Game::Message{"S2C_PayNotice", R"({"Result":1})"}));
  End();
  Start(false);
  Game later(host->Port());
  later.Ask("C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})");
  EXPECT_EQ(later.Ask("C2S_GrantProp", grant), (Game::Message{"S2C_GrantProp", R"({"Result":2})"}));
  EXPECT_EQ(later.Ask("C2S_PayNotice", payment), (Game::Message{"S2C_PayNotice", R"({"Result":2})"}));
}

TEST_F(ServerTest, NoOtherServerWritesOverItsPlayers) {
  // The running host holds the folder; once End has destroyed it, another may take it.
  EXPECT_THROW(Server::Host({.players = folder / "players"}), std::runtime_error);
  End();
  EXPECT_NO_THROW(Server::Host({.players = folder / "players"}));
}

TEST_F(ServerTest, ALoginThrowsOutTheOlderLink) {
  auto first = Play("anna");
  Game second(host->Port());
  EXPECT_EQ(second.Ask("C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})").name, "S2C_Login");
  // The news comes unasked on the older link, which stays open but may no longer act for the
  // player.
  EXPECT_EQ(first->Receive(), thrownOut);
  EXPECT_EQ(first->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused);
  // A logout from the displaced link closes that link and must leave the newer session alone.
  first->Send("C2S_LogOut", R"({"pid":10001})");
  EXPECT_EQ(first->Receive().name, "");
  EXPECT_EQ(second.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), pickedUp);
}

TEST_F(ServerTest, APlayerGoesOnAfterALostLink) {
  struct Case {
    const char* what;
    const char* between;
    const Game::Message& reply;
  };
  // A new link may go on without a login for about a minute: 59 seconds pass, 61 don't. A login in
  // between ends that claim at once.
  const Case cases[] = {{"in time", R"({"advance":59})", pickedUp},
                        {"too late", R"({"advance":61})", refused},
                        {"taken by somebody else", R"({"login":"anna"})", refused}};
  auto game = Play("anna");
  for (const Case& one : cases) {
    EXPECT_EQ(Command(R"({"drop":10001})"), "{}");
    EXPECT_EQ(game->Receive().name, "");
    Command(one.between);
    Game next(host->Port());
    EXPECT_EQ(next.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), one.reply) << one.what;
    game = std::make_unique<Game>(host->Port());
    game->Ask("C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})");
  }
  // A logout gives up the player at once; no minute of grace follows.
  game->Send("C2S_LogOut", R"({"pid":10001})");
  EXPECT_EQ(game->Receive().name, "");
  Game next(host->Port());
  EXPECT_EQ(next.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused) << "after a logout";
}

TEST_F(ServerTest, AnotherPlayerIsNobodysToUse) {
  auto anna = Play("anna");
  auto bert = Play("bert");
  EXPECT_EQ(bert->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused);
  anna->Close();
  // A player whose link is lost may be taken up again, but not by a link that has logged in as
  // somebody else.
  EXPECT_EQ(bert->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused);
}

TEST_F(ServerTest, FramesMayBeCutAnywhere) {
  Game game(host->Port());
  const std::string ping = Frame(10000, "");
  const std::string list = Frame(113, "");
  const std::string both = ping + list;
  // Two empty frames make eight bytes, so the cuts run from 1 to 7 and fall inside either header
  // and, at 4, between the frames.
  for (std::size_t cut = 1; cut < both.size(); ++cut) {
    game.SendBytes(both.substr(0, cut));
    // Waits until the server has dealt with the first piece; otherwise both might arrive in one
    // read.
    Command(R"({"sync":)" + std::to_string(game.bytesSent) + "}");
    game.SendBytes(both.substr(cut));
    EXPECT_EQ(game.Receive().name, "S2C_Pong") << cut;
    EXPECT_EQ(game.Receive().name, "S2C_ServerList") << cut;
  }
}

TEST_F(ServerTest, BadFramesDisturbNobodyElse) {
  static std::vector<std::string> lines;
  lines.clear();
  Engine::Log::SetSink([](Engine::Log::Level level, std::string_view text) {
    if (level != Engine::Log::Level::Info) lines.emplace_back(text);
  });
  // Connected first, so that the other game is link 2 in the messages.
  Game other(host->Port());
  Game game(host->Port());
  // An unknown id and an unreadable body cost their own frame alone: the link still answers the
  // ping after them.
  game.SendBytes(Frame(4711, "abc"));
  game.SendBytes(Frame(101, "\xff\xff\xff"));
  EXPECT_EQ(game.Ask("C2S_Ping", "{}").name, "S2C_Pong");
  // The size bytes fb ff are -5 as a signed 16-bit number. Where the next frame begins can't be
  // told after that, so the link has to go. The length 4 is given because a string made from the
  // literal alone would end before its zero byte.
  game.SendBytes(std::string("\xfb\xff\x01\x00", 4));
  EXPECT_EQ(game.Receive().name, "");
  EXPECT_EQ(other.Ask("C2S_Ping", "{}").name, "S2C_Pong");
  Engine::Log::SetSink(nullptr);
  const std::vector<std::string> expected{"link 2: no request has the id 4711",
                                          "link 2: 3 bytes that are no C2S_Login",
                                          "link 2: a frame of -5 bytes; closed"};
  EXPECT_EQ(lines, expected);
}

TEST_F(ServerTest, PlayersAreKeptSafely) {
  Play("anna");
  Play("bert");
  const std::string text = Read(folder / "players" / "anna.lua").value();
  EXPECT_EQ(text.find("secret"), std::string::npos);
  End();
  // What a write leaves that was cut off, and a file that something else has damaged.
  Write(folder / "players" / "anna.lua.new", text.substr(0, 40));
  Write(folder / "players" / "bert.lua", "return {");
  Start();
  Game game(host->Port());
  // The cut-off anna.lua.new must not stand in the way of the whole anna.lua.
  EXPECT_EQ(game.Ask("C2S_PreLogin", R"({"Account":"anna","Passwd":"secret","ServerId":1})").json,
            R"({"result":1})");
  // 105 is the answer for a wrong password, not the 104 for an unknown account: bert stays known
  // though his file can't be used, and so can't be registered anew.
  EXPECT_EQ(game.Ask("C2S_PreLogin", R"({"Account":"bert","Passwd":"secret","ServerId":1})").json,
            R"({"result":2,"langid":105})");
  EXPECT_EQ(game.Ask("C2S_Register", R"({"Account":"bert","Passwd":"new"})").json, R"({"Result":2})");
  End();
  // Left as it was, so whatever it still holds isn't lost.
  EXPECT_EQ(Read(folder / "players" / "bert.lua"), "return {");
}

TEST_F(ServerTest, AMisspeltPlayerIsSetAside) {
  Play("anna");
  Play("bert");
  End();
  const std::string text = Read(folder / "players" / "bert.lua").value();
  for (const char* word : {"gold", "players", "name", "pid", "return"}) {
    std::string misspelt = text;
    misspelt.replace(misspelt.find(word), 1, "x");
    Write(folder / "players" / "bert.lua", misspelt);
    static std::string lines;
    lines.clear();
    Engine::Log::SetSink([](Engine::Log::Level, std::string_view line) { lines += line; });
    // The log is caught during the start alone, so that is when the file has to be found
    // unreadable.
    Start();
    Engine::Log::SetSink(nullptr);
    EXPECT_NE(lines.find("bert.lua can't be read"), lines.npos) << word << ": " << lines;
    Game game(host->Port());
    EXPECT_EQ(game.Ask("C2S_PreLogin", R"({"Account":"anna","Passwd":"secret","ServerId":1})").json,
              R"({"result":1})");
    End();
    EXPECT_EQ(Read(folder / "players" / "bert.lua"), misspelt);
  }
}

TEST_F(ServerTest, WhatWasConfirmedSurvivesTheServersDeath) {
  namespace fs = std::filesystem;
  auto game = Play("anna");
  game->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":60})");
  // Copied while the server runs, right after its reply: this is the disk a sudden death would
  // leave. Whatever End still writes goes to the original folder, which the copy then replaces.
  fs::copy(folder / "players", folder / "left", fs::copy_options::recursive);
  End();
  fs::remove_all(folder / "players");
  fs::rename(folder / "left", folder / "players");
  // 5000 + 60 + 1 is 5061 after the first start and one more, 5062, after the second, which shows
  // that recovered changes aren't applied twice.
  for (const int start : {1, 2}) {
    Start();
    Game later(host->Port());
    later.Ask("C2S_Login", R"({"Account":"anna","Passwd":"secret","Server":1})");
    later.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})");
    EXPECT_EQ(later.Receive().json.substr(0, 12), R"({"Gold":506)" + std::to_string(start));
    End();
  }
  EXPECT_FALSE(fs::exists(folder / "players" / "anna.newest"));
}

TEST_F(ServerTest, AGameThatPlayedBeforeARestartLogsInAgain) {
  Play("anna");
  End();
  Start();
  Game game(host->Port());
  EXPECT_EQ(game.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused);
  // ExceptionType 2 follows the first refusal; the next request is refused without it, or the ping
  // would not get S2C_Pong at once.
  EXPECT_EQ(game.Receive(), (Game::Message{"S2C_RemoteLogin", R"({"ExceptionType":2})"}));
  EXPECT_EQ(game.Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})"), refused);
  EXPECT_EQ(game.Ask("C2S_Ping", "{}").name, "S2C_Pong");
}

// Fetches files in two steps: it asks for a signed address over a game link, then gets that
// address over HTTP.
class StoreTest : public ServerTest {
 protected:
  /// The signed address without its host; empty when the server gives none.
  std::string Address(const std::string& object) {
    Game game(host->Port());
    const std::string json = game.Ask("C2S_GetPackUrl", R"({"ObjName":")" + object + R"("})").json;
    const std::string start = "http://127.0.0.1:" + std::to_string(host->HttpPort());
    const std::size_t at = json.find(start);
    if (at == std::string::npos) return "";
    return json.substr(at + start.size(), json.find('"', at) - at - start.size());
  }
  httplib::Result Get(const std::string& address) {
    httplib::Client client("127.0.0.1", host->HttpPort());
    return client.Get(address);
  }
  std::string Fetch(const std::string& object) {
    const auto result = Get(Address(object));
    return result ? std::to_string(result->status) + " " + result->body : "failed";
  }
};

TEST_F(StoreTest, AddressesAreSignedAndRunOut) {
  const std::string icon = "local/Android/textures/icon.ab";
  const std::string address = Address(icon);
  EXPECT_EQ(Get(address)->body, "old icon");
  EXPECT_EQ(Get("/" + icon)->status, 403);
  std::string other = address;
  // The signature covers the path: swapping the 16 characters of textures/icon.ab for another file
  // that exists makes it void.
  EXPECT_EQ(Get(other.replace(other.find("textures/icon.ab"), 16, "VerifyFile.txt"))->status, 403);
  // 601 seconds on, the address that worked above has run out.
  Command(R"({"advance":601})");
  EXPECT_EQ(Get(address)->status, 403);
  // None of these gets an address. NetEnv does exist beside the Android folder, so it is the place
  // that rules it out; the others climb out of the folder, are absolute, missing, a folder or
  // empty.
  for (const char* object : {"local/Android/../NetEnv", "local/Android/../../players/anna.lua",
                             "local/NetEnv", "/etc/passwd", "local/Android/none", "local/Android/", ""}) {
    EXPECT_EQ(Address(object), "") << object;
  }
}

TEST_F(StoreTest, ASecondVersionComesAndGoes) {
  const std::string list = "local/Android/VerifyFile.txt", icon = "local/Android/textures/icon.ab";
  const std::string before = Fetch(list);
  Write(folder / "new.ab", "new icon!");
  // Replaces one file and the version; the list has to follow with 9 bytes for "new icon!" and its
  // MD5.
  EXPECT_EQ(Command(R"({"publish":{"textures/icon.ab":")" + (folder / "new.ab").string() +
                    R"("},"version":"1.0.1"})"),
            "{}");
  EXPECT_EQ(Fetch(icon), "200 new icon!");
  EXPECT_EQ(Fetch(list), R"(200 {"version":"1.0.1","length":"9","files":[{"file":"textures/icon.ab",)"
                         R"("md5":"00efcc6d4bd418df237a00ae5ee83f71","fileLength":9,"url":""}]})");
  Command(R"({"withdraw":true})");
  EXPECT_EQ(Fetch(icon), "200 old icon");
  EXPECT_EQ(Fetch(list), before);

  Write(folder / "second" / "Android" / "textures" / "icon.ab", "second icon");
  Command(R"({"publish":")" + (folder / "second").string() + R"("})");
  EXPECT_EQ(Fetch(icon), "200 second icon");
}

TEST_F(StoreTest, DownloadsGoWrongAsOrdered) {
  const std::string icon = "local/Android/textures/icon.ab";
  const auto breakIt = [&](const std::string& fault) {
    EXPECT_EQ(Command(R"({"break":"textures/icon.ab","fault":")" + fault + R"("})"), "{}");
  };
  breakIt("refuse");
  EXPECT_EQ(Fetch(icon).substr(0, 3), "503");
  breakIt("cut");
  // A download cut short gives the client no result at all, unlike a refusal, which has a status.
  EXPECT_EQ(Fetch(icon), "failed");
  breakIt("corrupt");
  // Corruption keeps status and length, so the content alone gives it away. Both fetches meet it,
  // as a fault lasts until the next break.
  EXPECT_EQ(Fetch(icon).size(), std::string("200 old icon").size());
  EXPECT_NE(Fetch(icon), "200 old icon");
  breakIt("stall");
  std::string stalled;
  // The fetch blocks while it is stalled and so needs its own thread. Polling the stalled count
  // makes sure that the fault is lifted once the download hangs, not before.
  std::thread download([&] { stalled = Fetch(icon); });
  while (Command(R"({"sync":0})").find(R"("stalled":1)") == std::string::npos) std::this_thread::yield();
  breakIt("none");
  download.join();
  EXPECT_EQ(stalled, "200 old icon");
}

TEST_F(ServerTest, RepliesFailAndWaitAsOrdered) {
  auto game = Play("anna");
  Command(R"({"fail":"S2C_PickupGold","fields":{"Result":7}})");
  EXPECT_EQ(game->Ask("C2S_PickupGold", R"({"Pid":10001,"GoldNum":1})").json, R"({"Result":7})");
  Command(R"({"hold":"S2C_PickupGold"})");
  game->Send("C2S_PickupGold", R"({"Pid":10001,"GoldNum":5})");
  // 5000 + 5: the request that was made to fail left no gold behind, and its fault applied to one
  // reply. The totals and the pong pass while the reply is held.
  EXPECT_EQ(game->Receive().json, R"({"Gold":5005,"Exp":0,"Diamond":200,"CardExp":500})");
  EXPECT_EQ(game->Ask("C2S_Ping", "{}").name, "S2C_Pong");
  Command(R"({"release":"S2C_PickupGold"})");
  EXPECT_EQ(game->Receive(), pickedUp);
  Command(R"({"push":"S2C_RemoteLogin","message":{"ExceptionType":4}})");
  EXPECT_EQ(game->Receive().json, R"({"ExceptionType":4})");
  EXPECT_NE(Command(R"({"push":"S2C_RemoteLogin","message":{"Exception":4}})").find("no field Exception"),
            std::string::npos);
  EXPECT_EQ(Command("{}"), R"({"error":"there is no such command"})");

  const std::string log = Command(R"({"log":1})");
  EXPECT_EQ(log.find("secret"), std::string::npos);
  EXPECT_NE(log.find(R"("GoldNum":5)"), std::string::npos);
  EXPECT_NE(log.find(R"("name":"C2S_PickupGold")"), std::string::npos);
}

TEST_F(ServerTest, ASyncAnswersWhenEverythingIsDealtWith) {
  EXPECT_EQ(Command(R"({"sync":0})"), R"({"sent":0,"open":false,"stalled":0})");
  Game game(host->Port());
  for (int i = 0; i < 1000; ++i) {
    game.Send("C2S_Ping", "{}");
    // Asked before Receive reads the pong: the answer must wait until the ping is dealt with and
    // its reply is counted, to the byte. A thousand rounds give a race the chance to show.
    const std::string answer = Command(R"({"sync":)" + std::to_string(game.bytesSent) + "}");
    game.Receive();
    ASSERT_EQ(answer, R"({"sent":)" + std::to_string(game.bytesReceived) + R"(,"open":true,"stalled":0})");
  }
  Command(R"({"sync":0,"clock":1700000050})");
  EXPECT_EQ(Command(R"({"log":1})").find("1700000050"), std::string::npos);
  game.Send("C2S_Ping", "{}");
  // The ping sent before this sync is logged with 1700000060, not 1700000050: a request takes the
  // clock of the sync that follows it.
  Command(R"({"sync":)" + std::to_string(game.bytesSent) + R"(,"clock":1700000060})");
  game.Receive();
  const std::string log = Command(R"({"log":1})");
  EXPECT_EQ(log.find("1700000050"), std::string::npos) << "it waits for the time of the next sync";
  EXPECT_NE(log.find("1700000060"), std::string::npos);
  Command(R"({"drop":true})");
  // So many bytes never come; since the link is closed, the sync has to answer all the same.
  EXPECT_EQ(Command(R"({"sync":1000000})").find(R"("open":false)") == std::string::npos, false);

  Game leaving(host->Port());
  leaving.Send("C2S_Ping", "{}");
  leaving.Send("C2S_LogOut", R"({"pid":10001})");
  const std::string last =
      Command(R"({"sync":)" + std::to_string(leaving.bytesSent) + R"(,"clock":1700000060})");
  EXPECT_NE(last.find(R"("open":false)"), std::string::npos) << "it closes behind the reply: " << last;
}

/// The program itself, started by another process of the test's own.
TEST(ServerProgram, SaysItsPortsAndEndsWithItsParent) {
  const TemporaryFolder folder;
  int output[2];
  ASSERT_EQ(pipe(output), 0);
  const pid_t test = getpid();
  const pid_t parent = fork();
  // The process between test and server exists to be killed. It dies with the test through
  // PR_SET_PDEATHSIG, and the getppid check covers a test that ended before the signal was set.
  if (parent == 0) {
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    if (getppid() != test) _exit(1);
    if (fork() == 0) {
      dup2(output[1], STDOUT_FILENO);
      close(output[0]);
      close(output[1]);
      execl(Places::serverProgram.c_str(), "server", "--players", folder.path.c_str(), nullptr);
      _exit(1);
    }
    pause();
    _exit(0);
  }
  // The read at the end can see the end of the pipe only if the test keeps no writing end itself.
  close(output[1]);
  char line[200] = {};
  ASSERT_GT(read(output[0], line, sizeof line - 1), 0);
  int port = 0, http = 0, control = -1;
  EXPECT_EQ(sscanf(line, R"({"port":%d,"http":%d,"control":%d})", &port, &http, &control), 3) << line;
  EXPECT_EQ(control, 0);
  Game game(port);
  EXPECT_EQ(game.Ask("C2S_Ping", "{}").name, "S2C_Pong");
  // SIGKILL leaves the parent no chance to stop the server, which has to end by itself.
  kill(parent, SIGKILL);
  waitpid(parent, nullptr, 0);
  EXPECT_EQ(game.Receive().name, "");
  // A result of 0 means that the last writing end is closed, and so that the server process is
  // gone.
  EXPECT_EQ(read(output[0], line, sizeof line), 0) << "it still runs";
  close(output[0]);
}

}  // namespace
