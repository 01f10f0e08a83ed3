/*
 * Drives the form manager of a small game and checks what the player sees, which forms are listed
 * as open, what is announced and how far the camera is raised. Several tests write their steps as
 * short orders, which Do turns into calls, and read the state back through Open and Visible.
 * Others build nodes by hand to check buttons, the cover, listeners, countdowns, field lookup and
 * the reuse of rows. The manager, the list of open names and the mask are shared, so tests that
 * run many cases reset them in between.
 */
#include <cmath>
#include <map>
#include <set>
#include <sstream>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/LongList.hpp"
#include "game/ui/ObjectPool.hpp"
#include "game/ui/ReverseMask.hpp"
#include "game/ui/RowList.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UIMaskMgr.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace UIFW {
namespace {

using Global::SysDefine;

class FormsTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    // Each message adds one letter, so "ooc" reads as two openings followed by a closing.
    MessageCenter::AddMsgListener(SysDefine::MSG_OPEN_UIFORM, [this](Payload) { heard += "o"; });
    MessageCenter::AddMsgListener(SysDefine::MSG_CLOSE_UIFORM, [this](Payload) { heard += "c"; });
  }

  /// "+P1" opens a form, "!P1" with a redirection, "-P1" closes it.
  void Do(const std::string& orders) {
    std::istringstream words(orders);
    for (std::string word; words >> word;) {
      const std::string form = word.substr(1);
      if (word[0] == '-') {
        manager.CloseUIForms(form);
      } else {
        // Every sign other than a minus opens the form; only '!' sets the second argument.
        manager.ShowUIForm_(form, word[0] == '!');
      }
    }
  }
  // The list has the latest form first, and opening one again moves it there: "+N1 +N2 +N1" gives
  // "N1 N2".
  static std::string Open() {
    std::string names;
    for (const auto& name : UI_Define::lisOpenedUIForm) names += (names.empty() ? "" : " ") + name;
    return names;
  }
  /// The forms that the player sees, those of a canvas node from the back to the front.
  static std::string Visible() {
    std::string names;
    const auto canvas = Scene().FindTag(UI_Define::SYS_TAG_CANBAS);
    // Without a canvas nothing can be visible, so callers may ask at any time.
    if (!canvas) return names;
    for (const char* parent : {"Normal", "Fixed", "PopUp"}) {
      const auto node = canvas->Find(parent);
      for (int i = 0; i < node->ChildCount(); ++i) {
        const auto& child = node->Child(i);
        if (!child.IsActive()) continue;
        names += names.empty() ? "" : " ";
        // Two letters are enough to tell the forms apart and drop whatever follows in the node's
        // name.
        names += child.name == UI_Define::SYS_UI_MASK_PANEL ? Mask(child) : child.name.substr(0, 2);
      }
    }
    return names;
  }
  // Clear is white without opacity, dim is black at half. Any other colour gives "?", which no
  // case expects, so it fails the comparison.
  static std::string Mask(const Engine::Node& panel) {
    const auto color = panel.Get<Engine::Image>()->color;
    return color == Engine::Color{1, 1, 1, 0} ? "clear" : color == Engine::Color{0, 0, 0, 0.5f} ? "dim" : "?";
  }
  // The camera starts at depth 10 and each raise adds 100: a depth of 210 gives 2.
  static int Raised() { return static_cast<int>(UI_Define::UICamera->depth - 10) / 100; }

  UIManager& manager = UIManager::GetInstance();
  std::string heard;
};

