#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/reflect/Property.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {
class Animator;
}
namespace Model {
struct IMap;
struct ShopData;
}  // namespace Model

namespace Control {

/// A cell of the grid, and how far it is from where a search leads.
struct Point {
  std::int32_t X = 0;
  std::int32_t Y = 0;
  std::int32_t Distance = 0;
};

enum class RoleMoveDirection : std::int32_t { None, Southeast, Southwest, Northwest, Northeast };

/// Searches a way through a restaurant, one node a frame, and walks it. People do without it (AStarHelper);
/// it is there for downloaded scripts, which set the public fields and run its methods.
class AStar : public Engine::Component {
 public:
  using Route = std::vector<std::string>;  // keys of nodes
  using Callback = Engine::Delegate<void()>;

  /// Fills the route, which must be one of the two below, in the frames that follow. The call comes when it
  /// has reached its target, but not if it begins there.
  void FindPath(const std::string& orginNode, const std::string& targetNode, std::shared_ptr<Model::IMap> map,
                Route& lisRoute, Callback callBack = nullptr);
  /// Goes from `posCustomer` to `bornEndStr`, whatever it did before.
  void StopCurrentBehaviorAndStart(Route& lisRoute);
  void StopCurrentBehavior();
  /// Walks a route. Its first node is taken to be where the walker stands.
  Engine::Routine ErgodicLisPathMove(Route& lisRoute, Callback callBack = nullptr);
  /// Runs as the walker does, for as long as it is there.
  Engine::Routine PlayAnimation();
  Engine::Property<bool> StopCalculating() const;

  std::vector<Engine::RoutineHandle> lisCoroutine;  // of the walk
  Route lisRoute_01, lisRoute_02;
  bool arriveTarget = false;  // whoever starts a walk clears it
  std::string bornEndStr;
  std::string posCustomer;
  float waitTime = 0;  // seconds between search and walk
  bool stopCurrentVehaviorEnd = false;
  bool AI_Calculating = false;
  std::int32_t shopPid = 0;
  Engine::Ref<Engine::Animator> _animator;
  RoleMoveDirection moveDir{};

 private:
  /// What a search needs from beginning to end.
  struct Search {
    std::int32_t number = 0;  // an older one ends when a new one begins
    std::string origin, target;
    std::shared_ptr<Model::IMap> map;
    Route* route = nullptr;
    Callback callBack;
  };

  void CheckRoute(const Route& lisRoute) const;
  Engine::Routine RecursionFindRoute(Search search);
  Engine::Routine FindValidNode(Search search);
  Point ChooseCandidate(const Route& lisRoute) const;
  void BackUp(Route& lisRoute);
  Engine::Routine PathFindingAndMove(Route& lisRoute);
  Engine::Routine MovingToPathNode();
  void StartWalking(Engine::Routine routine);
  void StandOnNode();
  RoleMoveDirection Quadrant() const;

  std::vector<Point> GetNeighbor(const Point& point) const;
  std::string SynthesisPointName(const Point& point) const;
  std::int32_t GetDistanceTowPoints(const Point& from, const std::string& to) const;
  Point SplitToPoint(const std::string& key) const;
  Engine::Ref<Engine::Node> FindMarker(const std::string& key) const;

  std::int32_t _pointX = 0, _pointY = 0;  // the node around which it looks
  std::vector<Point> _lisValidPoints;     // found and not chosen, in the order found
  Route _lisJudgedNode;                   // not to be looked at again
  std::vector<Point> _lisFindPointItem;   // what it found around the last node
  float _speed = 1;                       // world units a second
  float _speedX = 0, _speedY = 0;
  float _hudu = 0;  // the heading, in radians
  bool _isSetNextNode = false;
  bool _isOverFindValid = false;
  bool _stopCalculating = false;
  std::int32_t searches = 0;
};

}  // namespace Control
