/*
 * Lays out a node's rectangle inside its parent's. The setters store their input and call Place,
 * which derives the size and the node's position, places the children and reports a new size to
 * the components and the parent. TakePosition goes the other way, from the node's position to the
 * anchored one.
 */
#include "engine/scene/Rect.hpp"

#include "engine/scene/Node.hpp"

namespace Engine {
namespace {
Vec2 Times(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
}  // namespace

Vec2 Rect::ParentSize() const {
  const Node* parent = GetNode().Parent();
  return parent && parent->GetRect() ? parent->GetRect()->size : Vec2{};
}

// In the parent's own space, whose origin is its pivot. Anchors at (1, 1) in a centred parent of
// 200 by 100 give (100, 50).
Vec2 Rect::Reference() const {
  const Node* parent = GetNode().Parent();
  if (!parent || !parent->GetRect()) return {};
  const Rect& outer = *parent->GetRect();
  Vec2 fraction = anchorMin + Times(anchorMax - anchorMin, pivot);
  return Times(fraction - outer.pivot, outer.size);
}

void Rect::Place() {
  Vec2 now = Times(anchorMax - anchorMin, ParentSize()) + sizeDelta;
  Vec2 at = Reference() + anchored;
  Node& node = GetNode();
  if (at != node.position.XY()) {
    node.position = {at.x, at.y, node.position.z};
    node.Moved();
  }
  const bool resized = now != size;
  // Stored before the children are placed, since their ParentSize reads it.
  size = now;
  for (auto& child : node.children)
    if (child->rect) child->rect->Place();
  if (!resized) return;
  for (std::size_t i = 0; i < node.components.size(); ++i) node.components[i]->SizeChanged();
  node.NotifyParent();
}

void Rect::TakePosition() { anchored = GetNode().position.XY() - Reference(); }

bool Rect::Covers(Vec3 place) const {
  const Affine& world = GetNode().World();
  const float area = world.x.x * world.y.y - world.x.y * world.y.x;
  // Flattened to a line or a point, it has no inverse and covers nothing.
  if (area == 0) return false;
  const Vec2 from = (place - world.at).XY();
  return Bounds().Contains(
      {(from.x * world.y.y - from.y * world.y.x) / area, (from.y * world.x.x - from.x * world.x.y) / area});
}

void Rect::SetAnchors(Vec2 min, Vec2 max) {
  anchorMin = min;
  anchorMax = max;
  Place();
}

void Rect::SetPivot(Vec2 p) {
  if (p == pivot) return;
  pivot = p;
  Place();
}

void Rect::SetAnchoredPosition(Vec2 p) {
  if (p == anchored) return;
  anchored = p;
  Place();
}

void Rect::SetSizeDelta(Vec2 s) {
  if (s == sizeDelta) return;
  sizeDelta = s;
  Place();
}

void Rect::SetSize(Vec2 s) { SetSizeDelta(s - Times(anchorMax - anchorMin, ParentSize())); }

// With pivot 0.5, size difference 100 and anchored position 10, the offsets are -40 and 60;
// SetOffsets reverses this.
Vec2 Rect::OffsetMin() const { return anchored - Times(sizeDelta, pivot); }
Vec2 Rect::OffsetMax() const { return anchored + Times(sizeDelta, Vec2{1, 1} - pivot); }

void Rect::SetOffsets(Vec2 min, Vec2 max) {
  sizeDelta = max - min;
  anchored = min + Times(sizeDelta, pivot);
  Place();
}

}  // namespace Engine
