#pragma once
#include <array>

#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Engine {

/// Moves a content that is larger than the view, which is the content's parent. Code may place the content
/// itself, too. When the content grows, its pivot stays where it is: for lists that grow at the top, put it
/// at the bottom.
class ScrollView final : public PointerListener {
 public:
  Ref<Node> content;
  bool horizontal = false, vertical = true;
  bool elastic = true;  // can be pulled beyond its ends, and comes back
  bool inertia = true;  // glides on when it is let go

  /// Tells, once a frame, that the position is another one, whoever or whatever changed it.
  Event<Vec2> onChanged;

  /// From 0, 0 (left end, bottom) to 1, 1 (right end, top). A content that fits stands at its start.
  Vec2 Position() const;
  /// Brings the content's layout up to date first.
  void SetPosition(Vec2 to);
  void SetHorizontal(float to) { SetPosition({to, Position().y}); }
  void SetVertical(float to) { SetPosition({Position().x, to}); }
  /// Moves just as far as needed to show an object of the content.
  void ScrollTo(const Node& target);

  bool Takes(PointerKind kind) const override;
  bool TakesDrag(Vec2 way) const override;
  void OnPointer(const PointerEvent& event) override;

 protected:
  void Update() override;
  void Hidden() override;

 private:
  /// How far the content would have to go along an axis to meet the view's lower end (left, bottom) with its
  /// own, and the higher one likewise.
  struct Way {
    float toLow = 0, toHigh = 0;
    float Excess() const { return toLow - toHigh; }  // of the content over the view
  };
  Way Measure(bool vertical) const;
  /// How far the content must go to stand as it may.
  float Correction(bool vertical) const;
  bool Moves(bool vertical) const { return vertical ? this->vertical : horizontal; }
  void MoveBy(bool vertical, float way);
  void MoveWithin(bool vertical, float way);
  void Pull(bool vertical, float way);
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
