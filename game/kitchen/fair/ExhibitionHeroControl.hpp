#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/Listeners.hpp"

namespace Engine {
class Animator;
}

namespace Control {

/// Somebody who walks across the fair and leaves by its gate. Places are those on the fair's stage.
class ExhibitionHeroControl : public Engine::Component {
 public:
  /// From the left (1) or from the right (2).
  void StartMoveTarget(std::int32_t generaPos);

 protected:
  void Start() override;

 private:
  Engine::Routine ErgodicLisPathMove();
  Engine::Routine MovingToPathNode(Engine::Vec3 point);
  Engine::Routine PlayAnimation();
  void DestroyHero(const std::string& key);

  float _speed = 1;  // world units in a second
  float _speedX = 0, _speedY = 0;
  std::vector<Engine::Vec3> _lisRoute;
  Engine::Ref<Engine::Animator> _animator;
  UIFW::Listeners whileAlive;
};

}  // namespace Control
