#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class BusinessEventData;
}

namespace Control {

class NpcStatus;

/// The visitor of a business event.
class BusinessEventController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::BusinessEventData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetMoveState(const std::vector<std::string>& mapPosList);
  void SetIdleState(Model::AIDirection direction);
  void SetIdleState();
  void ShowEventIcon(bool isShow);
  bool CheckIdle() const;

 protected:
  void Destroyed() override;

 private:
  Engine::Ref<NpcStatus> eventIcon;
};

}  // namespace Control
