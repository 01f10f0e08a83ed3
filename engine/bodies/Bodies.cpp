/*
 * Moves the shown bodies of a scene once in each Bodies phase, by the game's step, so they stand
 * still while the clock's scale is 0.
 */
#include "engine/bodies/Bodies.hpp"

#include <algorithm>
#include <cmath>

#include "engine/bodies/Body.hpp"
#include "engine/bodies/Obstacle.hpp"
#include "engine/core/Clock.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

Bodies::Bodies(Scene& scene) {
  scene.OnPhase(Scene::Phase::Bodies, [this] { Advance(); });
}

void Bodies::Advance() {
  if (bodies.empty()) return;
  const auto moving = bodies;  // a contact may end bodies, and begin others
  const auto around = obstacles;
  for (const auto& body : moving)
    if (body && body->IsShown()) body->Move(Clock::Shared().GameStep(), around);
}

Box Bodies::InWorld(const Node& node, const Box& area) {
  const Affine& world = node.World();
  // A negative scale swaps the sides, hence the minimum: with scale -2, a box from 1 to 4 reaches
  // from -8 to -2.
  const float left = world.at.x + std::min(world.x.x * area.left, world.x.x * area.Right());
  const float bottom = world.at.y + std::min(world.y.y * area.bottom, world.y.y * area.Top());
  return {left, bottom, std::abs(world.x.x) * area.width, std::abs(world.y.y) * area.height};
}

}  // namespace Engine
