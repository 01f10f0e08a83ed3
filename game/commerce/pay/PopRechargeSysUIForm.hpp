/*
 * Declares a page that builds its price rows when it opens or a purchase message comes, and drops
 * them when it hides.
 */
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/commerce/pay/InfoRecharge.hpp"
#include "game/commerce/pay/PayPage.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IItem;
}

namespace View {

/// What diamonds cost.
class PopRechargeSysUIForm : public PayPage {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void UpdateUI() override;

 private:
  void IniPage(const std::string& key);
  void OnMsgFirstPay(const std::string& key, const std::string& message);
  void CoinAssi();
  std::string RechargeIcon(std::int32_t index) const;
  void CarrierPopup(const Model::IPay& pay);

  // Set in Wake; null when the configuration names no product.
  std::shared_ptr<Model::IItem> diamonItem;  // what is for sale

  Bound<Engine::Button> exit_bg{this, &PopRechargeSysUIForm::OnClickExit};
  Bound<Engine::Image> img_coinIcon;
  Bound<Engine::Label> tex_coinNum;
  Bound<> rechargeModule, empty_DetailContents;
  // Takes the two bindings above as its row template and its parent, so it must be declared after
  // them.
  UIFW::RowList<InfoRecharge> _lisIniRecharges{rechargeModule, empty_DetailContents};
};

}  // namespace View
