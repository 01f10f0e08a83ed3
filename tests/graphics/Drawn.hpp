/*
 * Gives graphics tests a small offscreen window, a scene and two cameras, and lets them check
 * single pixels of the result. A test places Boxes on the canvas or Sprites in the world, calls
 * Draw, and then asks At for colours. At reads the bitmap that the last Draw left, so a change to
 * the scene shows only after another Draw.
 */
#pragma once
#include <cstdlib>
#include <gtest/gtest.h>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

/// These tests draw without a display.
inline const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;

inline constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};
using Pixel = std::array<int, 3>;
inline constexpr Pixel redPixel{255, 0, 0}, greenPixel{0, 255, 0}, bluePixel{0, 0, 255}, blackPixel{0, 0, 0};

/// A scene with a camera for the world and one for the interface, drawn at a quarter of the canvas's size.
class Drawn : public testing::Test {
 protected:
  // The clock is shared by the whole process, so it is reset for each test. The canvas gets its
  // camera while its node is inactive, before it can become active without one.
  Drawn() {
    Clock::Shared().Reset();
    worldCamera->layers = 1;
    interfaceCamera->layers = 0;
    Node& root = Node::Create("Canvas");
    root.SetActive(false);
    canvas = root.Add<Canvas>();
    canvas->camera = interfaceCamera;
    root.SetActive(true);
  }

  // Without a parent the box hangs directly on the canvas, and its center counts from there.
  Node& Box(Vec2 center, Vec2 size, Color color, Node* parent = nullptr) {
    Node& node = Node::Create("Box", parent ? parent : &canvas->GetNode());
    Rect& rect = node.Add<Rect>();
    rect.SetSize(size);
    rect.SetAnchoredPosition(center);
    node.Add<Image>().color = color;
    return node;
  }
  SpriteRenderer& Sprite(Vec3 place, std::shared_ptr<Picture> picture, Color color = {}) {
    Node& node = Node::Create("Sprite");
    node.SetLocalPosition(place);
    auto& sprite = node.Add<SpriteRenderer>();
    sprite.picture = std::move(picture);
    sprite.color = color;
    return sprite;
  }
  // The size is independent of the bitmap's pixels: a bitmap of 2 by 2 can stand for a picture of
  // 100 by 100.
  static std::shared_ptr<Picture> PictureOf(Bitmap bitmap, Vec2 size = {100, 100}) {
    auto picture = std::make_shared<Picture>();
    picture->page = std::make_shared<Texture>(std::move(bitmap));
    picture->size = size;
    return picture;
  }
  static std::shared_ptr<Picture> White(Vec2 size = {100, 100}) {
    Bitmap bitmap(2, 2);
    // Four pixels of four bytes, all 255: opaque white.
    bitmap.pixels.assign(16, 255);
    return PictureOf(std::move(bitmap), size);
  }

  // Draws the scene as it stands, without stepping it; a test that needs a step has to take it
  // first.
  void Draw() {
    painter.Begin(window.View());
    SceneDrawing::Run(scene, painter);
    painter.End();
    picture = window.Read();
  }
  /// The pixel at a place on the canvas, whose middle is the origin.
  Pixel At(float x, float y) const {
    // The canvas of 1080 by 1920 maps to 270 by 480 pixels, with y turned to run downwards: (0, 0)
    // reads pixel (135, 240) and (100, 200) reads (160, 190).
    auto p = picture.At(ToInt((x + 540) / 4), ToInt((960 - y) / 4));
    return {p[0], p[1], p[2]};
  }

  // Members are built in this order: the window before the painter, and the scene before the
  // cameras, whose initializers already create nodes.
  Window window{"test", 270, 480};
  Painter painter;
  Scene scene;
  Ref<Camera> worldCamera = Node::Create("World camera").Add<Camera>();
  Ref<Camera> interfaceCamera = Node::Create("Interface camera").Add<Camera>();
  Ref<Canvas> canvas;
  Bitmap picture;
};

}  // namespace Engine
