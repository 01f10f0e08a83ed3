#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// The rectangle of an interface node, in canvas units. Its edges are anchored to fractions of the parent's
/// rectangle; its pivot is the node's origin. Changes take effect immediately.
class Rect final : public Component {
 public:
  Vec2 AnchorMin() const { return anchorMin; }
  Vec2 AnchorMax() const { return anchorMax; }
  void SetAnchors(Vec2 min, Vec2 max);
  Vec2 Pivot() const { return pivot; }
  void SetPivot(Vec2 p);
  /// From the anchors' reference point to the pivot.
  Vec2 AnchoredPosition() const { return anchored; }
  void SetAnchoredPosition(Vec2 p);
  /// How much larger it is than the area between the anchors; with both anchors at one point, its size.
  Vec2 SizeDelta() const { return sizeDelta; }
  void SetSizeDelta(Vec2 s);
  /// From the lower anchor to the lower left corner, and from the upper anchor to the upper right corner.
  Vec2 OffsetMin() const;
  Vec2 OffsetMax() const;
  void SetOffsets(Vec2 min, Vec2 max);

  /// The resulting size, whatever the anchors.
  Vec2 Size() const { return size; }
  void SetSize(Vec2 s);
  float Width() const { return size.x; }
  float Height() const { return size.y; }
  /// The rectangle around the pivot, in the node's own space.
  Box Bounds() const { return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y}; }

  /// Whether a point in the world lies within it, its depth ignored.
  bool Covers(Vec3 place) const;

 private:
  friend class Node;
  void Place();         // computes size and position from the parent's rectangle, then places the children
  void TakePosition();  // computes the anchored position after the node's position was set
  Vec2 Reference() const;
  Vec2 ParentSize() const;

  Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
  Vec2 anchored, sizeDelta{100, 100}, size{100, 100};
};

}  // namespace Engine
