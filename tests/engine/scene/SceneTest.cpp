/*
 * Checks when a scene calls its components, how their routines run and end, and how nodes,
 * rectangles, events and the ordered map behave. Witness appends a word to the shared story at
 * each callback; a test steps the scene by hand and compares the words in their order. Some
 * effects come at once, such as waking on Add, while starting, updating and the last callbacks of
 * the destroyed wait for Step, so the place of each Step in a test matters.
 */
#include <gtest/gtest.h>

#include "engine/core/Clock.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

std::string story;

/// Writes down what happens to it.
class Witness : public Component {
 public:
  std::string id = "w";
  std::function<void(Witness&)> onUpdate, onShown;

 protected:
  void Wake() override { story += "wake "; }
  void Shown() override {
    story += "shown ";
    if (onShown) onShown(*this);
  }
  void Start() override { story += "start "; }
  void Update() override {
    story += "update ";
    if (onUpdate) onUpdate(*this);
  }
  void Hidden() override { story += "hidden "; }
  // The other word would show that the object was already counted as dead when its last callback
  // came.
  void Destroyed() override { story += IsAlive() ? "destroyed " : "destroyed-too-late "; }
};

class SceneTest : public testing::Test {
 protected:
  void SetUp() override {
    story.clear();
    // The clock is shared by all tests, and one of them sets its scale to 0.
    Clock::Shared().Reset();
  }
  // Hands out the story and empties it, so each check sees only what happened since the last one.
  std::string Told() { return std::exchange(story, {}); }
  Scene scene;
};

TEST_F(SceneTest, LifeCycleOfAnObject) {
  Node& node = Node::Create("a");
  Ref<Witness> w = node.Add<Witness>();
  EXPECT_EQ(Told(), "wake shown ");
  scene.Step();
  EXPECT_EQ(Told(), "start update ");
  node.SetActive(false);
  // The second call changes nothing, so "hidden" is told once.
  node.SetActive(false);
  scene.Step();
  EXPECT_EQ(Told(), "hidden ");
  node.SetActive(true);
  scene.Step();
  EXPECT_EQ(Told(), "shown update ");
  node.Destroy();
  // The reference is empty at once, though the callbacks wait for the next Step.
  EXPECT_FALSE(w);
  EXPECT_THROW(w->IsShown(), NoObject);
  EXPECT_EQ(Told(), "");
  scene.Step();
  EXPECT_EQ(Told(), "hidden destroyed ");
  // The node that is left is the root of the scene.
  EXPECT_EQ(scene.Count().nodes, 1);
  EXPECT_EQ(scene.Count().components, 0);
}

/// Has what its base class does around its own calls.
class Page final : public Witness {
  void BeforeWake() override { story += "before "; }
  void AfterHidden() override { story += "after "; }
  void Opened() override { story += "opened "; }
};

TEST_F(SceneTest, APageOpensAfterItsStartAndWheneverItIsShownAgain) {
  Node& node = Node::Create("a");
  node.Add<Page>();
  EXPECT_EQ(Told(), "before wake shown ");
  node.SetActive(false);
  node.SetActive(true);
  // No "opened" yet: the page is shown again, but hasn't started.
  EXPECT_EQ(Told(), "hidden after shown ");
  scene.Step();
  EXPECT_EQ(Told(), "start opened update ");
  node.SetActive(false);
  node.SetActive(true);
  EXPECT_EQ(Told(), "hidden after shown opened ");
}

TEST_F(SceneTest, HiddenAncestorDelaysWake) {
  Node& parent = Node::Create("parent");
  parent.SetActive(false);
  Node& child = Node::Create("child", &parent);
  child.Add<Witness>();
  // Even a step doesn't wake what sits below a hidden parent.
  scene.Step();
  EXPECT_EQ(Told(), "");
  parent.SetActive(true);
  EXPECT_EQ(Told(), "wake shown ");
}

TEST_F(SceneTest, WhoeverIsShownMayStartRoutinesBelow) {
  Node& page = Node::Create("page");
  Ref<Witness> row = Node::Create("row", &page).Add<Witness>();
  page.Add<Witness>().onShown = [&](Witness&) {
    // The lambda captures nothing, because it is gone after this statement while its routine still
    // waits; captures would dangle.
    row->StartRoutine([]() -> Routine {
      co_await EndOfFrame();
      story += "filled ";
    }());
  };
  // onShown was set only after Add had shown the page, so it takes hiding and showing to call it.
  page.SetActive(false);
  page.SetActive(true);
  Told();
  scene.Step();
  EXPECT_NE(Told().find("filled"), std::string::npos);
}

