#pragma once
#include <exception>
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/scene/Node.hpp"

namespace Engine {

/// The tree of all nodes, and the steps of a frame.
class Scene {
 public:
  Scene();
  ~Scene();
  Scene(const Scene&) = delete;

  /// The latest scene created, to which new nodes without a parent are added. The game has one; tests create
  /// their own.
  static Scene& Current();

  Node& Root() const { return *root; }
  /// Active objects only, in tree order.
  Ref<Node> FindTag(std::string_view tag) const;
  std::vector<Ref<Node>> FindAllTags(std::string_view tag) const;

  /// Destroys all top nodes except those marked by Keep, to make room for the next scene.
  void Clear();
  /// Marks a top node to survive Clear.
  void Keep(Node& node);

  /// One logic step: starts, updates, routines, tweens, bodies; layout; end-of-frame routines; clean-up;
  /// starts of new components; layout of what changed. The clock advances first.
  void Step(double realSeconds = 1.0 / 60);

  /// For other parts of the engine: registers work for each frame, done in the order of registration.
  enum class Phase { Input, Tweens, Bodies, Layout };
  void OnPhase(Phase phase, std::function<void()> turn);

  /// Per-scene data of another part of the engine, such as the running tweens. Created with the scene when
  /// first requested, and destroyed after the last node.
  template <class T>
  T& Service() {
    static char key;
    auto& service = ServiceAt(&key);
    if (!service) service = std::make_shared<T>(*this);
    return *static_cast<T*>(service.get());
  }

  /// Calls game code; an exception is logged and ends only that call.
  template <class F>
  static void Guard(std::string_view where, F&& call) {
    try {
      call();
    } catch (const std::exception& e) {
      LogFailure(where, e.what());
    }
  }
  /// The same for what a component does, so that the log names it. What is destroyed lasts to the end of the
  /// frame.
  template <class F>
  static void Guard(const Component& component, std::string_view what, F&& call) {
    try {
      call();
    } catch (const std::exception& e) {
      LogFailure(component, what, e.what());
    }
  }

  /// The numbers of nodes, components and waiting routines, by which tests detect leaks.
  struct Counts {
    int nodes = 0, components = 0, routines = 0;
  };
  Counts Count() const;

 private:
  friend class Component;
  friend class Node;
  friend struct RoutineRun;
  friend class Wait;
  static void LogFailure(std::string_view where, std::string_view why);
  static void LogFailure(const Component& component, std::string_view what, std::string_view why);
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
