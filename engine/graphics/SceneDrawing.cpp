#include "engine/graphics/SceneDrawing.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Graphic.hpp"
#include "engine/graphics/Mask.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

void SceneDrawing::Run(const Scene& scene, Painter& painter) {
  SceneDrawing drawing(painter);
  drawing.Collect(scene.Root());
  for (const Canvas* canvas : Canvas::All()) {
    Vec3 place = canvas->GetNode().WorldPosition();
    drawing.items.push_back(
        {&canvas->GetNode(), nullptr, canvas->ShownBy(), canvas->sortingOrder, place.z, place.y});
  }
  // An even background hides whatever the cameras before it would draw.
  const auto cameras = Camera::All();
  std::size_t first = cameras.size();
  while (first > 0 && cameras[--first]->background.a < 1) {
  }
  for (std::size_t i = first; i < cameras.size(); ++i) drawing.Draw(*cameras[i]);
}

void SceneDrawing::Collect(Node& node) {
  if (!node.IsActive()) return;
  bool ownTree = false;  // canvases and figures draw what hangs below them themselves
  auto add = [&](Visual& visual) {
    if (visual.role == Visual::Role::Canvas) ownTree |= visual.IsShown();
    if (visual.role != Visual::Role::Sprite) return;
    auto& sprite = static_cast<SpriteRenderer&>(visual);
    ownTree |= sprite.figure;  // one that is switched off hides its parts too
    if (!visual.IsShown()) return;
    Vec3 place = node.WorldPosition() + sprite.sortingOffset;
    items.push_back({&node, &sprite, nullptr, sprite.sortingOrder, place.z, place.y});
  };
  Visual::Each(node, add, true);
  if (ownTree) return;
  for (int i = 0; i < node.ChildCount(); ++i) Collect(node.Child(i));
}

void SceneDrawing::Draw(const Camera& camera) {
  toScreen = camera.ToScreen();
  painter.Place({});
  painter.SetAlpha(1);
  painter.Fill(Screen::Whole(), camera.background);
  std::vector<const Item*> seen;
  for (const Item& item : items)
    if (item.camera ? item.camera == &camera : camera.Sees(item.node->layer)) seen.push_back(&item);
  std::stable_sort(seen.begin(), seen.end(), [](auto* a, auto* b) { return a->Rank() < b->Rank(); });
  for (const Item* item : seen) {
    if (item->sprite && item->sprite->reach.width > 0) {
      painter.Place(toScreen * item->node->World());
      // Hats, what is carried and what floats above lie farther out than what can be touched.
      const Box& reach = item->sprite->reach;
      const float more = reach.height / 2;
      if (!painter.Sees({reach.left - more, reach.bottom - more, reach.width + 2 * more, reach.height * 2}))
        continue;
    }
    if (!item->sprite || item->sprite->figure) {
      DrawTree(*item->node, FadeGroup::Above(*item->node), true);
    } else {
      painter.Place(toScreen * item->node->World());
      painter.SetAlpha(1);
      item->sprite->Draw(painter);
    }
  }
}

/// What was hidden a moment ago still shows, fainter and fainter.
void SceneDrawing::DrawGlow(Node& node) {
  Visual::Each(
      node,
      [&](Visual& visual) {
        if (visual.role != Visual::Role::Fade) return;
        auto& glow = static_cast<FadeGroup&>(visual).glow;
        if (!glow) return;
        const double left = glow->end - Clock::Shared().Real();
        if (left <= 0) return glow.reset();
        painter.Repeat(glow->drawn, static_cast<float>(std::min(left / glow->seconds, 1.0)));
      },
      true);
}

void SceneDrawing::DrawTree(Node& node, float alpha, bool top) {
  if (!node.IsActive()) return DrawGlow(node);
  bool elsewhere = false, clip = false;
  const Mask* mask = nullptr;
  Graphic* shape = nullptr;
  FadeGroup* fading = nullptr;
  Visual::Each(node, [&](Visual& visual) {
    if (visual.role == Visual::Role::Fade) {
      fading = static_cast<FadeGroup*>(&visual);
      alpha *= fading->alpha;
    }
    if (visual.role == Visual::Role::Canvas) elsewhere = static_cast<Canvas&>(visual).sorts && !top;
    if (visual.role == Visual::Role::Mask) mask = static_cast<Mask*>(&visual);
    if (visual.role == Visual::Role::Clip) clip = true;
    if (visual.role == Visual::Role::Graphic) shape = static_cast<Graphic*>(&visual);
  });
  if (elsewhere || alpha <= 0) return;

  const bool isNoted = fading && fading->glow;
  if (isNoted) painter.Note(fading->glow->drawn);
  const Affine place = toScreen * node.World();
  painter.Place(place);
  painter.SetAlpha(alpha);
  Visual::Each(node, [&](Visual& visual) {
    if (visual.role == Visual::Role::Graphic) Draw(static_cast<Graphic&>(visual), mask);
    if (visual.role != Visual::Role::Sprite) return;
    auto& sprite = static_cast<SpriteRenderer&>(visual);
    sprite.Draw(painter);
    if (sprite.figure) alpha *= std::clamp(sprite.color.a, 0.0f, 1.0f);
  });

  if (mask && shape) {
    painter.OpenMask();
    shape->Draw(painter);
    painter.CloseMask();
  }
  Box limit = clip && node.GetRect() ? painter.Limit(node.GetRect()->Bounds()) : painter.CurrentLimit();
  for (int i = 0; i < node.ChildCount(); ++i) DrawTree(node.Child(i), alpha, false);
  painter.RestoreLimit(limit);
  if (mask && shape) painter.EndMask();
  if (isNoted) painter.EndNote();
}

void SceneDrawing::Draw(Graphic& graphic, const Mask* ownMask) {
  if (ownMask && !ownMask->showsGraphic) return;
  if (!graphic.outsideMasks) return graphic.Draw(painter);
  painter.SetOutside(true);
  if (ownMask) {  // it shapes what hangs below, and is itself drawn whole
    auto outer = painter.NoMasks();
    graphic.Draw(painter);
    painter.RestoreMasks(std::move(outer));
  } else {
    graphic.Draw(painter);
  }
  painter.SetOutside(false);
}

}  // namespace Engine
