#include "game/restaurant/sim/NPCDialogue.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>
#include <unordered_map>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/ui/UI_Define.hpp"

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
  if (!bubble || !_displayObj) return;
  Place();
  PlaceBubble();
  HushOthers();
}

void NPCDialogue::HushOthers() const {
  HOTFIX(this);
  const auto* all = GetNode().Parent();
  const auto own = Area();
  for (int i = 0; all && i < all->ChildCount(); ++i) {
    const auto other = all->Child(i).Get<NPCDialogue>();
    if (!other || other == this || !other->bubble || !other->GetNode().IsActiveSelf()) continue;
    const auto area = other->Area();
    const bool isApart = area.Right() < own.left || own.Right() < area.left || area.Top() < own.bottom ||
                         own.Top() < area.bottom;
    if (!isApart) other->GetNode().SetActive(false);
  }
}

Engine::Box NPCDialogue::Area() const {
  HOTFIX_RETURN(Engine::Box, this);
  const float scale = GetNode().LocalScale().x;
  const auto foot = GetNode().GetRect()->AnchoredPosition();
  const auto place = bubble->LocalPosition();
  const auto size = bubble->GetRect()->Size();
  return {foot.x + (place.x - size.x / 2) * scale, foot.y + place.y * scale, size.x * scale, size.y * scale};
}

void NPCDialogue::PlaceBubble() {
  HOTFIX(this);
  auto& rect = *bubble->GetRect();
  const auto size = rect.Size();
  const float most = std::max(size.x / 2 - 44, 0.0f);  // the tip stays below its straight edge
  float best = 0, least = std::numeric_limits<float>::max();
  for (const float part : {0.0f, -0.35f, 0.35f, -0.7f, 0.7f, -1.0f, 1.0f}) {
    const float hidden = FacesBelow(part * most, size) + (IsBelowHub(part * most) ? belowHub : 0);
    if (hidden >= least) continue;
    least = hidden;
    best = part * most;
    if (least == 0) break;
  }
  rect.SetAnchoredPosition({best, rect.AnchoredPosition().y});
  isUnseen = least >= belowHub;
  GetNode().GetOrAdd<Engine::FadeGroup>().alpha = isUnseen ? 0 : 1;
}

/// People walk while they speak.
void NPCDialogue::Update() {
  HOTFIX(this);
  untilCheck -= Engine::Clock::Shared().GameStep();
  if (untilCheck > 0 || !bubble || !_displayObj) return;
  untilCheck = 0.2f;
  if (isUnseen || IsBelowHub(bubble->GetRect()->AnchoredPosition().x)) PlaceBubble();
}

/// In square units.
float NPCDialogue::FacesBelow(float shift, Engine::Vec2 size) const {
  HOTFIX_RETURN(float, this, shift, size);
  constexpr float unit = 100, foot = 180, face = 130, half = 45;  // above the feet; half of a face
  const auto overlap = [](float a, float halfA, float b, float halfB) {
    return std::clamp(halfA + halfB - std::abs(a - b), 0.0f, 2 * std::min(halfA, halfB));
  };
  float hidden = 0;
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

/// Or beyond the screen's edge.
bool NPCDialogue::IsBelowHub(float shift) const {
  HOTFIX_RETURN(bool, this, shift);
  const auto camera = AI_Helper::UICamera();
  if (!camera) return false;
  const auto foot = camera->ToScreen(GetNode().WorldPosition());
  const auto size = bubble->GetRect()->Size();
  const float scale = GetNode().LocalScale().x;
  const auto covered = [&](float across, float up) {
    const Engine::Vec2 place{foot.x + (shift + across * size.x) * scale,
                             foot.y + (bubble->LocalPosition().y + up * size.y) * scale};
    return place.x < 0 || place.x > Engine::Screen::width ||
           Engine::Hit::At(place, UIFW::UI_Define::AI_Node.Get()).node;
  };
  return std::ranges::any_of(std::array{-0.5f, 0.0f, 0.5f},
                             [&](float across) { return covered(across, 0.25f) || covered(across, 0.95f); });
}

}  // namespace Control
