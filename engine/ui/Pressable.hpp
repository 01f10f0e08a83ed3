#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Engine {

class Graphic;

/// A widget that reacts to touches: it shrinks or darkens while pressed, and is paler while it isn't
/// interactable.
class Pressable : public PointerListener {
 public:
  /// Whether the player can use it. It catches touches either way.
  bool interactable = true;
  /// The node that shrinks a little while pressed. Without one, the widget's own picture darkens instead.
  Ref<Node> pressTarget;

  bool Takes(PointerKind kind) const override;
  void OnPointer(const PointerEvent& event) override;

 protected:
  virtual void OnTap() = 0;
  void Update() override;
  void Hidden() override;

 private:
  void Shrink(bool on);
  void Shade(float brightness);

  int fingers = 0;  // that hold it down now
  bool shrunk = false;
  Vec3 full;  // scale
  float shade = 1;
  Color bright, shaded;  // the picture's colour without and with the shade
};

}  // namespace Engine
