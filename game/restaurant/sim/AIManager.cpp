#include "game/restaurant/sim/AIManager.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIMessage.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Net_Define;
using Network::NetManager;
using UIFW::MessageCenter;

namespace {

/// Hears what people with the controller T tell. Whatever else comes by that name is a script's mistake.
template <class T>
AIMessage::CallBack Hears(AIManager* director, const char* event, void (AIManager::*handler)(T&)) {
  return [director = Engine::Ref<AIManager>(director), event, handler](const Engine::Any& about, auto&&...) {
    const auto who = about.As<Engine::Ref<T>>();
    if (!who) return AIMessage::WarnOfType(event);
    if (director) ((*director).*handler)(*who);
  };
}

/// Empty when the tables lack it.
std::shared_ptr<Model::IMisc_conf> RowOrEmpty(const char* key) {
  auto row = SysHelper::Get_Misc_conf_Data(key);
  return row ? row : std::make_shared<Model::IMisc_conf>();
}

constexpr std::int32_t saleTable = 5;  // an item's sub type

}  // namespace

void AIManager::Wake() {
  HOTFIX(this);
  message = std::make_shared<AIMessage>();
  ListenToCustomers();
  ListenToStaff();
  ListenToVisitors();
  for (const auto& [key, handler] : LocalMessages()) MessageCenter::AddMsgListener(key, handler);
  NetManager::AddMsgListener(Net_Define::ID_S2C_CONNECT_SUCC, {this, &AIManager::OnMsgConnectSucc});
}

void AIManager::Destroyed() {
  HOTFIX(this);
  for (const auto& [key, handler] : LocalMessages()) MessageCenter::RemoveMsgListener(key, handler);
  NetManager::RemoveMsgListener(Net_Define::ID_S2C_CONNECT_SUCC, {this, &AIManager::OnMsgConnectSucc});
}

void AIManager::ListenToCustomers() {
  HOTFIX(this);
  const auto on = [&](const char* event, auto handler) { message->On(event, Hears(this, event, handler)); };
  on(AI_Define::MSG_FINISH_PATROL, &AIManager::OnMsgFinishPatrol);
  on(AI_Define::MSG_ARRIVE_ENTRANCE, &AIManager::OnMsgArriveEntrance);
  on(AI_Define::MSG_TO_CONSUME, &AIManager::OnMsgToConsume);
  on(AI_Define::MSG_FINISH_LINE_UP, &AIManager::OnMsgFinishLineUp);
  on(AI_Define::MSG_FINISH_DEQUEUE, &AIManager::OnMsgFinishDequeue);
  on(AI_Define::MSG_ARRIVE_FURNITURE, &AIManager::OnMsgArriveFurniture);
  on(AI_Define::MSG_GENERATE_ORDER, &AIManager::OnMsgGenerateOrder);
  on(AI_Define::MSG_FINISH_MEAL, &AIManager::OnMsgFinishMeal);
  on(AI_Define::MSG_ARRIVE_CHECKOUT_POINT, &AIManager::OnMsgArriveCheckoutPoint);
  on(AI_Define::MSG_ARRIVE_LEAVE_POINT, &AIManager::OnMsgArriveArriveLeavePoint);
  on(AI_Define::MSG_ARRIVE_SALE_TABLE, &AIManager::OnMsgArriveSaleTable);
  on(AI_Define::MSG_FINISH_CUSTOMER_SALE, &AIManager::OnMsgFinishCustomerSale);
  on(AI_Define::MSG_ARRIVE_CUSTOMER_SALE_LEAVE_POINT, &AIManager::OnMsgArriveCustomerSaleLeavePoint);
}

