#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class RichManData;
}

namespace Control {

class NpcStatus;

/// Drops coins whenever he is tapped.
class RichManController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::RichManData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetEntryState();
  void SetPatrolState();
  void SetLeaveState();
  void ShowHandGuide(bool isShow);
  bool CheckCanAttacked() const;
  void BeAttacked();

 protected:
  void Destroyed() override;

 private:
  Engine::Ref<NpcStatus> npcHandGuide;
};

}  // namespace Control
