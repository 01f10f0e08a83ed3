#include "game/adventure/explore/RoleExploreControl.hpp"

#include "engine/animation/Animator.hpp"
#include "engine/bodies/Body.hpp"
#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"

namespace Control {

using Global::SysDefine;

void RoleExploreControl::Wake() {
  HOTFIX(this);
  _animator = GetNode().Get<Engine::Animator>();
  auto& body = GetNode().Add<Engine::Body>();
  body.area = {-0.25f, 0, 0.5f, 1};
  body.onHit.Add({this, &RoleExploreControl::OnHit});
  body.onEnter.Add({this, &RoleExploreControl::OnEnter});
  _rgbd = body;
}

void RoleExploreControl::Start() {
  HOTFIX(this);
  PlayAni();
}

void RoleExploreControl::PlayAni() {
  HOTFIX(this);
  if (_animator) _animator->SetTrigger("tri_run_3");
}

void RoleExploreControl::Update() {
  HOTFIX(this);
  if (_state != RoleExploreState::run) return;
  const auto at = GetNode().WorldPosition();
  constexpr float gone = -1;
  if (at.x < gone) return GetNode().Destroy();
  GetNode().SetWorldPosition({at.x - _moveSpeed * Engine::Clock::Shared().GameStep(), at.y, at.z});
}

void RoleExploreControl::OnHit(Engine::Node& other) {
  HOTFIX(this, other);
  if (other.name == "ExploreScenes(Clone)") _state = RoleExploreState::run;
}

void RoleExploreControl::OnEnter(Engine::Node& other) {
  HOTFIX(this, other);
  if (other.name == "center") StartRoutine(Bounce());
}

Engine::Routine RoleExploreControl::Bounce() {
  HOTFIX_TASK(this);
  _rgbd->velocity = {0, _bounce};
  co_await Engine::Seconds(_delayTime);
  Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_FOOD);
  SysDefine::actNormalHandle(SysDefine::DEL_EXPLORE_UPDATE_PROPS);
}

}  // namespace Control
