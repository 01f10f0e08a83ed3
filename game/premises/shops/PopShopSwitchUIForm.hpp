#pragma once
#include "game/premises/shops/InfoShop.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The choice of the restaurant on screen.
class PopShopSwitchUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnSelect(InfoShop& row);

  Bound<> extendShopModule, root;
  UIFW::RowList<InfoShop> _lisIniShops{extendShopModule, root};
};

}  // namespace View
