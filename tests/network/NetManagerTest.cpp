#include <gtest/gtest.h>
#include <thread>

#include "engine/core/Busy.hpp"
#include "engine/core/Bytes.hpp"
#include "engine/core/Clock.hpp"
#include "engine/platform/Asio.hpp"

#include "game/model/Player.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Premises.hpp"
#include "game/ui/Listeners.hpp"

namespace Network {
namespace {

using asio::ip::tcp;
using Engine::Clock;

/// Plays the server on loopback, and writes down what the game hears. Bodies are texts as they stand.
class LinkTest : public testing::Test {
 protected:
  LinkTest() {
    Clock::Shared().Reset();
    NetManager::ClearAllMsgListener();
    NetManager::msgEvent.Clear();
    NetManager::isUsePing = false;
    NetManager::protobufConfig = std::make_shared<ProtobufConfig>();
    NetManager::protobufEncode = [](const std::string&, const std::string& text) {
      return Engine::AsBytes(text);
    };
    NetManager::protobufDecode = [](const std::string& name, const std::vector<std::uint8_t>& body) {
      if (name == "S2C_Login") throw std::runtime_error("on purpose");
      return std::string(Engine::AsText(body));
    };
    NetManager::msgEvent.Add([this](std::int32_t id, const std::string& text) {
      heard += std::to_string(id) + (text.empty() ? "" : ":" + text) + " ";
    });
  }
  ~LinkTest() override {
    NetManager::Close();
    NetManager::msgEvent.Clear();
    NetManager::DisposeProtobuf();
  }

