#include "app/Reach.hpp"

#include <stdexcept>
#include <string>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/scene/Rect.hpp"

using namespace Engine;

namespace {

std::string PathOf(const Node& node) {
  return node.Parent() && node.Parent()->Parent() ? PathOf(*node.Parent()) + "/" + node.name : node.name;
}

[[noreturn]] void Refuse(const std::string& why) { throw std::runtime_error(why); }

Vec3 MiddleOf(const Node& node) {
  if (!node.GetRect()) return node.WorldPosition();
  const Vec2 center = node.GetRect()->Bounds().Center();
  return node.World().Point({center.x, center.y, 0});
}

Camera& CameraOf(const Node& node) {
  const auto canvas = node.GetInParents<Canvas>();
  if (Camera* camera = canvas ? canvas->ShownBy() : nullptr) return *camera;
  for (Camera* camera : Camera::All())
    if (camera->Sees(node.layer)) return *camera;
  Refuse("is seen by no camera");
}

/// What scrolls or fades may hide a part of itself.
void CheckCut(const Node& node, Vec3 place) {
  for (const Node* above = &node; above; above = above->Parent()) {
    bool reachable = true;
    Visual::Each(*above, [&](Visual& visual) { reachable &= visual.LetsTouch(place); });
    if (!reachable) Refuse("is out of sight in " + PathOf(*above));
  }
}

/// In the world, what has no collider of its own belongs to what stands behind it.
void CheckPick(const Node& node, const Camera& camera, Vec2 at) {
  const auto hit = BoxCollider::Pick(camera, at);
  if (!hit || hit->IsChildOf(node)) return;
  if (!node.GetInChildren<BoxCollider>().empty() || !node.IsChildOf(*hit))
    Refuse("is covered by " + PathOf(*hit));
}

}  // namespace

Vec2 Reach::PlaceOf(const Node& node) { return CameraOf(node).ToScreen(MiddleOf(node)); }

void Reach::Check(const Node& node, Vec2 at, bool ground) {
  if (!Screen::whole.Contains(at)) Refuse("is outside the screen");
  const Camera& camera = CameraOf(node);
  const Node* hit = Hit::At(at).node.Get();
  if (node.GetInParents<Canvas>()) CheckCut(node, camera.ToWorld(at));
  if (hit && !hit->IsChildOf(node) && !node.IsChildOf(*hit)) Refuse("is covered by " + PathOf(*hit));
  if (!hit && !ground) CheckPick(node, camera, at);
}
