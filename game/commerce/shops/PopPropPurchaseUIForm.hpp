#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/items/AmountPicker.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Image;
}
namespace Model {
struct IItem;
struct IShop;
}  // namespace Model

namespace View {

/// Sells as many of one item as the player wants: SysDefine's `propExchangeId`, by the offer that the item
/// names.
class PopPropPurchaseUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void ShowOwned();
  void ShowPrice(std::int64_t count);
  void OnClickPurchase();
  void OnMsgPropExchange(const std::string& message);

  std::shared_ptr<Model::IItem> targetItem;
  std::shared_ptr<Model::IShop> shop;

  Bound<Engine::Image> purchase_item, img_icon, img_consumIcon;
  Bound<Engine::Label> tex_name, tex_haveNum, tex_consumNum;
  Bound<AmountPicker> amount;
  Bound<Engine::Button> btn_purchase{this, &PopPropPurchaseUIForm::OnClickPurchase};
};

}  // namespace View
