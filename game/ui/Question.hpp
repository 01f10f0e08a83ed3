#pragma once
#include "engine/core/Delegate.hpp"

#include "game/ui/UIComponent.hpp"

namespace UIFW {

/// A form or panel that asks about something which may end before the player has answered: a rush, an offer.
/// It closes by itself then, so nobody says yes to what lies beneath.
class Question : public UIComponent {
 public:
  /// Shows the panel as long as `stands` holds; `close` is for what belongs to closing it. A form asks for
  /// itself when it has opened.
  static void Ask(Engine::Node& panel, const Engine::Delegate<bool()>& stands,
                  const Engine::Delegate<void()>& close = {});

 protected:
  void Update() override;

 private:
  Engine::Delegate<bool()> reason;
  Engine::Delegate<void()> end;
};

}  // namespace UIFW
