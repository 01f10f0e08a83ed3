#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/shops/ShopItemData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// What a shop offers: the goods, their price, and how many are left to buy. What a tap does is the shop's
/// affair, also when nothing is left.
class InfoShopItem : public UIFW::InfoBase<Model::ShopItemData> {
 public:
  void Load(std::shared_ptr<Model::ShopItemData> record) override;
  /// Shows anew how many are left, and whether the player may buy them yet.
  void UpdateInfo();
  /// Some of the arena's goods are for those who have come far enough there.
  bool CheckUnLock() const;
  std::string GetLockText() const;
  /// For a row that is about to show something else.
  void ResetInfo();

  Engine::Delegate<void()> clickBuyCallBack;

 private:
  void OnClickBuy();

  Bound<InfoItem> award{"AwardRoot?"}, cost{"CostRoot?"};
  Bound<Engine::Label> buyLimitText{Optional}, lockText{Optional};
  Bound<> lockRoot{Optional};
  Bound<Engine::Button> buyBtn{this, &InfoShopItem::OnClickBuy, Optional};
};

}  // namespace View
