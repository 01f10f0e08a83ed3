// Tables that sell by themselves, and the rush.
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;

// Tables that sell by themselves.

float AIManager::GetNextCustomerSaleBornTime() const {
  HOTFIX_RETURN(float, this);
  // The map row has to give at least two numbers here, the bounds between which the waiting time
  // is drawn.
  const auto& range = Shop().map->sale_born_time;
  return static_cast<float>(SysHelper::GetRandomNext(range.at(0), range.at(1)));
}

// One customer for the table at mapPos, who needs neither queue nor order. The data are filled
// first, then the figure is made from them, registered and sent off. mapPos has to be a key of
// furnMap.
void AIManager::GenerateNextCustomerSale(const std::string& mapPos) {
  HOTFIX(this, mapPos);
  const auto& layouts = Shop().map->customer_born_pos;
  const auto drawn = SysHelper::GetRandomNext(0, static_cast<int>(layouts.size()));
  const std::int32_t identity = GenerateAI();
  const auto data = CreateCustomerSaleData(identity, layouts.at(static_cast<std::size_t>(drawn)).at(0));
  // OnMsgFinishCustomerSale finds the price and the place for the gold through this table, so it
  // has to be set before the customer can finish.
  data->furniture = furnMap.at(mapPos);
  data->idleDir = static_cast<Model::AIDirection>(data->furniture->staticData->sit_direction.at(0));
  const auto customer = CreateCustomerSale(data);
  // The identity is the key by which OnMsgArriveCustomerSaleLeavePoint takes the customer out
  // again.
  customerSaleMap[identity] = customer;
  customer->SetMoveState(mapPos);
}

std::shared_ptr<Model::CustomerSaleData> AIManager::CreateCustomerSaleData(std::int32_t identity,
                                                                           const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::CustomerSaleData>, this, identity, bornPos);
  const auto data = std::make_shared<Model::CustomerSaleData>(identity);
  data->customer = RandomCustomer();
  data->shopId = shopId;
  data->bornPos = bornPos;
  // The speed is read once, at birth. A later change of isFever() doesn't reach customers who are
  // already walking.
  data->moveSpeed = (isFever() ? SysDefine::feverMoveSpeed : miscSpeed)->value.at(0);
  return data;
}

Engine::Ref<CustomerSaleControl> AIManager::CreateCustomerSale(
    const std::shared_ptr<Model::CustomerSaleData>& data) {
  HOTFIX_RETURN(Engine::Ref<CustomerSaleControl>, this, data);
  auto& customer = CreateFigure(data->customer->prefab)->Add<CustomerSaleControl>();
  customer.Init(data, message);
  return customer;
}

void AIManager::OnMsgArriveSaleTable(CustomerSaleControl& customerSale) {
  HOTFIX(this, customerSale);
  customerSale.SetIdleState();
}

// The gold drops at the table's own gold_pos, and its amount is the first number in `use` of the
// item behind the table. No cashier takes part.
void AIManager::OnMsgFinishCustomerSale(CustomerSaleControl& customerSale) {
  HOTFIX(this, customerSale);
  const auto& table = *customerSale.data()->furniture;
  DropGold(static_cast<float>(table.furnItem->use.at(0)), table.staticData->gold_pos, GoldType::Sale);
  customerSale.SetLeaveState(RandomLeaveLine());
}

void AIManager::OnMsgArriveCustomerSaleLeavePoint(CustomerSaleControl& customerSale) {
  HOTFIX(this, customerSale);
  customerSaleMap.erase(customerSale.dataBase->identity);
  customerSale.Dismiss();
}

void AIManager::DestroyCustomerSales(float fadeTime) {
  HOTFIX(this, fadeTime);
  // The map is emptied only after the loop, so no entry is erased here while the map is being
  // walked.
  for (const auto& [identity, customer] : customerSaleMap) customer->Dismiss(fadeTime);
  customerSaleMap.clear();
}

// The rush: begun, it empties the restaurant; after a countdown it starts; and it ends as it began.

void AIManager::OnMsgBeginFever(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!IsMeant(kv)) return;
  // Long enough to keep the spawns waiting, about nine hours if taken as seconds, until
  // OnMsgStartFever puts 0 in its place.
  constexpr float never = 32767;
  // Must come before InitFever, which makes the staff anew through InitStaff: new cooks and
  // waiters take their speeds from isFever() at that moment.
  Shop().isFever = true;
  InitFever(0);  // clouds hide it
  // This follows InitFever because InitStaff calls InitRandomBusiness and InitBusinessEvent. In
  // the other order, whatever those set up would outlast the clearing.
  if (currentBusiness) currentBusiness->Dismiss();
  currentBusiness = nullptr;
  DestroyBusinessEventAI();
  DestoryNPC();
  SetSpawnTimers(never);
}

void AIManager::OnMsgStartFever(UIFW::Payload kv) {
  HOTFIX(this, kv);
  // Zero replaces the long wait that OnMsgBeginFever has set, for the customers of the queue as
  // well as for each table that sells by itself.
  if (IsMeant(kv)) SetSpawnTimers(0);
}

void AIManager::OnMsgEndFever(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (!IsMeant(kv)) return;
  // Again before InitFever, so that the new staff get their ordinary speeds back.
  Shop().isFever = false;
  InitFever(0.5f);
  PostShop(SysDefine::MSG_CLEAR_GOLD);
  // Both kinds of timers may still hold what the rush has put there, so they are set up afresh
  // once everything is cleared.
  InitCustomerBornTimer();
}

void AIManager::SetSpawnTimers(float seconds) {
  HOTFIX(this, seconds);
  customerAutoBornTimer = seconds;
  // Bound by reference, so the entries themselves change. Tables without a timer in the map get
  // none here.
  for (auto& [table, timer] : customerSaleBornTimerMap) timer = seconds;
}

// Serves both ends of the rush. What refers to customers goes first (queue, tables in use,
// checkout, orders, demand), then the customers themselves, then the staff. The lists of dishes to
// be made aren't cleared here; DestroyCooks even returns dishes in work to the unassigned ones.
void AIManager::InitFever(float fadeTime) {
  HOTFIX(this, fadeTime);
  orderRequest = nullptr;
  customerQueue.clear();
  currentDequeue.clear();
  AI_Helper::QueueNumberHide(shopId, false);
  furnInUseMap.clear();
  checkoutQueue.clear();
  currentCheckoutGroup = false;
  orderList.clear();
  Shop().dicFoodDemand.clear();
  Shop().dicCustomerOrder.clear();
  customerGroupMap.clear();
  for (const auto& [identity, customer] : customerMap) customer->Dismiss(fadeTime);
  customerMap.clear();
  DestroyCustomerSales(fadeTime);
  // Waiters are replaced without handing back their orders, unlike in AdjustWaiterStaff, because
  // the guests who gave those orders have just been dismissed.
  InitStaff();
  PostShop(SysDefine::MSG_REMOVE_TIME_EFFECT);
}

}  // namespace Control
