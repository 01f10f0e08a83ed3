#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/reflect/Property.hpp"

#include "game/restaurant/npc/CustomerTalk.hpp"
#include "game/restaurant/sim/AIController.hpp"

namespace Model {
class CustomerData;
}

namespace Control {

/// A member of a group of customers. The first is the leader: it acts and speaks for all.
class CustomerController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::CustomerData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetPatrolState(const std::vector<std::string>& mapPosList);
  void SetConsumeState();
  void SetLineUpState(const std::shared_ptr<Model::MapNode>& node);
  void SetDequeueState(const std::shared_ptr<Model::MapNode>& node);
  void SetToFurnitureState(const std::string& furniturePos);
  void SetCheckoutState();
  void SetLeaveState(const std::vector<std::string>& mapPosList);
  void SetFollowState(const Nodes& path);
  /// Puts it there at once.
  void SetIdleState(const std::shared_ptr<Model::MapNode>& node);
  void SetIdleState(Model::AIDirection direction);
  void SetIdleState();
  void SetSitState();
  void SetOrderState();
  void SetHaveMealState();
  /// Puts it there at once; the state stays.
  void SetMapPos(const std::shared_ptr<Model::MapNode>& node);

  /// What this customer says on an occasion.
  std::string GetLine(Model::CustomerTalk talk) const;
  /// The group's answer to a tap while it comes already.
  void ShowCustomerDialogue();
  void ShowCustomerDialogue(const std::string& content);
  /// Whether the group can still be won over.
  bool CheckConsume() const;
  void SetToConsume();
  /// Who passes by comes out of the crowd and goes into it again.
  void Emerge();
  void VanishAtEnd();
  /// At once, whatever it was about to do.
  void StayVisible();
  /// Hidden ones go on with what they do.
  void ShowModel(bool show);
  bool IsShowModel() const;

 protected:
  void Update() override;

 private:
  /// Walks quickly from where it was to where it has just been put, around the table between them.
  void ComeFrom(const Model::MapNode& node, Engine::Vec3 place);

  Engine::Tween fade;
  Engine::Tween steps;  // its state waits for them
};

}  // namespace Control
