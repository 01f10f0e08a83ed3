#include "game/kitchen/fair/ExhibitionHeroControl.hpp"

#include <cmath>

#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"

namespace Control {

void ExhibitionHeroControl::Start() {
  HOTFIX(this);
  whileAlive.Hear(Global::SysDefine::actNormalHandle, {this, &ExhibitionHeroControl::DestroyHero});
}

void ExhibitionHeroControl::DestroyHero(const std::string& key) {
  HOTFIX(this, key);
  if (key == "DestroyExhibitionHero") GetNode().Destroy();
}

void ExhibitionHeroControl::StartMoveTarget(std::int32_t generaPos) {
  HOTFIX(this, generaPos);
  const Engine::Vec3 middle = generaPos == 1 ? Engine::Vec3{0, -1.6f, 0} : Engine::Vec3{0.8f, -1.8f, 0};
  _lisRoute = {middle, {-3, 1, 0}};
  StartRoutine(ErgodicLisPathMove());
  StartRoutine(PlayAnimation());
}

Engine::Routine ExhibitionHeroControl::ErgodicLisPathMove() {
  HOTFIX_TASK(this);
  for (std::size_t i = 0; i < _lisRoute.size(); ++i) co_await MovingToPathNode(_lisRoute[i]);
  GetNode().Destroy();
}

Engine::Routine ExhibitionHeroControl::MovingToPathNode(Engine::Vec3 point) {
  HOTFIX_TASK(this, point);
  const auto from = GetNode().LocalPosition();
  const float direction = std::atan2(point.y - from.y, point.x - from.x);
  _speedX = _speed * std::cos(direction);
  _speedY = _speed * std::sin(direction);
  while (true) {
    const auto at = GetNode().LocalPosition();
    if (std::hypot(point.x - at.x, point.y - at.y) < 0.1f) co_return;
    co_await Engine::EndOfFrame();
    const float step = Engine::Clock::Shared().GameStep();
    GetNode().SetLocalPosition({at.x + _speedX * step, at.y + _speedY * step, at.z});
  }
}

Engine::Routine ExhibitionHeroControl::PlayAnimation() {
  HOTFIX_TASK(this);
  _animator = GetNode().Get<Engine::Animator>();
  std::string last;
  while (_animator) {
    std::string trigger;
    if (_speedX != 0 && _speedY != 0)
      trigger =
          _speedX > 0 ? (_speedY > 0 ? "tri_run_1" : "tri_run_2") : (_speedY < 0 ? "tri_run_3" : "tri_run_4");
    if (!trigger.empty() && trigger != last) _animator->SetTrigger(trigger);
    last = trigger;
    co_await Engine::NextFrame();
  }
}

}  // namespace Control
