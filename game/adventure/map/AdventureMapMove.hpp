#pragma once
#include <string>

#include "engine/scene/Node.hpp"

#include "game/ui/Listeners.hpp"

namespace Control {

/// A piece of the way that passes by. Two of them follow each other without end.
class AdventureMapMove : public Engine::Component {
 protected:
  void Wake() override;
  void Update() override;

 private:
  void StartMapMoving(const std::string& key);

  float _floMoveSpeed = 1;  // world units a second
  bool _isMoving = false;
  UIFW::Listeners whileAlive;
};

}  // namespace Control
