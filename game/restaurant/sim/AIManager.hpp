#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/OrderedMap.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/reflect/Property.hpp"
#include "engine/scene/Component.hpp"

#include "game/model/IdMap.hpp"
#include "game/restaurant/sim/AIDirection.hpp"
#include "game/restaurant/sim/GoldType.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Engine {
class Lua;
}
namespace Global {
struct Order;
}
namespace Model {
class BusinessData;
class BusinessEventData;
class CashierData;
class CookData;
class CustomerData;
class CustomerSaleData;
class GarbageData;
class MapNode;
class PromoterData;
class RichManData;
class ThiefData;
class WaiterData;
struct FurnitureData;
struct ICustomer;
struct IFood;
struct IFunction;
struct IMap;
struct IMisc_conf;
struct NPCData;
struct ShopData;
}  // namespace Model

namespace Control {

class AIController;
class AIMessage;
class BusinessController;
class BusinessEventController;
class CashierController;
class CookController;
class CustomerController;
class CustomerSaleControl;
class GarbageController;
class Gold;
class PromoterController;
class RichManController;
class ThiefController;
class WaiterController;

/// The director of a restaurant. It makes everybody who works and turns up there, and decides what each of
/// them does next; they only tell it, over its bus, what has happened to them.
///
/// Each topic has a source file of its own. Where the "first" of several is meant, the order of the maps
/// decides.
class AIManager : public Engine::Component {
 public:
  using Group = std::vector<Engine::Ref<CustomerController>>;  // the leader first
  using Nodes = std::vector<std::shared_ptr<Model::MapNode>>;
  using Places = std::vector<std::string>;
  using Portions = std::pair<std::int32_t, std::int32_t>;  // of a dish

  /// Who is in a restaurant. The player's staff is kept by these numbers, too.
  enum class AIType : std::int32_t { Promoter, Customer, Cook, Waiter, Cashier };

  /// By identity.
  Model::IdMap<Engine::Ref<CustomerController>> customerMap;
  Engine::Property<bool> isFever() const;

  void Init(std::int32_t _shopId);
  /// Takes note of what stands at a place now. On request, whoever queues may take it at once.
  void AddFurniture(const std::string& furnPos, bool isAdjustQueue);
  void UpdateFurnData(const std::string& furnPos);
  /// Puts everybody back in their places after the restaurant has grown.
  void OnMsgUpgradeShopFinish(UIFW::Payload kv);

  // Customers.

  /// A group of any size. Those who consume come straight in, the others walk by.
  void GenerateNextCustomerGroup(bool isConsume);
  void GenerateNextCustomerGroup(std::int32_t customerNum, const Places& bornMapPos, const Places& pathStr,
                                 bool isConsume);
  /// Whether there is a table with so many seats, taken or not.
  bool CheckSuitFurniture(std::int32_t num) const;
  bool CheckSuitFurniture(const CustomerController& customer) const;
  /// Whether the queue has room for the customer's group.
  bool CheckCustomerGroupEnquene(const CustomerController& customer) const;
  /// Gives a free table to a group that queues.
  void AdjustCustomerQuene();

  // The kitchen.

  const Model::IdMap<Engine::Ref<CookController>>& GetAllCookMap() const;
  /// Below 0 when the first is to cook first.
  std::int32_t CookComparer(const CookController& a, const CookController& b) const;

  // Money.

  void DropGold(float goldNum, const std::string& mapPos, GoldType type);

  Engine::Ref<BusinessEventController> currentBusinessEvent;

 protected:
  void Wake() override;
  void Update() override;
  void Destroyed() override;

 private:
  using Listeners = std::vector<std::pair<const char*, UIFW::MessageCenter::DelMessageDelivery>>;

  // Set-up and furniture: AIManager.cpp.
  void ListenToCustomers();
  void ListenToStaff();
  void ListenToVisitors();
  Listeners LocalMessages();
  std::int32_t GenerateAI();
  void InitFurniture();
  void DestoryNPC();
  void OnMsgUpdateCardAttribution(UIFW::Payload kv);
  void OnMsgConnectSucc(const std::string& message);
  Model::ShopData& Shop() const;
  /// Whether a local message names this restaurant.
  bool IsMeant(const UIFW::Payload& kv) const;
  /// A local message about this restaurant.
  void PostShop(const std::string& key) const;
  /// None when the tables lack it.
  std::shared_ptr<Model::IFunction> Feature(const std::string& key) const;
  std::shared_ptr<Model::MapNode> NodeAt(const std::string& mapPos) const;
  const Places& RandomLeaveLine() const;
  /// A copy of somebody's figure, among the restaurant's people.
  Engine::Ref<Engine::Node> CreateFigure(const std::string& prefab);

