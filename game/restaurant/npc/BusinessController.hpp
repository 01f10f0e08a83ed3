#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Engine {
class Label;
}
namespace Model {
class BusinessData;
}

namespace Control {

/// The travelling merchant, who walks to and fro.
class BusinessController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::BusinessData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetPatrolState(const std::vector<std::string>& mapPosList);
  /// Turns round at the end of the way.
  void SetPathReverse();

  Engine::Ref<Engine::Label> refreshLabel;  // over the head: when there will be new goods
};

}  // namespace Control
