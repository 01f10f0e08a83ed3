// After the restaurant has grown: its grid is new, and everybody in it must be put back.
#include <algorithm>
#include <unordered_set>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;

// Every later step leans on an earlier one: the seated groups are noted before the furniture is
// built anew, seats are given before the queue is set up, and strays are sought once both are
// done.
void AIManager::OnMsgUpgradeShopFinish(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!IsMeant(kv)) return;
  PostShop(SysDefine::MSG_REMOVE_TIME_EFFECT);
  InitCustomerBornTimer();
  checkoutQueue.clear();
  currentCheckoutGroup = false;
  std::vector<std::int32_t> seated;
  // The ids are copied out first, since SeatAgain writes to furnInUseMap while the noted groups
  // are gone through.
  for (const auto& [table, groupId] : furnInUseMap) seated.push_back(groupId);
  InitFurniture();
  for (const std::int32_t groupId : seated) SeatAgain(groupId);
  QueueAgain();
  currentDequeue.clear();
  // By now furnInUseMap and customerQueue hold those who have a place; run earlier, this would
  // take away groups that are still to be seated.
  RemoveStrays();
  DestroyCustomerSales();
  UpdateQueueNumber();
  InitStaff();
  DestoryNPC();
}

// The leader, member 0, speaks for the group: his data gives the order and the table. A group
// without a table does not get back into furnInUseMap here, and RemoveStrays later goes by that
// map and the queue.
void AIManager::SeatAgain(std::int32_t groupId) {
  HOTFIX(this, groupId);
  const Group group = customerGroupMap.at(groupId);
  auto& leader = *group.at(0);
  const auto order = leader.data()->order;
  const std::string table = GetToSeatMapPos(leader);
  if (table.empty()) return DropOrder(order);  // they go with those who walk about
  for (std::size_t i = 0; i < group.size(); ++i) {
    group[i]->data()->furniture = furnMap.at(table);
    group[i]->data()->sitIndex = static_cast<std::int32_t>(i);
    group[i]->SetSitState();
  }
  furnInUseMap[table] = groupId;
  if (!order) return leader.SetOrderState();
  // An order still in orderList leaves the guests sitting and waiting. One that is gone from it
  // was handed to a waiter by SetWaiterOrder, so they may eat at once.
  if (std::ranges::count(orderList, order) == 0) leader.SetHaveMealState();  // served, or about to be
}

void AIManager::DropOrder(const std::shared_ptr<Global::Order>& order) {
  HOTFIX(this, order);
  // An order that is null or no longer listed changes nothing, so its demand is not taken off a
  // second time.
  if (!order || std::erase(orderList, order) == 0) return;
  ForgetDemand(*order);
  // A reply that arrives while orderRequest is null finds no order in OnMsgCookedFoodConsume,
  // which then asks for the whole stock instead.
  if (orderRequest == order) orderRequest = nullptr;
}

void AIManager::QueueAgain() {
  HOTFIX(this);
  const std::size_t shown = Shop().map->queue_pos.size();
  for (std::size_t i = 0; i < customerQueue.size(); ++i) {
    auto& customer = *customerQueue[i];
    customer.ShowModel(i < shown);
    customer.dataBase->direction = GetQueueDirection();
    // Those beyond the last place share its node unseen: with 4 places and 6 customers, numbers 0
    // to 3 stand visibly on their own nodes, while 4 and 5 are hidden on node 3.
    customer.SetIdleState(GetQueueMapNode(static_cast<std::int32_t>(std::min(i, shown - 1))));
  }
}

void AIManager::RemoveStrays() {
  HOTFIX(this);
  std::unordered_set<std::int32_t> staying;
  for (const auto& [table, groupId] : furnInUseMap) staying.insert(groupId);
  for (const auto& customer : customerQueue) staying.insert(customer->data()->groupId);
  std::vector<std::int32_t> strays;
  // The ids are gathered first, so that no group is destroyed while customerGroupMap is being
  // walked.
  for (const auto& [groupId, group] : customerGroupMap)
    if (!staying.contains(groupId)) strays.push_back(groupId);
  for (const std::int32_t groupId : strays) DestroyCustomerGroup(groupId);
}

}  // namespace Control
