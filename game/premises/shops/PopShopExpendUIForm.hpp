#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/premises/shops/InfoShop.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IFunction;
struct IItem;
struct IRole_grow;
struct ShopInfoData;
}  // namespace Model

namespace View {

/// The chain: which restaurants there are, what raising one costs, and opening another.
class PopShopExpendUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  using Price = std::vector<std::vector<std::int32_t>>;

  // What is shown: PopShopExpendUIForm.cpp.
  void OnMsgCaughtUp();
  void OnMsgJumpUIForm();
  void UpdateUI();
  void ShowDropsLeft();
  void OnSelect(InfoShop& row);
  /// What the next step of the selected restaurant costs; nothing for one that has reached the last level.
  Price NextPrice() const;
  void ShowPrice(const Price& price);
  bool IsAtTop() const;
  void OnClickUpgrade();
  void OnClickConfirm();
  void OnClickCancel();
  void OnClickTips();
  void OnClickTipsPanel();

  // What the server says: PopShopExpendUIFormReplies.cpp.
  void OnMsgRestrUpgrade(const std::string& message);
  void OnMsgShopUpgrade(const std::string& message);
  void OnMsgShopExpend(const std::string& message);
  /// The restaurant's data at its new level.
  void Raise(std::int32_t shopId, std::int32_t level);
  void FinishUpgrade();
  void FetchFurniture();
  void OnMsgUpdateFurniture();
  void OnMsgGainFurnitureInfoFail();
  /// Where to get what is missing for a price.
  void OpenShop(std::int32_t shopId, std::int32_t chainsId);
  void AddFurniturePlaces(std::int32_t shopId, const Model::IRole_grow& growth);
  static void AddFirstDish(std::int32_t shopId);

  std::shared_ptr<Model::IFunction> funcExtendShop;
  std::shared_ptr<Model::IItem> storeExp;
  UIFW::RowList<InfoShop> _lisIniShops{extendShopModule, root};
  Engine::Ref<InfoShop> _lastSelectShop;
  std::int32_t topLevel = 0;
  bool isTask = false;             // a task has led here: its level is that of the first restaurant
  bool isSendingFurnInfo = false;  // after an upgrade: the furniture of its new places is on its way
  UIFW::Listeners furnitureListeners;

  Bound<> extendShopModule, root, confirmPanel, tipsPanel, atTop;
  Bound<Engine::Image> storeIcon;
  Bound<Engine::Label> storeName, storeCount, expCountText, upgradeText{"UpgradeBtn/Text"}, confirmTitle,
      confirmText{"ConfirmBtn/Text"}, tipsTitle1, tipsText1, tipsTitle2, tipsText2;
  Bound<> priceBox1, priceBox2, confirmPriceBox1, confirmPriceBox2;
  Bound<Engine::Button> upgradeBtn{this, &PopShopExpendUIForm::OnClickUpgrade};
  Bound<Engine::Button> confirmBtn{this, &PopShopExpendUIForm::OnClickConfirm};
  Bound<Engine::Button> cancelBtn{this, &PopShopExpendUIForm::OnClickCancel};
  Bound<Engine::Button> tipsBtn{this, &PopShopExpendUIForm::OnClickTips};
  Bound<Engine::Button> tipsCover{this, &PopShopExpendUIForm::OnClickTipsPanel};
};

}  // namespace View
