#include "engine/input/HitTest.hpp"

#include <algorithm>
#include <tuple>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Graphic.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {
namespace {

Node* Find(Node& node, Vec3 place, const Node* without, bool top) {
  if (!node.IsActive() || &node == without) return nullptr;
  bool catches = false, reachable = true;
  Visual::Each(node, [&](Visual& visual) {
    if (visual.role == Visual::Role::Canvas) reachable &= top || !static_cast<Canvas&>(visual).sorts;
    if (visual.role == Visual::Role::Graphic) catches |= static_cast<Graphic&>(visual).catchesTouches;
    reachable = reachable && visual.LetsTouch(place);
  });
  if (!reachable) return nullptr;
  for (int i = node.ChildCount(); i-- > 0;)
    if (Node* found = Find(node.Child(i), place, without, false)) return found;
  return catches && node.GetRect() && node.GetRect()->Covers(place) ? &node : nullptr;
}

auto Rank(const Canvas& canvas) {
  const Vec3 place = canvas.GetNode().WorldPosition();
  return std::tuple(canvas.ShownBy() != nullptr, canvas.sortingOrder, -place.z, -place.y);
}

/// A canvas within another leaves the masks around it, but not the groups.
bool IsReachable(const Node& canvas, const Node* without) {
  bool reachable = true;
  for (const Node* node = canvas.Parent(); node; node = node->Parent()) {
    if (node == without) return false;
    Visual::Each(*node, [&](Visual& v) { reachable &= v.role != Visual::Role::Fade || v.LetsTouch({}); });
  }
  return reachable;
}

}  // namespace

Hit Hit::At(Vec2 onScreen, const Node* without) {
  auto canvases = Canvas::All();
  // The order in which SceneDrawing draws them.
  std::stable_sort(canvases.begin(), canvases.end(), [](auto* a, auto* b) { return Rank(*a) < Rank(*b); });
  const auto cameras = Camera::All();
  for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
    const Vec3 place = (*camera)->ToWorld(onScreen);
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
      Node& node = (*canvas)->GetNode();
      const Camera* shownBy = (*canvas)->ShownBy();
      if (shownBy ? shownBy != *camera : !(*camera)->Sees(node.layer)) continue;
      if (!IsReachable(node, without)) continue;
      if (Node* found = Find(node, place, without, true)) return {found, *camera};
    }
  }
  return {};
}

}  // namespace Engine
