/*
 * Plays the tutorial from Lua tables, with the test in the place of the overlay. GuideManager puts
 * a step on the BlackBoard once the step's form is in front; End() takes it off and sends the
 * message on which the manager moves on. Finished groups are reported through SendFinishGuide,
 * which a Lua function replaces to collect their ids in "told". Begin() loads the tables before it
 * starts the manager, and a form opened afterwards brings up the first step. The last tests call
 * the helpers directly.
 */
#include "engine/core/Clock.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/hud/TaskHelper.hpp"
#include "game/city/tutorial/GuideData.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/MainTaskData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IGuide.hpp"
#include "game/model/rows/IMainTask.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Global::BlackBoard;
using Global::SysDefine;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

/// The steps are played by the test: no overlay takes them.
class TutorialTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    GuideManager::ResetData();  // one from before this suite knows a script environment that has ended
    Lua("told = '' hotfix(native.Network.Net_Helps, 'SendFinishGuide', function(id) told = told .. id .. ' ' "
        "end)");
  }
  void TearDown() override {
    // Runs before SmallGame's own TearDown, while the script environment can still be used.
    Lua("hotfix(native.Network.Net_Helps, 'SendFinishGuide', nil)");
    PlayerKernalData::ResetPlayerData();
    BlackBoard::ResetData();
    SmallGame::TearDown();
    GuideManager::ResetData();
  }
  static void Lua(const std::string& chunk) { LuaFW::LuaHelper::GetInstance().DoString(chunk, "test"); }
  static void Begin(const std::string& tables) {
    Lua(tables);
    // Tests reuse names such as guide11, so rows read from earlier tables must not be served
    // again.
    LuaFW::LuaHelper::GetInstance().GetLuaEnv()->RefreshRows();
    GuideManager::Instance().InitManager();
  }
  static void Open(const std::string& form) { UIFW::UIManager::GetInstance().ShowUIForm_(form); }
  /// The step on show; 0 for none.
  static int Shown() {
    const auto& guide = BlackBoard::Instance().guide;
    return guide ? guide->staticData->id : 0;
  }
  /// What the overlay says at its end.
  static void End(const char* how) {
    // The board is emptied before the message goes out. Its listeners may put the next step there
    // during the call, and clearing it afterwards would lose that step.
    const auto guide = std::exchange(BlackBoard::Instance().guide, nullptr);
    // With the overlay still listed as open, the step's own form wouldn't count as the one in
    // front.
    std::erase(UIFW::UI_Define::lisOpenedUIForm, SysDefine::UI_PRE_GUIDE_UIFORM);
    MessageCenter::SendMessage(how, std::make_shared<UIFW::KeyValuesUpdate>(nullptr, guide));
  }
  static std::string Told() {
    return LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Globals().Get<std::string>("told");
  }
};

// Group 2 waits for group 1, and group 3 waits for group 2 and has no steps. Step 13 belongs to
// form N2, the others to N1. Step 12 carries the finish mark, so group 1 is reported before its
// last step.
constexpr const char* threeGroups = R"(
  guide_groupIds = { 'g1', 'g2', 'g3' }
  g1 = { id = 1, type = 2, guides = { 11, 12, 13 }, condition = {} }
  g2 = { id = 2, type = 2, guides = { 21, 22 }, condition = { { 3, 1 } } }
  g3 = { id = 3, type = 2, guides = {}, condition = { { 3, 2 } } }
  for _, id in ipairs { 11, 12, 13, 21, 22 } do _G['guide' .. id] = { id = id, form = id == 13 and 'N2' or 'N1', finish = id == 12 and 1 or 0 } end
)";

