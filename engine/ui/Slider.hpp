#pragma once
#include <optional>

#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Engine {

/// A value between two bounds, shown as a horizontal bar. The player can change it while it is interactable.
class Slider final : public PointerListener {
 public:
  /// May change at any time. Whole numbers are exact up to 2^53.
  double min = 0, max = 1;
  bool whole = false;
  double startsAt = 0;
  bool interactable = true;
  /// Stretched from the left edge of its parent to the value.
  Ref<Node> fill;
  /// Placed at the value.
  Ref<Node> handle;

  /// Called after every change, by the player or by code.
  Event<double> onChanged;

  double Value() const { return Fit(value.value_or(startsAt)); }
  void SetValue(double to);
  /// From 0 to 1.
  double Part() const { return max > min ? (Value() - min) / (max - min) : 0; }

  bool Takes(PointerKind kind) const override;
  bool TakesDrag(Vec2 direction) const override;
  void OnPointer(const PointerEvent& event) override;

 protected:
  void Shown() override { Show(); }
  void Update() override { Show(); }

 private:
  double Fit(double to) const;
  void Show();
  static void Stretch(const Ref<Node>& node, float from, float to);
  std::optional<double> value;  // none: still where it started
};

}  // namespace Engine
