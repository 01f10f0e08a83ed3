#pragma once
#include "engine/scene/Component.hpp"

namespace Control {

/// The root of the main scene, there until the game ends: hands the server's messages to their listeners, and
/// sees the game leave and return.
class GameMain : public Engine::Component {
 protected:
  void Start() override;
  void Destroyed() override;

 private:
  Engine::Routine NetUpdate();
  void OnApplicationPause(bool pause);
  void OnApplicationQuit();

  double lastAppPauseTime = 0;  // seconds since the game began
};

}  // namespace Control
