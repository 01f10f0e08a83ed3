// Stand-ins until the director is built: nobody comes.
#include "game/restaurant/sim/AIManager.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Order.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessData.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/BusinessEventData.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/npc/GarbageData.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/RichManData.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIMessage.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

bool AIManager::isSendBackpack = false;
double AIManager::backpackRetryTime = 0;

bool AIManager::isFever() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

void AIManager::Init(std::int32_t _shopId) { HOTFIX(this, _shopId); }

void AIManager::AddFurniture(const std::string& furnPos, bool isAdjustQueue) {
  HOTFIX(this, furnPos, isAdjustQueue);
}

void AIManager::UpdateFurnData(const std::string& furnPos) { HOTFIX(this, furnPos); }

void AIManager::OnMsgUpgradeShopFinish(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::GenerateNextCustomerGroup(bool isConsume) { HOTFIX(this, isConsume); }

void AIManager::GenerateNextCustomerGroup(std::int32_t customerNum, const Places& bornMapPos,
                                          const Places& pathStr, bool isConsume) {
  HOTFIX(this, customerNum, bornMapPos, pathStr, isConsume);
}

bool AIManager::CheckSuitFurniture(std::int32_t num) const {
  HOTFIX_RETURN(bool, this, num);
  return {};
}

bool AIManager::CheckSuitFurniture(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  return {};
}

bool AIManager::CheckCustomerGroupEnquene(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  return {};
}

void AIManager::AdjustCustomerQuene() { HOTFIX(this); }

const Model::IdMap<Engine::Ref<CookController>>& AIManager::GetAllCookMap() const {
  HOTFIX_RETURN(const Model::IdMap<Engine::Ref<CookController>>&, this);
  static Model::IdMap<Engine::Ref<CookController>> none;
  return none;
}

std::int32_t AIManager::CookComparer(const CookController& a, const CookController& b) {
  HOTFIX_RETURN(std::int32_t, a, b);
  return {};
}

void AIManager::DropGold(float goldNum, const std::string& mapPos, GoldType type) {
  HOTFIX(this, goldNum, mapPos, type);
}

void AIManager::Wake() { HOTFIX(this); }

void AIManager::Update() { HOTFIX(this); }

void AIManager::Destroyed() { HOTFIX(this); }

void AIManager::Listen() { HOTFIX(this); }

std::int32_t AIManager::GenerateAI() {
  HOTFIX_RETURN(std::int32_t, this);
  return {};
}

void AIManager::InitFurniture() { HOTFIX(this); }

void AIManager::DestoryNPC() { HOTFIX(this); }

void AIManager::OnMsgUpdateCardAttribution(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgConnectSucc(const std::string& message) { HOTFIX(this, message); }

Model::ShopData& AIManager::Shop() const {
  HOTFIX_RETURN(Model::ShopData&, this);
  static Model::ShopData none;
  return none;
}

std::shared_ptr<Model::MapNode> AIManager::NodeAt(const std::string& mapPos) const {
  HOTFIX_RETURN(std::shared_ptr<Model::MapNode>, this, mapPos);
  return {};
}

const AIManager::Places& AIManager::RandomLeaveLine() const {
  HOTFIX_RETURN(const Places&, this);
  static Places none;
  return none;
}

Engine::Ref<Engine::Node> AIManager::CreateFigure(const std::string& prefab) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, prefab);
  return {};
}

void AIManager::TickGenerateCustomer(float dt) { HOTFIX(this, dt); }

void AIManager::InitCustomerBornTimer() { HOTFIX(this); }

float AIManager::GetNextCustomerBornTime(const Model::IMap& map) {
  HOTFIX_RETURN(float, map);
  return {};
}

std::vector<std::int32_t> AIManager::GetCustomerCountWeight() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  return {};
}

AIManager::Group AIManager::CreateCustomerGroup(const Places& bornMapPosList, std::int32_t count) {
  HOTFIX_RETURN(Group, this, bornMapPosList, count);
  return {};
}

std::shared_ptr<Model::CustomerData> AIManager::CreateCustomerData(std::int32_t identity,
                                                                   std::int32_t groupId,
                                                                   const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::CustomerData>, this, identity, groupId, bornPos);
  return {};
}