TEST_F(TutorialTest, AGroupIsShownStepByStepAndToldOnce) {
  Begin(threeGroups);
  EXPECT_EQ(Shown(), 0) << "its form isn't in front";
  // The group has begun, although its step can't be shown yet.
  EXPECT_TRUE(GuideManager::Instance().CheckExecutingGuide());
  Open("N1");
  EXPECT_EQ(Shown(), 11);
  End(SysDefine::MSG_GUIDE_FINISH);
  EXPECT_EQ(Shown(), 12);
  EXPECT_EQ(Told(), "");
  End(SysDefine::MSG_GUIDE_FINISH);
  EXPECT_EQ(Told(), "1 ") << "the second step is as good as the end";
  EXPECT_EQ(Shown(), 0);
  Open("N2");
  EXPECT_EQ(Shown(), 13);
  // N1 comes to the front before step 13 ends, so that the first step of group 2 can appear at
  // once. The end of step 13 doesn't report group 1 a second time.
  Open("N1");
  End(SysDefine::MSG_GUIDE_FINISH);
  EXPECT_EQ(Told(), "1 ");
  EXPECT_TRUE(PlayerKernalData::GetInstance().GuideGroupMap.contains(1));
  EXPECT_EQ(Shown(), 21) << "the next group waited for this one";
}

TEST_F(TutorialTest, ASkippedGroupIsOverAndTimeGoesOn) {
  // Group 1 counts as done from the start, so the tutorial begins with group 2.
  PlayerKernalData::GetInstance().GuideGroupMap[1] = true;
  Begin(threeGroups);
  Open("N1");
  EXPECT_EQ(Shown(), 21);
  // Stands for a step that has stopped the time. A skip must set it going again.
  Engine::Clock::Shared().SetScale(0);
  // Ends the group at step 21; step 22 is never shown. That fulfils the condition of group 3,
  // which is reported in the same call.
  End(SysDefine::MSG_GUIDE_GROUP_SKIP);
  EXPECT_EQ(Engine::Clock::Shared().Scale(), 1);
  EXPECT_EQ(Shown(), 0);
  EXPECT_EQ(Told(), "2 3 ") << "a group without steps ends as soon as it begins";
  EXPECT_FALSE(GuideManager::Instance().CheckExecutingGuide());
}

TEST_F(TutorialTest, OfTwoGroupsTheSecondWaitsForItsOwnNews) {
  Begin(R"(
    function7 = { id = 7, jump_to = 'N1' }
    guide_groupIds = { 'g1', 'g2' }
    g1 = { id = 1, type = 2, guides = { 11 }, condition = { { 1, 7 } } }
    g2 = { id = 2, type = 2, guides = { 21 }, condition = { { 1, 7 } } }
    guide11, guide21 = { id = 11, form = 'N1' }, { id = 21, form = 'N1' }
  )");
  Open("N1");
  EXPECT_EQ(Shown(), 11);
  End(SysDefine::MSG_GUIDE_FINISH);
  EXPECT_EQ(Told(), "1 ");
  // The condition of group 2 already holds, but it concerns a form and is looked at only when news
  // about forms arrives. A group that waits for another group begins without such news.
  EXPECT_EQ(Shown(), 0) << "no form has opened or closed since";
  MessageCenter::SendMessage(SysDefine::MSG_CLOSE_UIFORM);
  EXPECT_EQ(Shown(), 21);
}

TEST_F(TutorialTest, WhoeverLogsInAgainIsTaughtOnlyTheRest) {
  Begin(threeGroups);
  Open("N2");
  // A second start while step 11 waits must replace the first one. The single "1 " below shows
  // that the group isn't run twice.
  GuideManager::Instance().InitManager();  // the first step still waited for its form
  Open("N1");
  EXPECT_EQ(Shown(), 11);
  End(SysDefine::MSG_GUIDE_GROUP_SKIP);
  EXPECT_EQ(Told(), "1 ");
  EXPECT_EQ(Shown(), 21);
}

