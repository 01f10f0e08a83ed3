#pragma once
#include <cmath>
#include <gtest/gtest.h>
#include <string>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

/// A scene with an empty canvas, and fingers to touch it. Places count from the canvas's centre.
class InterfaceTest : public testing::Test {
 protected:
  InterfaceTest() {
    Clock::Shared().Reset();
    canvas.Add<Canvas>().camera = camera;
    canvas.SetActive(true);
  }
  void Steps(int n = 1) {
    while (n-- > 0) scene.Step();
  }
  /// An interface node without a look.
  Node& Box(std::string name, Node& parent, Vec2 place, Vec2 size) {
    Node& node = Node::Create(std::move(name), &parent);
    Rect& rect = node.Add<Rect>();
    rect.SetSize(size);
    rect.SetAnchoredPosition(place);
    return node;
  }
  /// One that catches touches.
  Node& Panel(std::string name, Node& parent, Vec2 place, Vec2 size) {
    Node& node = Box(std::move(name), parent, place, size);
    node.Add<Image>();
    return node;
  }
  static Vec2 At(Vec2 place) { return place + Vec2{Screen::width / 2, Screen::height / 2}; }
  void Press(Vec2 place, int finger = 0) {
    input.Press(finger, At(place));
    Steps();
  }
  void Move(Vec2 place, int finger = 0) {
    input.Move(finger, At(place));
    Steps();
  }
  void Release(int finger = 0) {
    input.Release(finger);
    Steps();
  }
  void Tap(Vec2 place) {
    Press(place);
    Release();
  }

  Scene scene;
  Input& input = Input::Current();
  Camera& camera = Node::Create("camera").Add<Camera>();
  Node& canvas = Hidden("canvas");

 private:
  static Node& Hidden(std::string name) {
    Node& node = Node::Create(std::move(name));
    node.SetActive(false);
    return node;
  }
};

}  // namespace Engine
