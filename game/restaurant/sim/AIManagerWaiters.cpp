// Serving: dishes are taken out of the player's stock, which the server keeps, and brought to the table.
#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/ICustomer_friendship.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::Order;
using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Net_Helps;

// Both values are static and thus shared by all restaurants: while one of them waits for the
// stock, none of them serves.
bool AIManager::isSendBackpack = false;
double AIManager::backpackRetryTime = 0;

// What can be served.

void AIManager::TickWaiterTask() {
  HOTFIX(this);
  if (isSendBackpack) {
    // The request is repeated when its time is up, so a lost answer does not stop the serving for
    // good.
    if (Engine::Clock::Shared().Game() >= backpackRetryTime) RequestBackpack();
    return;
  }
  // Every waiter at work gives equal sizes, and so does a restaurant without waiters, where 0
  // equals 0.
  const bool allBusy = allWaiterMap.size() == waiterWorkingMap.size();
  if (allBusy || orderRequest || !Global::BlackBoard::Instance().canWaiterDelivery) return;
  const auto order = GetSatisfyOrder();
  if (!order) return;
  // Set before sending, and kept until the reply: a restaurant has one request under way at a
  // time, and Claims counts its dishes meanwhile.
  orderRequest = order;
  Net_Helps::SendMsgCookedFoodConsume(*order, shopId);
}

// The first order in the list whose dishes are all there wins, so a later one may overtake an
// earlier one that lacks a dish.
std::shared_ptr<Order> AIManager::GetSatisfyOrder() const {
  HOTFIX_RETURN(std::shared_ptr<Order>, this);
  const auto found =
      std::ranges::find_if(orderList, [this](const auto& order) { return CheckSatisfyOrder(*order); });
  return found == orderList.end() ? nullptr : *found;
}

// Every dish must be there in full after the claims of others are taken off. With 5 in stock and 2
// wanted, 3 claimed portions leave exactly enough, and 4 are too many.
bool AIManager::CheckSatisfyOrder(const Order& order) const {
  HOTFIX_RETURN(bool, this, order);
  // Who cooks nothing lives on what the other kitchens have over.
  const bool isOthersFirst = allCookMap.empty();
  return std::ranges::all_of(order.dicOrderContent, [&](const auto& dish) {
    const auto stock = SysHelper::GetAppointPropNum(dish.first);
    if (stock < dish.second) return false;
    // Without cooks, every order that other claiming restaurants have taken before now goes first.
    // With cooks, only older orders that have also outwaited patience do.
    const auto claimed = isOthersFirst ? ClaimedElsewhere(dish.first, 0) : ClaimedBefore(order, dish.first);
    return stock - claimed >= dish.second;
  });
}

// Waiting orders count as claims only where there are waiters, cooks and the privilege for
// automatic cooking.
bool AIManager::MayClaim() const {
  HOTFIX_RETURN(bool, this);
  return !allWaiterMap.empty() && !allCookMap.empty() && PrivilegeHelper::CheckPrivilege(autoMakeFoodFunc);
}

std::int32_t AIManager::Claims(std::int32_t food, double before) const {
  HOTFIX_RETURN(std::int32_t, this, food, before);
  // The request under way counts even where MayClaim says no, because its portions leave the local
  // stock only when the reply comes.
  std::int32_t portions = orderRequest ? Model::CountOf(orderRequest->dicOrderContent, food) : 0;
  if (!MayClaim()) return portions;
  // Strictly earlier, so an order never stands in its own way; the requested order is left out
  // because it was counted above.
  for (const auto& order : orderList)
    if (order->time < before && order != orderRequest)
      portions += Model::CountOf(order->dicOrderContent, food);
  return portions;
}

std::int32_t AIManager::ClaimedElsewhere(std::int32_t food, double waited) const {
  HOTFIX_RETURN(std::int32_t, this, food, waited);
  const double before = Engine::Clock::Shared().Game() - waited;
  std::int32_t portions = 0;
  for (const auto& [id, shop] : SysDefine::dicShops)
    if (shop->aiManager && shop->aiManager != this) portions += shop->aiManager->Claims(food, before);
  return portions;
}

std::int32_t AIManager::ClaimedBefore(const Order& order, std::int32_t food) {
  HOTFIX_RETURN(std::int32_t, order, food);
  // The earlier of two limits: with patience 10 at time 100, an order from 95 yields to those
  // before 90, and an order from 70 to those before 70. Unlike ClaimedElsewhere, the sum includes
  // the order's own restaurant.
  const double before = std::min(order.time, Engine::Clock::Shared().Game() - patience);
  std::int32_t portions = 0;
  for (const auto& [id, shop] : SysDefine::dicShops)
    if (shop->aiManager) portions += shop->aiManager->Claims(food, before);
  return portions;
}

void AIManager::OnMsgCookedFoodConsume(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!kv) return;
  const auto reply = kv->Values.As<Network::S2C_CookedFoodConsume>();
  if (reply.ShopId != shopId) return;
  // The slot is emptied whatever the reply says, so a refusal does not block the next request.
  const auto order = std::exchange(orderRequest, nullptr);
  if (reply.Result != 1 || !order) return RequestBackpack();  // the server has other dishes than the game
  for (const auto& [dish, portions] : order->dicOrderContent) SysHelper::SetAppointPropNum(dish, -portions);
  if (const auto waiter = GetIdleWaiter()) {  // else the order waits on, and needs its dishes anew
    ForgetDemand(*order);
    SetWaiterOrder(*waiter, order);
  }
  // Another restaurant may have counted on them.
  for (const auto& [id, shop] : SysDefine::dicShops)
    if (shop->aiManager) shop->aiManager->AutoMakeFood();
}

