#pragma once
#include <cstdint>

#include "engine/scene/Component.hpp"

namespace Control {

/// The director of a restaurant: who comes, sits, cooks and serves. A stand-in until its feature is built:
/// nobody comes.
class AIManager : public Engine::Component {
 public:
  void Init(std::int32_t shopId);

 private:
  std::int32_t shopId = 0;
};

}  // namespace Control
