#pragma once
#include "game/partners/skills/BasePackages.hpp"

namespace View {

/// The grip of a skill in the order, which can be dragged while the order is edited.
class SkillModule final : public BasePackages {
 public:
  /// The hook that is fired at the end of every drag.
  static constexpr const char* SORT_CHANGED = "SkillEditorSortChanged";

  bool TakesDrag(Engine::Vec2 direction) const override;

 protected:
  Engine::Ref<Engine::Node> FindPlace() const override;
  void Drop(Engine::Node* over) override;
  void InvokeMethodByEndDrag() override;
};

}  // namespace View
