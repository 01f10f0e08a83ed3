#pragma once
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

  /// Finds the nodes of its Bound fields. One that is missing is logged.
  void BindFields();
  void BeforeWake() override;
  void AfterHidden() override;

 private:
  bool isBound = false;
};

}  // namespace UIFW
