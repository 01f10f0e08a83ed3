#include "engine/ui/Slider.hpp"

#include <algorithm>
#include <cmath>

#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {

double Slider::Fit(double to) const {
  if (whole) to = std::round(to);
  return to > min ? std::min(to, std::max(min, max)) : min;  // not a number gives min
}

void Slider::SetValue(double to) {
  const double before = Value();
  value = Fit(to);
  Show();
  if (*value != before) onChanged(*value);
}

void Slider::Show() {
  const float part = static_cast<float>(Part());
  Stretch(fill, 0, part);
  Stretch(handle, part, part);
}

/// Hangs a node between two parts of its parent's width.
void Slider::Stretch(const Ref<Node>& node, float from, float to) {
  if (!node || !node->GetRect()) return;
  Rect& rect = *node->GetRect();
  const Vec2 min{from, rect.AnchorMin().y}, max{to, rect.AnchorMax().y};
  if (rect.AnchorMin() != min || rect.AnchorMax() != max) rect.SetAnchors(min, max);
}

bool Slider::Takes(PointerKind kind) const {
  return interactable && (kind == PointerKind::Tap || kind == PointerKind::Drag);
}

bool Slider::TakesDrag(Vec2 direction) const { return std::abs(direction.x) >= std::abs(direction.y); }

void Slider::OnPointer(const PointerEvent& event) {
  const Node* bar = handle && handle->Parent() ? handle->Parent() : &GetNode();
  if (!bar->GetRect() || bar->GetRect()->Width() <= 0) return;
  const Box area = bar->GetRect()->Bounds();
  const float x = bar->World().Inverse().Point(event.world).x;
  SetValue(min + (max - min) * std::clamp((x - area.left) / area.width, 0.0f, 1.0f));
}

}  // namespace Engine
