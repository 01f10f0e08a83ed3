/*
 * Enters the obstacle in the scene's Bodies while it is shown, and gives its box in world
 * coordinates. An area that is still the default is taken from the sprite.
 */
#include "engine/bodies/Obstacle.hpp"

#include "engine/bodies/Bodies.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {

void Obstacle::Wake() {
  if (area != Box()) return;
  if (const auto sprite = GetNode().Get<SpriteRenderer>()) area = sprite->Bounds();
}

void Obstacle::Shown() { GetNode().GetScene().Service<Bodies>().obstacles.push_back(this); }

void Obstacle::Hidden() { std::erase(GetNode().GetScene().Service<Bodies>().obstacles, Ref<Obstacle>(this)); }

Box Obstacle::WorldArea() const { return Bodies::InWorld(GetNode(), area); }

}  // namespace Engine
