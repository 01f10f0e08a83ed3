// Orders, and the cooks who make the dishes for them.
#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ISpecial_customer.hpp"
#include "game/model/rows/ITake_out.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/FloorSounds.hpp"
#include "game/restaurant/sim/KnownIds.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::Order;
using Global::SysDefine;
using Global::SysHelper;
using Model::CountOf;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

namespace {

/// One portion less; a dish of which none is left is forgotten.
void TakePortion(Model::IdMap<std::int32_t>& counts, std::int32_t dish) {
  // A count of 2 becomes 1 and stays; a count of 1 becomes 0 and its entry goes. Unknown dishes
  // are passed over. TickCookTask relies on this, since it takes an empty map to mean that no work
  // is left.
  if (auto* count = counts.Find(dish); count && --*count < 1) counts.erase(dish);
}

}  // namespace

// Orders.

void AIManager::OnMsgGenerateOrder(CustomerController& customer) {
  HOTFIX(this, customer);
  const Group group = GroupOf(customer);
  const auto* developed = PlayerKernalData::GetInstance().lisDevelopFoods.Find(shopId);
  // Without any dish that can be served the group can't order, so it gives up its table at once.
  // That goes for a shop without an entry as well as for one whose dishes are all unknown.
  if (!developed) return LeaveHungry(group);
  const auto dishes = KnownIds<Model::IFood>(*_luaEnv, *developed);
  if (dishes.empty()) return LeaveHungry(group);

  const auto order = std::make_shared<Order>();
  order->groupId = customer.data()->groupId;
  order->time = Engine::Clock::Shared().Game();
  auto& shop = Shop();
  // Every member draws a dish, and the same one may come up twice. If three guests draw A, B and
  // A, customerOrder gets three entries, dicOrderContent holds A:2 and B:1, and the demand rises
  // by the same numbers.
  for (const auto& member : group) {
    const auto drawn = SysHelper::GetRandomNext(0, static_cast<int>(dishes.size()));
    const std::int32_t dish = dishes.at(static_cast<std::size_t>(drawn));
    if (!order->food) order->food = _luaEnv->Row<Model::IFood>(dish);
    order->customerOrder.push_back({dish, member});
    ++order->dicOrderContent[dish];
    shop.dicCustomerOrder[dish].push_back(member);
    ChangeDemand(dish, 1);
  }
  // Called once after the loop, when the demand includes the whole group; inside the loop it would
  // see only a part of it.
  AutoMakeFood();
  orderList.push_back(order);
  // Only the leader's data get the order here, though it names every member.
  group.at(0)->data()->order = order;
  MessageCenter::SendMessage(SysDefine::MSG_GENERATE_ORDER);
}

// The table is given up before the queue is adjusted, because AdjustCustomerQuene offers only
// tables that aren't in furnInUseMap.
void AIManager::LeaveHungry(const Group& group) {
  HOTFIX(this, group);
  LeaveTable(group);
  LeaveRestaurant(group);
  AdjustCustomerQuene();
}

// A dish without an entry starts at 0. An entry that falls back to 0 stays in the map, which does
// no harm in QueueFood, as it ignores amounts of 0 or less. Listeners are told the new total, not
// the change.
void AIManager::ChangeDemand(std::int32_t food, std::int32_t change) {
  HOTFIX(this, food, change);
  auto& demand = Shop().dicFoodDemand[food];
  demand += change;
  SysDefine::actDoubleHandle(SysDefine::DEL_WORKTOP_DEMAND_UPDATE, food, demand);
}

// Takes back what OnMsgGenerateOrder entered for this order: each guest from the list of those
// waiting for the dish, and the portions from the demand. The order itself stays unchanged, so
// RestoreDemand can enter it again.
void AIManager::ForgetDemand(const Order& order) {
  HOTFIX(this, order);
  auto& waiting = Shop().dicCustomerOrder;
  for (const auto& dish : order.customerOrder)
    if (auto* customers = waiting.Find(dish.food)) std::erase(*customers, dish.customer);
  for (const auto& [dish, portions] : order.dicOrderContent) ChangeDemand(dish, -portions);
}

// The counterpart of ForgetDemand, for an order that goes back to the list. Its guests are added
// at the end of the waiting lists, not where they stood before.
void AIManager::RestoreDemand(const Order& order) {
  HOTFIX(this, order);
  for (const auto& dish : order.customerOrder) Shop().dicCustomerOrder[dish.food].push_back(dish.customer);
  for (const auto& [dish, portions] : order.dicOrderContent) ChangeDemand(dish, portions);
}

// What is to be made.

