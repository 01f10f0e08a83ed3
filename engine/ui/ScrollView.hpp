#pragma once
#include <array>

#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Engine {

/// Scrolls a content within its parent, the view. Code may also move the content directly. When the content
/// grows, its pivot stays in place: for lists that grow at the top, set the pivot to the bottom.
class ScrollView final : public PointerListener {
 public:
  Ref<Node> content;
  bool horizontal = false, vertical = true;
  bool elastic = true;  // can be pulled beyond its ends, and comes back
  bool inertia = true;  // keeps moving after it is released

  /// Called once in each frame in which the position changed, for whatever reason.
  Event<Vec2> onChanged;

  /// From 0, 0 (left end, bottom) to 1, 1 (right end, top). Content that fits the view is at its start.
  Vec2 Position() const;
  /// Updates the content's layout first.
  void SetPosition(Vec2 to);
  void SetHorizontal(float to) { SetPosition({to, Position().y}); }
  void SetVertical(float to) { SetPosition({Position().x, to}); }
  /// Scrolls just far enough to show a node of the content.
  void ScrollTo(const Node& target);

  bool Takes(PointerKind kind) const override;
  bool TakesDrag(Vec2 direction) const override;
  void OnPointer(const PointerEvent& event) override;

 protected:
  void Update() override;
  void Hidden() override;

 private:
  /// The distances along an axis from the content's lower end (left, bottom) to that of the view, and from
  /// its upper end to that of the view.
  struct Margins {
    float toLow = 0, toHigh = 0;
    float Range() const { return toLow - toHigh; }  // by how much the content is larger than the view
  };
  Margins Measure(bool vertical) const;
  /// How far the content must move to be within its bounds.
  float Correction(bool vertical) const;
  bool Moves(bool vertical) const { return vertical ? this->vertical : horizontal; }
  void MoveBy(bool vertical, float distance);
  void MoveWithin(bool vertical, float distance);
  void Pull(bool vertical, float distance);
  void Glide(bool vertical, float seconds);
  bool IsTouched() const;
  Vec2 InView(Vec3 world) const;

  int finger = -1;               // that drags it
  Vec2 held;                     // where the finger was last, in the view
  Vec2 placed;                   // where the content was in the last frame
  std::array<float, 2> speed{};  // a second, horizontal and vertical
  Vec2 told;                     // the position
};

}  // namespace Engine
