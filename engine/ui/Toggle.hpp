#pragma once
#include <optional>

#include "engine/core/Delegate.hpp"
#include "engine/ui/Pressable.hpp"

namespace Engine {

/// Of the toggles in a group, one at most is on.
class ToggleGroup final : public Component {
 public:
  /// Whether a tap on the one that is on turns it off. Code may turn it off either way.
  bool allowsNone = false;
};

/// On or off.
class Toggle final : public Pressable {
 public:
  Toggle();
  ~Toggle() override;

  bool startsOn = false;
  /// May change at any time; the toggle keeps its state then.
  Ref<ToggleGroup> group;
  /// Shown while it is on.
  Ref<Node> mark;

  /// Tells of every change, by the player or by code. A tap on the one that is on in a group tells "on" once
  /// more.
  Event<bool> onChanged;

  bool IsOn() const { return on.value_or(startsOn); }
  void SetOn(bool to);

 protected:
  void Wake() override;
  void OnTap() override;

 private:
  void TurnOffOthers();
  void ShowMark();
  std::optional<bool> on;  // none: still as it started
};

}  // namespace Engine
