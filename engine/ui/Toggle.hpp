#pragma once
#include <optional>

#include "engine/core/Delegate.hpp"
#include "engine/ui/Pressable.hpp"

namespace Engine {

/// At most one of the toggles in a group is on.
class ToggleGroup final : public Component {
 public:
  /// Whether a tap can turn off the one that is on. Code always can.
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
  /// What it leads to, if it is a tab. Shown like the mark.
  Ref<Node> page;

  /// Called after every change, by the player or by code. A tap on the toggle of a group that is already on
  /// calls it again.
  Event<bool> onChanged;

  bool IsOn() const { return on.value_or(startsOn); }
  void SetOn(bool to);

 protected:
  void Wake() override;
  void OnTap() override;

 private:
  void TurnOffOthers();
  void ShowState();
  std::optional<bool> on;  // none: still as it started
};

}  // namespace Engine
