#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/animation/Tween.hpp"

#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Model {
struct FurnitureData;
}

namespace Control {

/// Walks past the restaurant, and can be won over.
class CustomerPatrol : public AIState<CustomerController> {
 public:
  explicit CustomerPatrol(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void NextMapNode() override;
  void OnArriveEnd() override;

 private:
  float timer = 0;       // until the next line
  float timerCount = 0;  // lines left
  std::string content;
  Engine::Ref<Engine::Node> guideHand;
  Engine::Tween handTween;
};

/// Comes to the door.
class CustomerConsume : public AIState<CustomerController> {
 public:
  explicit CustomerConsume(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Walks after the one ahead in the group.
class CustomerFollow : public AIState<CustomerController> {
 public:
  explicit CustomerFollow(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
};

/// Goes to a place in the queue.
class CustomerLineUp : public AIState<CustomerController> {
 public:
  explicit CustomerLineUp(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Leaves the queue by its front, for a table.
class CustomerDequeue : public AIState<CustomerController> {
 public:
  explicit CustomerDequeue(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Waits in the queue.
class CustomerIdle : public AIState<CustomerController> {
 public:
  explicit CustomerIdle(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 private:
  float blinkTimer = 0;
};

/// Goes to the table.
class CustomerToFurniture : public AIState<CustomerController> {
 public:
  explicit CustomerToFurniture(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Sits, and stays in place when the furniture is changed.
class CustomerSit : public AIState<CustomerController> {
 public:
  explicit CustomerSit(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
  /// Moves somebody who stands on a seat's place onto the seat. `sitDir` is the way that it looks, `posFix`
  /// what this chair adds. The picture stays as it is; scripts in place of this may change it.
  void Sit(Engine::Node& person, const Engine::Ref<Engine::SpriteRenderer>& sprite, std::int32_t sitDir,
           Engine::Vec3 posFix);
  void UpdateFurnData(const Engine::Any& furniture);

 private:
  void TakeSeat();
  std::int32_t SeatDirection() const;
  float blinkTimer = 0;
};

/// Chooses, while a ring over the table fills.
class CustomerOrder : public AIState<CustomerController> {
 public:
  explicit CustomerOrder(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
  void GenerateOrder();

 private:
  void ShowMenu();
  /// Whoever waits long shows for what.
  void ShowWish();
  /// An order is served whole, so what isn't ready yet counts.
  std::int32_t MissingDish() const;

  bool hasMenu = false;
  Engine::Ref<Engine::Node> wish;
  std::int32_t wished = 0;
  float waited = 0;
};

/// Eats what stands on the table.
class CustomerHaveMeal : public AIState<CustomerController> {
 public:
  explicit CustomerHaveMeal(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 private:
  void ServeDish();
  /// The whole group moves its hands.
  void MoveHands(const std::string& trigger);
  Engine::Ref<Engine::Node> foodObj;
  float mealTime = 0;
  bool isFinished = false;
};

/// Goes to the till.
class CustomerCheckout : public AIState<CustomerController> {
 public:
  explicit CustomerCheckout(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Walks out.
class CustomerLeave : public AIState<CustomerController> {
 public:
  explicit CustomerLeave(CustomerController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

}  // namespace Control
