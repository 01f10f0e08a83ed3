#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/shops/BuyPanel.hpp"
#include "game/commerce/shops/InfoShopItem.hpp"
#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The town's shop. Another of the shops in the table opens when the board's `jumpShopType` names it.
class ShopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void OnMsgShopBuyLimit(const std::string& message);
  void UpdateShopItems();
  void UpdateTitle();
  static void ShowOwned(InfoItem& cell, std::int32_t itemId);
  void SendBuyLimit();
  void Buy(const Model::ShopItemData& offer, std::int32_t count);
  void OnMsgPropExchange(const std::string& message);
  void OnMsgArenaShopBuy(const std::string& message);
  void FinishShopBuy(std::int32_t offerId, std::int32_t count);

  std::int32_t shopType = 0;
  Model::IdMap<std::int32_t> buyLimitMap;  // how many were bought, by offer

  Bound<InfoItem> titleGold, titleDiamond;
  Bound<> shopItemModule, shopItemRoot;
  UIFW::RowList<InfoShopItem> infoShopItems{shopItemModule, shopItemRoot};
  Bound<BuyPanel> buyPanel;
};

}  // namespace View
