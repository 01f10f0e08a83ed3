#pragma once
#include <string>

#include "game/ui/UIComponent.hpp"

namespace UIFW {

/// Moves its node, which lies above the forms, to where the one in front keeps room for it: to its visible
/// node of the given name, the last if a panel has another. Forms without one leave it to those behind them.
class PlacedByForm final : public UIComponent {
 public:
  std::string place;

 protected:
  void Shown() override;
  void Start() override;

 private:
  void Follow();
};

}  // namespace UIFW
