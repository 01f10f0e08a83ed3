#pragma once
#include <sstream>
#include <string>

#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/scene/Node.hpp"

namespace Pack {

/// Tells a figure TRIGGER[+TRIGGER][@SECONDS]: the next step takes it as far as it has come by then.
inline void Act(Engine::Node& figure, const std::string& act) {
  const auto animator = figure.Get<Engine::Animator>();
  if (!animator) return;
  const auto at = act.find('@');
  std::istringstream triggers(act.substr(0, at));
  for (std::string trigger; std::getline(triggers, trigger, '+');) animator->SetTrigger(trigger);
  animator->speed = at == act.npos ? 0 : std::stof(act.substr(at + 1)) / Engine::Clock::step;
}

}  // namespace Pack