/// What stands in the order of opening and closing: who is visible and what masks them, the list of open
/// names, what was announced, and how often the camera was raised.
TEST_F(FormsTest, ShowAndCloseByTheirModes) {
  struct Case {
    const char *orders, *visible, *open, *heard;
    int raised;
  };
  // Opening a pop-up that is open raises the camera again: "+P1 +P2 +P1" ends at 3, while "+P1 +P2
  // -P2" ends at 1 for the one that is left. A second closing is still announced, as in "+N1 -N1
  // -N1", but closing a form that was never opened is not, as in "+H1 -N1".
  const Case cases[] = {
      // Normal: joins the others, in front.
      {"+N1 +N2 +N1", "N2 N1", "N1 N2", "ooo", 0},
      {"+N1 +N2 -N1", "N2", "N2", "ooc", 0},
      {"+N1 -N1 -N1", "", "", "occ", 0},
      {"+N1 -N1 +N1", "N1", "N1", "oco", 0},
      {"+F1 +N1", "N1 F1", "N1 F1", "oo", 0},
      // Pop-ups: one mask, of the kind that the front one wants.
      {"+N1 +P1 +P2", "N1 P1 clear P2", "P2 P1 N1", "ooo", 2},
      {"+P1 +P2 +P1", "P2 clear P1", "P1 P2", "ooo", 3},
      {"+P1 +P2 -P2", "clear P1", "P1", "ooc", 1},
      {"+P1 +P2 -P1", "clear P2", "P2", "ooc", 1},
      {"+P1 -P1", "", "", "oc", 0},
      {"+P1 +T1", "P1 T1", "T1 P1", "oo", 2},
      {"+P1 +T1 -T1", "clear P1", "P1", "ooc", 1},
      // The stack.
      {"+R1 +P1", "R1 clear P1", "P1 R1", "oo", 2},
      {"+R1 +P1 -P1", "dim R1", "R1", "ooc", 1},
      {"+R1 +P1 -R1", "clear P1", "P1", "ooc", 1},
      {"+R1 +P1 +P2 -P2", "R1 clear P1", "P1 R1", "oooc", 1},
      {"+R1 +R2 -R2", "dim R1", "R1", "ooc", 1},
      {"+R1 +R2 +R3 -R1", "R2 dim R3", "R3 R2", "oooc", 1},
      {"+R1 +R2 +R1 -R1", "dim R2", "R2", "oooc", 1},
      {"+R1 +R1 -R1", "", "", "ooc", 0},
      {"+R1 -R1 -R1", "", "", "occ", 0},
      {"+R1 +R2 +C1 -C1", "R1 dim R2", "R2 R1", "oooc", 1},
      {"+R1 +C1 -C1 -R1", "", "", "oocc", 0},
      // Hiding others: they come back as they were.
      {"+N1 +R1 +R2 +H1", "H1", "H1 R2 R1 N1", "oooo", 0},
      {"+N1 +N2 +R1 +P1 +R2 +H1 -H1", "N1 N2 R1 P1 dim R2", "R2 P1 R1 N2 N1", "ooooooc", 3},
      {"+N1 +R1 +H1 +R2 -R2", "H1", "H1 R1 N1", "ooooc", 0},
      {"+N1 +R1 +H1 +R2 -H1", "N1 R1 dim R2", "R2 R1 N1", "ooooc", 3},
      {"+N1 +R1 +H1 -R1 -H1", "N1", "N1", "ooocc", 0},
      {"+N1 +H1 -N1 -H1", "", "", "oocc", 0},
      {"+N1 +H1 +H2 -H2", "H1", "H1 N1", "oooc", 0},
      {"+N1 +H1 +H2 -H1 -H2", "N1", "N1", "ooocc", 0},
      {"+H1 -N1", "H1", "H1", "o", 0},
      // A redirection forgets the stack, without hiding it, and hides the rest.
      {"+N1 +R1 !N2", "N2 dim R1", "N2 R1 N1", "ooo", 1},
      {"+N1 !P1 -P1", "", "N1", "ooc", 0},
  };
  for (const auto& [orders, visible, open, said, raised] : cases) {
    SCOPED_TRACE(orders);
    heard.clear();
    Do(orders);
    EXPECT_EQ(Visible(), visible);
    EXPECT_EQ(Open(), open);
    EXPECT_EQ(heard, said);
    EXPECT_EQ(Raised(), raised);
    // The next case must start as if nothing had been open. The reset drops the forms, the list of
    // names is emptied separately, a step lets the destroyed nodes go, and cancelling the mask
    // comes last.
    manager.ResetManager();
    UI_Define::lisOpenedUIForm.clear();
    Steps(1);
    UIMaskMgr::GetInstance().CancelMaskWindow();
  }
}

