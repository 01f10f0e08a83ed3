/*
 * Moves a body by its velocity, then goes through the obstacles, pushes it out of solid ones and
 * reports new contacts. Shown and Hidden enter it in the scene's Bodies and take it out, and
 * Bodies calls Move.
 */
#include "engine/bodies/Body.hpp"

#include <algorithm>
#include <utility>

#include "engine/bodies/Bodies.hpp"
#include "engine/bodies/Obstacle.hpp"
#include "engine/core/Contains.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

bool Touch(const Box& a, const Box& b) {
  // Strict comparisons: boxes that merely share an edge don't touch.
  return a.left < b.Right() && b.left < a.Right() && a.bottom < b.Top() && b.bottom < a.Top();
}

}  // namespace

void Body::Wake() {
  if (area != Box()) return;
  if (const auto sprite = GetNode().Get<SpriteRenderer>()) area = sprite->Bounds();
}

void Body::Shown() { GetNode().GetScene().Service<Bodies>().bodies.push_back(this); }

void Body::Hidden() {
  std::erase(GetNode().GetScene().Service<Bodies>().bodies, Ref<Body>(this));
  // Forgotten, so that contacts are reported anew when the body is shown again.
  touched.clear();
}

Box Body::WorldArea() const { return Bodies::InWorld(GetNode(), area); }

void Body::Move(float seconds, const std::vector<Ref<Obstacle>>& obstacles) {
  velocity.y -= gravity * seconds;
  const Vec3 from = GetNode().WorldPosition();
  GetNode().SetWorldPosition({from.x + velocity.x * seconds, from.y + velocity.y * seconds, from.z});

  // The contacts of the last step, to tell new ones from those that go on.
  const auto before = std::exchange(touched, {});
  for (const auto& obstacle : obstacles) {
    // The body's area is computed anew for each obstacle, as Leave may have moved it.
    if (!obstacle || !obstacle->IsShown() || !Touch(WorldArea(), obstacle->WorldArea())) continue;
    touched.push_back(obstacle);
    const bool stops = !obstacle->trigger && !passesAll;
    if (stops) Leave(obstacle->WorldArea());
    if (Contains(before, obstacle)) continue;
    Scene::Guard(*this, "contact", [&] { (stops ? onHit : onEnter)(obstacle->GetNode()); });
    // The listener may have ended or hidden the body.
    if (!IsAlive() || !IsShown()) return;
  }
}

/// By the shortest way out.
void Body::Leave(const Box& solid) {
  const Box own = WorldArea();
  const float left = own.Right() - solid.left, right = solid.Right() - own.left;
  const float down = own.Top() - solid.bottom, up = solid.Top() - own.bottom;
  Vec3 at = GetNode().WorldPosition();
  // A body at height 0.9 to 1.9 over a floor from 0 to 1 has up = 0.1 and down = 1.9, so it rises
  // by 0.1 if the sides are farther. Only speed into the obstacle is removed.
  if (std::min(up, down) <= std::min(left, right)) {
    const bool above = up <= down;
    at.y += above ? up : -down;
    velocity.y = above ? std::max(velocity.y, 0.0f) : std::min(velocity.y, 0.0f);
  } else {
    const bool beyond = right <= left;
    at.x += beyond ? right : -left;
    velocity.x = beyond ? std::max(velocity.x, 0.0f) : std::min(velocity.x, 0.0f);
  }
  GetNode().SetWorldPosition(at);
}

}  // namespace Engine
