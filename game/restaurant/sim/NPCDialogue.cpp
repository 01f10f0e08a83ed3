#include "game/restaurant/sim/NPCDialogue.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <unordered_map>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;

namespace {

float Common(const Engine::Box& a, const Engine::Box& b) {
  const auto both = a.Overlap(b);
  return both.width * both.height;
}

}  // namespace

void NPCDialogue::ShowDialogue(const std::string& text) {
  HOTFIX(this, text);
  if (!content) return;
  textTween.Kill();
  GetNode().SetActive(false);  // an answer comes up as softly as a first line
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
  aim = {};
  lift = 0;
  Place();
  Slide(0);
  if (FindRoom(0) >= vital) return GetNode().SetActive(false);
  lift = aim.y;
  Place();
  Slide(aim.x);
}

/// People walk while they speak.
void NPCDialogue::Update() {
  HOTFIX(this);
  if (!bubble || !_displayObj) return;
  const float step = Engine::Clock::Shared().GameStep(), part = std::min(step * 6, 1.0f);
  const float now = bubble->LocalPosition().x;
  Slide(now + (aim.x - now) * part);
  lift += (aim.y - lift) * part;
  untilCheck -= step;
  if (untilCheck > 0 && !IsLeaving(aim.x)) return;
  if (FindRoom(sign) >= speech) GetNode().SetActive(false);
}

float NPCDialogue::FindRoom(float bearable) {
  HOTFIX_RETURN(float, this, bearable);
  constexpr float higher = 100;  // above icons over his head
  untilCheck = 0.2f;
  const auto things = ThingsToSpare();
  float least = IsFree(aim) ? HiddenAt(aim, things) : noRoom;
  if (least < bearable) return least;
  for (const float up : {0.0f, higher})
    for (const float part : {0.0f, -0.35f, 0.35f, -0.7f, 0.7f, -1.0f, 1.0f}) {
      if (least == 0) return least;
      const Engine::Vec2 place{part * Reach(), up};
      const float hidden = HiddenAt(place, things);
      if (hidden > least * 0.7f || !IsFree(place)) continue;  // it doesn't move for little
      least = hidden;
      aim = place;
    }
  return least;
}

void NPCDialogue::Slide(float shift) {
  HOTFIX(this, shift);
  auto& rect = *bubble->GetRect();
  rect.SetAnchoredPosition({std::clamp(OnScreen(shift), -Reach(), Reach()), rect.AnchoredPosition().y});
}

float NPCDialogue::Reach() const {
  HOTFIX_RETURN(float, this);
  return std::max(bubble->GetRect()->Width() / 2 - 44, 0.0f);  // the tip stays below its straight edge
}

bool NPCDialogue::IsLeaving(float shift) const {
  HOTFIX_RETURN(bool, this, shift);
  return std::abs(OnScreen(shift)) > Reach() + 1;
}

float NPCDialogue::OnScreen(float shift) const {
  HOTFIX_RETURN(float, this, shift);
  constexpr float edge = 8;
  const float scale = GetNode().LocalScale().x, half = bubble->GetRect()->Width() * scale / 2 + edge;
  const float foot = AI_Helper::UICamera()->ToScreen(GetNode().WorldPosition()).x;
  const float middle = std::min(std::max(foot + shift * scale, half), Engine::Screen::width - half);
  return (middle - foot) / scale;
}

Engine::Box NPCDialogue::AreaAt(Engine::Vec2 place) const {
  HOTFIX_RETURN(Engine::Box, this, place);
  auto area = Area(GetNode());
  area.left += (OnScreen(place.x) - bubble->LocalPosition().x) * GetNode().LocalScale().x;
  area.bottom += (place.y - lift) * AI_Helper::MapScale();
  return area;
}

/// Most are but a point, from which their first part hangs.
Engine::Box NPCDialogue::Area(const Engine::Node& item) {
  HOTFIX_RETURN(Engine::Box, item);
  const bool isPoint = item.GetRect()->Width() <= 10 && item.ChildCount() > 0;
  const auto& seen = isPoint ? item.Child(0) : item;
  const auto place = AI_Helper::UICamera()->ToScreen(seen.WorldPosition());
  const auto bounds = seen.GetRect()->Bounds();
  const float scale = item.LocalScale().x;
  return {place.x + bounds.left * scale, place.y + bounds.bottom * scale, bounds.width * scale,
          bounds.height * scale};
}

float NPCDialogue::HiddenAt(Engine::Vec2 place, const std::vector<Thing>& things) const {
  HOTFIX_RETURN(float, this, place, things);
  const auto own = AreaAt(place);
  float hidden = 0;
  for (const auto& thing : things)
    if (const float common = Common(own, thing.area); common > 0) hidden += common + thing.weight;
  return hidden;
}

std::vector<NPCDialogue::Thing> NPCDialogue::ThingsToSpare() const {
  HOTFIX_RETURN(std::vector<Thing>, this);
  std::vector<Thing> things;
  const auto map = AI_Helper::MainCamera();
  const float scale = AI_Helper::MapScale();
  const auto add = [&](const Engine::Node& node, float up, float half, float weight) {
    const auto place = map->ToScreen(node.WorldPosition());
    things.push_back(
        {{place.x - half * scale, place.y + (up - half) * scale, 2 * half * scale, 2 * half * scale},
         weight});
  };
  const auto* people = _displayObj->Parent();
  for (int i = 0; people && i < people->ChildCount(); ++i)
    if (const auto& other = people->Child(i); &other != _displayObj.Get() && other.IsActive())
      add(other, 130, 45, other.tag == SysDefine::TAG_CASHIER ? vital : 0);
  if (const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid))
    for (const auto& [place, piece] : (*shop)->dicPosFurniture)
      if (piece && !piece->Get<FurnitureComp>()->item) add(*piece, 48, 36, vital);
  for (const auto* root : {UIFW::UI_Define::AI_ItemRoot.Get(), GetNode().Parent()})
    for (int i = 0; i < root->ChildCount(); ++i) {
      const auto& item = root->Child(i);
      if (&item == &GetNode() || !item.IsActive()) continue;
      const auto drop = item.Get<Gold>();
      if (drop && drop->isClick) continue;  // on its way to the purse
      // Two who make room for each other mustn't choose the same place.
      if (const auto other = item.Get<NPCDialogue>(); other && other->bubble) {
        things.push_back({other->AreaAt(other->aim), speech});
        continue;
      }
      const float weight = root == GetNode().Parent() ? speech : item.Get<UIFW::BaseUIForm>() ? vital : sign;
      things.push_back({Area(item), weight});
    }
  return things;
}

bool NPCDialogue::IsFree(Engine::Vec2 place) const {
  HOTFIX_RETURN(bool, this, place);
  return !IsLeaving(place.x) && !IsBelowHub(AreaAt(place));
}

bool NPCDialogue::IsBelowHub(const Engine::Box& area) {
  HOTFIX_RETURN(bool, area);
  const auto covered = [&](float across, float up) {
    const Engine::Vec2 place{area.left + across * area.width, area.bottom + up * area.height};
    return Engine::Hit::At(place, UIFW::UI_Define::AI_Node.Get()).node;
  };
  return std::ranges::any_of(std::array{0.0f, 0.25f, 0.5f, 0.75f, 1.0f},
                             [&](float across) { return covered(across, 0.25f) || covered(across, 0.95f); });
}

}  // namespace Control
