/*
 * Keeps the list of active canvases, fits outermost ones to the Screen and decides which are
 * sorted on their own. Wake prepares the node before TakeScreenSize needs its Rect.
 */
#include "engine/graphics/Canvas.hpp"

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {
std::vector<Ref<Canvas>> shownCanvases;
}

Ref<Canvas> Canvas::Outer() const {
  Node* parent = GetNode().Parent();
  return parent ? parent->GetInParents<Canvas>() : nullptr;
}

Camera* Canvas::ShownBy() const {
  // An inner canvas's own camera is ignored: the outermost one decides.
  if (auto outer = Outer()) return outer->ShownBy();
  return camera.Get();
}

bool Canvas::HasOwnPlace() const {
  if (sorts) return true;
  for (const Node* above = GetNode().Parent(); above; above = above->Parent()) {
    if (above->Get<Canvas>()) return false;
    // A sprite without a figure doesn't draw the canvas, so the climb goes on.
    if (auto sprite = above->Get<SpriteRenderer>(); sprite && sprite->figure) return false;
  }
  return true;
}

std::vector<Canvas*> Canvas::All() {
  std::vector<Canvas*> all;
  for (auto& canvas : shownCanvases)
    if (canvas && &canvas->GetNode().GetScene() == &Scene::Current() && canvas->HasOwnPlace())
      all.push_back(canvas.Get());
  return all;
}

void Canvas::Wake() {
  // Inner canvases inherit the scale; setting it again would shrink them twice.
  if (Outer()) return;
  constexpr float scale = 1 / Screen::unitsPerWorld;
  GetNode().SetLocalScale({scale, scale, scale});
  if (!GetNode().GetRect()) GetNode().Add<Rect>();
}

void Canvas::TakeScreenSize() {
  if (camera && !Outer()) GetNode().GetRect()->SetSize({Screen::width, Screen::height});
}

void Canvas::FollowScreen() {
  // Goes through a copy, so that the loop holds even if a new size shows or hides canvases.
  for (const auto& canvas : std::vector(shownCanvases))
    if (canvas) canvas->TakeScreenSize();
}

void Canvas::Shown() {
  shownCanvases.push_back(this);
  TakeScreenSize();
}

void Canvas::Hidden() { std::erase(shownCanvases, Ref<Canvas>(this)); }

}  // namespace Engine
