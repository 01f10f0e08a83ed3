#pragma once
#include <cstdint>

#include "game/commerce/items/CostHelper.hpp"
#include "game/ui/UIComponent.hpp"

namespace View {

/// A price on a label of any form. While it is shown, it follows what the player has. CostHelper::Show puts
/// it there.
class CostText : public UIFW::UIComponent {
 public:
  void Show(std::int32_t itemId, std::int64_t needed, Control::CostHelper::Order order,
            Control::CostHelper::Ground ground);

 protected:
  void Update() override;

 private:
  void Write();

  std::int32_t item = 0;
  std::int64_t needed = 0, owned = 0;
  Control::CostHelper::Order order = Control::CostHelper::Order::OwnedFirst;
  Control::CostHelper::Ground ground = Control::CostHelper::Ground::Paper;
};

}  // namespace View
