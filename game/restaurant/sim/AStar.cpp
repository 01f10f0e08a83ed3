/*
 * Moves a walker over the grid of its shop: it searches a route of node keys over several frames,
 * then walks it. FindPath resets the shared lists and starts RecursionFindRoute, which starts
 * FindValidNode for the next node and waits for its flag. The search is greedy and promises no
 * shortest route: it takes the candidate nearest the target and backs out of dead ends.
 * PathFindingAndMove waits for the search to end, then hands the route to ErgodicLisPathMove. The
 * search state lives in the walker, so one search is current at a time.
 */
#include "game/restaurant/sim/AStar.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>
#include <stdexcept>
#include <utility>

#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/Contains.hpp"
#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::Debugger;
using Global::SysDefine;

namespace {

bool Contains(const AStar::Route& keys, const std::string& key) { return Engine::Contains(keys, key); }

// {3, 7} becomes 307, the form in which walk_able is asked for a node.
std::int32_t Number(const Point& point) { return point.X * 100 + point.Y; }

}  // namespace

// Nodes.

std::string AStar::SynthesisPointName(const Point& point) const {
  HOTFIX_RETURN(std::string, this, point);
  return Engine::Format("{0:d2}{1:d2}", point.X, point.Y);
}

Point AStar::SplitToPoint(const std::string& key) const {
  HOTFIX_RETURN(Point, this, key);
  if (key.size() != 4) throw std::invalid_argument("no node of the grid: " + key);
  return {std::atoi(key.substr(0, 2).c_str()), std::atoi(key.substr(2).c_str())};
}

std::int32_t AStar::GetDistanceTowPoints(const Point& from, const std::string& to) const {
  HOTFIX_RETURN(std::int32_t, this, from, to);
  const Point target = SplitToPoint(to);
  return std::abs(from.X - target.X) + std::abs(from.Y - target.Y);
}

std::vector<Point> AStar::GetNeighbor(const Point& point) const {
  HOTFIX_RETURN(std::vector<Point>, this, point);
  const auto [x, y, distance] = point;
  // These points may lie off the grid, and their Distance isn't worked out yet; FindValidNode does
  // both. The order matters on ties, where ChooseCandidate keeps the first unless another is
  // straight on.
  return {{x + 1, y}, {x - 1, y}, {x, y - 1}, {x, y + 1}};
}

Engine::Ref<Engine::Node> AStar::FindMarker(const std::string& key) const {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, key);
  const auto* marker = SysDefine::dicShops.at(shopPid)->dicMapPosObj.Find(key);
  return marker ? *marker : nullptr;
}

// The search.

/// A route that is filled later must live as long as the walker.
void AStar::CheckRoute(const Route& lisRoute) const {
  HOTFIX(this, lisRoute);
  // Compares addresses, so an equal copy is refused too.
  if (&lisRoute != &lisRoute_01 && &lisRoute != &lisRoute_02)
    throw std::invalid_argument("the route must be one of the walker's own");
}

void AStar::FindPath(const std::string& orginNode, const std::string& targetNode,
                     std::shared_ptr<Model::IMap> map, Route& lisRoute, Callback callBack) {
  HOTFIX(this, orginNode, targetNode, map, lisRoute, callBack);
  CheckRoute(lisRoute);
  // Called just to throw on a malformed key, before the search state or the route changes.
  SplitToPoint(orginNode);
  SplitToPoint(targetNode);
  // Routines of an earlier search see another number after their next wait and leave without
  // touching the new one's state.
  ++searches;
  _stopCalculating = false;
  _lisValidPoints.clear();
  _lisJudgedNode.clear();
  _lisFindPointItem.clear();
  lisRoute = {orginNode};
  AI_Calculating = orginNode != targetNode;
  // Here the route holds the one node, nothing is started, and callBack isn't called.
  if (!AI_Calculating) return;
  _lisJudgedNode.push_back(orginNode);
  StartRoutine(
      RecursionFindRoute({searches, orginNode, targetNode, std::move(map), &lisRoute, std::move(callBack)}));
}

bool AStar::StopCalculating() const {
  HOTFIX_RETURN(bool, this);
  return _stopCalculating;
}

