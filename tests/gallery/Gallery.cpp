/*
 * Renders one still picture of the engine's text and image features and saves it as a PNG for a
 * person to judge. main opens a window, sets up a camera and a canvas, lets Build fill the canvas,
 * steps the scene once, draws it and reads the pixels back. Build composes the sheet from two
 * helpers, Place for a sized node and Write for a label on such a node, and from pictures that
 * Disc computes, so the font is the only asset read from disk.
 */
#include <algorithm>
#include <cstdio>
#include <cstdlib>

#include "engine/core/Files.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Clip.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/PictureSet.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"

/// Draws what a person should look at: `gallery FILE.png [width height]`.

using namespace Engine;

namespace {

constexpr Color ink{0.29f, 0.18f, 0.12f, 1}, paper{0.99f, 0.96f, 0.89f, 1}, accent{0.91f, 0.42f, 0.20f, 1};

// The center is relative to the parent, with y growing upwards, so the parts of a panel move along
// with it.
Node& Place(Node& parent, Vec2 center, Vec2 size) {
  Node& node = Node::Create("Part", &parent);
  Rect& rect = node.Add<Rect>();
  rect.SetSize(size);
  rect.SetAnchoredPosition(center);
  return node;
}

// Returns the label so that the caller can go on to set outline, shadow, alignment or overflow.
Label& Write(Node& parent, Vec2 center, Vec2 size, float fontSize, std::string text, Color color = ink) {
  auto& label = Place(parent, center, size).Add<Label>();
  label.text = std::move(text);
  label.fontSize = fontSize;
  label.color = color;
  return label;
}

// Computes a disc with an ink rim, pixel by pixel from the distance to the middle. For side 64 the
// middle is 32: the fill colour reaches to distance 26, the rim is full from 27, and cover falls
// from 1 at distance 30 to 0 at 31, which smooths the edge.
std::shared_ptr<Picture> Disc(int side, Color color) {
  Bitmap bitmap(side, side);
  float middle = static_cast<float>(side) / 2;
  for (int y = 0; y < side; ++y)
    for (int x = 0; x < side; ++x) {
      // Measured from the pixel's centre, hence the added halves; this keeps the disc symmetric.
      float far =
          (Vec2{static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f} - Vec2{middle, middle}).Length();
      float cover = std::clamp(middle - 1 - far, 0.0f, 1.0f);
      float rim = std::clamp(far - middle + 6, 0.0f, 1.0f);
      auto* p = &bitmap.pixels[static_cast<std::size_t>((y * side + x) * 4)];
      auto mix = [&](float a, float b) {
        // Blends from the fill to the rim colour and multiplies by cover, so the colours are
        // stored premultiplied by alpha. Halfway into the rim of a paper disc, red is (0.99 - 0.70
        // * 0.5) * 255, cut down to 163.
        return static_cast<std::uint8_t>((a + (b - a) * rim) * cover * 255);
      };
      p[0] = mix(color.r, ink.r);
      p[1] = mix(color.g, ink.g);
      p[2] = mix(color.b, ink.b);
      p[3] = static_cast<std::uint8_t>(cover * 255);
    }
  auto picture = std::make_shared<Picture>();
  picture->page = std::make_shared<Texture>(std::move(bitmap));
  picture->size = {static_cast<float>(side), static_cast<float>(side)};
  // For side 64 each border is 31, which leaves a strip 2 wide in the middle, so that a panel much
  // larger than the disc can keep its round corners.
  picture->left = picture->right = picture->top = picture->bottom = static_cast<float>(side) / 2 - 1;
  return picture;
}

// Lays out two panels on a background of 1080 by 1920. Later siblings are drawn over earlier ones,
// so the order of the calls matters wherever parts overlap.
void Build(Node& root) {
  Place(root, {}, {1080, 1920}).Add<Image>().color = {0.93f, 0.83f, 0.68f, 1};
  auto panel = Disc(64, paper), button = Disc(64, accent);
  Node& sheet = Place(root, {0, 380}, {1000, 1080});
  sheet.Add<Image>().picture = panel;

  auto& title = Write(sheet, {0, 450}, {960, 120}, 76, "今日特供 Today’s Special", paper);
  title.align = Label::Align::Center;
  title.outlineColor = ink;
  title.outlineWidth = 6;
  title.shadowColor = {0, 0, 0, 0.45f};
  title.shadowOffset = {0, -6};
  float y = 350;
  for (float size : {20.0f, 24.0f, 28.0f, 36.0f, 48.0f}) {
    Write(sheet, {0, y}, {920, 80}, size, "红烧牛肉面 ×2，营业额 +1,280 Beef fig.");
    // The gap grows with the font size: the five lines stand at y 350, 303, 251, 194 and 127.
    y -= size * 1.25f + 22;
  }
  auto& para =
      Write(sheet, {0, -80}, {920, 330}, 36,
            "客人说：“这家店的<color=#E05A2B>麻婆豆腐</color>真好吃！”于是<b>Lucy</b>又点了"
            "一份（加辣），还留下了<size=50>小费</size>。\n营业时间\t10:00–22:00\n地址\t梧桐路 88 号，"
            "<link=MapUIForm><color=#2F7FB8>查看地图</color></link><sprite=smile><sprite=smile>");
  para.pictures = std::make_shared<PictureSet>();
  // The key has to match the name in the text's sprite tags.
  para.pictures->pictures["smile"] = Disc(48, {1, 0.8f, 0.2f, 1});

  Node& buy = Place(sheet, {-240, -400}, {360, 110});
  buy.Add<Image>().picture = button;
  auto& price = Write(buy, {0, 4}, {340, 90}, 44, "购买 ¥128", Color{});
  price.align = Label::Align::Center;
  price.outlineColor = ink;
  price.outlineWidth = 3;
  auto& thin = Write(sheet, {230, -400}, {400, 110}, 44, "浅色文字 White text", Color{});
  Node& dark = Place(sheet, {230, -400}, {440, 110});
  dark.Add<Image>().color = {0.2f, 0.15f, 0.2f, 1};
  // The dark box was created after the label and would cover it; moving the label to the end of
  // the siblings puts it on top.
  thin.GetNode().SetAsLastSibling();
  thin.align = Label::Align::Center;

  Node& lower = Place(root, {0, -560}, {1000, 740});
  lower.Add<Image>().picture = panel;
  // The next three labels share one text and one box size and differ in how they treat what
  // doesn't fit.
  auto& dots = Write(lower, {-240, 270}, {440, 60}, 36, "名字很长很长的连锁餐厅总店 Restaurant");
  dots.overflow = Label::Overflow::Ellipsis;
  auto& small = Write(lower, {240, 270}, {440, 60}, 36, "名字很长很长的连锁餐厅总店 Restaurant");
  small.overflow = Label::Overflow::Shrink;
  auto& cut = Write(lower, {-240, 190}, {440, 60}, 36, "名字很长很长的连锁餐厅总店 Restaurant");
  cut.overflow = Label::Overflow::Cut;
  cut.wrap = false;
  auto& bold = Write(lower, {240, 190}, {440, 60}, 36, "加粗文字 Bold text 0123");
  bold.bold = true;
  auto& turned = Write(lower, {-300, 0}, {400, 80}, 60, "转动的字");
  turned.GetNode().SetLocalRotation({0, 0, 12});
  turned.outlineWidth = 4;
  turned.outlineColor = accent;
  auto& soft = Write(lower, {150, 0}, {600, 120}, 90, "软阴影 Soft", accent);
  soft.shadowColor = {0.2f, 0.05f, 0, 0.6f};
  soft.shadowBlur = 12;
  soft.shadowOffset = {4, -8};
  // The first five are radial, filled from the top by 0.2, 0.4, 0.6, 0.8 and 1, with those at odd
  // i running anticlockwise; the sixth uses Stretch.
  for (int i = 0; i < 6; ++i) {
    auto& timer = Place(lower, {-400.0f + 160 * static_cast<float>(i), -200}, {130, 130}).Add<Image>();
    timer.picture = button;
    timer.mode = i < 5 ? Image::Mode::Radial : Image::Mode::Stretch;
    if (i % 2) timer.clockwise = false;
    timer.fillFrom = Image::Side::Top;
    timer.fill = 0.2f * static_cast<float>(i + 1);
  }
  auto& gone = Place(lower, {0, -310}, {60, 60}).Add<Image>();
  gone.picture = Picture::Missing("no_such_picture");
}

}  // namespace

int main(int count, char** words) {
  if (count < 2) return std::puts("gallery FILE.png [width height]"), 1;
  // The last argument 0 keeps a driver that the caller has already set. It has to be set before
  // the window is created.
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  // The size counts only when both numbers are given; with a width alone the picture stays 1080 by
  // 1920.
  int width = count > 3 ? std::atoi(words[2]) : 1080, height = count > 3 ? std::atoi(words[3]) : 1920;
  Window window("gallery", width, height);
  Painter painter;
  Scene scene;
  // Set before Build, whose labels name no font of their own.
  Font::standard = std::make_shared<Font>(Files::Read(TEST_FONT).value(), 2);
  auto& camera = Node::Create("Camera").Add<Camera>();
  Node& root = Node::Create("Canvas");
  // The canvas is added while its node is inactive, so that it has its camera by the time it
  // becomes active.
  root.SetActive(false);
  root.Add<Canvas>().camera = camera;
  root.SetActive(true);
  Build(root);
  scene.Step();
  painter.Begin(window.View());
  SceneDrawing::Run(scene, painter);
  painter.End();
  window.Read().Save(words[1]);
  std::printf("%d draw calls, %d vertices\n", painter.Count().draws, painter.Count().vertices);
}
