#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Mask.hpp"
#include "engine/input/HitTest.hpp"

#include "tests/fixtures/Interface.hpp"

namespace Engine {
namespace {

using Kind = PointerKind;
std::string story;

/// Writes down what it hears: its node's name, then the kind.
class Ear : public PointerListener {
 public:
  std::string kinds;  // of "press tap drag over drop select"
  std::function<void(Kind)> also;

  bool Takes(Kind kind) const override { return kinds.find(Family(kind)) != std::string::npos; }
  void OnPointer(const PointerEvent& event) override {
    static const std::string words[] = {"enter", "exit", "press",  "release", "tap",  "begin",   "drag",
                                        "end",   "drop", "scroll", "select",  "each", "deselect"};
    const auto& word = words[static_cast<int>(event.kind)];
    if (word != "each") story += GetNode().name + ":" + word + " ";
    if (also) also(event.kind);
  }

 private:
  static std::string Family(Kind kind) {
    switch (kind) {
      case Kind::Enter:
      case Kind::Exit:
        return "over";
      case Kind::Press:
      case Kind::Release:
        return "press";
      case Kind::Tap:
        return "tap";
      case Kind::BeginDrag:
      case Kind::Drag:
      case Kind::EndDrag:
        return "drag";
      case Kind::Drop:
        return "drop";
      case Kind::Scroll:
        return "scroll";
      default:
        return "select";
    }
  }
};

class InputTest : public InterfaceTest {
 protected:
  void SetUp() override { story.clear(); }
  static Ear& Listen(Node& node, std::string kinds) {
    Ear& ear = node.Add<Ear>();
    ear.kinds = std::move(kinds);
    return ear;
  }
  std::string Told() {
    std::string told = std::exchange(story, {});
    if (!told.empty()) told.pop_back();
    return told;
  }

