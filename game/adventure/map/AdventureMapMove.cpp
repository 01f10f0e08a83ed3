#include "game/adventure/map/AdventureMapMove.hpp"

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"

namespace Control {

void AdventureMapMove::Wake() {
  HOTFIX(this);
  whileAlive.Hear(Global::SysDefine::actNormalHandle, {this, &AdventureMapMove::StartMapMoving});
}

void AdventureMapMove::StartMapMoving(const std::string& key) {
  HOTFIX(this, key);
  if (key == Global::SysDefine::DEL_START_ADVENTURE_MAP_MOVING) _isMoving = true;
}

void AdventureMapMove::Update() {
  HOTFIX(this);
  if (!_isMoving) return;
  constexpr float length = 12;
  const auto at = GetNode().WorldPosition();
  const float x = at.x - _floMoveSpeed * Engine::Clock::Shared().GameStep();
  GetNode().SetWorldPosition({x <= -length ? x + 2 * length : x, at.y, 0});
}

}  // namespace Control