TEST_F(FormsTest, WhatCantBeShownIsSaid) {
  struct Case {
    const char *orders, *heard, *logged;
  };
  // An opening is announced even if it then fails; closing an unknown form is only logged.
  for (const auto& [orders, said, line] :
       {Case{"+Nowhere", "o", "严重错误：UI窗体路径参数找不到，请检查Json文件是否定义！Nowhere"},
        {"+NoForm", "o", "参数 uiFormName=NoForm"},
        {"-N1", "", "窗体不存在！"}}) {
    heard.clear();
    // Called to empty the log, so that the check below sees only what these orders wrote.
    Logged();
    Do(orders);
    EXPECT_EQ(heard, said) << orders;
    EXPECT_NE(Logged().find(line), std::string::npos) << orders;
    EXPECT_EQ(Visible(), "");
  }
}

TEST_F(FormsTest, AFormWhoseBundleComesLaterIsShownThen) {
  using namespace AssetBundleFW;
  // With the bundles gone, the forms have to wait for loading, which takes some steps.
  AssetBundleMgr::GetInstance().UnloadAllAssetBundle();
  AB_Define::dicAssetBundle.clear();
  // N1 is closed while its bundle is still on the way, and its later arrival must not show it.
  Do("+N1 +N2 -N1");
  EXPECT_EQ(Visible(), "");
  while (AB_Define::AssetBundleIsLoading || Visible().empty()) Steps(1);
  // Gives N1 time to turn up, if it wrongly would.
  Steps(2);
  EXPECT_EQ(Visible(), "N2");
  EXPECT_EQ(Open(), "N2");
}

TEST_F(FormsTest, JumpsLeadThroughTheHub) {
  MessageCenter::AddMsgListener(SysDefine::MSG_JUMP_UI, [this](Payload jump) {
    heard += "j " + jump->Values.As<std::shared_ptr<Model::IFunction>>()->jump_to;
  });
  struct Case {
    const char *before, *target, *after;
  };
  // What was opened after the hub is closed and what lies below it stays: the first case loses N2
  // and P1 and keeps N1. Without a hub in the list, everything is closed and the hub is opened
  // before the target, as in the fourth case.
  const Case cases[] = {
      {"+N1 +MainCity_Info +N2 +P1", "P2", "P2 MainCity_Info N1"},
      {"+N1 +P1", "P1", "P1 N1"},  // it is in front already
      {"+MainCity_Info +P1", "MainCity_Info", "MainCity_Info"},
      {"+N1 +P1", "N2", "N2 MainCity_Info"},
      {"", "N1", "N1 MainCity_Info"},
  };
  for (const auto& [before, target, after] : cases) {
    SCOPED_TRACE(std::string(before) + " > " + target);
    Do(before);
    heard.clear();
    UIHelps::GotoTargetUIForm(nullptr,
                              std::make_shared<Model::IFunction>(Model::IFunction{.jump_to = target}));
    EXPECT_EQ(Open(), after);
    // The jump is the only thing heard: the openings and closings on the way don't send the two
    // messages that SetUp listens for. It is sent even if the target is in front already.
    EXPECT_EQ(heard, std::string("j ") + target);
    manager.ResetManager();
    UI_Define::lisOpenedUIForm.clear();
  }
  heard.clear();
  // A level limit that the player doesn't meet stops the jump before anything is opened or
  // announced; the toast tells why.
  UIHelps::GotoTargetUIForm(
      nullptr, std::make_shared<Model::IFunction>(Model::IFunction{.lvl_limit = 9, .jump_to = "N1"}));
  EXPECT_EQ(Open() + heard, "");
  EXPECT_EQ(SysDefine::tipsUIForm->tex_TipsInfo->text, "too low");
  Do("+N1");
  UIHelps::GotoTargetUIForm(nullptr, nullptr);
  EXPECT_EQ(Open(), "MainCity_Info") << "a place that the tables lack";
}

