/*
 * Lists the active cameras and converts between world and Screen, with the camera's node at the
 * centre. Shown and Hidden keep the list that All filters by scene.
 */
#include "engine/graphics/Camera.hpp"

#include <algorithm>

#include "engine/graphics/Screen.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {
std::vector<Ref<Camera>> shownCameras;
}

void Camera::Shown() { shownCameras.push_back(this); }
void Camera::Hidden() { std::erase(shownCameras, Ref<Camera>(this)); }

std::vector<Camera*> Camera::All() {
  std::vector<Camera*> all;
  for (auto& camera : shownCameras)
    if (camera && &camera->GetNode().GetScene() == &Scene::Current()) all.push_back(camera.Get());
  // Cameras of equal depth keep the order in which they were shown.
  std::stable_sort(all.begin(), all.end(), [](Camera* a, Camera* b) { return a->depth < b->depth; });
  return all;
}

Affine Camera::ToScreen() const {
  // Half the lowest Screen spans halfHeight, which must not be 0; halving it doubles the scale.
  float scale = Screen::lowest / 2 / halfHeight;
  Vec3 at = GetNode().WorldPosition();
  return {{scale, 0, 0},
          {0, scale, 0},
          {0, 0, scale},
          {Screen::width / 2 - at.x * scale, Screen::height / 2 - at.y * scale, 0}};
}

Vec3 Camera::ToWorld(Vec2 p, float z) const {
  // The inverse of the scale in ToScreen; the two must change together.
  float scale = halfHeight * 2 / Screen::lowest;
  Vec3 at = GetNode().WorldPosition();
  return {at.x + (p.x - Screen::width / 2) * scale, at.y + (p.y - Screen::height / 2) * scale, z};
}

}  // namespace Engine
