#pragma once
#include <string>

#include "engine/scene/Node.hpp"

#include "game/ui/Listeners.hpp"

namespace Engine {
class Animator;
class Body;
}  // namespace Engine

namespace Control {

enum class RoleAventureState { run, injured };

/// Somebody on the way upriver: one of the party, or a hungry passer-by who runs up to it until a bun sends
/// them head over heels.
class RoleAventureControl : public Engine::Component {
 public:
  void SetRole(bool isEnemy);

 protected:
  void Wake() override;
  void Update() override;
  void Destroyed() override;

 private:
  void PlayAni();
  void OnContact(Engine::Node& other);
  void OnHitByEffect();
  void DestroyCardRole(const std::string& key);

  bool _isEnemy = false;
  RoleAventureState _state = RoleAventureState::run;
  float _moveSpeed = 8;   // world units a second
  float _backBounce = 4;  // how fast one flies back
  float _upBounce = 3.5f;
  float _rolePosX = 0;
  float _destroyHight = -1.5f;
  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Engine::Body> _rgbd;
  UIFW::Listeners whileAlive;
};

}  // namespace Control
