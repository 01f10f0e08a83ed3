/*
 * Declares the three states of a customer at a self-selling table. The two walking states override
 * OnArriveEnd to report that the path is done, while the idle state has a timer instead.
 */
#pragma once
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Goes to the table that sells.
class CustomerSaleMove : public AIState<CustomerSaleControl> {
 public:
  explicit CustomerSaleMove(CustomerSaleControl& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Buys.
class CustomerSaleIdle : public AIState<CustomerSaleControl> {
 public:
  explicit CustomerSaleIdle(CustomerSaleControl& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 private:
  // Seconds left at the table; refilled on entry and counted down by UpdateState.
  float timer = 0;
};

/// Walks off with it.
class CustomerSaleLeave : public AIState<CustomerSaleControl> {
 public:
  explicit CustomerSaleLeave(CustomerSaleControl& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

}  // namespace Control
