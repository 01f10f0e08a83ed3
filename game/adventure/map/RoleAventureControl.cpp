#include "game/adventure/map/RoleAventureControl.hpp"

#include "engine/animation/Animator.hpp"
#include "engine/bodies/Body.hpp"
#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"

namespace Control {

using Global::SysDefine;

void RoleAventureControl::Wake() {
  HOTFIX(this);
  _animator = GetNode().Get<Engine::Animator>();
  auto& body = GetNode().Add<Engine::Body>();
  body.area = {-0.25f, 0, 0.5f, 1};
  body.onEnter.Add({this, &RoleAventureControl::OnContact});
  _rgbd = body;
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &RoleAventureControl::DestroyCardRole});
}

void RoleAventureControl::SetRole(bool isEnemy) {
  HOTFIX(this, isEnemy);
  _isEnemy = isEnemy;
  PlayAni();
}

void RoleAventureControl::PlayAni() {
  HOTFIX(this);
  if (!_animator) return;
  if (_state == RoleAventureState::injured) return _animator->SetTrigger("injuryRotate_3");
  _animator->SetTrigger(_isEnemy ? "tri_run_3" : "tri_run_2");
}

void RoleAventureControl::Update() {
  HOTFIX(this);
  const auto at = GetNode().WorldPosition();
  if (_state == RoleAventureState::injured) {
    if (at.y < _destroyHight) return GetNode().Destroy();
    constexpr float drift = 0.03f;
    _rolePosX += _backBounce * drift;
    GetNode().SetWorldPosition({_rolePosX, at.y, 0});
  } else if (_isEnemy) {
    GetNode().SetWorldPosition({at.x - _moveSpeed * Engine::Clock::Shared().GameStep(), at.y, at.z});
  }
}

/// In reach, a bun is thrown; whoever it hits flies.
void RoleAventureControl::OnContact(Engine::Node& other) {
  HOTFIX(this, other);
  if (!_isEnemy || _state == RoleAventureState::injured) return;
  if (other.name == "attack_01(Clone)") return OnHitByEffect();
  if (other.name != "AttackTrigger(Clone)" || !SysDefine::attackEffect) return;
  if (!SysDefine::attackEffect->IsActiveSelf())
    Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_ADVENTURE_BREACH);
  SysDefine::attackEffect->SetActive(true);
  SysDefine::actNormalHandle(SysDefine::DEL_UNIT_TIME_HIDE);
}

void RoleAventureControl::OnHitByEffect() {
  HOTFIX(this);
  constexpr std::int32_t steps = 1000;
  const auto between = [](std::int32_t low, std::int32_t high) {
    const float part = static_cast<float>(SysDefine::random.Next(steps)) / steps;
    return part + static_cast<float>(SysDefine::random.Next(low, high));
  };
  _rolePosX = GetNode().WorldPosition().x;
  _state = RoleAventureState::injured;
  _backBounce = between(1, 2);
  _upBounce = between(3, 8);
  PlayAni();
  _rgbd->velocity = {0, _upBounce};
  _rgbd->passesAll = true;
}

void RoleAventureControl::DestroyCardRole(const std::string& key) {
  HOTFIX(this, key);
  if (key == "DestroyAllAventureRole") GetNode().Destroy();
}

void RoleAventureControl::Destroyed() {
  HOTFIX(this);
  SysDefine::actNormalHandle("AdventureReduceEnemyNum");
}

}  // namespace Control