void AIManager::ListenToStaff() {
  HOTFIX(this);
  const auto on = [&](const char* event, auto handler) { message->On(event, Hears(this, event, handler)); };
  on(AI_Define::MSG_MAKE_FOOD_COMPLETED, &AIManager::OnMsgMakeFoodCompleted);
  on(AI_Define::MSG_ARRIVE_WORKTOP, &AIManager::OnMsgArriveWorkTop);
  on(AI_Define::MSG_ARRIVE_FOOD_DELIVERY, &AIManager::OnMsgArriveFoodDelivery);
  on(AI_Define::MSG_ARRIVE_WAITER_IDLE, &AIManager::OnMsgArriveWaiterIdle);
  message->On(AI_Define::MSG_GENERATE_CONSUME_CUSTOMER, {this, &AIManager::OnMsgGenerateConsumeCustomer});
}

void AIManager::ListenToVisitors() {
  HOTFIX(this);
  const auto on = [&](const char* event, auto handler) { message->On(event, Hears(this, event, handler)); };
  message->On(AI_Define::MSG_ARRIVE_BUSINESS_EVENT_END_POINT,
              {this, &AIManager::OnMsgArriveBusinessEventEndPoint});
  on(AI_Define::MSG_FINISH_THIEF_ENTRY, &AIManager::OnMsgFinishThiefEntry);
  on(AI_Define::MSG_FINISH_THIEF_PATROL, &AIManager::OnMsgFinishThiefPatrol);
  on(AI_Define::MSG_FINISH_THIEF_LEAVE, &AIManager::OnMsgFinishThiefLeave);
  on(AI_Define::MSG_THIEF_LEAVE, &AIManager::OnMsgThiefLeave);
  on(AI_Define::MSG_THIEF_MOVE_TO_GOLD, &AIManager::OnMsgTheifMoveToGold);
  on(AI_Define::MSG_THIEF_PICKUP_GOLD, &AIManager::OnMsgTheifPickUpGold);
  on(AI_Define::MSG_FINISH_THIEF_PICK_GOLD, &AIManager::OnMsgTheifFinishPickUpGold);
  on(AI_Define::MSG_FINISH_RICHMAN_ENTRY, &AIManager::OnMsgFinishRichManEntry);
  on(AI_Define::MSG_FINISH_RICHMAN_PATROL, &AIManager::OnMsgFinishRichManPatrol);
  on(AI_Define::MSG_FINISH_RICHMAN_LEAVE, &AIManager::OnMsgFinishRichManLeave);
  on(AI_Define::MSG_RICHMAN_LEAVE, &AIManager::OnMsgRichManLeave);
  on(AI_Define::MSG_RICHMAN_BE_ATTACKED, &AIManager::OnMsgBeAttacked);
  on(AI_Define::MSG_FINSIH_CLEAR_GARBAGE, &AIManager::OnMsgFinishClearGarbage);
}

AIManager::Listeners AIManager::LocalMessages() {
  HOTFIX_RETURN(Listeners, this);
  return {{SysDefine::MSG_ADJUST_CARD_WORK, {this, &AIManager::OnMsgAdjustStaff}},
          {SysDefine::MSG_COOKED_FOOD_CONSUME, {this, &AIManager::OnMsgCookedFoodConsume}},
          {SysDefine::MSG_GET_EXP_INCOME_TIMES, {this, &AIManager::OnMsgGetExpIncomeTimes}},
          {SysDefine::MSG_UPDATE_CARD_ATTR, {this, &AIManager::OnMsgUpdateCardAttribution}},
          {SysDefine::MSG_GET_CARD_SCORE, {this, &AIManager::OnMsgUpdateCardAttribution}},
          {SysDefine::MSG_UPGRADE_SHOP_FINISH, {this, &AIManager::OnMsgUpgradeShopFinish}},
          {SysDefine::MSG_BEGIN_FEVER, {this, &AIManager::OnMsgBeginFever}},
          {SysDefine::MSG_START_FEVER, {this, &AIManager::OnMsgStartFever}},
          {SysDefine::MSG_END_FEVER, {this, &AIManager::OnMsgEndFever}},
          {SysDefine::MSG_GEN_BUSINESS_EVENT_AI, {this, &AIManager::OnMsgGenBusinessEventAI}},
          {SysDefine::MSG_CLEAR_BUSINESS_EVENT_AI, {this, &AIManager::OnMsgClearBusinessEvnetAI}},
          {SysDefine::MSG_UPDATE_BACKPACK, {this, &AIManager::OnMsgUpdateBackPack}},
          {SysDefine::MSG_UPDATE_ORDER, {this, &AIManager::OnMsgUpdateOrder}},
          {SysDefine::MSG_CLICK_GOLD, {this, &AIManager::OnMsgClickGold}},
          {SysDefine::MSG_UPGRADE_LEVEL, {this, &AIManager::OnMsgUpgradeLevel}},
          {SysDefine::MSG_GUIDE_GROUP_FINISH, {this, &AIManager::OnMsgFinishGuideGroup}},
          {SysDefine::MSG_SPAWN_NPC, {this, &AIManager::OnMsgSpawnNPC}},
          {SysDefine::MSG_UPDATE_RANDOM_SHOP, {this, &AIManager::OnMsgUpdateRandomShop}},
          {SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH, {this, &AIManager::OnMsgRefreshRandomShopFinish}}};
}