/// Who left the game in the middle of a lesson, or was quicker than the next one, is taught what comes after
/// it.
TEST_F(TutorialTest, WhatThePlayerHasDoneIsNotTaught) {
  auto& player = PlayerKernalData::GetInstance();
  player.MainTask = std::make_shared<Model::MainTaskData>();
  player.MainTask->staticData = std::make_shared<Model::IMainTask>(Model::IMainTask{.id = 5});
  player.MainTask->state = Model::MainTaskState::ToReceive;
  // Task 5 is ready to be received. Group 1 wanted task 4 in that state and group 2 wanted task 5
  // unfinished; both moments have passed, so they are reported without being shown. Group 3 fits
  // exactly. Group 4 concerns task 6, which is still ahead, so it isn't reported.
  Begin(R"(
    guide_groupIds = { 'g1', 'g2', 'g3', 'g4' }
    g1 = { id = 1, type = 2, guides = { 11 }, condition = { { 5, 4 } } }
    g2 = { id = 2, type = 2, guides = { 11 }, condition = { { 3, 1 }, { 4, 5 } } }
    g3 = { id = 3, type = 2, guides = { 21 }, condition = { { 3, 2 }, { 5, 5 } } }
    g4 = { id = 4, type = 2, guides = { 11 }, condition = { { 3, 2 }, { 4, 6 } } }
    guide11, guide21 = { id = 11, form = 'N1' }, { id = 21, form = 'N1' }
  )");
  Open("N1");
  EXPECT_EQ(Told(), "1 2 ");
  EXPECT_EQ(Shown(), 21);
}

/// Its screens are gone. Only what the player has done meanwhile isn't taught again.
TEST_F(TutorialTest, WhatALostLinkInterruptsBeginsAgain) {
  auto& player = PlayerKernalData::GetInstance();
  player.MainTask = std::make_shared<Model::MainTaskData>();
  player.MainTask->staticData = std::make_shared<Model::IMainTask>(Model::IMainTask{.id = 5});
  // The same course for three types of group. Type 1 is checked only by what is reported and by
  // what follows it, not by its steps.
  for (const int type : {1, 2, 3}) {
    SCOPED_TRACE(type);
    Lua("told = ''");
    Begin("function7 = { id = 7, jump_to = 'N1' } guide_groupIds = { 'g1', 'g2' } g1 = { id = 1, type = " +
          std::to_string(type) + R"(, guides = { 11, 12 }, condition = { { 1, 7 }, { 2, 5 } } }
      g2 = { id = 2, type = 2, guides = { 21 }, condition = { { 3, 1 } } }
      guide11, guide12, guide21 = { id = 11, form = 'N1' }, { id = 12, form = 'N2' }, { id = 21, form = 'N1' }
    )");
    Open("N1");
    if (type > 1) {
      EXPECT_EQ(Shown(), 11);
      End(SysDefine::MSG_GUIDE_FINISH);  // the next step waits for N2
    }
    UIFW::UIManager::GetInstance().CloseUIForms("N1");
    // The interrupted group is neither reported nor under way. When N1 opens again it starts from
    // step 11, although that step had been finished before.
    GuideManager::Instance().BeginAgain();
    EXPECT_EQ(Told(), "");
    EXPECT_FALSE(GuideManager::Instance().CheckExecutingGuide());
    Open("N1");
    if (type > 1) {
      EXPECT_EQ(Shown(), 11);
    }
    UIFW::UIManager::GetInstance().CloseUIForms(SysDefine::UI_PRE_GUIDE_UIFORM);
    // Group 1 wanted task 5. With task 6 its moment has passed, so it is reported instead of
    // repeated, and group 2 follows.
    player.MainTask->staticData->id = 6;
    GuideManager::Instance().BeginAgain();
    EXPECT_EQ(Told(), "1 ");
    EXPECT_EQ(Shown(), 21) << "what comes after it";
    // Puts task, finished groups, form and board back for the next type.
    player.MainTask->staticData->id = 5;
    player.GuideGroupMap.clear();
    UIFW::UIManager::GetInstance().CloseUIForms("N1");
    BlackBoard::ResetData();
  }
}

