/*
 * Checks how an animator moves between clips and what it writes to the sprite beside it. The
 * fixture builds a controller with clips on two layers, Base for the body and Face for blinking;
 * the tests set triggers, step the scene and compare the state, the sprite's moment and its hidden
 * parts. The clock is shared by all tests and therefore reset before each one.
 */
#include <gtest/gtest.h>

#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

/// Somebody with one part, who walks in 10 moments, waves once, and blinks.
class AnimatorTest : public testing::Test {
 protected:
  void SetUp() override {
    Clock::Shared().Reset();
    controller->clips = {Clip("stand", "left", 1, true), Clip("walk", "left", 10, true),
                         Clip("wave", "left", 4, false), Clip("wave_right", "right", 4, false),
                         Clip("stand_right", "right", 1, true)};
    // The indices follow the list above: 2 is wave, 3 is wave_right, 1 is walk. Inserting a clip
    // further up would shift them.
    controller->clips[2].next = "stand";
    controller->clips[3].next = "stand_right";
    controller->clips[1].sortingOffset = {0, -1, 0};
    // The part numbers are bit masks. With hidden at 2, a blink shows bit 2 and hides bit 1, so
    // hiddenParts goes from 2 to 1 and back when look follows.
    controller->clips.push_back(
        {.name = "blink", .layer = "Face", .next = "look", .seconds = 0.1f, .shows = 2, .hides = 1});
    controller->clips.push_back({.name = "look", .layer = "Face", .loops = true});
    // "greet" stands here twice; the tag of the clip being played decides which one is taken, so
    // whoever stands right waves right.
    controller->triggers = {{"go", "walk"},
                            {"greet", "wave"},
                            {"greet", "wave_right"},
                            {"wink", "blink"},
                            {"turn", "stand_right"}};
    controller->hidden = 2;
    animator.SetController(controller);
  }
  static AnimationClip Clip(const char* name, const char* tag, std::size_t moments, bool loops) {
    AnimationClip clip{.name = name, .tag = tag, .layer = "Base", .seconds = 0.5f, .loops = loops};
    clip.poses.parts.resize(1);
    clip.poses.places.resize(moments);
    return clip;
  }
  void Steps(int n) {
    while (n-- > 0) scene.Step();
  }

  Scene scene;
  std::shared_ptr<AnimationController> controller = std::make_shared<AnimationController>();
  Node& node = Node::Create("somebody");
  SpriteRenderer& sprite = node.Add<SpriteRenderer>();
  Animator& animator = node.Add<Animator>();
};

TEST_F(AnimatorTest, ATriggerBeginsItsClipAnewAndOneShotsFallBack) {
  EXPECT_EQ(animator.State(), "stand");
  animator.SetTrigger("go");
  EXPECT_EQ(sprite.sortingOffset, (Vec3{0, -1, 0}));
  // Ten moments in half a second are 20 a second; 10 steps are a sixth of a second, so 3.33 gives
  // moment 3. Another 30 steps are one whole pass and lead back to it.
  Steps(10);
  EXPECT_EQ(sprite.moment, 3u);
  Steps(30);
  EXPECT_EQ(sprite.moment, 3u) << "the second pass";
  animator.SetTrigger("go");
  EXPECT_EQ(sprite.moment, 0u);
  animator.SetTrigger("greet");
  // The wave lasts 30 steps: at 29 it still plays, at 31 its next clip has taken over.
  Steps(29);
  EXPECT_EQ(animator.State(), "wave");
  Steps(2);
  EXPECT_EQ(animator.State(), "stand");
  animator.SetTrigger("nobody knows it");
  EXPECT_EQ(animator.State(), "stand");
  animator.SetTrigger("turn");
  animator.SetTrigger("greet");
  EXPECT_EQ(animator.State(), "wave_right") << "he looks where he looked";
}

TEST_F(AnimatorTest, BlinkingDisturbsNothingElse) {
  animator.SetTrigger("go");
  Steps(10);
  EXPECT_EQ(sprite.hiddenParts, 2u);
  animator.SetTrigger("wink");
  EXPECT_EQ(animator.State(), "walk blink");
  EXPECT_EQ(sprite.hiddenParts, 1u);
  EXPECT_EQ(sprite.moment, 3u);
  // The blink is over after 6 steps. Meanwhile the walk has come to 17 steps, which is 5.67 and
  // thus moment 5: the other layer didn't start it anew.
  Steps(7);
  EXPECT_EQ(animator.State(), "walk look");
  EXPECT_EQ(sprite.hiddenParts, 2u);
  EXPECT_EQ(sprite.moment, 5u);
}

TEST_F(AnimatorTest, CallsComeWithEachPassAndMayDoAnything) {
  std::string story;
  animator.speed = 2;
  animator.CallAt(
      "walk", [&] { story += "half "; }, 0.25f);
  // Without a time, the call comes at the end of the clip.
  animator.CallAt("walk", [&] { story += "whole "; });
  animator.CallAt("wave", [&] {
    story += "waved";
    node.Destroy();
  });
  animator.SetTrigger("go");
  // At double speed a pass takes 15 steps, so 31 steps hold two whole passes and both calls of
  // each.
  Steps(31);
  EXPECT_EQ(story, "half whole half whole ");
  animator.SetTrigger("greet");
  Steps(20);
  EXPECT_EQ(story, "half whole half whole waved");
}

TEST_F(AnimatorTest, AnotherSetOfClipsTakesOverAtOnce) {
  auto other = std::make_shared<AnimationController>();
  other->clips = {Clip("sneak", "", 3, true)};
  other->triggers = {{"go", "sneak"}};
  animator.SetTrigger("wink");
  animator.SetController(other);
  // The animator has already changed over and must not need the old controller any more.
  controller.reset();
  EXPECT_EQ(animator.State(), "sneak");
  EXPECT_EQ(sprite.hiddenParts, 0u);
  animator.SetController(nullptr);
  animator.SetTrigger("go");
  Steps(3);
  EXPECT_EQ(animator.State(), "");
  EXPECT_EQ(sprite.poses->Moments(), 3u) << "what was seen last stays";
}

}  // namespace
}  // namespace Engine
