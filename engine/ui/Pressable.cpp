#include "engine/ui/Pressable.hpp"

#include <algorithm>

#include "engine/graphics/Graphic.hpp"
#include "engine/scene/Node.hpp"
#include "engine/ui/PressSound.hpp"

namespace Engine {

bool Pressable::Takes(PointerKind kind) const {
  return kind == PointerKind::Tap || kind == PointerKind::Enter || kind == PointerKind::Exit;
}

void Pressable::OnPointer(const PointerEvent& event) {
  switch (event.kind) {
    case PointerKind::Enter:
      ++fingers;
      return;
    case PointerKind::Exit:
      fingers = std::max(0, fingers - 1);
      return;
    default:
      if (!interactable) return;
      PressSound::onTap(GetNode().Get<PressSound>());
      OnTap();
  }
}

void Pressable::Update() {
  const bool pressed = fingers > 0 && interactable;
  Shrink(pressed && pressTarget);
  Shade(!interactable ? 0.7f : pressed && !pressTarget ? 0.85f : 1);
}

void Pressable::Hidden() {
  fingers = 0;
  Shrink(false);
}

void Pressable::Shrink(bool on) {
  if (on == shrunk || !pressTarget) return;
  shrunk = on;
  if (on) full = pressTarget->LocalScale();
  const Vec3 small{full.x * 0.95f, full.y * 0.95f, full.z};
  // Another scale than the small one is somebody else's by now.
  if (on || pressTarget->LocalScale() == small) pressTarget->SetLocalScale(on ? small : full);
}

void Pressable::Shade(float brightness) {
  if (brightness == shade) return;
  const auto picture = GetNode().Get<Graphic>();
  if (!picture) return;
  Color& now = picture->color;
  const bool ours = shade != 1 && now == shaded.WithAlpha(now.a);
  if (!ours) bright = now;
  shade = brightness;
  now = shaded = (bright * Color{shade, shade, shade, 1}).WithAlpha(now.a);
}

}  // namespace Engine
