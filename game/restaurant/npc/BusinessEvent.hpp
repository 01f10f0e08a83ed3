#pragma once
#include <string>
#include <vector>

#include "engine/scene/Node.hpp"

#include "game/restaurant/npc/BusinissEventBehavior.hpp"

namespace Control {

/// A visitor with a request, as older layouts and scripts have it. The game itself uses
/// BusinessEventController.
class BusinessEvent : public Engine::Component {
 public:
  void DisplayEventIcon();
  void HideEventIcon();
  /// Goes for good.
  void Quit();
  // These do nothing, and are there for scripts to fill.
  void SetBusinessBehavior(BusinissEventBehavior eventBehavior, const std::string& bornEndPos,
                           const std::string& startPos);
  Engine::Routine ArriveTargetBehavior();

  Engine::Ref<Engine::Node> statuObj;
  std::vector<std::string> path;
  BusinissEventBehavior BusinessEventBehavior = BusinissEventBehavior::idle;

 protected:
  void Start() override;
  void Destroyed() override;
};

}  // namespace Control