TEST_F(FormsTest, AFormInLuaLivesLikeAnyOther) {
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  // Hands over what the script has told since the last call and empties it, so each check sees
  // only its own events.
  const auto story = [&] {
    const auto told = lua.Globals().Get<std::string>("story");
    lua.Globals().Set("story", std::string());
    return told;
  };
  story();
  // Init runs within the opening itself, Start not before a later step.
  Do("+P1");
  EXPECT_EQ(story(), "P1 Init\n");
  Steps(2);
  EXPECT_EQ(story(), "P1 Start\n");
  // The form is kept when it closes, so opening it again brings no second Init or Start.
  Do("-P1 +P1");
  EXPECT_EQ(story(), "P1 OnDisable\nP1 OnEnable\n");
  manager.GetBaseUIForm("P1")->CloseUIForm("P1");
  // The form is hidden already, so its destruction adds no second OnDisable. OnDestroy is told
  // once the step has run.
  manager.ResetManager();
  Steps(1);
  EXPECT_EQ(story(), "P1 OnDisable\nP1 OnDestroy\n");
  EXPECT_FALSE(manager.GetBaseUIForm("P1"));
}

TEST_F(FormsTest, AFormWithABrokenScriptCanBeClosed) {
  Logged();
  // The script's error is logged, but the form is shown and must stay under the manager's control,
  // or the player could not get rid of it. Its node's name begins with N1.
  Do("+Broken");
  EXPECT_NE(Logged().find("on purpose"), std::string::npos);
  EXPECT_EQ(Visible(), "N1");
  Do("-Broken");
  EXPECT_EQ(Visible(), "");
}

TEST_F(FormsTest, ButtonsAreNodesByName) {
  Do("+N1");
  auto& form = *manager.GetBaseUIForm("N1");
  // The button lies below a row, so the search by name has to go deeper than the form's own
  // children.
  auto& button = Engine::Node::Create("Btn_go", &Engine::Node::Create("Row", &form.GetNode()));
  std::string told;
  const auto tell = [&](const char* word) {
    return EventTriggerListener::VoidDelegate(
        [&told, word](Engine::Node* node) { told += node->name + word; });
  };
  // The delegates are kept in variables because cancelling has to be given the one that was
  // registered.
  const auto first = tell(" first "), second = tell(" second "), pressed = tell(" pressed ");
  form.RigisterButtonObjectEvent("Btn_go", form.GetNode(), first, pressed);
  form.RigisterButtonObjectEvent("Btn_go", form.GetNode(), second);  // keeps the press handler
  auto& listener = EventTriggerListener::Get(button);
  listener.OnPointer({.kind = Engine::PointerKind::Press});
  listener.OnPointer({.kind = Engine::PointerKind::Tap});
  EXPECT_EQ(told, "Btn_go pressed Btn_go second ");
  // The first handler was replaced by the second, so cancelling it changes nothing and taps are
  // still taken.
  form.CancelRigisterFind("Btn_go", form.GetNode(), first);
  EXPECT_TRUE(listener.Takes(Engine::PointerKind::Tap));
  form.CancelRigisterFind("Btn_go", form.GetNode(), second);
  EXPECT_FALSE(listener.Takes(Engine::PointerKind::Tap));  // the tap goes on to what lies above
  Logged();
  form.RigisterButtonObjectEvent("Btn_no", form.GetNode(), first);
  form.RigisterButton(nullptr, first);
  EXPECT_EQ(Logged(),
            "找不到指定buttonName，请查看传入父节点是否正确得到:Btn_no\n按键对象为null，请检查！\n");
}

