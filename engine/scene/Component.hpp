#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Ref.hpp"
#include "engine/scene/Routine.hpp"

namespace Engine {

class Node;
class Scene;

/// Behaviour attached to a node. The scene calls the life-cycle methods below; all are optional.
class Component : public Object {
 public:
  /// The node that it is attached to. Set before Wake; never changes.
  Node& GetNode() const { return *node; }
  /// Whether the component itself is switched on, as new ones are.
  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  /// Enabled and awake, on a node that is active with all its ancestors.
  bool IsShown() const { return shown; }
  /// Wakes it before it is shown first, for whoever needs it already on a hidden node.
  void Awaken();

  /// Runs the routine up to its first wait now, and the rest in later frames. It is stopped when this
  /// component is hidden, and doesn't start on a hidden one. `name` is for StopRoutines.
  RoutineHandle StartRoutine(Routine routine, std::string name = {});
  void StopRoutines(const std::string& name);
  void StopAllRoutines();

 protected:
  Component() = default;

  /// Once, inside the call that creates an active object, or that activates it for the first time.
  virtual void Wake() {}
  /// After Wake, and whenever it becomes visible again.
  virtual void Shown() {}
  /// Once, before the first Update.
  virtual void Start() {}
  /// After Start, and whenever it is shown again later. By now whoever opened it has set what it should show.
  virtual void Opened() {}
  /// Every logic step while shown.
  virtual void Update();
  /// Whenever it stops being shown; also before Destroyed.
  virtual void Hidden() {}
  /// At the end of the frame in which it was destroyed. Its handles work again during this call.
  virtual void Destroyed() {}

  // For base classes: they run even when a derived class overrides Wake and Hidden.
  virtual void BeforeWake() {}
  virtual void AfterHidden() {}

  /// A child of the node was added, removed, reordered, shown, hidden or resized.
  virtual void ChildrenChanged() {}
  /// The node's rectangle was resized.
  virtual void SizeChanged() {}

 private:
  friend class Node;
  friend class Rect;
  friend class Scene;
  friend class Visual;
  friend struct RoutineRun;
  bool IsWanted() const;  // should be shown
  void Refresh();         // brings wake, shown and hidden up to date with the flags
  void CleanUp();
  void StopRoutines(const std::string* name);  // all without a name

  Node* node = nullptr;
  std::vector<std::shared_ptr<RoutineRun>> routines;  // that run
  int updateIndex = -1;                               // place in the scene's list of those to update
  bool enabled = true;
  bool awake = false;
  bool started = false;
  bool shown = false;
  bool idle = false;  // has no Update of its own
  bool gone = false;
  bool visual = false;  // is a Visual
};

}  // namespace Engine
