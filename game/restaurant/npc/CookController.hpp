#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class CookData;
struct IFood;
}  // namespace Model

namespace Control {

class NpcStatus;

/// A cook at a post in the kitchen.
class CookController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::CookData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetIdleState();
  void SetWorkState(const std::shared_ptr<Model::IFood>& food);
  void ShowWorkAnim(bool isShow);
  void ShowEventIcon(bool isShow);

 protected:
  void Destroyed() override;

 private:
  Engine::Ref<Engine::Node> workAnim;
  Engine::Ref<NpcStatus> cookEvent;
};

}  // namespace Control
