#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class GarbageData;
}

namespace Control {

/// Lies about until somebody clears it away.
class GarbageController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::GarbageData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetIdleState();
  bool CheckCanClear() const;
  void ClearGarbage();
};

}  // namespace Control
