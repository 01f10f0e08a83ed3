/*
 * Compares frames that reuse what hasn't changed with frames drawn from nothing, and counts the
 * draws that reuse saves. The fixture's usual painter keeps its state from one Draw to the next,
 * while a second painter is refreshed before each comparison and renders the same scene. Random
 * changes to a tree of boxes look for updates that are missed; the other tests pin down masks,
 * many shapes and a changed view.
 */
#include <array>
#include <functional>
#include <random>

#include "engine/graphics/Mask.hpp"

#include "tests/fixtures/Drawn.hpp"

namespace Engine {
namespace {

/// Frames that keep what hasn't changed, beside such as are drawn whole.
class KeptFrames : public Drawn {
 protected:
  /// How many pixels differ between the two.
  int Wrong() {
    // Keeps the reused frame in picture before the other painter draws over the window.
    Draw();
    whole.Refresh();
    whole.Begin(window.View());
    SceneDrawing::Run(scene, whole);
    whole.End();
    const Bitmap expected = window.Read();
    int wrong = 0;
    for (std::size_t i = 0; i < expected.pixels.size(); i += 4)
      wrong += !std::equal(&expected.pixels[i], &expected.pixels[i] + 4, &picture.pixels[i]);
    return wrong;
  }
  int Between(int least, int most) { return std::uniform_int_distribution(least, most)(random); }
  Vec2 Somewhere() {
    return {static_cast<float>(Between(-600, 600)), static_cast<float>(Between(-1000, 1000))};
  }
  Color SomeColor() {
    const auto part = [&] { return static_cast<float>(Between(0, 4)) / 4; };
    return {part(), part(), part(), part()};
  }
  std::shared_ptr<Picture> SomePicture() {
    const int side = Between(1, 90);
    Bitmap bitmap(side, side);
    for (auto& value : bitmap.pixels) value = static_cast<std::uint8_t>(Between(0, 255));
    return PictureOf(std::move(bitmap));
  }

  Painter whole;
  // The fixed seed repeats the same changes on each run, so a failing frame can be found again.
  std::mt19937 random{15};
};

TEST_F(KeptFrames, LookLikeWholeOnes) {
  // The last boxes hang below earlier ones, which are masks at times.
  std::vector<Node*> boxes;
  for (int i = 0; i < 24; ++i) {
    const float width = static_cast<float>(Between(20, 500)), height = static_cast<float>(Between(20, 500));
    // The first 12 lie on the canvas, and each later one below the box 12 places before it.
    boxes.push_back(&Box(Somewhere(), {width, height}, SomeColor(), i < 12 ? nullptr : boxes[i - 12]));
    boxes.back()->Add<Mask>().SetEnabled(false);
  }
  const auto letters = std::make_shared<Texture>(32, 32);
  boxes[3]->Get<Image>()->picture = PictureOf(Bitmap(1, 1));
  boxes[3]->Get<Image>()->picture->page = letters;

  const std::array<std::function<void(Node&)>, 10> changes{
      [&](Node& box) { box.GetRect()->SetAnchoredPosition(Somewhere()); },
      [&](Node& box) {
        box.SetLocalRotation({0, 0, static_cast<float>(Between(0, 3)) * 30});
      },
      [&](Node& box) { box.Get<Image>()->color = SomeColor(); },
      [&](Node& box) {
        box.Get<Image>()->picture = SomePicture();
      },  // often where the last one lay in memory
      [&](Node& box) { box.SetActive(!box.IsActive()); },
      [&](Node& box) { box.SetAsLastSibling(); },
      [&](Node& box) {
        // Boxes on the canvas stay there and the others move only below one of them, so no box can
        // end up inside itself.
        if (box.Parent() == &canvas->GetNode()) return;
        box.SetParent(boxes[static_cast<std::size_t>(Between(0, 11))]);
      },
      [&](Node& box) { box.Get<Mask>()->SetEnabled(!box.Get<Mask>()->IsEnabled()); },
      [&](Node& box) { box.Get<Image>()->outsideMasks = Between(0, 1) == 0; },
      [&](Node&) {
        // At most 30 + 2 = 32, so the patch stays within the texture. It has one byte for each
        // pixel, and the box is unchanged although its picture is not.
        letters->Write(Between(0, 30), Between(0, 30), 2, 2, std::vector<std::uint8_t>(4, Between(0, 255)));
      }};
  for (int frame = 0; frame < 400; ++frame) {
    // Often nothing changes, so frames that keep everything are compared too.
    for (int i = Between(0, 2); i > 0; --i)
      changes[static_cast<std::size_t>(Between(0, 9))](*boxes[static_cast<std::size_t>(Between(0, 23))]);
    ASSERT_EQ(Wrong(), 0) << "in frame " << frame;
  }
}

TEST_F(KeptFrames, KnowWhichMaskAShapeIsIn) {
  Node &near = Box({0, 0}, {200, 200}, blue), &far = Box({0, 600}, {200, 200}, blue);
  near.Add<Mask>();
  far.Add<Mask>();
  Node& shape = Box({0, 0}, {100, 100}, red, &near);
  Draw();
  EXPECT_EQ(At(0, 0), redPixel);
  // The far mask spans 500 to 700 in height, so the red may no longer show in the middle, and the
  // blue below it has to be painted again.
  shape.SetParent(&far, true);
  Draw();
  EXPECT_EQ(At(0, 0), bluePixel);
}

TEST_F(KeptFrames, CostNothingWhereNothingChanges) {
  for (int i = 0; i < 10; ++i) Sprite({0, static_cast<float>(i - 5), 0}, White(), red);
  auto& walker = Sprite({-2, 4, 0}, White(), blue);
  Draw();
  const int all = painter.Count().draws;
  Draw();
  EXPECT_EQ(painter.Count().draws, 0);
  // Ten units to the left, far from the column of red sprites: only the walker's surroundings need
  // drawing, and the red must remain from before.
  walker.GetNode().SetLocalPosition({-2.1f, 4, 0});
  Draw();
  EXPECT_GT(painter.Count().draws, 0);
  EXPECT_LT(painter.Count().draws, all);
  EXPECT_EQ(At(-210, 400), bluePixel);
  EXPECT_EQ(At(0, 0), redPixel);
}

TEST_F(KeptFrames, AreWholeWhenShapesComeInSeveralLots) {
  const auto speck = White({8, 8});
  // 17000 sprites have 68000 corners, more than 16-bit indices can tell apart.
  for (int i = 0; i < 17000; ++i) Sprite({0, 0, 0}, speck, green);
  auto& moved = Sprite({0, 3, 0}, White(), blue);
  EXPECT_EQ(Wrong(), 0);
  moved.GetNode().SetLocalPosition({1, 3, 0});
  EXPECT_EQ(Wrong(), 0);
  EXPECT_EQ(At(0, 0), greenPixel);
}

TEST_F(KeptFrames, FollowTheWindow) {
  Box({0, 0}, {4000, 4000}, red);
  Draw();
  // Named in full because the fixture's own Box hides the type here.
  for (const Engine::Box view : {Engine::Box{0, 0, 270, 480}, Engine::Box{67, 120, 135, 240}}) {
    painter.Begin(view);
    SceneDrawing::Run(scene, painter);
    painter.End();
    picture = window.Read();
    EXPECT_EQ(At(0, 0), redPixel);
    // The point at -500 falls on pixel 10, left of the second view's edge at 67. Red left there
    // from the frame before must give way to the bar.
    EXPECT_EQ(At(-500, 0), view.left > 0 ? blackPixel : redPixel);
  }
}

}  // namespace
}  // namespace Engine
