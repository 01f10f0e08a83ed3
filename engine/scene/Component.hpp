#pragma once
#include <string>

#include "engine/core/Ref.hpp"
#include "engine/scene/Routine.hpp"

namespace Engine {

class Node;
class Scene;

/// A part of a node that does something. The scene calls the five life-cycle methods; all are optional.
class Component : public Object {
 public:
  /// The node that carries it. Set before Wake, and never changes.
  Node& GetNode() const { return *node; }
  /// Whether the component itself is switched on; new ones are.
  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  /// On, awake, and on a node that is active with all its ancestors.
  bool IsShown() const { return shown; }

  /// Runs the routine's first stretch now, the rest frame by frame. It ends when this component is hidden;
  /// on a hidden component it doesn't run at all. `name` is for StopRoutines.
  RoutineHandle StartRoutine(Routine routine, std::string name = {});
  void StopRoutines(const std::string& name);
  void StopAllRoutines();

 protected:
  Component() = default;

  /// Once, inside the call that makes an active object, or that first activates it.
  virtual void Wake() {}
  /// After Wake, and whenever it becomes visible again.
  virtual void Shown() {}
  /// Once, before the first Update.
  virtual void Start() {}
  /// After Start, and whenever it is shown again from then on. Whoever opened it has said by now what to show.
  virtual void Opened() {}
  /// Every logic step while shown.
  virtual void Update();
  /// Whenever it stops being shown; also before Destroyed.
  virtual void Hidden() {}
  /// At the end of the frame in which it was destroyed. For these last calls its handles read as alive again.
  virtual void Destroyed() {}

  // For classes that others derive from: they run whatever Wake and Hidden do.
  virtual void BeforeWake() {}
  virtual void AfterHidden() {}

  /// A child of the node came, went, moved among its siblings, was shown or hidden, or changed its size.
  virtual void ChildrenChanged() {}
  /// The node's rectangle has another size.
  virtual void SizeChanged() {}

 private:
  friend class Node;
  friend class Rect;
  friend class Scene;
  friend class Visual;
  friend struct RoutineRun;
  bool IsWanted() const;  // to be shown
  void Refresh();         // brings wake, shown and hidden up to date with the flags
  void CleanUp();
  void StopRoutines(const std::string* name);  // all without a name

  Node* node = nullptr;
  int updateIndex = -1;  // place in the scene's list of those to update
  int routines = 0;
  bool enabled = true;
  bool awake = false;
  bool started = false;
  bool shown = false;
  bool idle = false;  // has no Update of its own
  bool gone = false;
  bool visual = false;  // is a Visual
};

}  // namespace Engine