TEST_F(FormsTest, TheHoleInTheCoverLetsTouchesThrough) {
  Do("+N1");
  // A node as large as the screen behind the cover: it counts a tap wherever the cover lets one
  // through.
  auto& world = Engine::Node::Create("Shop", UI_Define::AI_Node.Get());
  world.Add<Engine::Rect>().SetSize({1080, 1920});
  world.Add<Engine::Image>();
  int taps = 0;
  EventTriggerListener::Get(world).onClick.Add([&](Engine::Node*) { ++taps; });
  UIMaskMgr::GetInstance();  // finds the cover
  UI_Define::goMaskRever->SetActive(true);
  // The middle of 1080 by 1920 lies in the hole; the tap at height 300 below falls on the cover
  // and is kept from the node.
  Tap({540, 960});
  EXPECT_EQ(taps, 1);
  Tap({540, 300});
  EXPECT_EQ(taps, 1);
  // Without its mask component the cover has no hole, so even the middle is blocked.
  UI_Define::goMaskRever->Get<ReverseMask>()->SetEnabled(false);
  Tap({540, 960});
  EXPECT_EQ(taps, 1);
  UI_Define::goMaskRever->Get<ReverseMask>()->SetEnabled(true);
  UI_Define::goMaskRever->SetActive(false);
  // The same point that was blocked before now counts, as the cover is gone.
  Tap({540, 300});
  EXPECT_EQ(taps, 2);
  // The click handler refers to the local taps, so the node must not outlast this test.
  world.Destroy();
}

/// Hears "long" as long as it lives and "short" while it is shown.
class Listening : public BaseUIForm {
 public:
  std::string heard;

 protected:
  void Wake() override {
    // The handler uses this, so it must not be called once the form is destroyed; whileAlive ends
    // it then.
    whileAlive.Hear("long", [this](Payload) { heard += "l"; });
  }
  void Shown() override {
    // Registered anew at each showing, which is right only because whileShown drops it at each
    // hiding.
    whileShown.Hear("short", [this](Payload) { heard += "s"; });
  }
  void Hidden() override {}  // whatever it does
};

TEST_F(FormsTest, ListenersGoWithTheirForm) {
  auto& form = Engine::Node::Create("Listening").Add<Listening>();
  const auto hear = [&] {
    form.heard.clear();
    MessageCenter::SendMessage("long");
    MessageCenter::SendMessage("short");
    return form.heard;
  };
  EXPECT_EQ(hear(), "ls");
  form.GetNode().SetActive(false);
  EXPECT_EQ(hear(), "l");
  form.GetNode().SetActive(true);
  // A single "s" proves that hiding removed the old listener; otherwise it would come twice.
  EXPECT_EQ(hear(), "ls");
  form.GetNode().Destroy();
  // Destruction is finished by the step. A listener left behind would then write into a form that
  // no longer exists.
  Scene().Step();
  MessageCenter::SendMessage("long");  // nobody is left to hear it
}

/// Counts down once a second of real time, while it is shown.
class Counting : public BaseUIForm {
 public:
  int left = 3, calls = 0;
  // The result says whether to go on. With left at 3, the first three calls return true and the
  // fourth false.
  bool Count() {
    ++calls;
    return left-- > 0;
  }
  // Open to the test, which starts the same countdown a second time while the first is running.
  void Begin() { EachSecond({this, &Counting::Count}); }

 protected:
  void Opened() override { Begin(); }
};

