#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class CustomerSaleData;
}

namespace Control {

/// A customer who buys at a table that sells by itself.
class CustomerSaleControl : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::CustomerSaleData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetMoveState(const std::string& mapPos);
  void SetIdleState();
  void SetLeaveState(const std::vector<std::string>& mapPosList);
  /// The answer to a tap.
  void ShowDialogue();
};

}  // namespace Control