void AIManager::OnMsgUpdateOrder() {
  HOTFIX(this);
  AutoMakeFood();
}

// The dish and the number of portions that the current event asks for. Callers take dish 0 to mean
// that there is no such wish.
AIManager::Portions AIManager::GetBusinessEventFood() const {
  HOTFIX_RETURN(Portions, this);
  enum EventType { TakeOut = 1, SpecialCustomer };
  const auto& player = PlayerKernalData::GetInstance();
  const auto& state = player.businessEventState;
  // The event belongs to one restaurant only, and a negative index means that no request is
  // chosen, so every other shop gets the empty answer.
  if (player.businessEventAIIndex != shopId || !state.currentEvent || state.eventCostIndex < 0) return {};
  const auto& costs = state.currentEvent->event_cost;
  const auto index = static_cast<std::size_t>(state.eventCostIndex);
  const auto request = index < costs.size() ? costs[index] : 0;
  std::vector<std::int32_t> wanted;
  if (state.currentEvent->event_type == TakeOut) {
    if (const auto row = _luaEnv->Row<Model::ITake_out>(request)) wanted = row->takeout_request;
  } else if (state.currentEvent->event_type == SpecialCustomer) {
    if (const auto row = _luaEnv->Row<Model::ISpecial_customer>(request)) wanted = row->request;
  }
  const auto* menu = player.dicDevelopFoodsLev.Find(shopId);
  // The first entry is the dish and the second its portions; a shorter request counts as none.
  if (wanted.size() < 2 || !menu || !menu->contains(wanted[0])) return {};  // nobody here can cook it
  return {wanted[0], wanted[1]};
}

// Compares what is wanted with what there is or will be, and queues the rest. It can be called
// after any change, since portions already queued count as there.
void AIManager::AutoMakeFood() {
  HOTFIX(this);
  if (isFever() || !PrivilegeHelper::CheckPrivilege(autoMakeFoodFunc)) return;
  const auto [eventDish, eventPortions] = GetBusinessEventFood();
  const auto& demand = Shop().dicFoodDemand;
  // The event's portions are added to the guests' own: with 3 in demand and 2 for the event,
  // QueueFood is asked for 5. Two separate calls would count the same stock twice.
  for (const auto& [dish, portions] : demand)
    QueueFood(dish, portions + (dish == eventDish ? eventPortions : 0));
  // A dish that only the event wants has no entry in the demand, so the loop above hasn't met it.
  if (eventDish != 0 && !demand.contains(eventDish)) QueueFood(eventDish, eventPortions);
}

void AIManager::QueueFood(std::int32_t food, std::int32_t wanted) {
  HOTFIX(this, food, wanted);
  if (wanted <= 0) return;
  auto& shop = Shop();
  // Stock that is claimed elsewhere can't serve this demand. Say 5 are wanted, 2 are on the make
  // list, and 4 are in stock with 3 of them claimed: 1 is free, so 5 - 2 - 1 = 2 are missing.
  const auto free = SysHelper::GetAppointPropNum(food) - ClaimedElsewhere(food, patience);
  const auto missing = wanted - CountOf(shop.dicFoodMakeList, food) - free;
  if (missing <= 0) return;
  // Both lists grow together but shrink at different times: the unassigned one when a cook takes
  // the dish, the make list when it is done. Their difference is what the cooks have in hand, and
  // GetNextMakeFood counts on that.
  shop.dicFoodMakeList[food] += static_cast<std::int32_t>(missing);
  shop.dicUnassiMakeList[food] += static_cast<std::int32_t>(missing);
  MessageCenter::SendMessage(SysDefine::MSG_CLICK_MAKE_FOOD);
}

// Cooking.

const Model::IdMap<Engine::Ref<CookController>>& AIManager::GetAllCookMap() const {
  HOTFIX_RETURN(const Model::IdMap<Engine::Ref<CookController>>&, this);
  return allCookMap;
}

// Negative when a has the lower value under key 2. TickCookTask sorts by this, so lower values get
// their dish first.
std::int32_t AIManager::CookComparer(const CookController& a, const CookController& b) const {
  HOTFIX_RETURN(std::int32_t, this, a, b);
  constexpr std::int32_t cookSpeed = 2;
  return CountOf(a.data()->attributtion, cookSpeed) - CountOf(b.data()->attributtion, cookSpeed);
}

