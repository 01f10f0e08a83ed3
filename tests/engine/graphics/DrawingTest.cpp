/*
 * Draws small scenes into a window and compares single pixels, and in places the painter's counts
 * of vertices and draws, with what order, masks, fades, cameras and textures should give. Fixture
 * helpers build boxes in interface units and sprites in the world, Draw renders a frame, and At
 * reads the picture the last Draw left, so a change shows only after another Draw. At counts from
 * the middle of a screen of 1080 by 1920 units; a world unit covers 100 of them at first, and a
 * pixel covers four.
 */
#include <GLES2/gl2.h>

#include "engine/graphics/Clip.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Mask.hpp"

#include "tests/fixtures/Drawn.hpp"

namespace Engine {
namespace {

TEST_F(Drawn, LaterSiblingsAndChildrenLieOnTop) {
  Node& first = Box({0, 0}, {400, 400}, red);
  Box({100, 0}, {400, 400}, green);
  Box({-100, 0}, {100, 100}, blue, &first);
  Draw();
  EXPECT_EQ(At(-190, 100), redPixel);
  // The child spans -150 to -50 and the later sibling begins at -100, so at -60 the sibling covers
  // both the first box and its child. Once the first is last, it brings its child along to the
  // top.
  EXPECT_EQ(At(-140, 0), bluePixel);
  EXPECT_EQ(At(-60, 0), greenPixel);
  first.SetAsLastSibling();
  Draw();
  EXPECT_EQ(At(-60, 0), bluePixel);
  EXPECT_EQ(At(190, 0), redPixel);
  EXPECT_EQ(At(290, 0), greenPixel);
}

TEST_F(Drawn, SpritesLieByOrderThenDepthThenHeight) {
  auto white = White();
  // Draws two sprites over each other and returns the colour on top. They are destroyed before the
  // next pair, while At still reads the finished picture.
  auto top = [&](Vec3 first, int firstOrder, Vec3 second, int secondOrder) {
    auto& a = Sprite(first, white, red);
    auto& b = Sprite(second, white, green);
    a.sortingOrder = firstOrder;
    b.sortingOrder = secondOrder;
    Draw();
    a.GetNode().Destroy();
    b.GetNode().Destroy();
    return At(0, 0);
  };
  EXPECT_EQ(top({0, 0, 0}, 0, {0, 0, 0}, 0), greenPixel);    // the later in the tree
  EXPECT_EQ(top({0, -0.1f, 0}, 0, {0, 0, 0}, 0), redPixel);  // the lower
  // Here the second is lower but further back, and depth counts before height.
  EXPECT_EQ(top({0, 0, 0}, 0, {0, -0.1f, 0.5f}, 0), redPixel);
  // The higher order wins although this sprite is both further back and higher up.
  EXPECT_EQ(top({0, 0, 1}, 1, {0, -0.1f, 0}, 0), redPixel);
}

TEST_F(Drawn, TurnedRoundTheUprightAxisIsMirrored) {
  Bitmap bitmap(2, 1);
  bitmap.pixels = {255, 0, 0, 255, 0, 255, 0, 255};
  auto& sprite = Sprite({}, PictureOf(std::move(bitmap), {400, 400}));
  Draw();
  EXPECT_EQ(At(-150, 0), redPixel);
  sprite.GetNode().SetLocalRotation({0, 180, 0});
  Draw();
  EXPECT_EQ(At(-150, 0), greenPixel);
  EXPECT_EQ(At(150, 0), redPixel);
}

TEST_F(Drawn, CamerasChooseByLayerAndDrawByDepth) {
  Sprite({}, White(), red).GetNode().layer = 3;
  Draw();
  EXPECT_EQ(At(0, 0), blackPixel);
  // Layers are bits: 8 is the one for layer 3. Adding works only while that bit is unset, which
  // the black pixel above shows.
  worldCamera->layers += 8;
  Draw();
  EXPECT_EQ(At(0, 0), redPixel);
  Box({0, 0}, {50, 50}, green);
  Draw();
  EXPECT_EQ(At(0, 0), greenPixel);
  worldCamera->depth = 1;
  Draw();
  EXPECT_EQ(At(0, 0), redPixel);
  // Half the height shown makes things twice as large, and the camera's step to the right moves
  // the sprite 200 units to the left.
  worldCamera->halfHeight = 4.8f;
  worldCamera->GetNode().SetLocalPosition({1, 0, 0});
  Draw();
  EXPECT_EQ(At(-290, 90), redPixel);
  EXPECT_EQ(At(0, 0), greenPixel);
  EXPECT_NEAR(worldCamera->ToScreen(worldCamera->ToWorld({100, 200})).x, 100, 0.01f);
}

TEST_F(Drawn, WhatALaterCameraHidesCostsNothing) {
  Sprite({}, White(), red);
  interfaceCamera->depth = 1;
  Draw();
  const int alone = painter.Count().vertices;
  // Both cameras now show the sprite, and the blue background of the later one covers what the
  // earlier one drew. Only four corners for the background may be added, so the covered sprite
  // must be left out.
  interfaceCamera->layers = 1;
  interfaceCamera->background = blue;
  Draw();
  EXPECT_EQ(At(0, 0), redPixel);
  EXPECT_EQ(At(300, 0), bluePixel);
  EXPECT_EQ(painter.Count().vertices, alone + 4) << "the background is new, the sprite is drawn once";
}

TEST_F(Drawn, FadesMultiplyAndKeepColoursClean) {
  Node& outer = Box({0, 0}, {400, 400}, red);
  Node& inner = Box({0, 0}, {200, 200}, Color{}, &outer);
  outer.Add<FadeGroup>().alpha = 0.5f;
  inner.Add<FadeGroup>().alpha = 0.5f;
  Draw();
  EXPECT_EQ(At(-150, 0), (Pixel{128, 0, 0}));
  // The inner box has 0.5 * 0.5 = 0.25 of its white over a red of 128: red becomes 128 * 0.75 +
  // 255 * 0.25, about 160, and green 255 * 0.25, about 64.
  EXPECT_NEAR(At(0, 0)[0], 160, 1);
  EXPECT_NEAR(At(0, 0)[1], 64, 1);
}

TEST_F(Drawn, MasksNestAndShowOutside) {
  Node& outer = Box({0, 0}, {400, 400}, blue);
  outer.Add<Mask>();
  Node& inner = Box({150, 0}, {300, 200}, blue, &outer);
  inner.Add<Mask>().showsGraphic = false;
  Box({0, 0}, {1000, 1000}, red, &inner);
  Box({0, 150}, {1000, 40}, green, &outer);  // after the inner mask has ended
  Draw();
  // The outer mask spans -200 to 200 and the inner one 0 to 300, so the red shows only from 0 to
  // 200, where both agree.
  EXPECT_EQ(At(100, 0), redPixel);
  EXPECT_EQ(At(250, 0), blackPixel);  // within the inner, outside of the outer
  EXPECT_EQ(At(-100, 0), bluePixel);
  EXPECT_EQ(At(100, 150), greenPixel);
  EXPECT_EQ(At(-250, 150), blackPixel);

  Node& hole = Box({0, -600}, {200, 200}, blue);
  hole.Add<Mask>().showsGraphic = false;
  // This image shows only where the mask is not: black in the hole, green around it. With the mask
  // switched off nothing is left to cut it.
  Box({0, 0}, {2000, 400}, green, &hole).Get<Image>()->outsideMasks = true;
  Draw();
  EXPECT_EQ(At(0, -600), blackPixel);
  EXPECT_EQ(At(150, -600), greenPixel);
  EXPECT_EQ(At(0, -750), greenPixel);
  hole.Get<Mask>()->SetEnabled(false);
  Draw();
  EXPECT_EQ(At(0, -600), greenPixel);
}

TEST_F(Drawn, WhatWasHiddenFadesWithItsMasks) {
  Node& page = Box({0, 0}, {400, 400}, red);
  auto& fade = page.Add<FadeGroup>();
  fade.glow = std::make_unique<FadeGroup::Glow>();
  Node& hole = Box({0, 0}, {200, 200}, blue, &page);
  hole.Add<Mask>().showsGraphic = false;
  Box({0, 0}, {1000, 1000}, green, &hole);
  Draw();
  EXPECT_EQ(At(0, 0), greenPixel);
  // Until its glow ends, a hidden page is still drawn, and its hole must go on cutting the green,
  // or it would cover the red at 150.
  fade.glow->end = Clock::Shared().Real() + 10;
  page.SetActive(false);
  Draw();
  EXPECT_EQ(At(0, 0), greenPixel);
  EXPECT_EQ(At(150, 0), redPixel);
  fade.glow->end = Clock::Shared().Real();
  Draw();
  EXPECT_EQ(At(0, 0), blackPixel);
}

TEST_F(Drawn, WhatIsHiddenWithinAPageThatFadesItselfFadesToo) {
  Node& page = Box({0, 0}, {400, 400}, red);
  page.Add<FadeGroup>().glow = std::make_unique<FadeGroup::Glow>();
  Node& panel = Box({0, 0}, {200, 200}, green, &page);
  auto& fade = panel.Add<FadeGroup>();
  fade.glow = std::make_unique<FadeGroup::Glow>();
  Draw();
  fade.glow->end = Clock::Shared().Real() + 10;
  panel.SetActive(false);
  Draw();
  EXPECT_EQ(At(0, 0), greenPixel);
  // The panel was hidden before its page. Now that both are hidden and glow, the panel must still
  // appear within the page.
  page.Get<FadeGroup>()->glow->end = fade.glow->end;
  page.SetActive(false);
  Draw();
  EXPECT_EQ(At(0, 0), greenPixel);
  EXPECT_EQ(At(150, 0), redPixel);
}

TEST_F(Drawn, ClipCutsAtItsRectangleAndInnerCanvasLeavesIt) {
  Node& view = Box({0, 0}, {200, 200}, blue);
  view.Add<Clip>();
  Node& row = Box({80, 0}, {200, 60}, red, &view);
  row.SetLocalRotation({0, 0, 45});
  Box({0, 0}, {1000, 20}, green, &view);
  Draw();
  // The row is turned by 45 degrees and reaches both points, but the view ends at 100, so only the
  // one at 90 shows.
  EXPECT_EQ(At(90, 40), redPixel);
  EXPECT_EQ(At(110, 30), blackPixel);
  EXPECT_EQ(At(-90, 0), greenPixel);
  EXPECT_EQ(At(-110, 0), blackPixel);
  // With a sorting canvas of its own the row is no longer cut by the view, and it rises above the
  // green bar that comes after it.
  row.Add<Canvas>().sorts = true;
  Draw();
  EXPECT_EQ(At(110, 30), redPixel);
  EXPECT_EQ(At(80, 0), redPixel);  // over its later sibling
}

TEST_F(Drawn, FewCallsForManyPictures) {
  std::array pages{White(), White(), White()};
  for (int row = 0; row < 20; ++row)
    for (int column = 0; column < 10; ++column) {
      Node& cell = Box({-486.0f + 108 * column, -912.0f + 96 * row}, {100, 90}, red);
      for (auto& page : pages) Box({}, {80, 80}, green, &cell).Get<Image>()->picture = page;
    }
  Draw();
  // Each of the 200 cells has a box and three pictures, which makes 4 * 4 corners, so 3200. Cells
  // don't overlap, so quads of different cells can share a draw without changing what is seen.
  EXPECT_EQ(painter.Count().vertices, 3200);
  EXPECT_LE(painter.Count().draws, 4);
}

TEST_F(Drawn, OrderHoldsAmongManyTextures) {
  std::vector<std::shared_ptr<Picture>> pages;
  for (int i = 0; i < 11; ++i) pages.push_back(White({200, 200}));
  painter.LimitMixing(1e6f);
  constexpr int count = 60;
  auto shade = [](int i) { return Color{static_cast<float>(i) * 4 / 255, 1, 0, 1}; };
  for (int i = 0; i < count; ++i)
    Sprite({-4 + 0.12f * static_cast<float>(i), 0, 0}, pages[static_cast<std::size_t>(i) % pages.size()],
           shade(i));
  Draw();
  // Sprites are 200 wide and begin 12 apart, at -500, -488 and so on. Each point lies 6 units
  // inside its sprite's left edge, before the next one begins, so it shows that sprite's own shade
  // only if it covers all earlier ones.
  for (int i = 0; i < count; ++i) EXPECT_EQ(At(-494 + 12 * static_cast<float>(i), 0), (Pixel{i * 4, 255, 0}));
  EXPECT_LE(painter.Count().draws, 24);
}

TEST_F(Drawn, WhatIsHiddenOrEmptyCostsNothing) {
  Box({0, 0}, {200, 200}, red);
  Box({0, 0}, {1080, 1920}, blue);
  Draw();
  // The second box is opaque and fills the screen, so the first one's four corners are left out.
  EXPECT_EQ(painter.Count().vertices, 4);
  EXPECT_EQ(At(0, 0), bluePixel);

  // A frame with a bar through its middle, larger than the screen.
  Bitmap bitmap(640, 640);
  const auto isFilled = [](int x, int y) { return x < 60 || x > 500 || y > 600 || (y > 300 && y < 340); };
  for (int y = 0; y < 640; ++y)
    for (int x = 0; x < 640; ++x)
      if (isFilled(x, y)) std::fill_n(bitmap.pixels.begin() + (y * 640 + x) * 4, 4, 255);
  Box({0, 0}, {1920, 1920}, {1, 1, 1, 0.5f}).Get<Image>()->picture = PictureOf(std::move(bitmap));
  Draw();
  int wrong = 0;
  for (int y = 1; y < 480; ++y)
    for (int x = 0; x < 270; ++x) {
      // The image is 480 pixels wide in a view of 270, so 105 are cut off on each side; 640 bitmap
      // columns spread over those 480.
      const int column = (x + 105) * 640 / 480, row = y * 640 / 480;
      // Pixels near an edge mix filled and empty ones and are not compared.
      const bool nearEdge = isFilled(column - 2, row - 2) != isFilled(column + 2, row + 2) ||
                            isFilled(column - 2, row + 2) != isFilled(column + 2, row - 2);
      const int expected = isFilled(column, row) ? 128 : 0;
      if (!nearEdge && std::abs(picture.At(x, y)[0] - expected) > 1) ++wrong;
    }
  EXPECT_EQ(wrong, 0);
  // The blue box and one plain quad would make 8; more shows that the frame was split into parts
  // that leave out its empty areas.
  EXPECT_GT(painter.Count().vertices, 8);
}

TEST_F(Drawn, FigureStaysTogether) {
  auto white = White({200, 200});
  auto& figure = Sprite({0, 0, 0}, white, red);
  figure.figure = true;
  auto& hat = Sprite({0, 0.5f, 0}, white, blue);
  hat.GetNode().SetParent(&figure.GetNode());
  // Lower sprites lie in front: the figure at 0, this one at 0.2, the hat at 0.5. As the figure's
  // child the hat is sorted with it and covers the green.
  Sprite({0, 0.2f, 0}, white, green);  // behind the figure, but in front of a hat on its own
  Draw();
  EXPECT_EQ(At(0, 90), bluePixel);
  // The figure is now sorted as if it stood at height 1, behind the green, and the hat goes back
  // with it.
  figure.sortingOffset = {0, 1, 0};
  Draw();
  EXPECT_EQ(At(0, 90), greenPixel);
  figure.SetEnabled(false);
  Draw();
  EXPECT_EQ(At(0, 140), blackPixel);  // the hat is gone too
}

TEST_F(Drawn, PartsOfAFigureLieAsItsPosesSay) {
  auto& figure = Sprite({0, 0, 0}, nullptr, {1, 1, 1, 1});
  figure.figure = true;
  figure.reach = {-1, 0, 2, 2};
  figure.parts = {White({100, 100}), nullptr};
  auto poses = std::make_shared<Poses>();
  poses->parts = {{0, 0, red}, {1, 0, blue}, {2, 1, green}};  // nobody has the last one's picture
  // Three places for each of two moments. The blue part is mirrored and halved in width, so it
  // spans 75 to 125, which is why 130 is black.
  poses->places = {{.at = {-100, 0}}, {.x = {-0.5f, 0}, .at = {100, 0}}, {}, {.at = {-100, 300}}, {}, {}};
  figure.poses = poses;
  Draw();
  EXPECT_EQ(At(-140, 0), redPixel);
  EXPECT_EQ(At(120, 0), bluePixel);
  EXPECT_EQ(At(130, 0), blackPixel);
  figure.moment = 1;
  // Bits again: 2 hides the part numbered 1, the blue one.
  figure.hiddenParts = 2;
  Draw();
  EXPECT_EQ(At(-100, 300), redPixel);
  EXPECT_EQ(At(0, 0), blackPixel);
  // The reach now spans -11.8 to -9.8, wholly below the screen's edge at -9.6, yet the red part
  // stands 3 units up at -8.8 and must still be drawn.
  figure.GetNode().SetLocalPosition({0, -11.8f, 0});
  Draw();
  EXPECT_EQ(At(-100, -880), redPixel) << "a hat shows when the head no longer does";
}

TEST_F(Drawn, CanvasInTheWorldLiesAmongTheSprites) {
  auto white = White({400, 400});
  Node& sign = Node::Create("Sign");
  sign.Add<Canvas>().sortingOrder = 2;
  Box({0, 0}, {200, 200}, red, &sign).Add<FadeGroup>().alpha = 0.5f;
  auto& sprite = Sprite({0, 0, 0}, white, blue);
  sprite.sortingOrder = 1;
  Draw();
  EXPECT_EQ(At(0, 0), (Pixel{128, 0, 127}));
  sprite.sortingOrder = 3;
  Draw();
  EXPECT_EQ(At(0, 0), bluePixel);
  // The sprite's order of 3 is above the sign's 2, but within a figure the sign as its child still
  // lies on top.
  sprite.figure = true;  // now the sign is a part of it
  sign.SetParent(&sprite.GetNode());
  Draw();
  EXPECT_EQ(At(0, 0), (Pixel{128, 0, 127}));
}

TEST_F(Drawn, ImagesKeepBordersAndFillInPart) {
  Bitmap bitmap(24, 1);
  // Columns 0 to 7 are red, 8 to 15 green and 16 to 23 blue, all opaque.
  for (std::size_t x = 0; x < 24; ++x) bitmap.pixels[x * 4 + x / 8] = bitmap.pixels[x * 4 + 3] = 255;
  auto framed = PictureOf(std::move(bitmap), {120, 40});
  framed->left = framed->right = 40;
  Node& node = Box({0, 0}, {400, 400}, Color{});
  auto image = node.Get<Image>();
  image->picture = framed;
  Draw();
  // Borders keep their 40 units, so red ends at -160; stretched evenly it would reach about -67.
  EXPECT_EQ(At(-170, 0), redPixel);
  EXPECT_EQ(At(0, 0), greenPixel);
  EXPECT_EQ(At(190, 0), bluePixel);
  image->mode = Image::Mode::Bar;
  image->fill = 0.25f;
  Draw();
  EXPECT_EQ(At(-190, 0), redPixel);
  EXPECT_EQ(At(-90, 0), blackPixel);
  image->picture = nullptr;
  image->mode = Image::Mode::Radial;
  image->fillFrom = Image::Side::Top;
  // 0.3 of a turn is 108 degrees, clockwise from the top. The first two points lie at about 45 and
  // 96 degrees, the others beyond the end.
  image->fill = 0.3f;
  Draw();
  EXPECT_NE(At(100, 100), blackPixel);
  EXPECT_NE(At(190, -20), blackPixel);
  EXPECT_EQ(At(100, -190), blackPixel);
  EXPECT_EQ(At(-100, 100), blackPixel);
}

TEST_F(Drawn, AMiddleWithoutRoomIsCutAndNotSqueezed) {
  Bitmap bitmap(24, 1);
  for (std::size_t x = 0; x < 24; ++x)
    bitmap.pixels[x * 4 + (x >= 10 && x < 14 ? 1 : 0)] = bitmap.pixels[x * 4 + 3] = 255;
  auto framed = PictureOf(std::move(bitmap), {120, 40});
  framed->left = framed->right = 40;
  // The borders take 80 of 100 units and leave 20 for a middle of 40. Cut, it shows its central
  // part, columns 10 to 13, so -6 is green; squeezed, that point would fall on column 9, which is
  // red.
  Box({0, 0}, {100, 40}, Color{}).Get<Image>()->picture = framed;
  Draw();
  EXPECT_EQ(At(-6, 0), greenPixel);
  EXPECT_EQ(At(-14, 0), redPixel);
}

TEST_F(Drawn, ATallerWindowShowsMoreAndItsEdgesStayEdges) {
  Rect& sign = *Box({}, {400, 200}, red).GetRect();
  sign.SetAnchors({0.5f, 1}, {0.5f, 1});
  sign.SetAnchoredPosition({0, -100});
  Sprite({}, White(), green);
  Draw();
  EXPECT_EQ(At(0, 900), redPixel);
  // The width keeps its 1080 units, so a pixel now covers 5 and the height becomes 2400. The sign
  // stays at the top edge and fills its first 40 pixels.
  window.Resize(216, 480);
  Canvas::FollowScreen();
  Draw();
  const auto at = [&](int x, int y) {
    const auto pixel = picture.At(x, y);
    return Pixel{pixel[0], pixel[1], pixel[2]};
  };
  EXPECT_EQ(at(108, 5), redPixel);
  EXPECT_EQ(at(108, 45), blackPixel);
  EXPECT_EQ(at(108, 240), greenPixel);
  EXPECT_EQ(at(108 + 11, 240), blackPixel) << "the world is as large as before";
  EXPECT_EQ(window.ToScreen({108, 0}), (Vec2{540, 2400}));
  EXPECT_NEAR(worldCamera->ToWorld({540, 2400}).y, 12, 1e-4);
}

TEST(Window, LetterboxesOtherShapes) {
  Window window("test", 400, 480);
  // At a height of 480 the picture is 480 * 1080 / 1920 = 270 wide, which leaves 65 on each side
  // of 400.
  EXPECT_EQ(window.View(), (Box{65, 0, 270, 480}));
  EXPECT_EQ(window.ToScreen({65, 480}), (Vec2{0, 0}));
  EXPECT_EQ(window.ToScreen({200, 240}), (Vec2{540, 960}));
  Painter painter;
  painter.bars = blue;
  painter.Begin(window.View());
  // Reaches far past the view on both sides, but must not paint over the bars.
  painter.Fill({-500, 0, 3000, 3000}, red);
  painter.End();
  Bitmap picture = window.Read();
  EXPECT_EQ(picture.At(60, 100)[0], 0);
  EXPECT_EQ(picture.At(60, 100)[2], 255);
  EXPECT_EQ(picture.At(70, 100)[0], 255);
  EXPECT_EQ(picture.At(334, 100)[0], 255);
  EXPECT_EQ(picture.At(335, 100)[0], 0);
}

TEST_F(Drawn, AFrameWaitsForItsPictures) {
  std::promise<void> made;
  const auto page = std::make_shared<Texture>(2, 2, [&] {
    // The drawing thread mustn't run this itself: it would wait here for a promise that it fulfils
    // only later. It may also run just once, as a promise gives out its future once.
    made.get_future().wait();
    Bitmap bitmap(2, 2);
    bitmap.pixels.assign(16, 255);
    return bitmap;
  });
  auto picture = std::make_shared<Picture>();
  picture->page = page;
  Sprite({}, picture, red);
  painter.Begin(window.View());
  SceneDrawing::Run(scene, painter);
  EXPECT_FALSE(painter.Fetch(0));
  made.set_value();
  painter.End();
  this->picture = window.Read();
  EXPECT_EQ(At(0, 0), redPixel);
}

TEST_F(Drawn, PicturesUnseenForLongMakeRoomAndComeBack) {
  // With nothing allowed to be held in reserve, a picture is dropped once it has gone unseen for
  // some frames. The limit is shared by all tests, so it is put back at the end.
  const auto most = std::exchange(Texture::mostHeld, 0);
  const auto of = [](std::uint8_t green) {
    auto picture = std::make_shared<Picture>();
    picture->page = std::make_shared<Texture>(64, 64, [green] {
      Bitmap bitmap(64, 64);
      for (std::size_t i = 0; i < bitmap.pixels.size(); ++i) bitmap.pixels[i] = i % 4 == 1 ? green : 255;
      return bitmap;
    });
    return picture;
  };
  Sprite({0, 3, 0}, of(255), red);
  auto& other = Sprite({}, of(0)).GetNode();
  Draw();
  const std::size_t both = Texture::Held();
  other.SetActive(false);
  for (int frame = 0; frame < 40; ++frame) Draw();
  EXPECT_EQ(Texture::Held(), both / 2);
  EXPECT_EQ(At(0, 300), redPixel);
  // Shown again, the picture has to be made anew within this very frame.
  other.SetActive(true);
  Draw();
  EXPECT_EQ(At(0, 0), (Pixel{255, 0, 255}));
  EXPECT_EQ(Texture::Held(), both);
  Texture::mostHeld = most;
}

/// Other threads, and pieces of a frame's time, bring pictures to the driver that may be gone before anybody
/// sees them.
TEST_F(Drawn, PicturesThatNobodySawLeaveNothingInTheDriver) {
  const auto held = [] {
    int count = 0;
    for (GLuint id = 1; id < 1000; ++id) count += glIsTexture(id);
    return count;
  };
  Draw();
  const int before = held();
  for (int i = 0; i < 5; ++i) {
    // Gone at once, perhaps while its pixels are still being made.
    Texture(64, 64, [] { return Bitmap(64, 64); });
    Texture(Bitmap(1024, 1024)).Fetch(0);
  }
  for (int frame = 0; frame < 100 && held() > before; ++frame) Draw();
  EXPECT_EQ(held(), before);
}

TEST_F(Drawn, ReducedPicturesTakeTheMeanOfTheirPixels) {
  Bitmap stripes(401, 401);
  // Columns are red and green by turns, and each drawn pixel spans about eight of them. Their mean
  // is near 128 in both channels, while picking single columns would give 0 or 255.
  for (std::size_t i = 0; i < stripes.pixels.size(); i += 4)
    stripes.pixels[i + (i / 4 % 401 % 2)] = stripes.pixels[i + 3] = 255;
  Box({0, 0}, {200, 200}, Color{}).Get<Image>()->picture = PictureOf(std::move(stripes));
  Draw();
  for (float x : {-80.0f, 0.0f, 80.0f}) {
    EXPECT_NEAR(At(x, 0)[0], 128, 12);
    EXPECT_NEAR(At(x, 0)[1], 128, 12);
  }
}

}  // namespace
}  // namespace Engine