  // A list with a row that has a button; something else beside it.
  Node& list = Panel("list", canvas, {0, 0}, {600, 800});
  Node& row = Panel("row", list, {0, 200}, {600, 200});
  Node& button = Panel("button", row, {200, 0}, {100, 100});
  Node& icon = Panel("icon", button, {0, 0}, {50, 50});
  Node& other = Panel("other", canvas, {400, 0}, {150, 150});
};

TEST_F(InputTest, EachKindGoesToTheNearestThatTakesIt) {
  Listen(list, "drag scroll");
  Listen(row, "tap press over drop");
  Listen(button, "tap");
  Tap({200, 200});
  EXPECT_EQ(Told(), "row:enter row:press row:release button:tap row:exit");
  Tap({0, 200});
  EXPECT_EQ(Told(), "row:enter row:press row:release row:tap row:exit");

  Press({0, 200});
  Move({0, 210});
  EXPECT_EQ(Told(), "row:enter row:press") << "a small movement is none";
  Move({0, 300});
  EXPECT_EQ(Told(), "row:exit row:release list:begin list:drag") << "the drag takes the finger from the row";
  Move({0, 200});
  Release();
  EXPECT_EQ(Told(), "list:drag row:drop list:end");

  input.Wheel(At({0, 200}), {0, 1});
  Steps();
  EXPECT_EQ(Told(), "list:scroll");
}

TEST_F(InputTest, ATapEndsWhereItBegan) {
  Listen(button, "tap press over");
  Listen(row, "tap");
  Press({200, 200});
  Move({0, 200});
  EXPECT_EQ(Told(), "button:enter button:press button:exit");
  Release();
  EXPECT_EQ(Told(), "button:release") << "and the row, on which it ended, hears nothing";
  Press({180, 200});
  Move({220, 210});
  Release();
  EXPECT_EQ(Told(), "button:enter button:press button:release button:tap button:exit")
      << "where nothing can be dragged, a rolling thumb still taps";
  Press({240, 200});
  Move({260, 200});
  Release();
  EXPECT_EQ(Told(), "button:enter button:press button:release button:tap button:exit")
      << "also when it ends on what lies beside";
}

TEST_F(InputTest, ASecondTapIsntMeantForANewScreen) {
  Listen(button, "tap");
  const auto open = [this](std::string name) {
    Listen(Panel(std::move(name), canvas, {0, 0}, {900, 900}), "tap");
    input.ScreenChanged();
  };
  Tap({200, 200});
  open("form");
  Tap({205, 195});
  EXPECT_EQ(Told(), "button:tap");
  Tap({0, 0});
  EXPECT_EQ(Told(), "form:tap") << "elsewhere it is meant";
  open("late");
  Steps(20);
  Tap({0, 0});
  EXPECT_EQ(Told(), "late:tap") << "who has seen it may tap";
  input.ScreenChanged();
  Tap({0, 0});
  EXPECT_EQ(Told(), "late:tap") << "it was there before";
  Listen(Panel("page", canvas, {0, 0}, {900, 900}), "tap");
  Tap({0, 0});
  EXPECT_EQ(Told(), "") << "a page of the same form, which nobody has told of";
  Steps(20);
  Tap({0, 0});
  input.CountLastTapOnce();
  Tap({0, 0});
  EXPECT_EQ(Told(), "page:tap") << "what it has brought wants to be seen";
  Steps(20);
  Press({0, 0});
  input.CountLastTapOnce();
  Release();
  EXPECT_EQ(Told(), "") << "the second one was on its way";
}

TEST_F(InputTest, AllComponentsOfTheObjectHear) {
  Listen(button, "tap");
  Listen(button, "press");
  Listen(button, "tap");
  Tap({200, 200});
  EXPECT_EQ(Told(), "button:press button:release button:tap button:tap");
}

TEST_F(InputTest, TheWholeTapInOneFrame) {
  Listen(button, "tap");
  input.Press(0, At({200, 200}));
  input.Release(0);
  Steps();
  EXPECT_EQ(Told(), "button:tap");
  EXPECT_TRUE(input.Primary().pressed && input.Primary().released && !input.Primary().down);
  Steps();
  EXPECT_FALSE(input.Primary().pressed || input.Primary().released);
}

/// A page that fills itself as it starts.
class Page : public Ear {
  void Start() override { story += "page:filled "; }
};

TEST_F(InputTest, WhatComesAfterATapWaitsUntilAPageIsFilled) {
  Listen(button, "press").also = [this](Kind kind) {
    if (kind == Kind::Release) Panel("page", canvas, {0, 0}, {900, 900}).Add<Page>().kinds = "tap";
  };
  input.Press(0, At({200, 200}));
  input.Release(0);
  input.Press(0, At({0, 0}));
  input.Release(0);
  Steps(2);
  EXPECT_EQ(Told(), "button:press button:release page:filled page:tap");
}

TEST_F(InputTest, WhatIsGoneOrHiddenHearsNothing) {
  Ear& ear = Listen(button, "press tap over");
  ear.also = [&](Kind kind) {
    if (kind == Kind::Press) button.SetActive(false);
  };
  Listen(row, "tap");
  Tap({200, 200});
  EXPECT_EQ(Told(), "button:enter button:press");
  button.SetActive(true);
  ear.also = [&](Kind kind) {
    if (kind == Kind::Release) button.Destroy();
  };
  Tap({200, 200});
  EXPECT_EQ(Told(), "button:enter button:press button:release");
  Steps(20);
  Tap({200, 200});
  EXPECT_EQ(Told(), "row:tap");
}

/// As the window onto a map: touches pass only in its rectangle.
class Hole : public Mask {
 public:
  bool LetsTouch(Vec3 place) const override { return !Mask::LetsTouch(place); }
};

TEST_F(InputTest, WhatATouchMeets) {
  // Over the list, a frame whose cover leaves a hole at the button.
  Node& hole = Box("hole", canvas, {200, 200}, {100, 100});
  hole.Add<Hole>();
  Panel("cover", hole, {0, 0}, {2000, 2000});
  struct Case {
    const char* name;
    std::function<void()> change;
    Vec2 place;
    const char* hit;
  };
  const Case cases[] = {
      {"the cover", [] {}, {0, 0}, "cover"},
      {"through the hole", [] {}, {200, 200}, "icon"},
      {"without the mask", [&] { hole.Get<Hole>()->SetEnabled(false); }, {200, 200}, "cover"},
      {"the cover hidden", [&] { hole.SetActive(false); }, {200, 200}, "icon"},
      {"the later sibling", [] {}, {0, -300}, "list"},
      {"a group out of reach", [&] { button.Add<FadeGroup>().catchesTouches = false; }, {200, 200}, "row"},
      {"a picture that doesn't catch", [&] { row.Get<Image>()->catchesTouches = false; }, {200, 200}, "list"},
      {"a transparent one still does", [&] { list.Get<Image>()->color.a = 0; }, {200, 200}, "list"},
      {"cut off by a mask",
       [&] {
         list.GetRect()->SetSize({600, 100}), list.Add<Mask>();
       },
       {0, 60},
       ""},
      {"turned and mirrored",
       [&] {
         other.SetLocalRotation({0, 180, 30});
       },
       {400, 84},
       "other"},
      {"scaled to nothing",
       [&] {
         other.SetLocalScale({0, 0, 1});
       },
       {400, 0},
       ""},
  };
  for (auto& c : cases) {
    c.change();
    const Hit hit = Hit::At(At(c.place));
    EXPECT_EQ(hit.node ? hit.node->name : "", c.hit) << c.name;
  }
}

TEST_F(InputTest, CamerasAndCanvasesLieOverEachOther) {
  Node& inner = Panel("inner", list, {0, 0}, {50, 50});
  inner.Add<Canvas>().sorts = true;
  inner.Get<Canvas>()->sortingOrder = 1;
  Panel("above", canvas, {0, 0}, {500, 500});
  EXPECT_EQ(Hit::At(At({0, 0})).node->name, "inner");
  list.Add<FadeGroup>().catchesTouches = false;
  EXPECT_EQ(Hit::At(At({0, 0})).node->name, "above");

  Camera& second = Node::Create("second").Add<Camera>();
  second.depth = 5;
  second.halfHeight = 19.2f;
  Node& top = Node::Create("top");
  top.SetActive(false);
  top.Add<Canvas>().camera = second;
  top.SetActive(true);
  Panel("small", top, {0, 0}, {200, 200});
  EXPECT_EQ(Hit::At(At({45, 0})).node->name, "small");
  EXPECT_EQ(Hit::At(At({60, 0})).node->name, "above") << "this camera shows everything at half the size";
}

TEST_F(InputTest, DropsSeeWhatLiesBelowTheDraggedObject) {
  Ear& ear = Listen(row, "drag");
  row.Add<FadeGroup>();
  ear.also = [&](Kind kind) { row.Get<FadeGroup>()->catchesTouches = kind == Kind::EndDrag; };
  Listen(other, "drop");
  Press({0, 200});
  row.SetAsLastSibling();
  Move({400, 0});
  row.SetWorldPosition({4, 0, 0});
  EXPECT_EQ(Hit::At(At({400, 0}), &row).node->name, "other");
  Release();
  EXPECT_EQ(Told(), "row:begin row:drag other:drop row:end");
}

TEST_F(InputTest, FingersAreTheirOwn) {
  Listen(button, "tap");
  Listen(other, "tap");
  Press({200, 200}, 0);
  Press({400, 0}, 1);
  EXPECT_EQ(input.Fingers(), (std::vector<int>{0, 1}));
  EXPECT_TRUE(input.PointerOf(1).overInterface);
  Release(0);
  EXPECT_EQ(input.Fingers(), (std::vector<int>{0, 1})) << "the lifted one counts until the next frame";
  Press({0, 900}, 2);
  EXPECT_FALSE(input.PointerOf(2).overInterface);
  Release(1);
  EXPECT_EQ(Told(), "button:tap other:tap");
  EXPECT_EQ(input.Fingers(), (std::vector<int>{1, 2}));
}

TEST_F(InputTest, TheLastPressedIsSelected) {
  Listen(button, "select");
  Listen(other, "select");
  Tap({200, 200});
  EXPECT_EQ(input.Selected(), &button);
  Tap({400, 0});
  Tap({0, -300});
  EXPECT_EQ(Told(), "button:select button:deselect other:select other:deselect");
}

TEST_F(InputTest, ATapByCodeTakesTheSameRoad) {
  Listen(row, "tap");
  input.Tap(icon);
  EXPECT_EQ(Told(), "row:tap");
}

}  // namespace
}  // namespace Engine
