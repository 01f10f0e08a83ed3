#include "engine/ui/Toggle.hpp"

#include <vector>

#include "engine/core/Immortal.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {
namespace {
/// Groups count their hidden members too, and those that were never shown.
Immortal<std::vector<Toggle*>> allToggles;
}  // namespace

Toggle::Toggle() { allToggles.value.push_back(this); }
Toggle::~Toggle() { std::erase(allToggles.value, this); }

void Toggle::Wake() { ShowState(); }

void Toggle::OnTap() {
  if (IsOn() && group && !group->allowsNone) return onChanged(true);
  SetOn(!IsOn());
}

void Toggle::SetOn(bool to) {
  if (to == IsOn()) return;
  on = to;
  ShowState();
  if (to) TurnOffOthers();
  onChanged(to);
}

void Toggle::TurnOffOthers() {
  if (!group) return;
  std::vector<Ref<Toggle>> others;
  for (Toggle* toggle : allToggles.value)
    if (toggle != this && toggle->IsAlive() && toggle->group == group && toggle->IsOn())
      others.push_back(toggle);
  for (auto& other : others)
    if (other) other->SetOn(false);
}

void Toggle::ShowState() {
  for (const auto& node : {mark, page})
    if (node) node->SetActive(IsOn());
}

}  // namespace Engine
