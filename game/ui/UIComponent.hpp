#pragma once
#include <utility>
#include <vector>

#include "engine/core/Bound.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/Listeners.hpp"

namespace UIFW {

/// A component of the interface: it finds the nodes that its fields name before it wakes, and drops its
/// listeners in time.
class UIComponent : public Engine::Component {
 protected:
  template <class T = Engine::Node>
  using Bound = Engine::Bound<T>;
  /// In place of a Bound's path: the node has the field's name, but some layouts leave it out.
  static constexpr const char* Optional = "?";

  /// Filled in Wake; in place until this is destroyed.
  Listeners whileAlive;
  /// Filled in Shown; gone when this is hidden.
  Listeners whileShown;
  /// For countdowns, from Opened on: calls it now and then each real second, until it returns false or this
  /// is hidden. Asked for the same again, it begins anew.
  Engine::RoutineHandle EachSecond(const Engine::Delegate<bool()>& show);

  /// Finds the nodes of its Bound fields. One that is missing is logged.
  void BindFields();
  void BeforeWake() override;
  void AfterHidden() override;

 private:
  static Engine::Routine Tick(Engine::Delegate<bool()> show);

  std::vector<std::pair<Engine::Delegate<bool()>, Engine::RoutineHandle>> ticks;
  bool isBound = false;
};

}  // namespace UIFW
