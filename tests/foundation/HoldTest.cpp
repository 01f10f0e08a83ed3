/*
 * Holds a simulated finger on a button and checks what the components on it make of taps, long
 * presses and lifting; outlines and animation states are checked on the same node. SetUp shows a
 * form and puts the button in it. Press, Leave and Release change the shared input and then step
 * the game, so time is counted in steps of a sixtieth of a second.
 */
#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/ButtonEx.hpp"
#include "game/foundation/Extension.hpp"
#include "game/foundation/OnButtonPress.hpp"
#include "game/foundation/OutlineEx.hpp"
#include "game/ui/UIManager.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Global {
namespace {

/// A finger held on a button in the middle of a form.
class HoldTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    UIFW::UIManager::GetInstance().ShowUIForm_("N1");
    button = Engine::Node::Create("Btn", &UIFW::UIManager::GetInstance().GetBaseUIForm("N1")->GetNode());
    button->Add<Engine::Rect>().SetSize({200, 100});
    button->Add<Engine::Image>();
    Steps(20);  // a tap that comes sooner isn't meant for it
  }
  static void Press(float seconds) {
    Engine::Input::Current().Press(0, {540, 960});
    // The half rounds to the nearest step, so that 0.3 seconds make 18 steps even if the product
    // falls just short of 18.
    Steps(static_cast<int>(seconds * 60 + 0.5f));
  }
  static void Leave() {
    // This is 240 along y from where the finger was pressed, and the button is only 100 high.
    Engine::Input::Current().Move(0, {540, 1200});
    Steps(1);
  }
  static void Release() {
    Engine::Input::Current().Release(0);
    Steps(1);
  }
  Engine::Ref<Engine::Node> button;
};

TEST_F(HoldTest, AButtonTellsATapFromALongPress) {
  std::string heard;
  auto& hold = button->Add<ButtonEx>();
  hold.callback = [&] { heard += "+"; };
  hold.shortCallback = [&] { heard += "tap "; };
  hold.upCallback = [&] { heard += "up"; };
  struct Case {
    float seconds, rest;  // until the finger leaves the button, and until it is lifted; below 0: it stays
    const char* heard;
  };
  for (const auto& [seconds, rest, wanted] : {Case{0.3f, -1, "tap up"},
                                              {1, -1, "++++up"},  // at 0.5, 0.65, 0.8 and 0.95 seconds
                                              {0.6f, 1, "+up"},
                                              {0.2f, 0.1f, "up"}}) {
    heard.clear();
    Press(seconds);
    // Leaving ends the hold: in the third case a whole second outside adds no further "+", and in
    // the fourth the lifting is no tap. The up callback comes once either way.
    if (rest >= 0) {
      Leave();
      Steps(static_cast<int>(rest * 60));
    }
    Release();
    EXPECT_EQ(heard, wanted) << seconds;
  }
  // Nobody who hides a held button wants it to go on when it returns.
  heard.clear();
  Press(0.2f);
  // Hidden at 0.2 seconds, before the long press starts at 0.5. The 60 steps that follow would be
  // enough to reach it if the hold went on.
  button->SetActive(false);
  button->SetActive(true);
  Steps(60);
  EXPECT_EQ(heard, "");
  Release();
}

TEST_F(HoldTest, AHeldButtonClicks) {
  int clicks = 0;
  auto& plain = button->Add<Engine::Button>();
  plain.onClick.Add([&] { ++clicks; });
  auto& hold = button->Add<OnButtonPress>();
  const auto during = [&](float seconds) {
    clicks = 0;
    Press(seconds);
    // Taken before the release, which may add a click of its own.
    const int held = clicks;
    Release();
    EXPECT_FALSE(hold.IsCall());
    return held;
  };
  hold.BtnIniSet(true, 0.2f);
  // Twelve steps make just 0.2 seconds, so each click needs a thirteenth: they come at steps 13,
  // 26, 39 and 52, and the next would be at 65, past the 60 of this press.
  EXPECT_EQ(during(1), 4);  // each time more than 0.2 seconds have gone
  EXPECT_EQ(clicks, 5);     // the release is the button's own click
  hold.BtnIniSet(false, 0.5f);
  // Without repeating, a hold clicks once however long it lasts. The second run shows that the
  // release makes it ready again.
  EXPECT_EQ(during(2), 1);
  EXPECT_EQ(during(2), 1);
  plain.interactable = false;
  // A button that can't be used gets no clicks from being held either.
  EXPECT_EQ(during(2), 0);
}

TEST_F(HoldTest, AnOutlineTakesItsColourAtAnyTime) {
  auto& label = button->Add<Engine::Label>();
  auto& outline = button->Add<OutlineEx>();
  outline.OutlineWidth = 3;
  // The width is a plain field and is looked at after a step; the colour set below reaches the
  // label at once.
  Steps(1);
  EXPECT_EQ(label.outlineWidth, 3);
  EXPECT_EQ(label.outlineColor, (Engine::Color{1, 1, 1, 1}));
  outline.SetOutlineColor({1, 0, 0, 1});
  EXPECT_EQ(label.outlineColor, (Engine::Color{1, 0, 0, 1}));
}

TEST_F(HoldTest, AnAnimationIsAskedForItsState) {
  auto clips = std::make_shared<Engine::AnimationController>();
  clips->clips = {{.name = "open", .tag = "moves", .layer = "Base", .seconds = 0.5f},
                  {.name = "shut", .layer = "Base"}};
  auto& animator = button->Add<Engine::Animator>();
  animator.SetController(clips);
  // The first clip plays as soon as the controller is set.
  EXPECT_TRUE(Extension::CheckState(animator, "open", "Base"));
  EXPECT_TRUE(Extension::CheckStateTag(animator, "moves", "Base"));
  EXPECT_FALSE(Extension::CheckState(animator, "open", "Face"));
  EXPECT_FALSE(Extension::CheckStateFinish(animator, "open", "Base"));
  // 31 steps are about 0.517 seconds, just past the clip's 0.5.
  Steps(31);
  EXPECT_TRUE(Extension::CheckStateFinish(animator, "open", "Base"));
  animator.Play("shut");
  EXPECT_FALSE(Extension::CheckState(animator, "open", "Base"));
  EXPECT_FALSE(Extension::CheckStateFinish(animator, "shut", "Base"));

  const Engine::Ref<Engine::Object> handle(animator);
  EXPECT_FALSE(Extension::IsNull(handle));
  button->Destroy();
  // The handle reads as null straight after Destroy, with no step between.
  EXPECT_TRUE(Extension::IsNull(handle));
  EXPECT_TRUE(Extension::IsNull(nullptr));
}

}  // namespace
}  // namespace Global
