#include "engine/picking/BoxCollider.hpp"

#include <algorithm>
#include <limits>
#include <tuple>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

void BoxCollider::Wake() {
  if (area != Box()) return;
  const auto sprite = GetNode().Get<SpriteRenderer>();
  if (sprite) area = sprite->figure ? WholeFigure() : sprite->Bounds();
}

Box BoxCollider::WholeFigure() const {
  constexpr float far = std::numeric_limits<float>::max();
  Vec2 low{far, far}, high{-far, -far};
  const Affine inwards = GetNode().World().Inverse();
  for (const auto& part : GetNode().GetInChildren<SpriteRenderer>()) {
    if (!part->picture) continue;
    const Box bounds = part->WorldBounds();
    for (const Vec2 corner : {Vec2{bounds.left, bounds.bottom}, Vec2{bounds.Right(), bounds.Top()}}) {
      const Vec3 at = inwards.Point({corner.x, corner.y, GetNode().WorldPosition().z});
      low = {std::min(low.x, at.x), std::min(low.y, at.y)};
      high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    }
  }
  return low.x > high.x ? Box() : Box{low.x, low.y, high.x - low.x, high.y - low.y};
}

bool BoxCollider::Covers(Vec3 world) const {
  world.z = GetNode().WorldPosition().z;
  return area.Contains(GetNode().World().Inverse().Point(world).XY());
}

Ref<Node> BoxCollider::Pick(const Camera& camera, Vec2 onScreen, std::string_view tag) {
  const Vec3 place = camera.ToWorld(onScreen);
  const auto distance = [](const Node& node) {
    const Vec3 at = node.WorldPosition();
    return std::tuple(at.z, at.y);
  };
  Ref<Node> first;
  for (const auto& collider : Scene::Current().Root().GetInChildren<BoxCollider>()) {
    Node& node = collider->GetNode();
    if (!tag.empty() && node.tag != tag) continue;
    if (!collider->IsShown() || !collider->Covers(place)) continue;
    if (!first || distance(node) <= distance(*first)) first = node;
  }
  return first;
}

}  // namespace Engine
