#include "engine/picking/BoxCollider.hpp"

#include <tuple>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

void BoxCollider::Wake() {
  if (area != Box()) return;
  if (const auto sprite = GetNode().Get<SpriteRenderer>()) area = sprite->Bounds();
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
