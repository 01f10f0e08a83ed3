/*
 * Drives SDKManager with a play-time kit that logs its calls and answers account questions only
 * when a test invokes the stored handler. Calls to the kit gather in one string and messages to
 * the game in another; News() returns both as "calls|messages" and empties them, so each
 * expectation covers only what happened since the last. Init has to come before the first answer,
 * because it hands over the handler. The manager is a singleton and keeps its state from test to
 * test.
 */
#include <gtest/gtest.h>

#include "engine/platform/PlayTimeKit.hpp"

#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/network/Net_Define.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {
namespace {

/// Writes down what it is asked, and answers when the test says so.
class ScriptedKit final : public Engine::PlayTimeKit {
 public:
  explicit ScriptedKit(std::string& l) : log(l) {}
  void Init(const Settings& settings, Engine::Delegate<void(int)> handler) override {
    log += "init " + std::to_string(settings.game.size()) + ",";
    answer = std::move(handler);
  }
  void StartUp(const std::string& user) override { log += user + ","; }
  void Logout() override { log += "logout,"; }
  void EnterGame() override { log += "enter,"; }
  void LeaveGame() override { log += "leave,"; }
  // Both payment questions are answered within the call, and 50 is the largest amount that passes.
  void CheckPayLimit(int amount, Engine::Delegate<void(int)> result) override { result(amount <= 50); }
  void SubmitPayResult(int amount, Engine::Delegate<void(bool)> result) override { result(amount <= 50); }

  // Static, so that a test can answer although the kit itself was given away to PlayTimeKit::Use.
  static inline Engine::Delegate<void(int)> answer;

 private:
  std::string& log;
};

class PlayTimeTest : public testing::Test {
 protected:
  PlayTimeTest() {
    Engine::PlayTimeKit::Use(std::make_unique<ScriptedKit>(asked));
    for (const char* key :
         {"UpdateAntiAddiction", "CheckPayLimitSucc", "CheckPayLimitFail", "SubmitPaySucc", "SubmitPayFail"})
      UIFW::MessageCenter::AddMsgListener(
          key, [this, key](const UIFW::Payload&) { heard += std::string(key) + ","; });
    // A new environment for each test keeps the debug flag of one from reaching the next.
    Network::Net_Define::netEnv = std::make_shared<Model::NetEnv>();
  }
  ~PlayTimeTest() override {
    // The listeners hold a pointer to this fixture and must be gone before it is.
    UIFW::MessageCenter::ClearAllMsgListener();
    Network::Net_Define::netEnv.reset();
  }
  /// What the kit was asked since the last time, and what the game heard.
  std::string News() { return std::exchange(asked, {}) + "|" + std::exchange(heard, {}); }

  std::string asked, heard;
  SDKManager& sdk = SDKManager::Instance();
};

TEST_F(PlayTimeTest, AnAccountPlaysWhenTheKitPassesIt) {
  sdk.Init();
  EXPECT_EQ(News(), "init 18,|");
  sdk.StartUpAntiAddiction("ann");
  sdk.StartUpAntiAddiction("ann");  // while the answer is on its way
  EXPECT_EQ(News(), "ann,|");
  // This code lets ann play and is announced. The call after it is announced at once without a
  // question to the kit, which makes two messages and no entry in the log.
  ScriptedKit::answer(500);
  sdk.StartUpAntiAddiction("ann");
  EXPECT_EQ(News(), "|UpdateAntiAddiction,UpdateAntiAddiction,");

  // Nobody plays on another's pass.
  EXPECT_FALSE(sdk.CheckAntiAddiction("bob"));
  sdk.StartUpAntiAddiction("bob");
  EXPECT_EQ(News(), "bob,|");
  // Also a pass, but here the manager tells the kit that the game is entered. The pass now belongs
  // to bob, and ann's is gone.
  ScriptedKit::answer(1095);
  EXPECT_EQ(News(), "enter,|UpdateAntiAddiction,");
  EXPECT_FALSE(sdk.CheckAntiAddiction("ann"));

  // Takes bob's pass away: the kit is told that he leaves, and his next start asks it again.
  ScriptedKit::answer(1000);
  sdk.StartUpAntiAddiction("bob");
  EXPECT_EQ(News(), "leave,bob,|");
  ScriptedKit::answer(9);  // whatever that means, he may try again
  sdk.StartUpAntiAddiction("bob");
  EXPECT_EQ(News(), "bob,|");
  ScriptedKit::answer(9);
  sdk.LogoutAntiAddiction();
  EXPECT_EQ(News(), "logout,|");
}

TEST_F(PlayTimeTest, DebugServersDoWithoutIt) {
  // On a debug server each start is announced at once, for whatever account, and neither Init nor
  // a logout reaches the kit.
  Network::Net_Define::netEnv->isDebug = true;
  sdk.Init();
  sdk.StartUpAntiAddiction("ann");
  sdk.StartUpAntiAddiction("bob");
  sdk.LogoutAntiAddiction();
  EXPECT_EQ(News(), "|UpdateAntiAddiction,UpdateAntiAddiction,");
}

TEST_F(PlayTimeTest, PaymentsHaveALimit) {
  sdk.CheckPayLimit(50);
  sdk.CheckPayLimit(51);
  sdk.SubmitPayResult(50);
  sdk.SubmitPayResult(51);
  EXPECT_EQ(News(), "|CheckPayLimitSucc,CheckPayLimitFail,SubmitPaySucc,SubmitPayFail,");
}

}  // namespace
}  // namespace Control