void AIManager::Init(std::int32_t _shopId) {
  HOTFIX(this, _shopId);
  shopId = _shopId;
  _luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  miscCustomerAI = RowOrEmpty("customer_AI");
  miscSpeed = RowOrEmpty("customer_speed");
  miscSeatSpeed = RowOrEmpty("customer_enter_speed");
  miscQueueMax = RowOrEmpty("line_limit");
  autoMakeFoodFunc = Feature("makeFoodAuto");
  if (SysDefine::dicShops.size() == 1) isSendBackpack = false;  // left by an earlier login
  InitFurniture();
  InitStaff();
  InitCustomerBornTimer();
  isInit = true;
}

void AIManager::Update() {
  HOTFIX(this);
  if (!isInit) return;
  TickGenerateCustomer(Engine::Clock::Shared().GameStep());
  TickCookTask();
  TickWaiterTask();
  TickCheckoutQueue();
}

// Furniture.

void AIManager::InitFurniture() {
  HOTFIX(this);
  furnMap.clear();
  furnTypeMap.clear();
  furnInUseMap.clear();
  customerSaleBornTimerMap.clear();
  const auto* places = PlayerKernalData::GetInstance().dicUserFurniture.Find(shopId);
  if (!places) return;
  for (const auto& [place, furniture] : *places) {
    if (furniture.usingFurni == 0 || furniture.isSpecial) continue;
    if (Shop().dicPosToFurnitureOrder.contains(place))
      AddFurniture(place, false);  // else it is another level's
  }
}

void AIManager::AddFurniture(const std::string& furnPos, bool isAdjustQueue) {
  HOTFIX(this, furnPos, isAdjustQueue);
  UpdateFurnData(furnPos);
  if (isAdjustQueue) AdjustCustomerQuene();
}

void AIManager::UpdateFurnData(const std::string& furnPos) {
  HOTFIX(this, furnPos);
  const auto row =
      _luaEnv->Row<Model::IFurniture>(SysDefine::TAB_FURNITURE + Shop().dicPosToFurnitureOrder.at(furnPos));
  const auto& place = PlayerKernalData::GetInstance().dicUserFurniture.at(shopId).at(furnPos);
  const auto item = _luaEnv->Row<Model::IItem>(place.usingFurni);
  if (!row || !item) return Global::Debugger::LogError("缺少家具配置：" + furnPos);
  const std::string& key = row->sit_pos_index;
  if (const auto* known = furnMap.Find(key)) {
    const auto furniture = *known;
    furniture->pos = furnPos;
    furniture->furnItem = item;
    message->Emit(AI_Define::MSG_UPDATE_FURNITURE_DATA, furniture);
  } else {
    const auto furniture = std::make_shared<Model::FurnitureData>(row);
    furniture->pos = furnPos;
    furniture->furnItem = item;
    furnMap[key] = furniture;
    furnTypeMap[static_cast<std::int32_t>(row->sit.size())].push_back(key);
    for (const auto& covered : row->walk_unable)
      if (const auto* node = Shop().dicMapNode.Find(covered))
        (*node)->SetStatus(Model::MapStatus::FurnitureUsed);
  }
  if (item->sub_type == saleTable) customerSaleBornTimerMap[key] = GetNextCustomerSaleBornTime();
}