  // Who comes, queues and sits: AIManagerCustomers.cpp and AIManagerQueue.cpp.
  void TickGenerateCustomer(float dt);
  void InitCustomerBornTimer();
  float GetNextCustomerBornTime(const Model::IMap& map) const;
  std::vector<std::int32_t> GetCustomerCountWeight() const;
  Group CreateCustomerGroup(const Places& bornMapPosList, std::int32_t count);
  std::shared_ptr<Model::CustomerData> CreateCustomerData(std::int32_t identity, std::int32_t groupId,
                                                          const std::string& bornPos);
  std::shared_ptr<Model::ICustomer> RandomCustomer() const;
  Engine::Ref<CustomerController> CreateCustomer(const std::shared_ptr<Model::CustomerData>& data);
  /// On to where the one ahead stands, then after it, and stopping one place behind.
  Nodes GetFollowPath(const CustomerController& customer, const CustomerController& target) const;
  /// All but the leader walk after the one ahead of them.
  void FollowLeader(const Group& group) const;
  const Group& GroupOf(const CustomerController& customer) const;
  void LeaveRestaurant(const Group& group);
  void DestroyCustomerGroup(std::int32_t groupId);
  bool CheckToSeat(const CustomerController& customer) const;
  /// The first free table with enough seats; empty when there is none.
  std::string GetToSeatMapPos(const CustomerController& customer) const;
  void GoToTable(const Group& group, const std::shared_ptr<Model::FurnitureData>& table);
  void JoinQueue(const Group& group);
  std::vector<std::shared_ptr<Model::FurnitureData>> TryGetSeatMapPos() const;
  /// Where in the queue the group begins that suits a table best; -1 when none does.
  std::int32_t GetDequeueIndex(const Model::FurnitureData& furniture) const;
  void Dequeue(std::size_t idx, const std::shared_ptr<Model::FurnitureData>& table);
  bool IsCustomerDequeue() const;
  /// A place of the line, counted from its front. Beyond the grid's edge it is the last place before it.
  std::shared_ptr<Model::MapNode> GetQueueMapNode(std::int32_t num) const;
  Model::AIDirection GetQueueDirection() const;
  void UpdateQueueNumber();
  void OnMsgFinishPatrol(CustomerController& leader);
  void OnMsgToConsume(CustomerController& customer);
  void OnMsgArriveEntrance(CustomerController& leader);
  void OnMsgFinishLineUp(CustomerController& customer);
  void OnMsgFinishDequeue(CustomerController& customer);
  void OnMsgArriveFurniture(CustomerController& customer);
  void OnMsgGenerateConsumeCustomer();

  // Tables that sell by themselves, and the rush: AIManagerFever.cpp.
  float GetNextCustomerSaleBornTime() const;
  void GenerateNextCustomerSale(const std::string& mapPos);
  std::shared_ptr<Model::CustomerSaleData> CreateCustomerSaleData(std::int32_t identity,
                                                                  const std::string& bornPos);
  Engine::Ref<CustomerSaleControl> CreateCustomerSale(const std::shared_ptr<Model::CustomerSaleData>& data);
  void OnMsgArriveSaleTable(CustomerSaleControl& customerSale);
  void OnMsgFinishCustomerSale(CustomerSaleControl& customerSale);
  void OnMsgArriveCustomerSaleLeavePoint(CustomerSaleControl& customerSale);
  void DestroyCustomerSales(float fadeTime = 0);
  void InitFever(float fadeTime);
  void SetSpawnTimers(float seconds);
  void OnMsgBeginFever(UIFW::Payload kv);
  void OnMsgStartFever(UIFW::Payload kv);
  void OnMsgEndFever(UIFW::Payload kv);

