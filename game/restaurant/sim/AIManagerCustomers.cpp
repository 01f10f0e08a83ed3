// Who comes to the restaurant, and how groups walk.
#include <algorithm>
#include <limits>
#include <unordered_map>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/npc/CustomerTalk.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/FloorSounds.hpp"
#include "game/restaurant/sim/KnownIds.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;
using Global::SysHelper;
using Model::CustomerTalk;
using Model::PlayerKernalData;

// When they come.

void AIManager::TickGenerateCustomer(float dt) {
  HOTFIX(this, dt);
  if (!GuideHelper::CheckGuideCompleted(SysDefine::mainGuideGroupMisc)) return;
  const auto& shop = Shop();
  if (!shop.isFever && (customerBornTimer -= dt) <= 0) {
    customerBornTimer = GetNextCustomerBornTime(*shop.map);
    GenerateNextCustomerGroup(false);
  }
  if ((customerAutoBornTimer -= dt) <= 0) {
    customerAutoBornTimer = static_cast<float>(shop.isFever ? SysDefine::feverGenCustomerTime->value.at(0)
                                                            : shop.role_Grow->customer_auto_time);
    GenerateNextCustomerGroup(true);
  }
  for (auto& [table, timer] : customerSaleBornTimerMap) {
    if ((timer -= dt) > 0) continue;
    timer = shop.isFever ? static_cast<float>(SysDefine::feverGenCustomerSaleTime->value.at(0))
                         : GetNextCustomerSaleBornTime();
    GenerateNextCustomerSale(table);
  }
}

void AIManager::InitCustomerBornTimer() {
  HOTFIX(this);
  customerBornTimer = 0;
  customerAutoBornTimer = static_cast<float>(Shop().role_Grow->customer_auto_time);
  for (auto& [table, timer] : customerSaleBornTimerMap) timer = GetNextCustomerSaleBornTime();
}

float AIManager::GetNextCustomerBornTime(const Model::IMap& map) const {
  HOTFIX_RETURN(float, this, map);
  const auto& range = map.customer_born_time;
  return static_cast<float>(SysHelper::GetRandomNext(range.at(0), range.at(1)));
}

void AIManager::OnMsgGenerateConsumeCustomer() {
  HOTFIX(this);
  // The first lesson has one guest, however long the story and its words are read.
  if (GuideHelper::CheckGuideCompleted(SysDefine::mainGuideGroupMisc)) GenerateNextCustomerGroup(true);
}

// Who comes.

void AIManager::GenerateNextCustomerGroup(bool isConsume) {
  HOTFIX(this, isConsume);
  const int drawn = SysHelper::RandomByWeight(GetCustomerCountWeight());
  if (drawn < 0) return;
  const auto& map = *Shop().map;
  const auto layout =
      static_cast<std::size_t>(SysHelper::GetRandomNext(0, static_cast<int>(map.customer_born_pos.size())));
  GenerateNextCustomerGroup(drawn + 1, map.customer_born_pos.at(layout), map.customer_born_path.at(layout),
                            isConsume);
}

std::vector<std::int32_t> AIManager::GetCustomerCountWeight() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  auto weights = Shop().map->customer_count_weight;
  auto largest = static_cast<std::int32_t>(weights.size());
  while (largest > 0 && !CheckSuitFurniture(largest)) --largest;
  std::fill(weights.begin() + largest, weights.end(), 0);
  return weights;
}

void AIManager::GenerateNextCustomerGroup(std::int32_t customerNum, const Places& bornMapPos,
                                          const Places& pathStr, bool isConsume) {
  HOTFIX(this, customerNum, bornMapPos, pathStr, isConsume);
  const Group group = CreateCustomerGroup(bornMapPos, customerNum);
  auto& leader = *group.at(0);
  if (PlayerKernalData::GetInstance().autoSolicit || isConsume) {
    leader.data()->isConsume = true;
    if (FloorSounds::IsHeard(shopId))
      Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_CUSTOMER);
    if (isFever()) leader.ShowCustomerDialogue(leader.GetLine(CustomerTalk::Fever));
    leader.SetConsumeState();
  } else {
    for (const auto& member : group) member->Emerge();
    leader.SetPatrolState(pathStr);
  }
  FollowLeader(group);
}

AIManager::Group AIManager::CreateCustomerGroup(const Places& bornMapPosList, std::int32_t count) {
  HOTFIX_RETURN(Group, this, bornMapPosList, count);
  const std::int32_t groupId = ++customerGroupCount;
  Group group;
  for (std::size_t i = 0; i < static_cast<std::size_t>(count); ++i) {
    const auto customer = CreateCustomer(CreateCustomerData(GenerateAI(), groupId, bornMapPosList.at(i)));
    group.push_back(customer);
    customer->data()->leader = group[0];
    customerMap[customer->data()->identity] = customer;
  }
  customerGroupMap[groupId] = group;
  return group;
}

