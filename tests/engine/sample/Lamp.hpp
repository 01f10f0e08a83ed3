#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

namespace Sample {

/// A component of the scene.
class Lamp : public Engine::Component {
 public:
  Lamp();
  int Switch(bool on);
  Engine::Routine Blink(int times);
  /// Without its slot: the check must name it.
  void Forgotten() { lit = false; }

  Engine::Ref<Engine::Node> switchNode;
  Engine::Ref<Lamp> next;
  bool lit = false;
  int blinks = 0;
  std::vector<std::string> log;

 protected:
  void Wake() override;
  void Destroyed() override;
};

/// Has all its methods from the lamp.
class Lantern : public Lamp {
 public:
  Lantern() { HOTFIX(this); }
};

}  // namespace Sample