  // Orders, cooking and serving: AIManagerKitchen.cpp and AIManagerWaiters.cpp.
  void OnMsgGenerateOrder(CustomerController& customer);
  void OnMsgUpdateOrder();
  /// The dish that a business event asks for, and how many portions; 0 and 0 when none does.
  Portions GetBusinessEventFood() const;
  void AutoMakeFood();
  void QueueFood(std::int32_t food, std::int32_t wanted);
  void LeaveHungry(const Group& group);  // where nobody can cook anything
  void ChangeDemand(std::int32_t food, std::int32_t change);
  void TickCookTask();
  Engine::OrNone<std::shared_ptr<Model::IFood>> GetNextMakeFood() const;
  void OnMsgMakeFoodCompleted(CookController& cook);
  /// What a dish brings in this restaurant; 0 for one that nobody here can cook.
  std::int32_t PriceOf(std::int32_t food) const;
  void TickWaiterTask();
  Engine::OrNone<std::shared_ptr<Global::Order>> GetSatisfyOrder() const;
  bool CheckSatisfyOrder(const Global::Order& order) const;
  static constexpr double patience = 180;  // seconds after which an order's dishes are kept for it
  /// Whether dishes of the common stock may be kept for this restaurant's guests. Where nobody cooks by
  /// himself or nobody serves, they would be kept for ever, and from all other restaurants.
  bool MayClaim() const;
  /// How many portions this restaurant has asked for, or keeps for orders from before a time.
  std::int32_t Claims(std::int32_t food, double before) const;
  /// What all others keep for orders that have waited so many seconds.
  std::int32_t ClaimedElsewhere(std::int32_t food, double waited) const;
  /// How many portions an order must leave: those for older ones that have waited long, in any restaurant.
  /// Else a large one would never be complete.
  static std::int32_t ClaimedBefore(const Global::Order& order, std::int32_t food);
  void OnMsgCookedFoodConsume(UIFW::Payload kv);
  void OnMsgUpdateBackPack();
  void RequestBackpack();
  Engine::Ref<WaiterController> GetIdleWaiter() const;
  void SetWaiterOrder(WaiterController& waiter, const std::shared_ptr<Global::Order>& order);
  /// Nobody waits for an order's dishes any more, or everybody does again.
  void ForgetDemand(const Global::Order& order);
  void RestoreDemand(const Global::Order& order);
  void OnMsgArriveWorkTop(WaiterController& waiter);
  void OnMsgArriveFoodDelivery(WaiterController& waiter);
  void OnMsgArriveWaiterIdle(WaiterController& waiter);
  /// Of those in the group whom the player knows.
  struct TipSum {
    std::int32_t rate = 0, add = 0, friends = 0;
  };
  TipSum SumTips(const Group& group) const;
  std::int32_t CalculateTipRate(const Group& group) const;
  float CalculateTipAdd(const WaiterController& waiter, const Group& group, const Global::Order& order) const;

  // Who works here: AIManagerStaff.cpp.
  void InitStaff();
  void OnMsgAdjustStaff();
  bool CheckAdjustCookStaff() const;
  bool CheckAdjustWaiterStaff() const;
  bool CheckAdjustPromoterStaff() const;
  void AdjustCookStaff();
  void AdjustWaiterStaff();
  void AdjustCashierStaff();
  void AdjustPromoterStaff();
  void DestroyCooks();
  void DestroyWaiters();
  void DestroyCashier();
  void DestroyPromoters();
  void GenerateCook(const std::vector<std::int32_t>& cardList);
  void GenerateWaiter(const std::vector<std::int32_t>& cardList);
  void GeneratePromoter(const std::vector<std::int32_t>& cardList);
  void GenerateCashier(std::int32_t cardId);
  std::shared_ptr<Model::CookData> CreateCookData(std::int32_t identity, std::int32_t cardId,
                                                  const std::string& bornPos, Model::AIDirection idleDir);
  std::shared_ptr<Model::WaiterData> CreateWaiterData(std::int32_t identity, std::int32_t cardId,
                                                      const std::string& bornPos, Model::AIDirection idleDir);
  std::shared_ptr<Model::CashierData> CreateCashierData(std::int32_t identity, std::int32_t cardId,
                                                        const std::string& bornPos,
                                                        Model::AIDirection idleDir);
  std::shared_ptr<Model::PromoterData> CreatePromoterData(std::int32_t identity, std::int32_t cardId,
                                                          const std::string& bornPos,
                                                          Model::AIDirection idleDir);
  Engine::Ref<CookController> CreateCook(const std::shared_ptr<Model::CookData>& data);
  Engine::Ref<WaiterController> CreateWaiter(const std::shared_ptr<Model::WaiterData>& data);
  Engine::Ref<CashierController> CreateCashier(const std::shared_ptr<Model::CashierData>& data);
  Engine::Ref<PromoterController> CreatePromoter(const std::shared_ptr<Model::PromoterData>& data);

