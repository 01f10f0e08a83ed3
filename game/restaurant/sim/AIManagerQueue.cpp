// Tables, and the queue for them.
#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysHelper;
using Model::AIDirection;
using Model::FurnitureData;

// Tables.

bool AIManager::CheckSuitFurniture(std::int32_t num) const {
  // Asks only whether the shop has such a table at all, not whether one is free.
  HOTFIX_RETURN(bool, this, num);
  const auto* tables = furnTypeMap.Find(num);
  return tables && !tables->empty();
}

bool AIManager::CheckSuitFurniture(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  const auto size = static_cast<std::int32_t>(GroupOf(customer).size());
  // Groups of one and two look for a table of just that type; three or more look under 4.
  return CheckSuitFurniture(size <= 2 ? size : 4);
}

// First whether the shop has the right type of table, then whether one that is large enough is
// free now.
bool AIManager::CheckToSeat(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  return CheckSuitFurniture(customer) && !GetToSeatMapPos(customer).empty();
}

std::string AIManager::GetToSeatMapPos(const CustomerController& customer) const {
  HOTFIX_RETURN(std::string, this, customer);
  const auto size = static_cast<std::int32_t>(GroupOf(customer).size());
  // Larger tables will do too, so a pair may get a table for four. The first free one in the map's
  // order is taken, and an empty string means that there is none.
  for (const auto& [seats, tables] : furnTypeMap) {
    if (seats < size) continue;
    for (const auto& table : tables)
      if (!furnInUseMap.contains(table)) return table;
  }
  return {};
}

void AIManager::GoToTable(const Group& group, const std::shared_ptr<FurnitureData>& table) {
  HOTFIX(this, group, table);
  auto& leader = *group.at(0);
  const std::string& place = table->staticData->sit_pos_index;
  for (const auto& member : group) member->data()->furniture = table;
  // Reserved before anybody walks, so that no other group is sent there meanwhile. A group from
  // the queue has its table reserved by Dequeue already, and this writes the same group id again.
  furnInUseMap[place] = leader.data()->groupId;
  leader.SetToFurnitureState(place);
  FollowLeader(group);
}

void AIManager::OnMsgArriveFurniture(CustomerController& customer) {
  HOTFIX(this, customer);
  const Group& group = GroupOf(customer);
  for (std::size_t i = 0; i < group.size(); ++i) {
    // The seat number has to be known before the member sits down. It follows the order in the
    // group, so the leader gets seat 0.
    group[i]->data()->sitIndex = static_cast<std::int32_t>(i);
    group[i]->SetSitState();
  }
  // Only the leader orders, and only when all are seated; the order then covers the whole group.
  group.at(0)->SetOrderState();
}

// Joining the queue.

bool AIManager::CheckCustomerGroupEnquene(const CustomerController& customer) const {
  HOTFIX_RETURN(bool, this, customer);
  // Counts people, not groups. With 7 in the queue and a limit of 10, a group of three still fits
  // and a group of four doesn't.
  const std::size_t length = customerQueue.size() + GroupOf(customer).size();
  return static_cast<std::int32_t>(length) <= miscQueueMax->value.at(0);
}

void AIManager::JoinQueue(const Group& group) {
  HOTFIX(this, group);
  const auto& shown = Shop().map->queue_pos;
  for (const auto& member : group) {
    // GetDequeueIndex measures the patience of a group from this moment.
    member->data()->queuedSince = Engine::Clock::Shared().Game();
    customerQueue.push_back(member);
    // The member is in the queue already, hence the - 1. With 5 places shown, the third in line
    // goes to place 2, and the seventh goes to place 4, as does everybody after the fifth.
    member->SetLineUpState(NodeAt(shown.at(std::min(customerQueue.size(), shown.size()) - 1)));
  }
  UpdateQueueNumber();
}

