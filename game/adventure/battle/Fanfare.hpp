#pragma once
#include "engine/scene/Node.hpp"
#include "engine/scene/Routine.hpp"

namespace Control {

/// How a duel's large words come: they land in front of rays that turn.
class Fanfare {
 public:
  static Engine::Routine TurnRays(Engine::Ref<Engine::Node> rays);
  static Engine::Routine LandTitle(Engine::Ref<Engine::Node> title);
};

}  // namespace Control