TEST_F(FormsTest, CountdownsGoOnceASecond) {
  // Ticks follow whole seconds of the real clock. Starting just after one keeps the single steps
  // below from crossing into the next and adding a call.
  do Steps(1);
  while (std::fmod(Engine::Clock::Shared().Real(), 1) > 0.02);  // until a second begins
  auto& form = Engine::Node::Create("Counting").Add<Counting>();
  Steps(1);
  EXPECT_EQ(form.calls, 1) << "at once";
  // Starting calls Count at once and replaces the running countdown. Were both alive, the next
  // second would add two calls instead of one.
  form.Begin();
  EXPECT_EQ(form.calls, 2);
  Steps(61);
  EXPECT_EQ(form.calls, 3) << "the first one has ended";
  // A hidden form doesn't count, however long it stays hidden.
  form.GetNode().SetActive(false);
  Steps(120);
  EXPECT_EQ(form.calls, 3);
  form.GetNode().SetActive(true);
  // The fourth call finds left at 0 and returns false, so the rest of these steps adds nothing.
  Steps(121);
  EXPECT_EQ(form.calls, 4) << "it was at its end";
  form.GetNode().Destroy();
}

/// A toast without its text is said to lack it, and its button works all the same.
TEST_F(FormsTest, FieldsFindTheirNodes) {
  auto& node = Engine::Node::Create("Toast");
  auto& panel = Engine::Node::Create("Panel", &node);
  const Engine::Ref<Engine::Button> exit = Engine::Node::Create("ExitBtn", &panel).Add<Engine::Button>();
  Logged();
  // Fields are filled as the component is added, so the nodes must exist by then. A missing one is
  // logged with its node, name and field, and the field stays empty.
  auto& toast = node.Add<View::TipsUIForm>();
  EXPECT_TRUE(Logged().starts_with("Toast has no Tex_TipsInfo for View.TipsUIForm.tex_TipsInfo\n"));
  EXPECT_FALSE(toast.tex_TipsInfo);
  exit->Click();
  EXPECT_FALSE(node.IsActiveSelf());
  node.Destroy();
}

TEST_F(FormsTest, RowsAreUsedAgain) {
  const Engine::Ref<Engine::Node> list = Engine::Node::Create("List"), model = Engine::Node::Create("Model");
  RowList<> rows{model, list};
  // Keeps the address, to tell a row that is used again from a new one.
  Engine::Node* const first = &rows.Add();
  rows.Add();
  rows.Clear();
  EXPECT_FALSE(first->IsActive());
  EXPECT_EQ(&rows.Add(), first);
  // Clear only hid both rows. The first is used again and moved behind the second, so that rows
  // stand in the order in which they were added.
  EXPECT_EQ(first->SiblingIndex(), 1);
  EXPECT_TRUE(first->IsActive());
  EXPECT_EQ(rows.rows.size(), 1u);
  rows.rows[0]->Destroy();  // with its form, perhaps
  // Clear must cope with a row whose node was destroyed in the meantime.
  rows.Clear();
  list->Destroy();
  model->Destroy();
}

