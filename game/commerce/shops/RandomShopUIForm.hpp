#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/shops/RandomShopData.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The travelling merchant's wagon: one pack at a time, and what part of its price she asks today. She can be
/// talked into another part, for a price that doubles.
class RandomShopUIForm : public UIFW::BaseUIForm {
 public:
  /// The part of a full price that `discount` percent are.
  static std::int64_t Discounted(std::int32_t discount, std::int64_t price);

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnMsgRandomShopInfo(const std::string& message);
  void UpdateUI();
  void UpdateRefreshCount();
  void UpdateDiscount();
  void UpdateBuyState();
  bool ShowTime();
  std::int64_t Price() const;
  std::int64_t RefreshPrice() const;

  void OnClickRefresh();
  void OnClickConfirmRefresh();
  void HideConfirm();
  void Refresh(bool isSkip);
  void OnMsgRefresh(const std::string& message);

  void OnClickBuy();
  void OnMsgBuy(const std::string& message);

  std::shared_ptr<Model::RandomShopData> shopData;
  std::int32_t refreshTime = 0;  // seconds of a period
  std::int32_t refreshDiscountCountMax = 0, refreshDiscountCount = 0;
  std::int32_t lastRefreshTime = 0;
  std::int32_t buyCount = 0;  // how many are left
  bool isSkip = false;        // the player doesn't want to be asked any more
  std::shared_ptr<Model::ItemData> refreshDiscountCostData;

  Bound<> offer, itemModule, itemRoot;
  UIFW::RowList<InfoItem> infoItems{itemModule, itemRoot};
  Bound<InfoItem> costRoot, refreshCost;
  Bound<> discountRoot, discountIcon, discountFreeIcon, cantBuyRoot, refreshConfirmPanel;
  Bound<Engine::Label> discountCostValue, discountText, refreshDiscountCountText, refreshTimeText, oddsText;
  Bound<Engine::Toggle> skipToggle;
  Bound<Engine::Button> blackMaskBtn{this, &RandomShopUIForm::OnClickExit};
  Bound<Engine::Button> refreshDiscountBtn{this, &RandomShopUIForm::OnClickRefresh};
  Bound<Engine::Button> buyBtn{this, &RandomShopUIForm::OnClickBuy};
  Bound<Engine::Button> cancelBtn{this, &RandomShopUIForm::HideConfirm};
  Bound<Engine::Button> confirmBtn{this, &RandomShopUIForm::OnClickConfirmRefresh};
};

}  // namespace View