std::shared_ptr<Model::CustomerData> AIManager::CreateCustomerData(std::int32_t identity,
                                                                   std::int32_t groupId,
                                                                   const std::string& bornPos) {
  HOTFIX_RETURN(std::shared_ptr<Model::CustomerData>, this, identity, groupId, bornPos);
  const bool hurried = isFever();
  const auto choose = [&](const auto& rushed, const auto& usual) {
    return (hurried ? rushed : usual)->value.at(0);
  };
  const auto data = std::make_shared<Model::CustomerData>(identity);
  data->customer = RandomCustomer();
  data->groupId = groupId;
  data->shopId = shopId;
  data->bornPos = bornPos;
  data->normalSpeed = data->moveSpeed = choose(SysDefine::feverMoveSpeed, miscSpeed);
  data->consumeSpeed = choose(SysDefine::feverMoveSpeed, miscSeatSpeed);
  data->mealTime = choose(SysDefine::feverMealTime, SysDefine::customerMealTime);
  data->orderTime = choose(SysDefine::feverOrderTime, SysDefine::orderTime);
  return data;
}

std::shared_ptr<Model::ICustomer> AIManager::RandomCustomer() const {
  HOTFIX_RETURN(std::shared_ptr<Model::ICustomer>, this);
  const auto& known = PlayerKernalData::GetInstance().LisCustomer;
  const auto& always = miscCustomerAI->value;
  auto kinds = KnownIds<Model::ICustomer>(*_luaEnv, known.size() < always.size() ? always : known);
  // Twins are rare, and never come together: of each kind as few as can be are here. Who passes by is soon
  // gone.
  constexpr int together = 100, staying = 2, passing = 1;
  std::unordered_map<std::int32_t, int> here;
  for (const auto& [identity, customer] : customerMap)
    here[customer->data()->customer->id] += customer->data()->groupId == customerGroupCount ? together
                                            : customer->CheckConsume()                      ? passing
                                                                                            : staying;
  for (const auto& [identity, customer] : customerSaleMap) here[customer->data()->customer->id] += staying;
  int fewest = std::numeric_limits<int>::max();
  for (const std::int32_t kind : kinds) fewest = std::min(fewest, here[kind]);
  std::erase_if(kinds, [&](std::int32_t kind) { return here[kind] > fewest; });
  const auto drawn = SysHelper::GetRandomNext(0, static_cast<int>(kinds.size()));
  return _luaEnv->Row<Model::ICustomer>(kinds.at(static_cast<std::size_t>(drawn)));
}

Engine::Ref<CustomerController> AIManager::CreateCustomer(const std::shared_ptr<Model::CustomerData>& data) {
  HOTFIX_RETURN(Engine::Ref<CustomerController>, this, data);
  auto& customer = CreateFigure(data->customer->prefab)->Add<CustomerController>();
  customer.Init(data, message);
  return customer;
}

// How they walk.

AIManager::Nodes AIManager::GetFollowPath(const CustomerController& customer,
                                          const CustomerController& target) const {
  HOTFIX_RETURN(Nodes, this, customer, target);
  const auto& own = *customer.dataBase;
  const auto& ahead = *target.dataBase;
  const auto from = std::ranges::find(own.path, own.currentMapNode);
  Nodes path(from, std::find(from, own.path.end(), ahead.currentMapNode));
  path.insert(path.end(), ahead.path.begin(), ahead.path.end());
  if (!path.empty()) path.pop_back();
  return path;
}

void AIManager::FollowLeader(const Group& group) const {
  HOTFIX(this, group);
  for (std::size_t i = 1; i < group.size(); ++i)
    group[i]->SetFollowState(GetFollowPath(*group[i], *group[i - 1]));
}

const AIManager::Group& AIManager::GroupOf(const CustomerController& customer) const {
  HOTFIX_RETURN(const Group&, this, customer);
  return customerGroupMap.at(customer.data()->groupId);
}

void AIManager::LeaveRestaurant(const Group& group) {
  HOTFIX(this, group);
  group.at(0)->SetLeaveState(RandomLeaveLine());
  FollowLeader(group);
}

void AIManager::DestroyCustomerGroup(std::int32_t groupId) {
  HOTFIX(this, groupId);
  const Group group = customerGroupMap.at(groupId);
  customerGroupMap.erase(groupId);
  for (const auto& customer : group) {
    customerMap.erase(customer->data()->identity);
    customer->Dismiss();
  }
}

// Passing by, or coming in.

void AIManager::OnMsgFinishPatrol(CustomerController& leader) {
  HOTFIX(this, leader);
  DestroyCustomerGroup(leader.data()->groupId);
}

void AIManager::OnMsgToConsume(CustomerController& customer) {
  HOTFIX(this, customer);
  const Group& group = GroupOf(customer);
  group.at(0)->SetConsumeState();
  FollowLeader(group);
}

void AIManager::OnMsgArriveEntrance(CustomerController& leader) {
  HOTFIX(this, leader);
  const Group& group = GroupOf(leader);
  if (CheckToSeat(leader) && !IsCustomerDequeue())
    return GoToTable(group, furnMap.at(GetToSeatMapPos(leader)));
  if (CheckCustomerGroupEnquene(leader)) return JoinQueue(group);
  LeaveRestaurant(group);
  leader.ShowDialogue(leader.GetLine(CustomerTalk::FullCustomer));
}

}  // namespace Control