TEST_F(SceneTest, ObjectsDestroyEachOtherWhileUpdating) {
  Witness& first = Node::Create("a").Add<Witness>();
  Witness& second = Node::Create("b").Add<Witness>();
  scene.Step();
  Told();
  first.onUpdate = [&](Witness& self) {
    second.GetNode().Destroy();
    self.GetNode().Destroy();
    Node::Create("c").Add<Witness>();
  };
  scene.Step();
  // b is destroyed before its turn and has no update. c wakes inside the update of a, and starts
  // in the same step after the two have ended, but isn't updated yet.
  EXPECT_EQ(Told(), "update wake shown hidden destroyed hidden destroyed start ");
}

TEST_F(SceneTest, AFailingUpdateEndsOnlyItself) {
  Node::Create("a").Add<Witness>().onUpdate = [](Witness&) { throw std::runtime_error("on purpose"); };
  Node::Create("b").Add<Witness>();
  scene.Step();
  scene.Step();
  // Two steps with two updates each: a throws both times, yet b has its turn and a is called
  // again.
  EXPECT_EQ(Told(), "wake shown wake shown start start update update update update ");
}

TEST_F(SceneTest, FindPrefersDirectChildrenOnEachLevel) {
  Node& form = Node::Create("form");
  Node& panel = Node::Create("panel", &form);
  Node& deep = Node::Create("icon", &Node::Create("row", &panel));
  Node& direct = Node::Create("icon", &form);
  // The direct child wins, though the icon below panel was made earlier.
  EXPECT_EQ(form.Find("icon"), &direct);
  EXPECT_EQ(panel.Find("icon"), &deep);
  deep.SetActive(false);
  EXPECT_EQ(form.Find("panel/row/icon"), &deep);
  // The path may begin deeper than the direct children; that the icon is hidden doesn't matter
  // either.
  EXPECT_EQ(form.Find("row/icon"), &deep);
  EXPECT_FALSE(form.Find("nothing"));
  direct.Destroy();
  // A destroyed node is passed over at once, without a step in between.
  EXPECT_EQ(form.Find("icon"), &deep);
}

// The call alone runs nothing, StartRoutine does. n is held by reference and must live as long as
// the routine is stepped.
Routine Count(int& n, int times) {
  for (; times > 0; --times) {
    ++n;
    co_await NextFrame();
  }
}
Routine Nested(int& n) {
  co_await Count(n, 2);
  co_await RealSeconds(0.5);
  n += 100;
}

TEST_F(SceneTest, RoutinesRunTheirFirstStretchAtOnceAndEndWithTheirObject) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  auto handle = w.StartRoutine(Nested(n));
  EXPECT_EQ(n, 1);
  // Stops scaled time, which neither NextFrame nor RealSeconds heeds.
  Clock::Shared().SetScale(0);
  scene.Step();
  scene.Step();
  EXPECT_EQ(n, 2);
  // The second step began the wait of half a second. It takes thirty more: after 29 n is still 2,
  // the next adds the 100.
  for (int i = 0; i < 29; ++i) scene.Step();
  EXPECT_EQ(n, 2);
  scene.Step();
  EXPECT_EQ(n, 102);
  EXPECT_FALSE(handle.IsRunning());

  // The assignment sets n back and hands on n itself, not a copy.
  w.StartRoutine(Count(n = 0, 9));
  w.GetNode().SetActive(false);
  scene.Step();
  EXPECT_EQ(n, 1);
  w.StartRoutine(Count(n, 9));
  EXPECT_EQ(n, 1) << "runs on a hidden object";
  EXPECT_EQ(scene.Count().routines, 0);
}

Routine HideMyself(Witness& w, int& n) {
  co_await NextFrame();
  w.GetNode().Destroy();
  ++n;
  co_await NextFrame();
  n += 100;
}

TEST_F(SceneTest, ARoutineThatDestroysItsObjectRunsToItsNextWait) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  w.StartRoutine(HideMyself(w, n));
  scene.Step();
  scene.Step();
  // The line after Destroy still ran, the one after the next wait never does.
  EXPECT_EQ(n, 1);
  EXPECT_EQ(scene.Count().routines, 0);
}

