#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class PromoterData;
}

namespace Control {

/// Draws customers in.
class PromoterController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::PromoterData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetIdleState();
};

}  // namespace Control
