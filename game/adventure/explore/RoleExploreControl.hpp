#pragma once
#include "engine/scene/Node.hpp"
#include "engine/scene/Routine.hpp"

namespace Engine {
class Animator;
class Body;
}  // namespace Engine

namespace Control {

enum class RoleExploreState { idle, run, bounce };

/// A partner on a walk: drops in, strolls to the left, jumps over what lies in the middle, and has found
/// something.
class RoleExploreControl : public Engine::Component {
 protected:
  void Wake() override;
  void Start() override;
  void Update() override;

 private:
  void PlayAni();
  void OnHit(Engine::Node& other);
  void OnEnter(Engine::Node& other);
  Engine::Routine Bounce();

  float _moveSpeed = 1;  // world units a second
  float _bounce = 3.5f;
  float _delayTime = 0.2f;  // seconds from the jump to the find
  RoleExploreState _state = RoleExploreState::idle;
  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Engine::Body> _rgbd;
};

}  // namespace Control