void AIManager::TickCookTask() {
  HOTFIX(this);
  auto& unassigned = Shop().dicUnassiMakeList;
  if (unassigned.empty() || cookingMap.size() == allCookMap.size()) return;
  std::vector<Engine::Ref<CookController>> idle;
  // The two maps have different keys: allCookMap goes by card, cookingMap by identity. Looking up
  // the card here would find the wrong cook or none.
  for (const auto& [card, cook] : allCookMap)
    if (!cookingMap.contains(cook->dataBase->identity)) idle.push_back(cook);
  // Stable, so cooks with equal values keep their order from allCookMap.
  std::ranges::stable_sort(idle, [this](const auto& a, const auto& b) { return CookComparer(*a, *b) < 0; });
  for (const auto& cook : idle) {
    // Asked anew for each cook, since the portion just taken changes both what is left and what is
    // needed most.
    const auto food = GetNextMakeFood();
    if (!food) return;
    cook->SetWorkState(food);
    TakePortion(unassigned, food->id);
    cookingMap[cook->dataBase->identity] = cook;
  }
}

// Picks in three ranks: the event's dish while it is short, then a dish that guests lack, by the
// order of orderList, and last the dearest of the others. Null if there is nothing to choose.
std::shared_ptr<Model::IFood> AIManager::GetNextMakeFood() const {
  HOTFIX_RETURN(std::shared_ptr<Model::IFood>, this);
  const auto [eventDish, eventPortions] = GetBusinessEventFood();
  const auto& shop = Shop();
  const auto rowOf = [&](std::int32_t dish) { return _luaEnv->Row<Model::IFood>(dish); };
  std::vector<std::int32_t> missing;  // for those who wait
  std::int32_t dearest = 0;
  for (const auto& [dish, portions] : shop.dicUnassiMakeList) {
    // Stock plus what cooks have in hand. With 1 in stock, 4 on the make list and 3 of those
    // unassigned, 1 + 4 - 3 = 2 are ready; a demand of 3 makes the dish a missing one.
    const auto ready =
        SysHelper::GetAppointPropNum(dish) + CountOf(shop.dicFoodMakeList, dish) - portions;  // or nearly so
    const auto* demand = shop.dicFoodDemand.Find(dish);
    if (dish == eventDish && ready < (demand ? *demand : 0) + eventPortions) return rowOf(dish);
    if (demand && ready < *demand) {
      missing.push_back(dish);
    } else if (dearest == 0 || PriceOf(dish) > PriceOf(dearest)) {
      dearest = dish;
    }
  }
  // The first order in the list that contains a missing dish decides, so earlier orders are
  // completed before later ones.
  for (const auto& order : orderList)
    for (const auto& [dish, portions] : order->dicOrderContent)
      if (std::ranges::count(missing, dish) > 0) return rowOf(dish);
  return dearest == 0 ? nullptr : rowOf(dearest);
}

void AIManager::OnMsgMakeFoodCompleted(CookController& cook) {
  HOTFIX(this, cook);
  const std::int32_t dish = cook.data()->food->id;
  Network::Net_Helps::SenMsgCookedFoodSumit(dish);
  SysHelper::SetAppointPropNum(dish, 1);
  SysHelper::GainItemTip(_luaEnv->Row<Model::IItem>(dish), 1);
  // The stock has just grown by one and the make list loses one, so the sum that QueueFood works
  // with stays the same and nothing is ordered twice.
  TakePortion(Shop().dicFoodMakeList, dish);
  if (shopId == SysDefine::currShopPid) {
    SysDefine::actIntHandle(SysDefine::DEL_UPDATE_LIST, dish);
    SysDefine::actNormalHandle(SysDefine::DEL_INI_WORKTOP_UIFORM);
    SysDefine::actNormalHandle(SysDefine::DEL_WORKTOP_STOCK_UPDATE);
  }
  FloorSounds::Play(shopId, FloorSounds::DISH_READY);
  // Out of the map before the cook idles: TickCookTask takes everybody who isn't in it as free for
  // the next dish.
  cookingMap.erase(cook.dataBase->identity);
  cook.SetIdleState();
}

std::int32_t AIManager::PriceOf(std::int32_t food) const {
  HOTFIX_RETURN(std::int32_t, this, food);
  const auto* levels = PlayerKernalData::GetInstance().dicDevelopFoodsLev.Find(shopId);
  const auto* level = levels ? levels->Find(food) : nullptr;
  if (!level) return 0;
  const auto row = _luaEnv->Row<Model::IFood>(food);
  if (!row || row->price.empty()) return 0;
  // Levels count from 1 and rows from 0, and both ends are held within the table. With 5 rows,
  // level 3 reads row 2, level 0 reads row 0, and level 9 reads row 4.
  return row->price[std::min(static_cast<std::size_t>(std::max(*level - 1, 0)), row->price.size() - 1)].at(1);
}

}  // namespace Control
