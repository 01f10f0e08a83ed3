#pragma once
#include "engine/scene/Component.hpp"

namespace Control {

/// Lets visitors come from time to time. A stand-in until its feature is built: nobody comes.
class NPCManager : public Engine::Component {
 public:
  void InitManager();
};

}  // namespace Control
