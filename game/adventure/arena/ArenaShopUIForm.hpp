#pragma once
#include <cstdint>
#include <string>

#include "game/commerce/shops/BuyPanel.hpp"
#include "game/commerce/shops/InfoShopItem.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// What the arena's badges buy.
class ArenaShopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void SendGetArenaShopRequest();
  void OnMsgGetArenaShopItemListRequest(const std::string& message);
  void UpdateArenaCoin();
  void OnClickBuy(const InfoShopItem& row);
  void SendArenaShopItemBuyRequest(const Model::ShopItemData& offer, std::int32_t count);
  void OnMsgArenaShopItemBuyRequest(const std::string& message);

  Bound<> shopItemModule, shopItemRoot;
  UIFW::RowList<InfoShopItem> infoShopItems{shopItemModule, shopItemRoot};
  Bound<InfoItem> arenaCoinRoot;
  Bound<BuyPanel> buyPanel;
};

}  // namespace View
