#pragma once
#include "game/commerce/items/AmountPicker.hpp"
#include "game/commerce/items/InfoCost.hpp"
#include "game/commerce/shops/ShopItemData.hpp"
#include "game/ui/UIComponent.hpp"

namespace View {

/// Lies over a shop and asks how many the player wants, among as many as can be paid.
class BuyPanel : public UIFW::UIComponent {
 public:
  void Open(std::shared_ptr<Model::ShopItemData> wanted);
  void Close();

  /// Buys so many of the offer. It isn't called for none.
  Engine::Delegate<void(const Model::ShopItemData& offer, std::int32_t count)> buy;

 protected:
  void Wake() override;

 private:
  void ShowCount(std::int64_t count);
  void OnClickConfirm();

  std::shared_ptr<Model::ShopItemData> offer;
  Bound<InfoItem> infoItem;
  Bound<Engine::Label> userValue, buyCount;
  Bound<InfoCost> costItem;
  Bound<AmountPicker> amount;
  Bound<Engine::Button> exitBtn{this, &BuyPanel::Close}, confirmBtn{this, &BuyPanel::OnClickConfirm};
};

}  // namespace View