TEST_F(TutorialTest, GroupsBeginByFormsTasksAndOtherGroups) {
  Lua("function7 = { id = 7, jump_to = 'N1' }");
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  auto& player = PlayerKernalData::GetInstance();
  player.GuideGroupMap[4] = true;
  player.MainTask = std::make_shared<Model::MainTaskData>();
  player.MainTask->staticData = std::make_shared<Model::IMainTask>(Model::IMainTask{.id = 5});
  Open("N1");
  struct Case {
    std::vector<std::int32_t> condition;
    Model::MainTaskState task;
    bool holds;
  };
  using State = Model::MainTaskState;
  // The first number is the kind and the second an id. Kind 1 wants the form of a function open, 2
  // the current main task, 3 a finished group, 4 a task not yet complete and 5 a task ready to be
  // received. Function 8 has no row and doesn't hold, while the unknown kind 9 does.
  for (const auto& [condition, task, holds] : {Case{{1, 7}, State::NotComplete, true},
                                               {{1, 8}, State::NotComplete, false},
                                               {{2, 5}, State::ToReceive, true},
                                               {{2, 6}, State::ToReceive, false},
                                               {{3, 4}, State::NotComplete, true},
                                               {{3, 5}, State::NotComplete, false},
                                               {{4, 5}, State::NotComplete, true},
                                               {{4, 5}, State::ToReceive, false},
                                               {{5, 5}, State::ToReceive, true},
                                               {{5, 5}, State::NotComplete, false},
                                               {{9, 1}, State::NotComplete, true}}) {
    player.MainTask->state = task;
    EXPECT_EQ(GuideHelper::CheckBeginCondition(lua, condition), holds) << condition[0] << " " << condition[1];
  }
}

TEST_F(TutorialTest, TargetsAreFoundByNamesAndNumbers) {
  Open("N1");
  auto& form = UIFW::UIManager::GetInstance().GetBaseUIForm("N1")->GetNode();
  auto& items = Engine::Node::Create("Items", &Engine::Node::Create("Panel", &form));
  // The three icons share a name, so the name of the parent tells which one was found.
  for (const char* name : {"a", "b", "c"}) Engine::Node::Create("Icon", &Engine::Node::Create(name, &items));
  struct Case {
    std::string path, parent;
  };
  // A number after the colon picks a child by its place, counted from 0, and the name before it is
  // ignored: "Item:2" is c. Brackets demand a child but return the node itself, so "b[Icon]" is b,
  // whose parent is Items. A bare "Icon" finds the first one, under a. A place out of range, a
  // place that isn't a number or an empty part finds nothing.
  for (const auto& [path, parent] : {Case{"Panel|Items|Item:2|Icon", "c"},
                                     {"Icon", "a"},
                                     {"Items|b|Icon", "b"},
                                     {"Items|b[Icon]", "Items"},
                                     {"Items|b[Lamp]", ""},
                                     {"Items|x:3|Icon", ""},
                                     {"Items|x:-1|Icon", ""},
                                     {"Items|x:one", ""},
                                     {"Items|", ""},
                                     {"", ""}}) {
    const auto target = GuideHelper::FindGuideTarget("N1", path);
    EXPECT_EQ(target ? target->Parent()->name : "", parent) << path;
  }
  EXPECT_FALSE(GuideHelper::FindGuideTarget("N2", "Icon")) << "never opened";
}

TEST(TaskTest, ARankIsReachedFromBelow) {
  // Type 302 is met once the value has risen to the goal, so 4 of 5 isn't enough. Type 803 runs
  // the other way, like a rank: 3 meets a goal of 5 and 6 doesn't.
  EXPECT_TRUE(TaskHelper::CheckTaskState(302, 5, 5));
  EXPECT_FALSE(TaskHelper::CheckTaskState(302, 4, 5));
  EXPECT_TRUE(TaskHelper::CheckTaskState(803, 3, 5));
  EXPECT_FALSE(TaskHelper::CheckTaskState(803, 6, 5));
  EXPECT_EQ(TaskHelper::GetMsgByTaskType(302), SysDefine::MSG_COOK_FOOD);
  // A type without a message gives an empty name.
  EXPECT_EQ(TaskHelper::GetMsgByTaskType(1), "");
}

}  // namespace
}  // namespace Control