/// Adds one node after the other to the route.
Engine::Routine AStar::RecursionFindRoute(Search search) {
  HOTFIX_TASK(this, search);
  Route& route = *search.route;
  while (AI_Calculating) {
    search.origin = route.back();
    const Point current = SplitToPoint(search.origin);
    _pointX = current.X;
    _pointY = current.Y;
    // Cleared before the start, or the flag left from the last node would end the wait too soon.
    _isOverFindValid = false;
    StartRoutine(FindValidNode(search));
    do {
      co_await Engine::NextFrame();
      if (search.number != searches) co_return;
    } while (!_isOverFindValid);

    if (_lisFindPointItem.empty()) {
      Debugger::LogWarning("找不到有效节点，结束查找");
      route.clear();
      AI_Calculating = false;
      co_return;
    }
    const Point next = ChooseCandidate(route);
    const std::string key = SynthesisPointName(next);
    // It may have been found from other nodes before.
    const auto isNext = [&](const Point& point) { return Number(point) == Number(next); };
    // The chosen node's latest entry leaves the list from which BackUp picks. The search runs in
    // reverse, and std::next(found).base() turns its result into the forward iterator that erase
    // needs.
    if (const auto found = std::find_if(_lisValidPoints.rbegin(), _lisValidPoints.rend(), isNext);
        found != _lisValidPoints.rend())
      _lisValidPoints.erase(std::next(found).base());
    route.push_back(key);
    _lisJudgedNode.push_back(key);
    _lisFindPointItem.clear();
    // After a stop the loop condition ends the search here, without the callback.
    if (!AI_Calculating || key != search.target) continue;
    stopCurrentVehaviorEnd = true;
    AI_Calculating = false;
    if (search.callBack) search.callBack();
    co_return;  // the call may have begun another search
  }
}

/// The nearest to the target; of several, the one straight on.
Point AStar::ChooseCandidate(const Route& lisRoute) const {
  HOTFIX_RETURN(Point, this, lisRoute);
  const std::int32_t last = Number(SplitToPoint(lisRoute.back()));
  // Going from 0305 to 0306 makes the step 1. Then 0307 is straight on, as 307 - 306 is 1 again,
  // and 0406 is not, as it gives 100. A route of one node has no direction yet.
  const std::int32_t step =
      lisRoute.size() < 2 ? 0 : last - Number(SplitToPoint(lisRoute[lisRoute.size() - 2]));
  Point chosen = _lisFindPointItem.front();
  for (const Point& point : _lisFindPointItem) {
    const bool isStraight = step != 0 && Number(point) - last == step;
    if (point.Distance < chosen.Distance || (point.Distance == chosen.Distance && isStraight)) chosen = point;
  }
  return chosen;
}

/// Looks around the current node, and goes back from dead ends.
Engine::Routine AStar::FindValidNode(Search search) {
  HOTFIX_TASK(this, search);
  for (;;) {
    co_await Engine::EndOfFrame();
    if (search.number != searches) co_return;
    for (Point point : GetNeighbor({_pointX, _pointY})) {
      // Two digits for a coordinate are all that a key can hold. Without the limit {3, -1} would
      // become 299 and pass for {2, 99}.
      const bool isOnGrid = point.X >= 0 && point.Y >= 0 && point.X < 100 && point.Y < 100;
      if (!isOnGrid || !Engine::Contains(search.map->walk_able, Number(point)) ||
          Contains(_lisJudgedNode, SynthesisPointName(point)))
        continue;
      point.Distance = GetDistanceTowPoints(point, search.target);
      // This list lasts for the whole search and feeds BackUp; the other holds the candidates of
      // the current step.
      _lisValidPoints.push_back(point);
      _lisFindPointItem.push_back(point);
    }
    // Reading the request also clears it, so it stops one search and not the next.
    const bool isStopped = std::exchange(_stopCalculating, false);
    if (isStopped) AI_Calculating = false;
    if (isStopped || !_lisFindPointItem.empty()) break;
    // BackUp drops one point and goes to the one before it, so it needs two. With fewer, the empty
    // candidate list makes RecursionFindRoute clear the route.
    if (_lisValidPoints.size() < 2) {
      Debugger::LogError(
          Engine::Format("{0} 找不到目标点的可用路径。目标点：{1}", search.origin, search.target));
      AI_Calculating = false;
      break;
    }
    BackUp(*search.route);
  }
  _isOverFindValid = true;
}

/// To the last node but one that was found and not chosen.
void AStar::BackUp(Route& lisRoute) {
  HOTFIX(this, lisRoute);
  _lisValidPoints.pop_back();
  const Point point = _lisValidPoints.back();
  _pointX = point.X;
  _pointY = point.Y;
  const std::string key = SynthesisPointName(point);
  _lisJudgedNode.push_back(key);
  const auto neighbors = GetNeighbor(point);
  const auto isNeighbor = [&](const std::string& node) {
    return std::ranges::any_of(neighbors, [&](const Point& p) { return SynthesisPointName(p) == node; });
  };
  // Cuts the route back to the last node beside the point, so that it stays connected. With 0101,
  // 0102, 0103 and the point 0201, the route becomes 0101, 0201. The check comes first because the
  // loop would otherwise empty the route and read past its start.
  if (std::ranges::any_of(lisRoute, isNeighbor)) {
    while (!isNeighbor(lisRoute.back())) {
      _lisJudgedNode.push_back(lisRoute.back());
      lisRoute.pop_back();
    }
  }
  lisRoute.push_back(key);
}

// The walk.

void AStar::StartWalking(Engine::Routine routine) {
  HOTFIX(this, routine);
  std::erase_if(lisCoroutine, [](auto& handle) { return !handle.IsRunning(); });
  lisCoroutine.push_back(StartRoutine(std::move(routine)));
}