  // Paying, and what lies about: AIManagerCheckout.cpp.
  void OnMsgFinishMeal(CustomerController& customer);
  void TickCheckoutQueue();
  /// Everybody gets up at once, and the table is free.
  void LeaveTable(const Group& group);
  void ComplainOfComfort(CustomerController& leader);
  void OnMsgArriveCheckoutPoint(CustomerController& customer);
  void OnMsgArriveArriveLeavePoint(CustomerController& customer);
  float CalculateGold(const Global::Order& order) const;
  Engine::Ref<Gold> GenerateGold(const std::string& tag, float goldNum, const std::string& mapPos,
                                 GoldType type, bool playTween);
  /// What lies there already and takes in another piece; none while there are few.
  Engine::Ref<Gold> PileAt(const std::string& tag, const std::string& mapPos, GoldType type) const;
  std::int32_t StarsLying() const;
  void OnMsgGetExpIncomeTimes(UIFW::Payload kv);
  bool CheckGuideGold() const;
  void SetNextGuideGold();
  void OnMsgUpgradeLevel();
  void OnMsgFinishGuideGroup();
  void OnMsgClickGold(UIFW::Payload kv);

  // Visitors: AIManagerVisitors.cpp.
  void OnMsgSpawnNPC(UIFW::Payload kv);
  void InitRandomBusiness();
  void GenerateBusiness();
  std::shared_ptr<Model::BusinessData> CreateBusinessData(std::int32_t identity, const std::string& bornPos);
  Engine::Ref<BusinessController> CreateBusiness(const std::shared_ptr<Model::BusinessData>& data);
  void OnMsgUpdateRandomShop();
  void OnMsgRefreshRandomShopFinish();
  void InitBusinessEvent();
  void DestroyBusinessEventAI();
  void GenerateBusinessEvent();
  std::shared_ptr<Model::BusinessEventData> CreateBusinessEventData(std::int32_t identity,
                                                                    const std::string& bornPos);
  Engine::Ref<BusinessEventController> CreateBusinessEvent(
      const std::shared_ptr<Model::BusinessEventData>& data);
  void OnMsgArriveBusinessEventEndPoint();
  void OnMsgGenBusinessEventAI();
  void OnMsgClearBusinessEvnetAI();
  void GenerateThief(const std::shared_ptr<Model::NPCData>& npc);
  std::shared_ptr<Model::ThiefData> CreateThiefData(std::int32_t identity,
                                                    const std::shared_ptr<Model::NPCData>& npc);
  Engine::Ref<ThiefController> CreateThief(const std::shared_ptr<Model::ThiefData>& data);
  void DestoryThief(const Engine::Ref<ThiefController>& thief);
  Engine::Ref<Gold> GetTheifPickGold() const;
  void OnMsgFinishThiefEntry(ThiefController& thief);
  void OnMsgFinishThiefPatrol(ThiefController& thief);
  void OnMsgFinishThiefLeave(ThiefController& thief);
  void OnMsgThiefLeave(ThiefController& thief);
  void OnMsgTheifMoveToGold(ThiefController& thief);
  void OnMsgTheifPickUpGold(ThiefController& thief);
  void OnMsgTheifFinishPickUpGold(ThiefController& thief);
  void GenerateRichMan(const std::shared_ptr<Model::NPCData>& npc);
  std::shared_ptr<Model::RichManData> CreateRichManData(std::int32_t identity,
                                                        const std::shared_ptr<Model::NPCData>& npc);
  Engine::Ref<RichManController> CreateRichMan(const std::shared_ptr<Model::RichManData>& data);
  void DestoryRichMan(const Engine::Ref<RichManController>& richMan);
  void OnMsgFinishRichManEntry(RichManController& richMan);
  void OnMsgFinishRichManPatrol(RichManController& richMan);
  void OnMsgFinishRichManLeave(RichManController& richMan);
  void OnMsgRichManLeave(RichManController& richMan);
  void OnMsgBeAttacked(RichManController& richMan);
  /// Coins that fly to the counter at once.
  void PayAtOnce(float coins, const std::string& mapPos);
  void GenerateGarbage(const std::shared_ptr<Model::NPCData>& npc);
  std::shared_ptr<Model::GarbageData> CreateGarbageData(std::int32_t identity,
                                                        const std::shared_ptr<Model::NPCData>& npc);
  Engine::Ref<GarbageController> CreateGarbage(const std::shared_ptr<Model::GarbageData>& data);
  void OnMsgFinishClearGarbage(GarbageController& garbage);
  void DestoryGarbage(const Engine::Ref<GarbageController>& garbage);
  void DestoryAllGarbage();

