#include "game/restaurant/sim/NPCDialogue.hpp"

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Layouts.hpp"

namespace Control {

void NPCDialogue::ShowDialogue(const std::string& text) {
  HOTFIX(this, text);
  if (!content) return;
  textTween.Kill();
  content->text = NextLine(text);
  textTween = Engine::Tween(*this).Wait(3).Then([this] { GetNode().SetActive(false); });
  GetNode().SetActive(true);
  FitBubble();
}

std::string NPCDialogue::NextLine(const std::string& text) {
  HOTFIX_RETURN(std::string, text);
  const auto count = static_cast<std::size_t>(std::ranges::count(text, '|')) + 1;
  if (count == 1) return text;
  // Not the same one first each time that somebody comes back to the restaurant.
  static std::unordered_map<std::string, std::size_t> turns;
  const auto now = static_cast<std::size_t>(Engine::Clock::Shared().Game());
  const std::size_t turn = turns.try_emplace(text, now).first->second++ % count;
  std::size_t start = 0;
  for (std::size_t i = 0; i < turn; ++i) start = text.find('|', start) + 1;
  return text.substr(start, text.find('|', start) - start);
}

/// Once for each line: layouts that are on look for changes in every frame, and there are many bubbles.
void NPCDialogue::FitBubble() {
  HOTFIX(this);
  const auto layouts = GetNode().GetInChildren<Engine::Layout>();
  for (const auto& layout : layouts) layout->SetEnabled(true);
  Engine::Layouts::Rebuild(GetNode());
  for (const auto& layout : layouts) layout->SetEnabled(false);
  if (bubble && _displayObj) PlaceBubble();
}

void NPCDialogue::PlaceBubble() {
  HOTFIX(this);
  auto& rect = *bubble->GetRect();
  const auto size = rect.Size();
  const float most = std::max(size.x / 2 - 44, 0.0f);  // the tip stays below its straight edge
  float best = 0, least = Hidden(0, size);
  for (const float part : {-0.35f, 0.35f, -0.7f, 0.7f, -1.0f, 1.0f}) {
    const float hidden = Hidden(part * most, size);
    if (hidden >= least) continue;
    least = hidden;
    best = part * most;
  }
  rect.SetAnchoredPosition({best, rect.AnchoredPosition().y});
}

/// How much of others' faces lies below it, and how much of it below the hub's buttons, in square units.
float NPCDialogue::Hidden(float shift, Engine::Vec2 size) const {
  HOTFIX_RETURN(float, this, shift, size);
  constexpr float unit = 100, foot = 180, face = 130, half = 45;  // above the feet; half of a face
  constexpr float free = 390;  // to each side of the middle, between the buttons
  const auto overlap = [](float a, float halfA, float b, float halfB) {
    return std::clamp(halfA + halfB - std::abs(a - b), 0.0f, 2 * std::min(halfA, halfB));
  };
  const float place = GetNode().GetRect()->AnchoredPosition().x + shift;
  float hidden = std::max(std::abs(place) + size.x / 2 - free, 0.0f) * size.y;
  const auto* people = _displayObj->Parent();
  const auto own = _displayObj->WorldPosition();
  for (int i = 0; people && i < people->ChildCount(); ++i) {
    const auto& other = people->Child(i);
    if (&other == _displayObj.Get() || !other.IsActive()) continue;
    const auto away = other.WorldPosition() - own;
    hidden += overlap(away.x * unit, half, shift, size.x / 2) *
              overlap(away.y * unit + face, half, foot + size.y / 2, size.y / 2);
  }
  return hidden;
}

}  // namespace Control