/// Of a thousand rows there are only those in view and near it, whatever the list is scrolled to.
TEST_F(FormsTest, ALongListHasRowsWhereItIsSeen) {
  auto& view = Engine::Node::Create("View");
  view.Add<Engine::Rect>().SetSize({300, 400});
  auto& scroll = view.Add<Engine::ScrollView>();
  const Engine::Ref<Engine::Node> list = Engine::Node::Create("List", &view),
                                  model = Engine::Node::Create("Row");
  model->Add<Engine::Rect>().SetSize({100, 50});
  auto& rect = list->Add<Engine::Rect>();
  // Anchored across the top edge with its pivot there, the list grows downwards as its height is
  // set.
  rect.SetAnchors({0, 1}, {1, 1});
  rect.SetPivot({0.5f, 1});
  rect.SetOffsets({0, 0}, {0, 0});
  auto& grid = list->Add<Engine::GridGroup>();
  grid.cell = {100, 50};
  grid.columns = 3;
  grid.padding.top = 20;
  scroll.content = list;

  LongList<Engine::Rect> rows{model, list};
  // Maps each row to the index it was last filled with. A new row makes a new key, so the size
  // tells how many rows were ever made.
  std::map<Engine::Rect*, std::size_t> filled;
  rows.Show(1000, [&](Engine::Rect& row, std::size_t i) { filled[&row] = i; });
  const auto shown = [&] {
    std::set<std::size_t> indices;
    for (const auto& row : rows.Rows()) {
      const auto i = filled.at(row.Get());
      indices.insert(i);
      const auto x = static_cast<float>(i % 3), y = static_cast<float>(i / 3);
      EXPECT_EQ(row->AnchoredPosition(), (Engine::Vec2{x * 100 + 50, -20 - y * 50 - 25})) << i;
    }
    return indices;
  };
  // A thousand entries in three columns take 334 lines, the last with a single one: 20 + 16700 =
  // 16720. The height counts them all, although few rows exist.
  EXPECT_EQ(rect.Height(), 20 + 334 * 50);
  EXPECT_TRUE(shown().contains(0));
  EXPECT_LT(shown().size(), 100u);

  for (const float position : {0.5f, 0.0f, 1.0f}) {
    scroll.SetVertical(position);
    Scene().Step();
    const auto indices = shown();
    // Position 1 is the top and 0 the bottom, so 0.5 gives index 499, 0 the last one, 999, and 1
    // the first.
    const auto middle = static_cast<std::size_t>((1 - position) * 999);
    EXPECT_TRUE(indices.contains(middle)) << position;
    EXPECT_LT(indices.size(), 130u);
  }
  const auto known = filled.size();
  // Two entries need fewer rows than are there, so none may be created and the others must leave
  // Rows().
  rows.Show(2, [&](Engine::Rect& row, std::size_t i) { filled[&row] = i; });
  EXPECT_EQ(shown(), (std::set<std::size_t>{0, 1}));
  EXPECT_EQ(filled.size(), known) << "rows are used again";
  view.Destroy();
  model->Destroy();
}

/// A row with an icon that not every list has.
class SampleRow : public InfoBase<Model::ItemData> {
 public:
  void Load(std::shared_ptr<Model::ItemData> item) override {
    InfoBase::Load(item);
    // Looked up at each Load, and skipped if the layout has no such node.
    if (const auto icon = TryGetComponent<Engine::Image>(GetNode(), "Icon")) icon->fill = 0.5f;
  }
};

TEST_F(FormsTest, ARowShowsWhatItsLayoutHas) {
  auto& row = Engine::Node::Create("Row").Add<SampleRow>();
  row.Load(std::make_shared<Model::ItemData>());
  // Added after the first Load, which had to get by without it; the second one finds it.
  auto& icon = Engine::Node::Create("Icon", &row.GetNode()).Add<Engine::Image>();
  const auto second = std::make_shared<Model::ItemData>();
  row.Load(second);
  EXPECT_EQ(row.data, second);
  EXPECT_EQ(icon.fill, 0.5f);
  row.GetNode().Destroy();
}

TEST_F(FormsTest, RowsComeBackInTheOrderInWhichTheyWereLeft) {
  auto& original = Engine::Node::Create("Row");
  ObjectPool pool(original);
  const auto first = pool.GetObject(), second = pool.GetObject();
  EXPECT_EQ(first->name, "Row(Clone)");
  // The rows come back as from a queue: second was left first and is handed out first.
  pool.RecycleObject(second);
  pool.RecycleObject(first);
  EXPECT_EQ(pool.GetObject(), second);
  EXPECT_EQ(pool.GetObject(), first);
  // Both rows are out again, so the pool makes another one. A pool without an original has nothing
  // to copy and gives null.
  EXPECT_TRUE(pool.GetObject());
  EXPECT_FALSE(ObjectPool().GetObject());
}

}  // namespace
}  // namespace UIFW