std::shared_ptr<Model::ICustomer> AIManager::RandomCustomer() const {
  HOTFIX_RETURN(std::shared_ptr<Model::ICustomer>, this);
  return {};
}

Engine::Ref<CustomerController> AIManager::CreateCustomer(const std::shared_ptr<Model::CustomerData>& data) {
  HOTFIX_RETURN(Engine::Ref<CustomerController>, this, data);
  return {};
}

AIManager::Nodes AIManager::GetFollowPath(const CustomerController& customer,
                                          const CustomerController& target) {
  HOTFIX_RETURN(Nodes, customer, target);
  return {};
}

void AIManager::FollowLeader(const Group& group) { HOTFIX(group); }

const AIManager::Group& AIManager::GroupOf(const CustomerController& customer) const {
  HOTFIX_RETURN(const Group&, this, customer);
  static Group none;
  return none;
}

void AIManager::LeaveRestaurant(const Group& group) { HOTFIX(this, group); }

void AIManager::DestroyCustomerGroup(std::int32_t groupId) { HOTFIX(this, groupId); }

bool AIManager::CheckToSeat(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  return {};
}

std::string AIManager::GetToSeatMapPos(const CustomerController& customer) const {
  HOTFIX_RETURN(std::string, this, customer);
  return {};
}

void AIManager::GoToTable(const Group& group, const std::shared_ptr<Model::FurnitureData>& table) {
  HOTFIX(this, group, table);
}

std::vector<std::shared_ptr<Model::FurnitureData>> AIManager::TryGetSeatMapPos() const {
  HOTFIX_RETURN(std::vector<std::shared_ptr<Model::FurnitureData>>, this);
  return {};
}

std::int32_t AIManager::GetDequeueIndex(const Model::FurnitureData& furniture) const {
  HOTFIX_RETURN(std::int32_t, this, furniture);
  return {};
}

void AIManager::Dequeue(std::size_t idx, const std::shared_ptr<Model::FurnitureData>& table) {
  HOTFIX(this, idx, table);
}

bool AIManager::IsCustomerDequeue() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

std::shared_ptr<Model::MapNode> AIManager::GetQueueMapNode(std::int32_t num) const {
  HOTFIX_RETURN(std::shared_ptr<Model::MapNode>, this, num);
  return {};
}

Model::AIDirection AIManager::GetQueueDirection() const {
  HOTFIX_RETURN(Model::AIDirection, this);
  return {};
}

void AIManager::UpdateQueueNumber() { HOTFIX(this); }

void AIManager::OnMsgFinishPatrol(CustomerController& leader) { HOTFIX(this, leader); }

