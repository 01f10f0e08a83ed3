#pragma once
#include <array>
#include <deque>
#include <map>
#include <memory>
#include <vector>

#include "engine/scene/Scene.hpp"

namespace Engine {

/// A started routine and what it waits for.
struct RoutineRun : std::enable_shared_from_this<RoutineRun> {
  Component* owner = nullptr;  // outlives it: a destroyed component stops its routines
  std::string name;
  Routine top;
  std::coroutine_handle<> leaf;  // where it goes on
  Wait wait;
  double deadline = 0;
  long long since = 0;  // the frame in which the wait began
  bool running = false;
  bool stopped = false;

  static RoutineRun* current;  // the one whose code runs now
  void Begin(Routine routine);
  void Resume();
  void Stop();
  bool Due(long long frame);
  bool Waits() const { return top && !stopped; }

 private:
  Routine End();
};

struct Scene::State {
  long long frame = 0;
  std::vector<Component*> updating;  // with holes, closed after each frame
  std::vector<Ref<Component>> starting;
  std::vector<std::shared_ptr<RoutineRun>> runs;  // those that end stay until the next frame
  std::vector<std::unique_ptr<Node>> goneNodes;
  std::vector<std::unique_ptr<Component>> goneComponents;
  std::array<std::deque<std::function<void()>>, 4> phases;  // a turn may add another while it runs
  std::map<const void*, std::shared_ptr<void>> services;
  std::vector<Ref<Node>> kept;
  Scene* before = nullptr;  // the scene that was current when this one was made
  int nodes = 0, components = 0;

  template <class Which>
  void RunRoutines(Which&& which);
};

}  // namespace Engine
