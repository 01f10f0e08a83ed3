#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// The rectangle of an interface node, in canvas units: its edges hang on fractions of the parent's
/// rectangle, and its pivot is the node's origin. Sizes and places are exact as soon as they are set.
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
  /// The size beyond the distance of the anchors; with both anchors in one point, the size itself.
  Vec2 SizeDelta() const { return sizeDelta; }
  void SetSizeDelta(Vec2 s);
  /// The distances of the lower left corner from the lower anchor, and of the upper right from the upper one.
  Vec2 OffsetMin() const;
  Vec2 OffsetMax() const;
  void SetOffsets(Vec2 min, Vec2 max);

  /// The real size, whatever the anchors.
  Vec2 Size() const { return size; }
  void SetSize(Vec2 s);
  float Width() const { return size.x; }
  float Height() const { return size.y; }
  /// The rectangle around the pivot, in the node's own space.
  Box Bounds() const { return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y}; }

  /// Whether a place in the world lies within it, as seen from the front.
  bool Covers(Vec3 place) const;

 private:
  friend class Node;
  void Place();         // from the parent's rectangle: own size and position, then the children's
  void TakePosition();  // from a position set on the node: the anchored position
  Vec2 Reference() const;
  Vec2 ParentSize() const;

  Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
  Vec2 anchored, sizeDelta{100, 100}, size{100, 100};
};

}  // namespace Engine