  // After the restaurant has grown: AIManagerUpgrade.cpp.
  void SeatAgain(std::int32_t groupId);
  void DropOrder(const std::shared_ptr<Global::Order>& order);
  void QueueAgain();
  void RemoveStrays();

  Engine::Lua* _luaEnv = nullptr;
  std::int32_t shopId = 0;
  std::shared_ptr<AIMessage> message;
  std::shared_ptr<Model::IMisc_conf> miscCustomerAI, miscSpeed, miscSeatSpeed, miscQueueMax;
  std::shared_ptr<Model::IFunction> autoMakeFoodFunc;
  /// The player's items are being loaded anew: nobody in any restaurant serves meanwhile.
  static bool isSendBackpack;
  static constexpr double backpackRetry = 5;  // seconds without an answer
  static double backpackRetryTime;            // game time
  std::int32_t AICount = 0;
  std::int32_t lastComfortDialogueTime = 0;  // server time
  bool isInit = false;

  float customerBornTimer = 0;      // until the next group walks by
  float customerAutoBornTimer = 0;  // until the next one comes straight in
  std::int32_t customerGroupCount = 0;
  Model::IdMap<Group> customerGroupMap;
  Group customerQueue;   // its front first; groups stand together
  Group currentDequeue;  // of the group that walks out of the queue: those still on their way
  std::deque<std::int32_t> checkoutQueue;                 // groups that want to pay
  bool currentCheckoutGroup = false;                      // one is on its way to the till
  std::vector<std::shared_ptr<Global::Order>> orderList;  // that no waiter has taken, the oldest first
  Model::IdMap<Engine::Ref<CustomerSaleControl>> customerSaleMap;

  // Tables, by the place in front of them.
  Engine::OrderedMap<std::string, std::shared_ptr<Model::FurnitureData>> furnMap;
  Engine::OrderedMap<std::string, std::int32_t> furnInUseMap;  // the group that has it
  Model::IdMap<Places> furnTypeMap;                            // by the number of seats
  Engine::OrderedMap<std::string, float> customerSaleBornTimerMap;

  // Staff by card, and by identity those at work.
  Model::IdMap<Engine::Ref<CookController>> allCookMap;
  Model::IdMap<Engine::Ref<CookController>> cookingMap;
  Model::IdMap<Engine::Ref<WaiterController>> allWaiterMap;
  Model::IdMap<Engine::Ref<WaiterController>> waiterWorkingMap;
  std::shared_ptr<Global::Order> orderRequest;  // whose dishes the server was asked for
  Engine::Ref<CashierController> currentCashier;
  Model::IdMap<Engine::Ref<PromoterController>> allPromoterMap;

  Engine::Ref<BusinessController> currentBusiness;
  Engine::Ref<ThiefController> currentThief;
  Engine::Ref<RichManController> currentRichMan;
  std::vector<Engine::Ref<ThiefController>> thiefList;      // all of them, the current one too
  std::vector<Engine::Ref<RichManController>> richManList;  // likewise
  std::vector<Engine::Ref<GarbageController>> garbageList;
};

}  // namespace Control