// Small things that all topics use.

std::int32_t AIManager::GenerateAI() {
  HOTFIX_RETURN(std::int32_t, this);
  return ++AICount;
}

bool AIManager::isFever() const {
  HOTFIX_RETURN(bool, this);
  return Shop().isFever;
}

Model::ShopData& AIManager::Shop() const {
  HOTFIX_RETURN(Model::ShopData&, this);
  return *SysDefine::dicShops.at(shopId);
}

bool AIManager::IsMeant(const UIFW::Payload& kv) const {
  HOTFIX_RETURN(bool, this, kv);
  return kv && kv->Values && kv->Values.As<std::int32_t>() == shopId;
}

void AIManager::PostShop(const std::string& key) const {
  HOTFIX(this, key);
  MessageCenter::SendMessage(key, std::make_shared<UIFW::KeyValuesUpdate>("", shopId));
}

std::shared_ptr<Model::IFunction> AIManager::Feature(const std::string& key) const {
  HOTFIX_RETURN(std::shared_ptr<Model::IFunction>, this, key);
  return PrivilegeHelper::FindFunction(key);
}

std::shared_ptr<Model::MapNode> AIManager::NodeAt(const std::string& mapPos) const {
  HOTFIX_RETURN(std::shared_ptr<Model::MapNode>, this, mapPos);
  return Shop().dicMapNode.at(mapPos);
}

const AIManager::Places& AIManager::RandomLeaveLine() const {
  HOTFIX_RETURN(const Places&, this);
  const auto& lines = Shop().map->leave_line;
  return lines.at(static_cast<std::size_t>(SysHelper::GetRandomNext(0, static_cast<int>(lines.size()))));
}

Engine::Ref<Engine::Node> AIManager::CreateFigure(const std::string& prefab) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, prefab);
  Engine::Node& people = *Shop().NPC_ParentNode;
  if (const auto figure = WorldWindow::AddFigure(people, prefab)) return figure;
  Engine::Node& unseen = Engine::Node::Create(prefab, &people);
  unseen.Add<Engine::SpriteRenderer>();
  return unseen;
}

void AIManager::DestoryNPC() {
  HOTFIX(this);
  while (!thiefList.empty()) DestoryThief(thiefList.front());
  while (!richManList.empty()) DestoryRichMan(richManList.front());
  DestoryAllGarbage();
}

/// One partner's, or everybody's.
void AIManager::OnMsgUpdateCardAttribution(UIFW::Payload kv) {
  HOTFIX(this, kv);
  const auto card = kv ? kv->Values.As<std::shared_ptr<Model::ICard>>() : nullptr;
  const auto update = [&](const auto& staff) {
    for (const auto& [id, one] : staff)
      if (!card || card->id == id)
        one->data()->attributtion = PartnerHelper::GetCardAttributtion(*_luaEnv, id);
  };
  update(allCookMap);
  update(allPromoterMap);
  update(allWaiterMap);
}

void AIManager::OnMsgConnectSucc(const std::string& text) {
  HOTFIX(this, text);
  // Whether dishes that were asked for are there, FloorReports tells, once the game has its items anew.
  isSendBackpack = std::ranges::any_of(SysDefine::dicShops, [](const auto& shop) {
    return shop.second->aiManager && shop.second->aiManager->orderRequest;
  });
  backpackRetryTime = Engine::Clock::Shared().Game() + backpackRetry;
}

}  // namespace Control