void AIManager::RequestBackpack() {
  HOTFIX(this);
  isSendBackpack = true;
  // The time moves on with each sending: a request at 100 with a backpackRetry of 5 may be
  // repeated from 105.
  backpackRetryTime = Engine::Clock::Shared().Game() + backpackRetry;
  Net_Helps::SendMsgBackpack();
}

void AIManager::OnMsgUpdateBackPack() {
  HOTFIX(this);
  isSendBackpack = false;
}

// The waiters' ways.

Engine::Ref<WaiterController> AIManager::GetIdleWaiter() const {
  HOTFIX_RETURN(Engine::Ref<WaiterController>, this);
  for (const auto& [card, waiter] : allWaiterMap)
    if (!waiterWorkingMap.contains(waiter->dataBase->identity)) return waiter;
  return nullptr;
}

void AIManager::SetWaiterOrder(WaiterController& waiter, const std::shared_ptr<Order>& order) {
  HOTFIX(this, waiter, order);
  // Off the list, the order is neither picked again nor counted by Claims, and SeatAgain takes its
  // absence as a sign that the food is coming.
  std::erase(orderList, order);
  waiterWorkingMap[waiter.dataBase->identity] = waiter;
  waiter.SetReceiveFood(order);
}

void AIManager::OnMsgArriveWorkTop(WaiterController& waiter) {
  HOTFIX(this, waiter);
  // The group is looked up again here and at the table, because it may be destroyed while the
  // waiter walks.
  const auto* group = customerGroupMap.Find(waiter.data()->order->groupId);
  if (!group) return waiter.SetBackState();  // the guests have gone meanwhile
  waiter.SetFoodDelivery(group->at(0)->data()->furniture->staticData->sit_pos_index);
}

void AIManager::OnMsgArriveFoodDelivery(WaiterController& waiter) {
  HOTFIX(this, waiter);
  const auto order = waiter.data()->order;
  const auto* found = customerGroupMap.Find(order->groupId);
  if (!found) return waiter.SetBackState();
  // A copy, so that the tip can still be worked out whatever the state changes below do to the
  // map.
  const Group group = *found;
  auto& leader = *group.at(0);
  leader.SetHaveMealState();
  waiter.SetBackState();
  const std::int32_t rate = isFever() ? SysDefine::feverTipRate->value.at(0) : CalculateTipRate(group);
  // A rate of 30 gives a tip for draws from 0 to 29; a rate of 0 gives none.
  if (SysHelper::GetRandomNext(0, 100) < rate)
    DropGold(CalculateTipAdd(waiter, group, *order), leader.data()->furniture->staticData->gold_pos,
             GoldType::Normal);
}

void AIManager::OnMsgArriveWaiterIdle(WaiterController& waiter) {
  HOTFIX(this, waiter);
  // Only now is he free for GetIdleWaiter; the way back still counts as work.
  waiterWorkingMap.erase(waiter.dataBase->identity);
  waiter.SetIdleState();
}

// Tips.

AIManager::TipSum AIManager::SumTips(const Group& group) const {
  // Gives plain totals and the number of members who count. A guest without a friendship level, or
  // whose level has no row, adds nothing and is not counted, so he does not lower the average.
  HOTFIX_RETURN(TipSum, this, group);
  const auto& friends = PlayerKernalData::GetInstance().DicCustomer;
  TipSum sum;
  for (const auto& member : group) {
    const auto& kind = *member->data()->customer;
    const auto* level = friends.Find(kind.id);
    if (!level) continue;
    const auto friendship = _luaEnv->Row<Model::ICustomer_friendship>(*level);
    if (!friendship) continue;
    sum.rate += kind.tip_rate + friendship->tip_rate;
    sum.add += kind.tip_add + friendship->tip_add;
    ++sum.friends;
  }
  return sum;
}

std::int32_t AIManager::CalculateTipRate(const Group& group) const {
  HOTFIX_RETURN(std::int32_t, this, group);
  const auto sum = SumTips(group);
  // Whole numbers are divided, so rates of 10 and 15 give 12. A group without friends is caught
  // first, which also avoids dividing by zero.
  return sum.friends == 0 ? 0 : sum.rate / sum.friends;
}

// The tip is a share of the order's price. Outside a fever, a total of 30 from two friends makes
// 0.15, a waiter's skill of 50 adds 0.05, and an order worth 200 brings 40.
float AIManager::CalculateTipAdd(const WaiterController& waiter, const Group& group,
                                 const Order& order) const {
  HOTFIX_RETURN(float, this, waiter, group, order);
  constexpr std::int32_t tips = 3;  // an attribute, per mille
  float share = 0;
  if (isFever()) {
    share = static_cast<float>(SysDefine::feverTipAddRate->value.at(0)) / 100;
  } else if (const auto sum = SumTips(group); sum.friends > 0) {
    share = static_cast<float>(sum.add) / 100 / static_cast<float>(sum.friends);
  }
  // A waiter without this attribute adds nothing; one who has it adds it during a fever as well.
  const auto* skill = waiter.data()->attributtion.Find(tips);
  return CalculateGold(order) * (share + static_cast<float>(skill ? *skill : 0) / 1000);
}

}  // namespace Control
