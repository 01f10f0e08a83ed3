#include "game/partners/skills/BasePackages.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Engine::PointerKind;

bool BasePackages::Takes(PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
}

void BasePackages::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  if (event.kind == PointerKind::BeginDrag) return Base_OnBeginDrag(event);
  if (!lifted) return;  // another finger, or it was put back meanwhile
  if (event.kind == PointerKind::Drag) return Base_OnDrag(event);
  Base_OnEndDrag();
  Drop(event.over.Get());
  InvokeMethodByEndDrag();
}

void BasePackages::Base_OnBeginDrag(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  const auto form = GetNode().GetInParents<UIFW::BaseUIForm>();
  if (lifted || !form) return;
  place = FindPlace();
  lifted = place->Child(0);
  list = place->GetInParents<Engine::ScrollView>();
  touches = lifted->GetOrAdd<Engine::FadeGroup>();
  touches->catchesTouches = false;  // what lies below is where it would be dropped
  grip = (lifted->WorldPosition() - event.world).XY();
  lifted->SetParent(&form->GetNode(), true);
  Base_OnDrag(event);
}

void BasePackages::Base_OnDrag(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  const auto at = event.world.XY() + grip;
  lifted->SetWorldPosition({at.x, at.y, lifted->WorldPosition().z});
}

void BasePackages::Base_OnEndDrag() {
  HOTFIX(this);
  const auto content = std::exchange(lifted, nullptr);
  if (!content || !place) return;
  UIFW::UIHelps::AddChildNodeToParentNode(*place, *content);
  touches->catchesTouches = true;
}

void BasePackages::InvokeMethodByEndDrag() { HOTFIX(this); }

void BasePackages::Update() {
  HOTFIX(this);
  if (!lifted) return;
  if (!place || !place->IsActive()) return Base_OnEndDrag();  // the list was filled anew
  if (!list || !list->content) return;
  constexpr float speed = 900;
  const float pull = Pull(), position = list->Position().y;
  if (pull == 0 || (pull > 0 ? position <= 0 : position >= 1)) return;
  auto at = list->content->LocalPosition();
  at.y += pull * speed * Engine::Clock::Shared().RealStep();
  list->content->SetLocalPosition(at);
}

float BasePackages::Pull() const {
  HOTFIX_RETURN(float, this);
  const auto& view = *list->content->Parent();
  const auto bounds = view.GetRect()->Bounds();
  const float edge = lifted->GetRect()->Height();
  const float at = view.World().Inverse().Point(lifted->WorldPosition()).y;
  const float below = bounds.bottom + edge - at, above = at - (bounds.Top() - edge);
  return std::clamp(std::max(below, 0.0f) / edge, 0.0f, 1.0f) -
         std::clamp(std::max(above, 0.0f) / edge, 0.0f, 1.0f);
}

void BasePackages::Hidden() {
  HOTFIX(this);
  Base_OnEndDrag();
}

}  // namespace View