void AIManager::OnMsgFinishLineUp(CustomerController& customer) {
  HOTFIX(this, customer);
  customer.SetIdleState(GetQueueDirection());
  const auto place = std::ranges::find(customerQueue, &customer) - customerQueue.begin();
  const std::size_t shown = std::min(customerQueue.size(), Shop().map->queue_pos.size());
  // Those who share the last place would stand inside each other, so only as many are shown as
  // there are places: with 5 places, numbers 0 to 4.
  customer.ShowModel(static_cast<std::size_t>(place) < shown);
}

void AIManager::UpdateQueueNumber() {
  HOTFIX(this);
  // The number appears only when some of those waiting can't be seen.
  if (customerQueue.size() > Shop().map->queue_pos.size()) {
    AI_Helper::QueueNumberShow(shopId, static_cast<std::int32_t>(customerQueue.size()));
  } else {
    AI_Helper::QueueNumberHide(shopId, false);
  }
}

AIDirection AIManager::GetQueueDirection() const {
  HOTFIX_RETURN(AIDirection, this);
  const auto& queue = Shop().map->queue_pos;
  // From the second place towards the first, which is the way the people in line look. The map
  // therefore needs at least two queue places.
  return AI_Helper::GetDirection(*NodeAt(queue.at(1)), *NodeAt(queue.at(0)));
}

// The node num steps behind the front, in a straight line against the direction of the queue. If
// the front is at (4, 6) and the queue looks up, 3 steps lead to (4, 9).
std::shared_ptr<Model::MapNode> AIManager::GetQueueMapNode(std::int32_t num) const {
  HOTFIX_RETURN(std::shared_ptr<Model::MapNode>, this, num);
  const auto front = NodeAt(Shop().map->queue_pos.at(0));
  const auto way = GetQueueDirection();
  const auto& grid = Shop().allMapNode;
  const auto at = [&](std::int32_t steps) -> std::shared_ptr<Model::MapNode> {
    std::int32_t x = front->x, y = front->y;
    if (way == AIDirection::Up) y += steps;
    if (way == AIDirection::Down) y -= steps;
    if (way == AIDirection::Left) x += steps;
    if (way == AIDirection::Right) x -= steps;
    // A negative coordinate becomes a huge unsigned number, so the one comparison below catches
    // both ends of the grid.
    const auto row = static_cast<std::size_t>(x), column = static_cast<std::size_t>(y);
    return row < grid.size() && column < grid[row].size() ? grid[row][column] : nullptr;
  };
  // Where the line runs off the grid or over a gap, the nearest node closer to the front is used,
  // and at last the front itself.
  for (; num > 0; --num)
    if (auto node = at(num)) return node;
  return front;
}

// Leaving it for a table.

bool AIManager::IsCustomerDequeue() const {
  HOTFIX_RETURN(bool, this);
  return !currentDequeue.empty();
}

void AIManager::AdjustCustomerQuene() {
  HOTFIX(this);
  // One group leaves at a time. While its members are still on their way out nobody else is
  // called; OnMsgFinishDequeue calls this again when they are through.
  if (IsCustomerDequeue() || customerQueue.empty()) return;
  const auto free = TryGetSeatMapPos();
  for (const auto& table : free) {
    const std::int32_t idx = GetDequeueIndex(*table);
    if (idx >= 0) return Dequeue(static_cast<std::size_t>(idx), table);
  }
  // Else nobody would know why they stand beside an empty table.
  constexpr double nowAndThen = 20;
  auto& first = *customerQueue.front();
  // Tables without seats are among the free ones too, but no guest could sit there, so they are no
  // reason for the remark.
  const bool hasSeats =
      std::ranges::any_of(free, [](auto& table) { return !table->staticData->sit.empty(); });
  if (hasSeats && first.lastSpoke + nowAndThen < Engine::Clock::Shared().Game())
    first.ShowDialogue(SysHelper::GetLanguage()->language1916);
}

std::vector<std::shared_ptr<FurnitureData>> AIManager::TryGetSeatMapPos() const {
  HOTFIX_RETURN(std::vector<std::shared_ptr<FurnitureData>>, this);
  std::vector<std::shared_ptr<FurnitureData>> free;
  for (const auto& [place, table] : furnMap)
    if (!furnInUseMap.contains(place)) free.push_back(table);
  return free;
}