  void Connect() {
    NetManager::Connect("127.0.0.1", acceptor.local_endpoint().port());
    peer = acceptor.accept();
    WaitFor([] { return !Engine::Busy::Any(); });
    EXPECT_TRUE(NetManager::CheckSendMsg());
    EXPECT_EQ(Hear(), "10002 ");
  }
  void Push(std::string_view bytes) { asio::write(peer, asio::buffer(bytes)); }
  std::string Read(std::size_t size) {
    std::string bytes(size, 0);
    asio::read(peer, asio::buffer(bytes));
    return bytes;
  }
  template <class F>
  static void WaitFor(F&& condition) {
    for (int i = 0; i < 5000 && !condition(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    EXPECT_TRUE(condition());
  }
  static void WaitForBytes(std::int64_t count) {
    WaitFor([count] { return NetManager::BytesReceived() == count; });
  }
  /// In a step of so many seconds.
  std::string Hear(double seconds = Clock::step) {
    Clock::Shared().Advance(seconds);
    NetManager::Update();
    return std::exchange(heard, {});
  }

  asio::io_context context;
  tcp::acceptor acceptor{context, tcp::endpoint(asio::ip::address_v4::loopback(), 0)};
  tcp::socket peer{context};
  std::string heard;
};

std::string Frame(int id, std::string_view body) {
  const auto size = static_cast<int>(body.size());
  std::string frame;
  for (int number : {size, size >> 8, id, id >> 8}) frame += static_cast<char>(number);
  return frame += body;
}

TEST_F(LinkTest, FramesMayBeCutAnywhere) {
  Connect();
  // id 10000 with an empty body, id 203 with "abc" and again with "d", and id 2034 with 300 bytes
  const std::string stream =
      std::string("\0\0\x10\x27\3\0\xCB\0abc\1\0\xCB\0d\x2C\1\xF2\7", 20) + std::string(300, 'x');
  const std::string told = "10000 203:abc 203:d 2034:" + std::string(300, 'x') + " ";
  peer.set_option(tcp::no_delay(true));
  const auto size = static_cast<std::int64_t>(stream.size());
  for (std::size_t cut = 0; cut <= 24; ++cut) {
    Push(stream.substr(0, cut));
    std::this_thread::sleep_for(std::chrono::milliseconds(2));
    Push(stream.substr(cut));
    WaitForBytes(static_cast<std::int64_t>(cut + 1) * size);
    EXPECT_EQ(Hear(), told) << "cut at " << cut;
  }
}

TEST_F(LinkTest, TheLargestFramePassesBothWays) {
  Connect();
  const std::string largest(32767, 'x');
  for (std::size_t at = 0; at < 32771; at += 1460) Push(Frame(203, largest).substr(at, 1460));
  WaitForBytes(32771);
  EXPECT_EQ(Hear(), "203:" + largest + " ");
  NetManager::Send(118, largest);
  NetManager::Send(118, "b");
  EXPECT_THROW(NetManager::Send(118, largest + "x"), std::length_error);
  EXPECT_THROW(NetManager::Send(99, ""), std::out_of_range);
  EXPECT_EQ(Read(32776), Frame(118, largest) + Frame(118, "b"));
  EXPECT_EQ(NetManager::BytesSent(), 32776);
}

TEST_F(LinkTest, EachLossIsToldOnce) {
  const struct {
    const char* how;
    std::function<void()> lose;
    const char* told;
  } cases[] = {
      {"closed by the server", [&] { peer.close(); }, "10003 "},
      {"reset",
       [&] {
         peer.set_option(asio::socket_base::linger(true, 0));
         peer.close();
       },
       "10003 "},
      {"negative length", [&] { Push(Frame(203, "a") + "\xFF\xFF\1\1"); }, "203:a 10003 "},
      {"closed by the game", [&] { NetManager::Close(); }, ""},
  };
  for (auto& c : cases) {
    Connect();
    c.lose();
    WaitFor([] { return !NetManager::CheckSendMsg(); });
    NetManager::Send(118, "dropped");
    std::string told;
    WaitFor([&] { return (told += Hear()).size() >= std::strlen(c.told); });
    EXPECT_EQ(told + Hear(), c.told) << c.how;
    EXPECT_EQ(NetManager::BytesSent(), 0) << c.how;
  }
}

TEST_F(LinkTest, AnOldSocketTouchesNothing) {
  Connect();
  tcp::socket old = std::move(peer);
  asio::write(old, asio::buffer(Frame(203, "old")));
  WaitForBytes(7);
  NetManager::Reconnection("127.0.0.1", acceptor.local_endpoint().port());
  asio::error_code ignored;
  asio::write(old, asio::buffer(Frame(203, "late")), ignored);
  old.close();
  peer = acceptor.accept();
  Push(Frame(203, "new"));
  WaitForBytes(7);
  EXPECT_EQ(Hear(), "10002 203:new ");
  EXPECT_TRUE(NetManager::CheckSendMsg());
}

TEST_F(LinkTest, ConnectingEndsInAnAnswerOrATimeOut) {
  const int port = acceptor.local_endpoint().port();
  acceptor.close();
  NetManager::Connect("127.0.0.1", port);
  NetManager::Send(118, "not yet");
  WaitFor([] { return !Engine::Busy::Any(); });
  EXPECT_EQ(Hear(), "10003 ");

  // A full queue of callers leaves the next one without an answer.
  tcp::acceptor deaf(context, tcp::endpoint(asio::ip::address_v4::loopback(), 0));
  deaf.listen(0);
  tcp::socket waiting(context);
  waiting.connect(deaf.local_endpoint());
  NetManager::Connect("localhost", deaf.local_endpoint().port());
  NetManager::Connect("localhost", 1);
  Clock::Shared().Skip(9.9);
  EXPECT_EQ(Hear(), "");
  EXPECT_TRUE(Engine::Busy::Any());
  Clock::Shared().Skip(0.2);
  EXPECT_EQ(Hear() + Hear(), "10003 ");
  WaitFor([] { return !Engine::Busy::Any(); });
}

TEST_F(LinkTest, ClosingWhileItConnectsLeavesNoLink) {
  acceptor.non_blocking(true);
  for (int i = 0; i < 100; ++i) {
    NetManager::Connect("localhost", acceptor.local_endpoint().port());
    std::this_thread::sleep_for(std::chrono::microseconds(5 * i));
    NetManager::Close();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    asio::error_code none;
    for (peer = acceptor.accept(none); !none; peer = acceptor.accept(none)) {
      peer.non_blocking(true);
      WaitFor([this] {
        asio::error_code state;
        char byte;
        peer.read_some(asio::buffer(&byte, 1), state);
        return state != asio::error::would_block;
      });
    }
  }
}

TEST_F(LinkTest, TakesTenIdsAFrame) {
  Connect();
  std::string all, told;
  for (int id = 2040; all.size() < 250; ++id)
    if (NetManager::protobufConfig->protobufS2C.contains(id)) all += Frame(id, "a") + Frame(id, "b");
  Push(all);
  WaitForBytes(250);
  std::vector<std::ptrdiff_t> counts;
  for (int i = 0; i < 4; ++i) {
    const std::string now = Hear();
    counts.push_back(std::count(now.begin(), now.end(), ' '));
    told += now;
  }
  EXPECT_EQ(counts, (std::vector<std::ptrdiff_t>{20, 20, 10, 0}));
  EXPECT_TRUE(told.starts_with("2040:a 2040:b 2041:a "));
}

TEST_F(LinkTest, AFailureEndsOnlyItsOwnListener) {
  Connect();
  std::string order;
  const NetManager::MsgListener first = [&](const std::string&) { order += "1"; };
  const NetManager::MsgListener failing = [&](const std::string&) {
    order += "!";
    throw std::runtime_error("on purpose");
  };
  for (auto& listener : {first, failing, first}) NetManager::AddMsgListener(203, listener);
  Push(Frame(201, "can't be decoded") + Frame(9, "unknown") + Frame(203, "a"));
  WaitForBytes(36);
  EXPECT_EQ(Hear(), "203:a ");
  NetManager::RemoveMsgListener(203, first);
  Push(Frame(203, "b"));
  WaitForBytes(41);
  EXPECT_EQ(Hear(), "203:b ");
  EXPECT_EQ(order, "1!11!");
}

TEST_F(LinkTest, PingsAndGivesUpWithoutAPong) {
  Connect();
  const auto pass = [](int seconds) {
    for (int i = 0; i < 60 * seconds; ++i) Clock::Shared().Advance();
  };
  pass(121);
  Hear();
  NetManager::isUsePing = true;
  pass(29);
  Hear();
  EXPECT_EQ(NetManager::BytesSent(), 0);
  pass(2);
  Hear();
  const std::string ping = Read(15);
  EXPECT_EQ(ping, Frame(10000, "{\"Ping\":\"\"}").substr(0, 15));
  Push(Frame(10000, ""));
  WaitForBytes(4);
  EXPECT_EQ(Hear(), "10000 ");
  pass(119);
  Hear();
  EXPECT_TRUE(NetManager::CheckSendMsg());
  pass(2);
  EXPECT_EQ(Hear() + Hear() + Hear(), "10003 ");
}

/// What a reply answers, as its listener learns it: the partner asked about, and whether a form of its own
/// asked.
TEST_F(LinkTest, RepliesKnowTheirRequests) {
  constexpr int request = Net_Define::ID_C2S_CARD_LV_UP, reply = Net_Define::ID_S2C_CARD_LV_UP;
  Engine::Object form;
  std::string told;
  NetManager::AddMsgListener(reply, [&](const std::string&) {
    const auto asked = Requests::Answered<C2S_CardLvUp>();
    told += asked ? std::to_string(asked->CardId) : "-";
    told += Requests::IsAnswerTo(form) ? "! " : " ";
  });
  const auto answer = [&](int count) {
    const auto before = NetManager::BytesReceived();
    for (int i = 0; i < count; ++i) Push(Frame(reply, ""));
    WaitForBytes(before + 4 * count);
    Hear();
    return std::exchange(told, {});
  };

  Connect();
  Requests::Send(C2S_CardLvUp{.CardId = 7}, &form);
  NetManager::Send(request, R"({"CardId":8})");  // as scripts do
  Requests::Send(C2S_CardAdvUp{.CardID = 9});
  Requests::Send(C2S_CardLvUp{.CardId = 10});
  EXPECT_TRUE(Requests::IsUnderWay(request));
  EXPECT_EQ(answer(4), "7! 8 10 - ");
  EXPECT_FALSE(Requests::IsUnderWay(request));
  EXPECT_FALSE(Requests::SendOnce(C2S_CardAdvUp{.CardID = 9}));
  EXPECT_TRUE(Requests::SendOnce(C2S_CardAdvUp{.CardID = 10})) << "another partner";
  Hear(29);
  EXPECT_FALSE(Requests::SendOnce(C2S_CardAdvUp{.CardID = 10})) << "late isn't lost";

  // What a lost link took with it is never answered, and what it didn't take was never asked.
  Requests::Send(C2S_CardLvUp{.CardId = 11});
  NetManager::Close();
  EXPECT_FALSE(Requests::IsUnderWay(request));
  Requests::Send(C2S_CardLvUp{.CardId = 12});
  Connect();
  Requests::Send(C2S_CardLvUp{.CardId = 13});
  EXPECT_EQ(answer(2), "13 - ");

  // Some kinds share their reply.
  Requests::Send(C2S_DUNGEON_SKILL_EDIT{});
  NetManager::AddMsgListener(Net_Define::ID_S2C_SKILL_EDIT, [](const std::string&) {
    EXPECT_FALSE(Requests::Answered<C2S_SkillEdit>());
    EXPECT_TRUE(Requests::Answered<C2S_DUNGEON_SKILL_EDIT>());
  });
  Push(Frame(Net_Define::ID_S2C_SKILL_EDIT, ""));
  WaitForBytes(12);
  Hear();

  // Passwords aren't kept.
  Requests::Send(C2S_Login{.Passwd = "secret"});
  EXPECT_EQ(Engine::DumpClass("Network.Requests").find("secret"), std::string::npos);
}

/// Replies that answer several requests, or tell about any player, reach whom they concern.
TEST_F(LinkTest, AmbiguousRepliesReachWhoAsked) {
  constexpr int me = 5, opponent = 9;
  Model::Player().Pid = me;
  Engine::Object form;
  std::string told;
  const auto tell = [&](const char* who) { return [&told, who](const std::string&) { told += who; }; };
  UIFW::Listeners listeners;
  listeners.HearAnswer<C2S_UserSkillSort>(tell("mine "));
  listeners.HearAnswer<C2S_UserSkillSort>(tell("asked "), &form);
  listeners.HearAnswer<C2S_DUNGEON_SKILLS>(tell("tonight's "));
  Connect();
  Requests::Send(C2S_UserSkillSort{me});
  Requests::Send(C2S_UserSkillSort{opponent}, &form);
  Requests::Send(C2S_DUNGEON_SKILLS{me});
  Requests::Send(C2S_UserSkillSort{opponent});
  for (int i = 0; i < 5; ++i) Push(Frame(Net_Define::ID_S2C_USER_SKILL_SORT, ""));
  WaitForBytes(20);
  Hear();
  EXPECT_EQ(told, "mine asked tonight's ");
}

/// The shop asked about is what the reply itself names, whatever was never answered or comes twice.
TEST_F(LinkTest, MissingAndRepeatedRepliesShiftNothing) {
  constexpr int reply = Net_Define::ID_S2C_SHOP_UPGRADE;
  std::string told;
  NetManager::AddMsgListener(reply, [&](const std::string&) {
    const auto asked = Requests::Answered<C2S_ShopUpgrade>();
    told += asked ? std::to_string(asked->ShopPid) : "-";
  });
  const auto answer = [&](int id, const std::string& text) {
    const auto before = NetManager::BytesReceived();
    Push(Frame(id, text));
    WaitForBytes(before + 4 + static_cast<std::int64_t>(text.size()));
    Hear();
    return std::exchange(told, {});
  };
  const auto ask = [](int shop) { return Requests::SendOnce(C2S_ShopUpgrade{.Pid = 5, .ShopPid = shop}); };
  const std::string good = R"({"Result":1})";

  Connect();
  ask(1), ask(2), ask(3);
  EXPECT_EQ(answer(reply, R"({"Result":1,"ShopPid":2})"), "2");
  EXPECT_EQ(answer(reply, R"({"Result":1,"ShopPid":2})"), "") << "it came twice";
  EXPECT_EQ(answer(reply, good), "1") << "in their order, where it says nothing";
  EXPECT_EQ(answer(reply, good), "3");
  EXPECT_EQ(answer(reply, good), "") << "it came twice";
  EXPECT_EQ(answer(reply, R"({"Result":2})"), "-") << "nobody asked, but it is news";

  ask(1);  // never answered, while the server deals with what comes later
  Requests::Send(C2S_CardLvUp{});
  answer(Net_Define::ID_S2C_CARD_LV_UP, good);
  Hear(11);
  ask(2);
  EXPECT_EQ(answer(reply, good), "2");

  // What is never answered ends the link, and the next one only after twice the time.
  for (const int patience : {30, 60}) {
    ask(1);
    Clock::Shared().Skip(600);  // away
    EXPECT_EQ(Hear(patience == 30 ? 18 : 59), "") << patience;
    Hear(2);
    EXPECT_EQ(Hear(), "10003 ") << patience;
    Connect();
    EXPECT_TRUE(Requests::TakeCutOff());
    EXPECT_TRUE(ask(1));
    EXPECT_EQ(answer(patience == 30 ? 9999 : reply, good), patience == 30 ? "" : "1");
  }
}

}  // namespace
}  // namespace Network
