#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/scene/Node.hpp"

namespace Engine {

/// The tree of all nodes, and the frame that moves it.
class Scene {
 public:
  Scene();
  ~Scene();
  Scene(const Scene&) = delete;

  /// The one that new nodes without a parent go to. The latest made; the game has one, a test may make its
  /// own.
  static Scene& Current();

  Node& Root() const { return *root; }
  /// Active objects only, in tree order.
  Ref<Node> FindTag(std::string_view tag) const;
  std::vector<Ref<Node>> FindAllTags(std::string_view tag) const;

  /// Destroys the nodes at the top that were not kept. What follows builds the next scene.
  void Clear();
  /// A node at the top that outlives Clear.
  void Keep(Node& node);

  /// One logic step: starts, updates, routines, tweens, bodies; layout; end-of-frame routines; clean-up;
  /// starts of what was made meanwhile; layout of what changed. The clock advances first.
  void Step(double realSeconds = 1.0 / 60);

  /// Other parts of the engine take their turn in a frame here, in the order they were added.
  enum class Phase { Input, Tweens, Bodies, Layout };
  void OnPhase(Phase phase, std::function<void()> turn);

  /// What an area of the engine keeps for this scene, such as the running tweens: made when first asked for,
  /// and gone after the last node. `T` is constructed with the scene.
  template <class T>
  T& Service() {
    static char key;
    auto& service = ServiceAt(&key);
    if (!service) service = std::make_shared<T>(*this);
    return *static_cast<T*>(service.get());
  }

  /// Runs a piece of game code: an exception is logged and ends only that call.
  template <class F>
  static void Guard(std::string_view where, F&& call) {
    try {
      call();
    } catch (const std::exception& e) {
      LogFailure(where, e.what());
    }
  }

  /// How many nodes and components exist, and how many routines wait; tests watch them for growth.
  struct Counts {
    int nodes = 0, components = 0, routines = 0;
  };
  Counts Count() const;

 private:
  friend class Component;
  friend class Node;
  friend struct RoutineRun;
  friend class Wait;
  static void LogFailure(std::string_view where, std::string_view what);
  std::shared_ptr<void>& ServiceAt(const void* key);
  void RunStarts();
  void RunUpdates();
  void RunPhase(Phase phase);
  void CleanUp();

  struct State;
  std::unique_ptr<State> state;
  std::unique_ptr<Node> root;
};

}  // namespace Engine
