#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class CashierData;
}

namespace Control {

class NPCRevenueDialogue;

/// Stands at the till. Without one nobody can pay.
class CashierController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::CashierData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetIdleState();
  void ShowRevenueDialgue(std::int64_t revenue);
  void HideRevenueDialgue();
  bool IsShowingRevenue() const;

 protected:
  void Destroyed() override;

 private:
  Engine::Ref<NPCRevenueDialogue> revenueDialogue;
};

}  // namespace Control
