/*
 * Checks tweens from the outside: each test chains steps on a node, runs the scene for a counted
 * number of frames and looks at the node or at a story that the callbacks write. Sixty steps make
 * a second, so 0.1 seconds are 6 steps, and with linear easing the position can be worked out for
 * every frame. Steps of a chain follow one another unless With joins them. Some tests set off
 * callbacks that change, extend or end the very tween that is calling them.
 */
#include <gtest/gtest.h>

#include "engine/animation/Tween.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

namespace Engine {
namespace {

class TweenTest : public testing::Test {
 protected:
  void SetUp() override { Clock::Shared().Reset(); }
  void Steps(int n) {
    while (n-- > 0) scene.Step();
  }
  float X() const { return node.LocalPosition().x; }

  Scene scene;
  Node& node = Node::Create("node");
  std::string story;
  // The word is captured by value, since the callback runs long after the argument has gone.
  std::function<void()> Tell(std::string word) {
    return [this, word] { story += word + " "; };
  }
};

TEST_F(TweenTest, StepsFollowOneAnotherAndStartFromWhatTheyFind) {
  node.Add<FadeGroup>();
  Tween(node)
      .MoveX(10, 0.5f)
      .Ease(Ease::Linear)
      .With()
      .Fade(0, 0.25f)
      .Wait(0.1f)
      .Then(Tell("there"))
      .MoveX(-10, 0.5f)
      .Relative()
      .OnDone(Tell("done"));
  Steps(15);
  EXPECT_FLOAT_EQ(X(), 5);
  EXPECT_EQ(node.Get<FadeGroup>()->alpha, 0);
  node.SetActive(false);
  // Step 35 falls into the wait, which lasts from 30 to 36. The tween has gone on although its
  // node is inactive.
  Steps(20);
  EXPECT_EQ(X(), 10);
  EXPECT_EQ(story, "");
  // Moved before the relative step begins, so that step starts from 100 and ends at 90. A start
  // captured when the chain was built would end elsewhere.
  node.SetLocalPosition({100, 7, 0});
  Steps(1);
  EXPECT_EQ(story, "there ");
  Steps(30);
  EXPECT_EQ(node.LocalPosition(), (Vec3{90, 7, 0}))
      << "captured when it began, and only its own axis written";
  EXPECT_EQ(story, "there done ");
  Steps(60);
  EXPECT_EQ(story, "there done ");
}

TEST_F(TweenTest, TweensOnTwoAxesRunTogether) {
  node.Add<Rect>();
  Tween(node).MoveX(60, 1).Ease(Ease::Linear);
  Tween(node).MoveY(30, 1).Ease(Ease::Linear);
  Steps(30);
  EXPECT_NEAR(node.GetRect()->AnchoredPosition().x, 30, 1e-3);
  EXPECT_NEAR(node.GetRect()->AnchoredPosition().y, 15, 1e-3);
}

struct LoopCase {
  const char* name;
  int times;
  bool back;
  int steps;  // of a tween from 0 to 6 in 6 steps
  float x;
  const char* story;
};

TEST_F(TweenTest, Loops) {
  // Each leg takes 6 steps. Eight steps are one leg and two more: x is 2 when starting over, 4 on
  // the way back. Going back and forth, "turn" is told on the outward legs only: legs 1, 3 and 5
  // of five, but just 1 and 3 of four.
  const LoopCase cases[] = {
      {"from its start again", 3, false, 8, 2, "turn "},
      {"ends at the goal", 3, false, 18, 6, "turn turn turn done "},
      {"and back", 5, true, 8, 4, "turn "},
      {"an odd number of legs ends at the goal", 5, true, 40, 6, "turn turn turn done "},
      {"an even number ends at the start", 4, true, 40, 0, "turn turn done "},
      {"endless", Tween::endless, true, 6003, 3, nullptr},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(c.name);
    story.clear();
    node.SetLocalPosition({});
    Tween tween(node);
    tween.MoveX(6, 0.1f).Ease(Ease::Linear).Then(Tell("turn")).OnDone(Tell("done"));
    c.back ? tween.BackAndForth(c.times) : tween.Loop(c.times);
    Steps(c.steps);
    EXPECT_NEAR(X(), c.x, 1e-3);
    // The endless one has told too many turns to write down; after 1000 legs and 3 steps only its
    // place is compared.
    if (c.story) {
      EXPECT_EQ(story, c.story);
    }
    tween.Kill();
  }
}

TEST_F(TweenTest, AKeptTweenPlaysBothWaysAndAgain) {
  Tween slide = Tween(node).MoveX(6, 0.1f).Ease(Ease::Linear).OnDone(Tell("out")).Keep().Pause();
  Steps(10);
  EXPECT_EQ(X(), 0);
  // It already stands at its start, so playing backwards moves nothing.
  slide.PlayBackwards();
  Steps(2);
  EXPECT_EQ(X(), 0);
  slide.Play();
  Steps(10);
  EXPECT_EQ(X(), 6);
  // At its end there is nothing left to complete, and "out" must not be told a second time.
  slide.Play().Complete();
  Steps(2);
  EXPECT_EQ(story, "out ");
  slide.PlayBackwards();
  Steps(2);
  EXPECT_FLOAT_EQ(X(), 4);
  slide.Play();
  Steps(1);
  EXPECT_FLOAT_EQ(X(), 5);
  slide.PlayBackwards();
  Steps(10);
  EXPECT_EQ(X(), 0);
  EXPECT_FALSE(slide.IsPlaying());
  slide.Restart();
  Steps(6);
  EXPECT_EQ(X(), 6);
  EXPECT_EQ(story, "out out ");
}

TEST_F(TweenTest, KillLeavesEverythingAndCompleteFinishesIt) {
  Tween killed = Tween(node).MoveX(6, 0.1f).Ease(Ease::Linear).Then(Tell("no")).OnDone(Tell("no"));
  Steps(3);
  killed.Kill();
  Steps(9);
  EXPECT_FLOAT_EQ(X(), 3);
  // Complete runs through the whole chain within the call, paused or not: the waits are skipped,
  // the callbacks are told in order, and the last move wins.
  Tween(node).MoveX(8, 5).Then(Tell("then")).Wait(3).MoveX(9, 0).OnDone(Tell("done")).Pause().Complete();
  EXPECT_EQ(X(), 9);
  EXPECT_EQ(story, "then done ");
}

TEST_F(TweenTest, DiesWithItsNodeWithoutAWord) {
  auto held = std::make_shared<int>();
  Node& other = Node::Create("other");
  // The node given to the constructor owns the tween, while On only chooses what is moved.
  // Destroying node therefore ends this tween although other still lives, and the next one, owned
  // by other, finishes although its target has gone.
  Tween tween = Tween(node).On(other).MoveX(6, 0.1f).OnDone([held, this] { Tell("no")(); });
  Tween(other).On(node).MoveX(6, 0.1f).OnDone(Tell("other"));
  Steps(1);
  node.Destroy();
  EXPECT_FALSE(tween);
  Steps(10);
  EXPECT_EQ(story, "other ");
  EXPECT_EQ(held.use_count(), 1) << "its callbacks are let go";
}

TEST_F(TweenTest, CallbacksMayDoAnythingToTheirTween) {
  Tween tween = Tween(node).MoveX(6, 0.1f).Keep();
  int rounds = 0;
  tween.OnDone([&] {
    // Restarts from within its own end, twice; 60 steps leave ample time for three rounds of 6.
    if (++rounds < 3) tween.Restart();
  });
  Steps(60);
  EXPECT_EQ(rounds, 3);
  tween = Tween(node).Then([&] { tween = {}; }).Then([&] { node.Destroy(); }).Then(Tell("no"));
  Steps(2);
  EXPECT_EQ(story, "");
}

TEST_F(TweenTest, CallbacksMayExtendTheirTween) {
  Tween tween(node);
  // The callback appends nine steps to the chain it is itself part of, so it has to survive the
  // growth of that chain.
  tween.Then([&] {
    for (int i = 0; i < 9; ++i) tween.MoveX(static_cast<float>(i), 0.02f);
    story += "more ";
  });
  tween.OnDone([&] {
    // The running callback removes itself and then still uses its captures, so it must be kept
    // alive until it returns.
    tween.OnDone(nullptr);
    story += "done ";
  });
  Steps(20);
  EXPECT_EQ(story, "more done ");
  EXPECT_EQ(X(), 8);
}

TEST_F(TweenTest, AFailingCallbackEndsOnlyItself) {
  const auto fail = [this] {
    story += "x ";
    throw std::runtime_error("on purpose");
  };
  Tween tween = Tween(node).MoveX(6, 0.05f).Then(fail).Then(Tell("then")).OnUpdate(fail).OnDone(Tell("done"));
  Steps(9);
  // Two updates fail in steps 1 and 2. In step 3 the move ends, the first callback fails, "then"
  // follows, the third update fails, and "done" still comes.
  EXPECT_EQ(story, "x x x then x done ");
  EXPECT_FALSE(tween);
  story.clear();
  Tween(node).Then(fail).Then(Tell("then")).Complete();
  EXPECT_EQ(story, "x then ");
}

TEST_F(TweenTest, CountsWholeNumbersOnceEach) {
  std::vector<std::int64_t> seen;
  // Doubles of this size lie 1024 apart, so counting through one would lose all four numbers.
  const std::int64_t big = 5'000'000'000'000'000'001;
  Tween(node)
      .CountWhole(big, big + 3, 0.5f, [&](std::int64_t n) { seen.push_back(n - big); })
      .Ease(Ease::Linear);
  Steps(31);
  EXPECT_EQ(seen, (std::vector<std::int64_t>{0, 1, 2, 3}));
}

TEST_F(TweenTest, RealTimeGoesOnWhileTheGameStands) {
  Tween(node).MoveX(6, 0.1f).RealTime();
  Node& other = Node::Create("other");
  Tween(other).MoveX(6, 0.1f);
  Clock::Shared().SetScale(0);
  Steps(6);
  EXPECT_EQ(X(), 6);
  EXPECT_EQ(other.LocalPosition().x, 0);
}

TEST_F(TweenTest, WritesOverTheTextThatStandsThere) {
  Label& label = node.Add<Label>();
  label.text = "<color=#FF0000>一二三四五六</color>";
  Tween write = Tween(node).Write("你<b>好</b>！", 0.1f).Ease(Ease::Linear).Keep();
  Steps(2);
  // Two of 6 steps are a third: one of three new characters has come and two of six old ones have
  // gone, so both finish together. Tags don't count as characters and stay in pairs throughout.
  EXPECT_EQ(label.text, "你<b></b><color=#FF0000>三四五六</color>");
  Steps(2);
  EXPECT_EQ(label.text, "你<b>好</b><color=#FF0000>五六</color>");
  Steps(2);
  EXPECT_EQ(label.text, "你<b>好</b>！");
  write.Rewind();
  EXPECT_EQ(label.text, "<color=#FF0000>一二三四五六</color>");
}

TEST_F(TweenTest, ReachesWidgetsCamerasAndSprites) {
  auto& slider = node.Add<Slider>();
  slider.max = 9;
  node.Add<Camera>();
  node.Add<SpriteRenderer>();
  Tween(node).Slide(9, 0.1f).With().Zoom(4.5f, 0.1f).With().Fade(0, 0.1f);
  Steps(3);
  EXPECT_GT(slider.Value(), 0);
  Steps(3);
  EXPECT_EQ(slider.Value(), 9);
  EXPECT_EQ(node.Get<Camera>()->halfHeight, 4.5f);
  EXPECT_EQ(node.Get<SpriteRenderer>()->color, (Color{1, 1, 1, 0}));
}

TEST_F(TweenTest, AShakeEndsWhereItBegan) {
  node.SetLocalPosition({3, 4, 5});
  Tween(node).Shake(20, 0.5f, 40, 180);
  float farthest = 0;
  // The shake lasts 30 steps. The first 29 are searched for the greatest distance, and the
  // thirtieth must bring the node back.
  for (int i = 0; i < 29; ++i) {
    Steps(1);
    farthest = std::max(farthest, (node.LocalPosition().XY() - Vec2{3, 4}).Length());
  }
  EXPECT_GT(farthest, 5);
  EXPECT_LE(farthest, 20);
  Steps(1);
  EXPECT_NEAR((node.LocalPosition().XY() - Vec2{3, 4}).Length(), 0, 1e-4);
}

}  // namespace
}  // namespace Engine
