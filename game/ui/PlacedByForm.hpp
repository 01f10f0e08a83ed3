#pragma once
#include <string>

#include "engine/animation/Tween.hpp"

#include "game/ui/UIComponent.hpp"

namespace UIFW {

/// Moves its node, which lies above the forms, to where the one in front keeps room for it: to its visible
/// node of the given name, the last if a panel has another. Forms without one leave it to those behind them.
/// What has been seen doesn't jump: it fades where it is, and comes anew if there was no time to read it.
class PlacedByForm final : public UIComponent {
 public:
  std::string place;
  double timeToRead = 0.5;  // in real seconds

 protected:
  void Shown() override;
  void Start() override;

 private:
  /// The middle of the room that is kept now; where it is, if there is none.
  Engine::Vec3 Room() const;
  void Put();
  void Follow();

  Engine::Vec3 put;
  double shownAt = 0;  // in real seconds
  Engine::Tween anew;
};

}  // namespace UIFW
