#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "game/commerce/items/AmountPicker.hpp"
#include "game/commerce/items/InfoCost.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Model {
struct IShop;
}

namespace View {

/// Buys what the player has just run out of, without the way to the shop.
class ShopQuickBuyUIForm : public UIFW::BaseUIForm {
 public:
  /// Opens it for an offer of a shop.
  static void Offer(const std::shared_ptr<Model::IShop>& offer);

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void OnMsgShopBuyLimit(const std::string& message);
  void ShowLeft(std::int32_t count);
  void SendBuyLimit();
  void UpdateUI();
  void OnClickBuy();
  void OnMsgPropExchange(const std::string& message);

  std::shared_ptr<Model::IShop> shopItem;
  std::optional<std::int32_t> buyLimitNum;  // how many are left, once the server has said so

  Bound<InfoItem> infoItem;
  Bound<InfoCost> infoCost;
  Bound<AmountPicker> amount;
  Bound<Engine::Label> buylimitText;
  Bound<Engine::Button> buyBtn{this, &ShopQuickBuyUIForm::OnClickBuy};
};

}  // namespace View