Routine Pump(int& n) {
  for (;;) {
    co_await EndOfFrame();
    ++n;
  }
}

TEST_F(SceneTest, EndOfFrameComesOnceAFrame) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  w.StartRoutine(Pump(n));
  for (int i = 0; i < 5; ++i) scene.Step();
  // It waits before it counts, so starting it adds nothing and five steps give 5.
  EXPECT_EQ(n, 5);
}

struct EarlyBird : Component {
  int n = 0;
  bool hides = false;
  void Wake() override {
    StartRoutine(Count(n, 3));
    if (hides) GetNode().SetActive(false);
  }
};

TEST_F(SceneTest, RoutinesMayStartWhileTheirObjectWakes) {
  const auto& bird = Node::Create("a").Add<EarlyBird>();
  Node& other = Node::Create("b");
  other.SetActive(false);
  auto& hidden = other.Add<EarlyBird>();
  // Must come before SetActive(true), which is what wakes the component.
  hidden.hides = true;
  other.SetActive(true);
  scene.Step();
  // One from waking and one from the step. The hidden one lost its routine while waking and stays
  // at 1, so a single routine is left.
  EXPECT_EQ(bird.n, 2);
  EXPECT_EQ(hidden.n, 1);
  EXPECT_EQ(scene.Count().routines, 1);
}

TEST_F(SceneTest, NothingBeginsOnADestroyedObject) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  w.onUpdate = [&](Witness& self) {
    self.GetNode().Destroy();
    self.StartRoutine(Count(n, 9));
  };
  scene.Step();
  scene.Step();
  // Not even the first stretch runs.
  EXPECT_EQ(n, 0);
  EXPECT_EQ(scene.Count().routines, 0);
}

Routine WaitForNothing(int& n) {
  co_await Until([&]() -> bool {
    if (n++ == 0) return false;
    throw std::runtime_error("on purpose");
  });
}

TEST_F(SceneTest, AFailingConditionEndsItsRoutine) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  w.StartRoutine(WaitForNothing(n));
  for (int i = 0; i < 5; ++i) scene.Step();
  // Asked twice, once for the no and once for the throw; the later steps don't ask again.
  EXPECT_EQ(n, 2);
  EXPECT_EQ(scene.Count().routines, 0);
}

// Takes the condition by value, so the waiting routine keeps its own copy.
Routine WaitFor(std::function<bool()> condition) { co_await Until(condition); }

TEST_F(SceneTest, ConditionsMayStartAndStopRoutines) {
  Witness& w = Node::Create("a").Add<Witness>();
  int n = 0;
  RoutineHandle other = w.StartRoutine(Count(n, 99));
  bool asked = false;
  std::function<bool()> condition = [&] {
    // False on the first asking, true from then on. The second asking stops one routine and adds
    // 50 while the scene is busy with them, and each adds 1 to n at once.
    if (std::exchange(asked, true)) {
      other.Stop();
      for (int i = 0; i < 50; ++i) w.StartRoutine(Count(n, 2));
    }
    return false;
  };
  w.StartRoutine(WaitFor(condition));
  for (int i = 0; i < 3; ++i) scene.Step();
  EXPECT_GT(n, 50);
}

struct Bell : Component {
  Event<> ringing;
  Rect* seen = nullptr;
  void Ring() { story += "heard "; }
  void Destroyed() override {
    if (!GetNode().GetRect()) story += "no-rect ";
    ringing();
  }
};

TEST_F(SceneTest, TheDestroyedHearNothingOfEachOthersEnd) {
  Node &a = Node::Create("a"), &b = Node::Create("b");
  a.Add<Rect>();
  b.Add<Rect>();
  Bell &first = a.Add<Bell>(), &second = b.Add<Bell>();
  first.ringing.Add({&second, &Bell::Ring});
  second.ringing.Add({&first, &Bell::Ring});
  a.Destroy();
  b.Destroy();
  scene.Step();
  // Neither bell hears the other, as both were destroyed before the step. The lack of "no-rect"
  // shows that the rectangles were still there in Destroyed.
  EXPECT_EQ(Told(), "");
}

TEST_F(SceneTest, ARectangleCanBeTakenAway) {
  Node& node = Node::Create("a");
  node.SetActive(false);
  Node::Destroy(node.Add<Rect>());
  EXPECT_FALSE(node.GetRect());
  scene.Step();
  // Has no check after it: the move only has to work without the rectangle.
  node.SetLocalPosition({1, 2, 3});
}