// The index of the first member of the group that fits best, or -1. For a table of four and a
// queue of groups of 2, 3 and 4, the last leaves no seat empty and index 5 comes back. Among
// equals, the one further ahead wins.
std::int32_t AIManager::GetDequeueIndex(const FurnitureData& furniture) const {
  HOTFIX_RETURN(std::int32_t, this, furniture);
  // Else three would never get the only large table, as long as fours keep coming.
  constexpr double patience = 240;
  const double longAgo = Engine::Clock::Shared().Game() - patience;
  const std::size_t seats = furniture.staticData->sit.size();
  std::int32_t best = -1;
  std::size_t fewestEmpty = seats;
  for (std::size_t i = 0; i < customerQueue.size();) {
    const std::size_t size = GroupOf(*customerQueue[i]).size();
    // Whoever has waited too long ends the search at once, even if a better fit stands behind.
    if (size <= seats && customerQueue[i]->data()->queuedSince < longAgo) return static_cast<std::int32_t>(i);
    if (size <= seats && seats - size < fewestEmpty) {
      best = static_cast<std::int32_t>(i);
      fewestEmpty = seats - size;
    }
    // Jumps to the next group. This works because the members of a group stand side by side:
    // JoinQueue adds them together and Dequeue removes them together.
    i += size;
  }
  return best;
}

void AIManager::Dequeue(std::size_t idx, const std::shared_ptr<FurnitureData>& table) {
  HOTFIX(this, idx, table);
  const Group group = GroupOf(*customerQueue.at(idx));
  const auto& queue = Shop().map->queue_pos;
  const std::size_t shown = queue.size();
  const auto slot = [&](std::size_t place) { return GetQueueMapNode(static_cast<std::int32_t>(place)); };
  // Whoever was hidden comes out from behind the last who wasn't.
  const auto appear = [](CustomerController& customer) {
    if (customer.IsShowModel()) return;
    customer.ShowModel(true);
    customer.Emerge();
  };
  // Taken from now on, though the group first has to leave the queue; otherwise the table would
  // still count as free.
  furnInUseMap[table->staticData->sit_pos_index] = group.at(0)->data()->groupId;
  for (std::size_t k = 0; k < group.size(); ++k) {
    appear(*group[k]);
    group[k]->data()->furniture = table;
    // They come forward to the first places of the queue, and those for whom there is no place of
    // their own use the last.
    group[k]->SetDequeueState(NodeAt(queue.at(std::min(k, shown - 1))));
  }
  // Only those who reach a visible place move up. With 5 places, 10 in line and a group of two
  // leaving from the front, numbers 2 to 6 move to 0 to 4, and the rest stay hidden.
  const std::size_t end = std::min(customerQueue.size(), shown + group.size());
  for (std::size_t i = idx + group.size(); i < end; ++i) {
    appear(*customerQueue[i]);
    customerQueue[i]->SetLineUpState(slot(i - group.size()));
  }
  currentDequeue = group;
  const auto first = customerQueue.begin() + static_cast<std::ptrdiff_t>(idx);
  // Only now, since the loop above still reads the queue by its old indices. The number shown has
  // to be updated after this, not before.
  customerQueue.erase(first, first + static_cast<std::ptrdiff_t>(group.size()));
  UpdateQueueNumber();
}

void AIManager::OnMsgFinishDequeue(CustomerController& customer) {
  HOTFIX(this, customer);
  if (std::erase(currentDequeue, Engine::Ref<CustomerController>(customer)) == 0)
    return;  // it told that already
  // The group sets out for the table together, once its last member has left the queue.
  if (!currentDequeue.empty()) return;
  GoToTable(GroupOf(customer), customer.data()->furniture);
  AdjustCustomerQuene();  // another table may have become free meanwhile
}

}  // namespace Control
