#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class ThiefData;
}

namespace Control {

class Gold;
class NPCSlider;

/// Steals what lies about, until it is driven off.
class ThiefController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::ThiefData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetEntryState();
  void SetPatrolState();
  void SetLeaveState();
  void SetMoveGoldSate(const Engine::Ref<Gold>& gold);
  void SetPickUpState();
  void ShowSlider(std::int32_t value, std::int32_t valueMax);
  void ChangeSlider(std::int32_t value);
  void HideSlider();
  bool CheckCanAttacked() const;
  void BeAttacked();

 protected:
  void Destroyed() override;

 private:
  Engine::Ref<NPCSlider> npcSlider;
};

}  // namespace Control