TEST_F(SceneTest, RectanglesFollowTheirParents) {
  Node& canvas = Node::Create("canvas");
  canvas.Add<Rect>().SetSize({1080, 1920});
  canvas.SetLocalScale({0.01f, 0.01f, 1});
  Node& bar = Node::Create("bar", &canvas);
  Rect& r = bar.Add<Rect>();
  r.SetAnchors({0, 1}, {1, 1});
  r.SetOffsets({20, -120}, {-20, 0});
  // The bar spans the top edge: 1080 less 20 on each side, and 120 high.
  EXPECT_EQ(r.Size(), (Vec2{1040, 120}));
  // The top edge is at 960, the middle of the bar 60 below it; 900 scaled by 0.01 gives 9. With a
  // height of 2000 it is 940.
  EXPECT_FLOAT_EQ(bar.WorldPosition().y, 9.0f);
  canvas.GetRect()->SetSize({1080, 2000});
  EXPECT_FLOAT_EQ(bar.WorldPosition().y, 9.4f);
  bar.SetWorldPosition({0, 0, 0});
  // Measured from the anchors at the top edge, which is 1000 above the middle of the canvas.
  EXPECT_EQ(r.AnchoredPosition(), (Vec2{0, -1000}));
  bar.SetParent(nullptr, true);
  // Keeps its size in the world, so it takes over the scale of the canvas it left.
  EXPECT_FLOAT_EQ(bar.LocalScale().x, 0.01f);
}

struct Ear : Object {
  int heard = 0;
  void Hear(int by) { heard += by; }
  void Ring() { heard += 100; }
  using Object::EndLife;
};

TEST(Events, CompareByObjectAndMethod) {
  Event<int> event;
  Ear a, b;
  event.Add({&a, &Ear::Hear});
  event.Add({&b, &Ear::Hear});
  event.Add({&a, &Ear::Hear});
  event(1);
  // a was added twice and hears twice; the tens stand for a, the ones for b.
  EXPECT_EQ(a.heard * 10 + b.heard, 21);
  event.Remove({&a, &Ear::Hear});
  event(1);
  // Remove took away one of the two entries of a, not both.
  EXPECT_EQ(a.heard * 10 + b.heard, 32);
  b.EndLife();
  event(1);
  // Only a goes up, as the listener of an ended object is passed over.
  EXPECT_EQ(a.heard * 10 + b.heard, 42);
  event.Remove({&b, &Ear::Hear});
  EXPECT_EQ(event.Count(), 1u);
  event.Set({&a, &Ear::Ring});
  event(1);
  // Set replaces the listeners there were, and Ring may leave out the argument.
  EXPECT_EQ(a.heard, 104);
}

TEST(Events, ACallReachesThoseThatWereThereWhenItBegan) {
  Event<int> event;
  int late = 0, second = 0;
  Event<int>::Listener other = [&](int) { ++second; };
  event.Add([&](int) {
    event.Remove(other);
    event.Add([&](int) { ++late; });
  });
  event.Add(other);
  event(0);
  // other still hears the call during which it was removed, and the one added meanwhile doesn't.
  EXPECT_EQ(second * 10 + late, 10);
  event(0);
  // Now the late one from the first call hears, but not the one added during this call.
  EXPECT_EQ(second * 10 + late, 11);
}

TEST(OrderedMaps, KeepTheOrderAndReuseTheSlotFreedLast) {
  OrderedMap<int, std::string> map{{5, "a"}, {1, "b"}, {9, "c"}, {2, "d"}};
  map.erase(5);
  map.erase(9);
  // Takes the slot of 9, which was freed last, and so comes between 1 and 2. Writing to the key 1
  // keeps its place.
  map[7] = "e";
  map[1] = "B";
  std::string order;
  for (auto& [key, value] : map) order += std::to_string(key) + value;
  EXPECT_EQ(order, "1B7e2d");
  // erase returns the next position, so the loop steps on by itself only where nothing was erased.
  for (auto i = map.begin(); i != map.end();) i = i->first == 7 ? map.erase(i) : ++i;
  EXPECT_EQ(map.size(), 2u);
  EXPECT_THROW(map.at(7), std::out_of_range);
}

}  // namespace
}  // namespace Engine