void AIManager::OnMsgToConsume(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgArriveEntrance(CustomerController& leader) { HOTFIX(this, leader); }

void AIManager::OnMsgFinishLineUp(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgFinishDequeue(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgArriveFurniture(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgGenerateConsumeCustomer() { HOTFIX(this); }

float AIManager::GetNextCustomerSaleBornTime() const {
  HOTFIX_RETURN(float, this);
  return {};
}

void AIManager::GenerateNextCustomerSale(const std::string& mapPos) { HOTFIX(this, mapPos); }

std::shared_ptr<Model::CustomerSaleData> AIManager::CreateCustomerSaleData(std::int32_t identity,
                                                                           const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::CustomerSaleData>, this, identity, bornPos);
  return {};
}

Engine::Ref<CustomerSaleControl> AIManager::CreateCustomerSale(
    const std::shared_ptr<Model::CustomerSaleData>& data) {
  HOTFIX_RETURN(Engine::Ref<CustomerSaleControl>, this, data);
  return {};
}

void AIManager::OnMsgArriveSaleTable(CustomerSaleControl& customerSale) { HOTFIX(this, customerSale); }

void AIManager::OnMsgFinishCustomerSale(CustomerSaleControl& customerSale) { HOTFIX(this, customerSale); }

void AIManager::OnMsgArriveCustomerSaleLeavePoint(CustomerSaleControl& customerSale) {
  HOTFIX(this, customerSale);
}

void AIManager::InitFever() { HOTFIX(this); }

void AIManager::SetSpawnTimers(float seconds) { HOTFIX(this, seconds); }

void AIManager::OnMsgBeginFever(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgStartFever(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgEndFever(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgGenerateOrder(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgUpdateOrder() { HOTFIX(this); }

AIManager::Portions AIManager::GetBusinessEventFood() const {
  HOTFIX_RETURN(Portions, this);
  return {};
}

void AIManager::AutoMakeFood() { HOTFIX(this); }

void AIManager::QueueFood(std::int32_t food, std::int32_t wanted) { HOTFIX(this, food, wanted); }

void AIManager::ChangeDemand(std::int32_t food, std::int32_t change) { HOTFIX(this, food, change); }

void AIManager::TickCookTask() { HOTFIX(this); }

std::shared_ptr<Model::IFood> AIManager::GetNextMakeFood() const {
  HOTFIX_RETURN(std::shared_ptr<Model::IFood>, this);
  return {};
}

void AIManager::OnMsgMakeFoodCompleted(CookController& cook) { HOTFIX(this, cook); }

std::int32_t AIManager::PriceOf(std::int32_t food) const {
  HOTFIX_RETURN(std::int32_t, this, food);
  return {};
}

void AIManager::TickWaiterTask() { HOTFIX(this); }

std::shared_ptr<Global::Order> AIManager::GetSatisfyOrder() const {
  HOTFIX_RETURN(std::shared_ptr<Global::Order>, this);
  return {};
}

bool AIManager::CheckSatisfyOrder(const Global::Order& order) {
  HOTFIX_RETURN(bool, order);
  return {};
}

void AIManager::OnMsgCookedFoodConsume(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgUpdateBackPack() { HOTFIX(this); }

void AIManager::RequestBackpack() { HOTFIX(this); }

Engine::Ref<WaiterController> AIManager::GetIdleWaiter() const {
  HOTFIX_RETURN(Engine::Ref<WaiterController>, this);
  return {};
}

void AIManager::SetWaiterOrder(WaiterController& waiter, const std::shared_ptr<Global::Order>& order) {
  HOTFIX(this, waiter, order);
}

void AIManager::ForgetDemand(const Global::Order& order) { HOTFIX(this, order); }

void AIManager::RestoreDemand(const Global::Order& order) { HOTFIX(this, order); }

void AIManager::OnMsgArriveWorkTop(WaiterController& waiter) { HOTFIX(this, waiter); }

void AIManager::OnMsgArriveFoodDelivery(WaiterController& waiter) { HOTFIX(this, waiter); }

void AIManager::OnMsgArriveWaiterIdle(WaiterController& waiter) { HOTFIX(this, waiter); }

std::int32_t AIManager::CalculateTipRate(const Group& group) const {
  HOTFIX_RETURN(std::int32_t, this, group);
  return {};
}

float AIManager::CalculateTipAdd(const WaiterController& waiter, const Group& group,
                                 const Global::Order& order) const {
  HOTFIX_RETURN(float, this, waiter, group, order);
  return {};
}

void AIManager::InitStaff() { HOTFIX(this); }

void AIManager::OnMsgAdjustStaff() { HOTFIX(this); }

bool AIManager::CheckAdjustCookStaff() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

bool AIManager::CheckAdjustWaiterStaff() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

bool AIManager::CheckAdjustPromoterStaff() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

void AIManager::AdjustCookStaff() { HOTFIX(this); }

void AIManager::AdjustWaiterStaff() { HOTFIX(this); }

void AIManager::AdjustCashierStaff() { HOTFIX(this); }

void AIManager::AdjustPromoterStaff() { HOTFIX(this); }

void AIManager::DestroyCooks() { HOTFIX(this); }

void AIManager::DestroyWaiters() { HOTFIX(this); }

void AIManager::DestroyPromoters() { HOTFIX(this); }

void AIManager::GenerateCook(const std::vector<std::int32_t>& cardList) { HOTFIX(this, cardList); }

void AIManager::GenerateWaiter(const std::vector<std::int32_t>& cardList) { HOTFIX(this, cardList); }

void AIManager::GeneratePromoter(const std::vector<std::int32_t>& cardList) { HOTFIX(this, cardList); }

void AIManager::GenerateCashier(std::int32_t cardId) { HOTFIX(this, cardId); }

std::shared_ptr<Model::CookData> AIManager::CreateCookData(std::int32_t identity, std::int32_t cardId,
                                                           const std::string& bornPos,
                                                           Model::AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::CookData>, this, identity, cardId, bornPos, idleDir);
  return {};
}

std::shared_ptr<Model::WaiterData> AIManager::CreateWaiterData(std::int32_t identity, std::int32_t cardId,
                                                               const std::string& bornPos,
                                                               Model::AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::WaiterData>, this, identity, cardId, bornPos, idleDir);
  return {};
}

std::shared_ptr<Model::CashierData> AIManager::CreateCashierData(std::int32_t identity, std::int32_t cardId,
                                                                 const std::string& bornPos,
                                                                 Model::AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::CashierData>, this, identity, cardId, bornPos, idleDir);
  return {};
}

std::shared_ptr<Model::PromoterData> AIManager::CreatePromoterData(std::int32_t identity, std::int32_t cardId,
                                                                   const std::string& bornPos,
                                                                   Model::AIDirection idleDir) {
  HOTFIX_RETURN(std::shared_ptr<Model::PromoterData>, this, identity, cardId, bornPos, idleDir);
  return {};
}

Engine::Ref<CookController> AIManager::CreateCook(const std::shared_ptr<Model::CookData>& data) {
  HOTFIX_RETURN(Engine::Ref<CookController>, this, data);
  return {};
}

Engine::Ref<WaiterController> AIManager::CreateWaiter(const std::shared_ptr<Model::WaiterData>& data) {
  HOTFIX_RETURN(Engine::Ref<WaiterController>, this, data);
  return {};
}

Engine::Ref<CashierController> AIManager::CreateCashier(const std::shared_ptr<Model::CashierData>& data) {
  HOTFIX_RETURN(Engine::Ref<CashierController>, this, data);
  return {};
}

Engine::Ref<PromoterController> AIManager::CreatePromoter(const std::shared_ptr<Model::PromoterData>& data) {
  HOTFIX_RETURN(Engine::Ref<PromoterController>, this, data);
  return {};
}

void AIManager::OnMsgFinishMeal(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::TickCheckoutQueue() { HOTFIX(this); }

void AIManager::ComplainOfComfort(CustomerController& leader) { HOTFIX(this, leader); }

void AIManager::OnMsgArriveCheckoutPoint(CustomerController& customer) { HOTFIX(this, customer); }

void AIManager::OnMsgArriveArriveLeavePoint(CustomerController& customer) { HOTFIX(this, customer); }

float AIManager::CalculateGold(const Global::Order& order) const {
  HOTFIX_RETURN(float, this, order);
  return {};
}

Engine::Ref<Gold> AIManager::GenerateGold(const std::string& tag, float goldNum, const std::string& mapPos,
                                          GoldType type, bool playTween) {
  HOTFIX_RETURN(Engine::Ref<Gold>, this, tag, goldNum, mapPos, type, playTween);
  return {};
}

void AIManager::OnMsgGetExpIncomeTimes(UIFW::Payload kv) { HOTFIX(this, kv); }

bool AIManager::CheckGuideGold() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

void AIManager::SetNextGuideGold() { HOTFIX(this); }

void AIManager::OnMsgUpgradeLevel() { HOTFIX(this); }

void AIManager::OnMsgFinishGuideGroup() { HOTFIX(this); }

void AIManager::OnMsgClickGold(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::OnMsgSpawnNPC(UIFW::Payload kv) { HOTFIX(this, kv); }

void AIManager::InitRandomBusiness() { HOTFIX(this); }

void AIManager::GenerateBusiness() { HOTFIX(this); }

std::shared_ptr<Model::BusinessData> AIManager::CreateBusinessData(std::int32_t identity,
                                                                   const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::BusinessData>, this, identity, bornPos);
  return {};
}

Engine::Ref<BusinessController> AIManager::CreateBusiness(const std::shared_ptr<Model::BusinessData>& data) {
  HOTFIX_RETURN(Engine::Ref<BusinessController>, this, data);
  return {};
}

void AIManager::OnMsgUpdateRandomShop() { HOTFIX(this); }

void AIManager::InitBusinessEvent() { HOTFIX(this); }

void AIManager::DestroyBusinessEventAI() { HOTFIX(this); }

void AIManager::GenerateBusinessEvent() { HOTFIX(this); }

std::shared_ptr<Model::BusinessEventData> AIManager::CreateBusinessEventData(std::int32_t identity,
                                                                             const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::BusinessEventData>, this, identity, bornPos);
  return {};
}

Engine::Ref<BusinessEventController> AIManager::CreateBusinessEvent(
    const std::shared_ptr<Model::BusinessEventData>& data) {
  HOTFIX_RETURN(Engine::Ref<BusinessEventController>, this, data);
  return {};
}

void AIManager::OnMsgArriveBusinessEventEndPoint() { HOTFIX(this); }

void AIManager::OnMsgGenBusinessEventAI() { HOTFIX(this); }

void AIManager::OnMsgClearBusinessEvnetAI() { HOTFIX(this); }

void AIManager::GenerateThief(const std::shared_ptr<Model::NPCData>& npc) { HOTFIX(this, npc); }

std::shared_ptr<Model::ThiefData> AIManager::CreateThiefData(std::int32_t identity,
                                                             const std::shared_ptr<Model::NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::ThiefData>, this, identity, npc);
  return {};
}

Engine::Ref<ThiefController> AIManager::CreateThief(const std::shared_ptr<Model::ThiefData>& data) {
  HOTFIX_RETURN(Engine::Ref<ThiefController>, this, data);
  return {};
}

void AIManager::DestoryThief() { HOTFIX(this); }

Engine::Ref<Gold> AIManager::GetTheifPickGold() const {
  HOTFIX_RETURN(Engine::Ref<Gold>, this);
  return {};
}

void AIManager::OnMsgFinishThiefEntry(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgFinishThiefPatrol(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgFinishThiefLeave(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgThiefLeave(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgTheifMoveToGold(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgTheifPickUpGold(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::OnMsgTheifFinishPickUpGold(ThiefController& thief) { HOTFIX(this, thief); }

void AIManager::GenerateRichMan(const std::shared_ptr<Model::NPCData>& npc) { HOTFIX(this, npc); }

std::shared_ptr<Model::RichManData> AIManager::CreateRichManData(std::int32_t identity,
                                                                 const std::shared_ptr<Model::NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::RichManData>, this, identity, npc);
  return {};
}

Engine::Ref<RichManController> AIManager::CreateRichMan(const std::shared_ptr<Model::RichManData>& data) {
  HOTFIX_RETURN(Engine::Ref<RichManController>, this, data);
  return {};
}

void AIManager::DestoryRichMan() { HOTFIX(this); }

void AIManager::OnMsgFinishRichManEntry(RichManController& richMan) { HOTFIX(this, richMan); }

void AIManager::OnMsgFinishRichManPatrol(RichManController& richMan) { HOTFIX(this, richMan); }

void AIManager::OnMsgFinishRichManLeave(RichManController& richMan) { HOTFIX(this, richMan); }

void AIManager::OnMsgRichManLeave(RichManController& richMan) { HOTFIX(this, richMan); }

void AIManager::OnMsgBeAttacked(RichManController& richMan) { HOTFIX(this, richMan); }

void AIManager::GenerateGarbage(const std::shared_ptr<Model::NPCData>& npc) { HOTFIX(this, npc); }

std::shared_ptr<Model::GarbageData> AIManager::CreateGarbageData(std::int32_t identity,
                                                                 const std::shared_ptr<Model::NPCData>& npc) {
  HOTFIX_RETURN(std::shared_ptr<Model::GarbageData>, this, identity, npc);
  return {};
}

Engine::Ref<GarbageController> AIManager::CreateGarbage(const std::shared_ptr<Model::GarbageData>& data) {
  HOTFIX_RETURN(Engine::Ref<GarbageController>, this, data);
  return {};
}

void AIManager::OnMsgFinishClearGarbage(GarbageController& garbage) { HOTFIX(this, garbage); }

void AIManager::DestoryGarbage(const Engine::Ref<GarbageController>& garbage) { HOTFIX(this, garbage); }

void AIManager::DestoryAllGarbage() { HOTFIX(this); }

void AIManager::SeatAgain(std::int32_t groupId) { HOTFIX(this, groupId); }

void AIManager::DropOrder(const std::shared_ptr<Global::Order>& order) { HOTFIX(this, order); }

void AIManager::QueueAgain() { HOTFIX(this); }

void AIManager::RemoveStrays() { HOTFIX(this); }

}  // namespace Control
