/*
 * Connects the bound fields of an interface component to nodes of its layout, adds their tap
 * handlers, and runs countdown callbacks by the second. Binding happens in BeforeWake, so that
 * Wake can already use the fields.
 */
#include "game/ui/UIComponent.hpp"

#include "engine/core/Clock.hpp"
#include "engine/reflect/BoundFields.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/Debugger.hpp"

namespace UIFW {

void UIComponent::BindFields() {
  HOTFIX(this);
  if (std::exchange(isBound, true)) return;
  // The field offsets count from the start of the most derived object, which is what a
  // dynamic_cast to void gives; `this` may point elsewhere within it.
  auto* const own = static_cast<std::byte*>(dynamic_cast<void*>(this));
  for (const auto& field : reflect::BoundFields(*this)) {
    Engine::Ref<Engine::Node> node;
    // Paths are tried in order, and the first that finds a node wins.
    for (const auto& path : field.paths)
      if (!node) node = GetNode().Find(path);
    if (!node || !reflect::SetRef(own + field.offset, *field.wanted, *node)) {
      if (!field.isOptional)
        Global::Debugger::LogError(GetNode().name + " has no " + field.paths.front() + " for " + field.name);
      continue;
    }
    const auto& onTap = reflect::BindingOf(*this, field).onTap;
    if (!onTap) continue;
    if (const auto button = node->Get<Engine::Button>()) button->onClick.Add(onTap);
  }
}

Engine::RoutineHandle UIComponent::EachSecond(const Engine::Delegate<bool()>& show) {
  HOTFIX_RETURN(Engine::RoutineHandle, this, show);
  // A callback asked for again has its earlier routine stopped, so it never ticks twice over;
  // ended entries are then dropped to keep the list short.
  for (const auto& [known, run] : ticks)
    if (known == show) run.Stop();
  std::erase_if(ticks, [](const auto& tick) { return !tick.second.IsRunning(); });
  const auto run = StartRoutine(Tick(show));
  ticks.emplace_back(show, run);
  return run;
}

Engine::Routine UIComponent::Tick(Engine::Delegate<bool()> show) {
  HOTFIX_TASK(show);
  // With the seconds of the server's time, or some would be left out.
  while (show()) co_await Engine::RealSeconds(Engine::Clock::Shared().UntilNextSecond());
}

void UIComponent::BeforeWake() {
  HOTFIX(this);
  BindFields();
}

void UIComponent::AfterHidden() {
  HOTFIX(this);
  whileShown.Clear();
}

}  // namespace UIFW
