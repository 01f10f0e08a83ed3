#include "app/Reach.hpp"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/foundation/SysDefine.hpp"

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

/// The list that scrolls a node, or none.
Ref<ScrollView> ListOf(const Node& node) {
  for (const Node* above = &node; above; above = above->Parent())
    for (const auto& list : above->GetAll<ScrollView>())
      if (list->content && &node != list->content.Get() && node.IsChildOf(*list->content)) return list;
  return {};
}

Box OnScreen(const Node& node) {
  const Camera& camera = CameraOf(node);
  const Box area = node.GetRect()->Bounds();
  const Vec2 low = camera.ToScreen(node.World().Point({area.left, area.bottom, 0}));
  const Vec2 high = camera.ToScreen(node.World().Point({area.Right(), area.Top(), 0}));
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

/// A place in an area where a finger takes hold of the map.
Vec2 FreeGround(const Camera& camera, const Box& area) {
  for (int i = 0; i < 400; ++i) {
    // From the middle outwards.
    const float turn = static_cast<float>(i) * 2.4f, out = std::sqrt(static_cast<float>(i) / 400);
    const Vec2 at =
        area.Center() + Vec2{area.width * std::cos(turn), area.height * std::sin(turn)} * (out / 2);
    const auto picked = Hit::At(at).node ? nullptr : BoxCollider::Pick(camera, at);
    if (picked && picked->tag == Global::SysDefine::TAG_SCENES_MAP) return at;
  }
  throw std::runtime_error("can't be shown: no finger reaches the map");
}

}  // namespace

std::optional<Reach::Way> Reach::WayToShow(const Node& node) {
  const auto list = ListOf(node);
  const Box shown =
      list ? OnScreen(*list->content->Parent()) : Box{0, 200, Screen::width, Screen::height - 500};
  const Vec2 missing = shown.Center() - PlaceOf(node);
  Vec2 by;
  const auto along = [](float wanted, float size) {
    return std::abs(wanted) < 0.4f * size ? 0 : std::clamp(wanted, -0.45f * size, 0.45f * size);
  };
  if (!list || list->horizontal) by.x = along(missing.x, shown.width);
  if (!list || list->vertical) by.y = along(missing.y, shown.height);
  if (by == Vec2()) return std::nullopt;
  return Way{list ? shown.Center() : FreeGround(CameraOf(node), shown), by};
}

Vec2 Reach::PlaceOf(const Node& node) { return CameraOf(node).ToScreen(MiddleOf(node)); }

void Reach::Check(const Node& node, Vec2 at, bool ground) {
  const Camera& camera = CameraOf(node);
  const Node* hit = Hit::At(at).node.Get();
  if (node.GetInParents<Canvas>()) CheckCut(node, camera.ToWorld(at));
  if (!Screen::Whole().Contains(at)) Refuse("is outside the screen");
  if (hit && !hit->IsChildOf(node) && !node.IsChildOf(*hit)) Refuse("is covered by " + PathOf(*hit));
  if (!hit && !ground) CheckPick(node, camera, at);
}