void AStar::StopCurrentBehavior() {
  HOTFIX(this);
  stopCurrentVehaviorEnd = false;
  // The search isn't in this list, as FindPath starts it by itself; it has to be stopped through
  // _stopCalculating.
  for (const auto& handle : std::exchange(lisCoroutine, {})) handle.Stop();
}

void AStar::StopCurrentBehaviorAndStart(Route& lisRoute) {
  HOTFIX(this, lisRoute);
  CheckRoute(lisRoute);
  StopCurrentBehavior();
  if (AI_Calculating) _stopCalculating = true;
  StartWalking(PathFindingAndMove(lisRoute));
}

Engine::Routine AStar::PathFindingAndMove(Route& lisRoute) {
  HOTFIX_TASK(this, lisRoute);
  while (AI_Calculating) co_await Engine::NextFrame();
  // Starts from the node last headed for, since a stopped walk may leave the walker between nodes.
  FindPath(posCustomer, bornEndStr, SysDefine::dicShops.at(shopPid)->map, lisRoute);
  while (AI_Calculating) co_await Engine::NextFrame();
  co_await Engine::Seconds(waitTime);
  if (lisRoute.size() > 1) {
    StartWalking(ErgodicLisPathMove(lisRoute));
    while (!arriveTarget) co_await Engine::NextFrame();
    lisRoute.clear();
  } else if (lisRoute.size() == 1) {
    arriveTarget = true;
  }
  StandOnNode();
}

Engine::Routine AStar::ErgodicLisPathMove(Route& lisRoute, Callback callBack) {
  HOTFIX_TASK(this, lisRoute, callBack);
  CheckRoute(lisRoute);
  for (std::size_t i = 1; i < lisRoute.size(); ++i) {
    _isSetNextNode = false;
    posCustomer = lisRoute[i];
    const auto marker = FindMarker(posCustomer);
    if (!marker) co_return;
    const auto way = marker->WorldPosition() - GetNode().WorldPosition();
    _hudu = std::atan2(way.y, way.x);
    // The speed is split along the way: with _speed 5 and a way of (3, 4), the parts are 3 and 4.
    _speedX = _speed * std::cos(_hudu);
    _speedY = _speed * std::sin(_hudu);
    StartWalking(MovingToPathNode());
    while (!_isSetNextNode) co_await Engine::NextFrame();
  }
  _speedX = _speedY = 0;
  // Cleared before the call, so callBack may begin a search into this same route.
  lisRoute.clear();
  arriveTarget = true;
  StandOnNode();
  if (callBack) callBack();
}

/// Until it stands on the node, or has passed it.
Engine::Routine AStar::MovingToPathNode() {
  HOTFIX_TASK(this);
  constexpr float closeEnough = 0.0005f;
  const auto marker = FindMarker(posCustomer);
  const auto distance = [&] {
    const auto way = marker->WorldPosition() - GetNode().WorldPosition();
    return std::hypot(way.x, way.y, way.z);
  };
  float before = distance();
  while (before >= closeEnough) {
    const float step = Engine::Clock::Shared().GameStep();
    GetNode().SetWorldPosition(GetNode().WorldPosition() + Engine::Vec3{_speedX * step, _speedY * step, 0});
    const float now = distance();
    // A growing distance means that the last step went past the node, as a long frame can cause.
    // The overshoot doesn't add up: the next leg is aimed from the real position, and StandOnNode
    // corrects the end.
    if (now > before) break;
    before = now;
    co_await Engine::EndOfFrame();
  }
  _isSetNextNode = true;
}

void AStar::StandOnNode() {
  HOTFIX(this);
  if (const auto marker = FindMarker(posCustomer)) GetNode().SetWorldPosition(marker->WorldPosition());
}

/// None along an axis.
RoleMoveDirection AStar::Quadrant() const {
  HOTFIX_RETURN(RoleMoveDirection, this);
  if (_speedX == 0 || _speedY == 0) return RoleMoveDirection::None;
  if (_speedX > 0) return _speedY > 0 ? RoleMoveDirection::Northeast : RoleMoveDirection::Southeast;
  return _speedY > 0 ? RoleMoveDirection::Northwest : RoleMoveDirection::Southwest;
}

Engine::Routine AStar::PlayAnimation() {
  HOTFIX_TASK(this);
  constexpr std::array triggers{"", "tri_run_2", "tri_run_3", "tri_run_4", "tri_run_1"};
  if (!_animator) _animator = GetNode().Get<Engine::Animator>();
  for (;;) {
    const auto now = Quadrant();
    if (now != RoleMoveDirection::None) {
      // The enum's number picks the trigger, so the list above must follow the order of
      // RoleMoveDirection.
      _animator->SetTrigger(triggers[static_cast<std::size_t>(now)]);
      moveDir = now;
    }
    // Waits for a change, so a trigger fires once and not in each frame.
    do co_await Engine::NextFrame();
    while (Quadrant() == now);
  }
}

}  // namespace Control
