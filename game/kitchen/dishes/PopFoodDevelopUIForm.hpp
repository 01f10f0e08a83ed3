#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/kitchen/dishes/InfoItemFood.hpp"
#include "game/model/FoodState.hpp"
#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Model {
struct IFood;
}
namespace Network {
struct C2S_DevelopFood;
struct S2C_DevelopFood;
}  // namespace Network

namespace View {

/// A dish is learnt, or cooked better from now on. Some dishes have a recipe that the player must find first.
class PopFoodDevelopUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  using Cost = std::vector<std::vector<std::int32_t>>;
  using Counts = Model::IdMap<std::int32_t>;

  // What is shown.
  void UpdateUI();
  void ShowUnlock();
  void ShowWorth();
  void UpdateCostUI();
  void OnMsgMainItemRefresh();
  void OnKitchenNews(const std::string& key);
  /// Empty at the top level.
  static Cost StepCost(const Model::IFood& food, std::int32_t level);
  Cost StepCost() const;
  bool HasSecretRecipe() const;

  // Paying.
  void RequestUpgrade();
  void OnClickUpgradeFood();
  void SendDevelopFood(const Counts& lacks, const std::vector<std::int32_t>& picks);
  void ShowReplaceDevelopConfirmPanel();
  void OnClickConfirm();
  void OnClickCancel();
  void ShowFoodUpgradeItemPath();

  // The recipe: PopFoodDevelopUIFormRecipe.cpp.
  void AddMaterials();
  void ShowFoodMatPanel();
  void HideFoodMatPanel();
  void OnClickFoodMat(InfoItem& cell);
  void ShowPick(std::size_t slot);
  /// The large button is pale until the recipe is complete: then the other one is to be tapped.
  void ShowWhetherComplete();
  /// The slot of each material that is picked.
  Counts GetSelectedFoodMatMap() const;
  /// Where a material goes: to its own place if that is known, else to one that isn't.
  std::int32_t FindFoodMatCostShowIndex(std::int32_t material) const;

  // Replies, which count whatever is shown by then: PopFoodDevelopUIFormReplies.cpp.
  void OnMsgDevelopFood(const std::string& message);
  void Reveal(const Network::C2S_DevelopFood& request, const Network::S2C_DevelopFood& reply);
  void TakeStep(const Network::C2S_DevelopFood& request);
  void TakePayment(const Cost& cost, const Network::C2S_DevelopFood& request);

  UIFW::RowList<InfoItemFood> costInfoList{itemModule, costRoot},
      foodMatCostInfoList{foodMatCostModule, foodMatCostRoot};
  UIFW::RowList<InfoItem> foodMaterialInfoList{foodMatModule, foodMatRoot};
  Counts upgradeLackItem;  // while the player is asked whether something else may be taken

  Bound<Engine::Label> tex_Title{"Tex_Title"}, foodNameText, foodLevelText, unlockText,
      tex_BtnInfo{"Btn_Confirm/Tex_BtnInfo"}, tex_foodDesc{"Tex_foodDesc"}, tex_Edible{"Tex_Edible"},
      tex_Sell{"Tex_Sell"}, nextSellText, replaceContent{"DevelopReplaceConfirmPanel/Content"},
      matTitleName{"FoodMatPanel/TitleName"};
  Bound<Engine::Image> imgFrame, img_foodIcon{"Img_foodIcon"}, img_SellIcon{"Img_SellIcon"};
  Bound<> imgMask, itemModule, foodMatModule, foodMatCostModule, foodMatRoot, foodMatCostRoot,
      costHeading{"Consume_bg"}, costRoot{"Empty_DetailContents"}, foodMatPanel, noMaterials,
      developReplaceConfirmPanel;
  Bound<Engine::Button> btn_Confirm{this, &PopFoodDevelopUIForm::RequestUpgrade, "Btn_Confirm"};
  Bound<Engine::Button> blackMask{this, &PopFoodDevelopUIForm::OnClickExit},
      maxBtn{this, &PopFoodDevelopUIForm::OnClickExit};
  Bound<Engine::Button> showFoodMatBtn{this, &PopFoodDevelopUIForm::ShowFoodMatPanel};
  Bound<Engine::Button> matExitBtn{this, &PopFoodDevelopUIForm::HideFoodMatPanel, "FoodMatPanel/ExitBtn"};
  Bound<Engine::Button> matConfirmBtn{this, &PopFoodDevelopUIForm::HideFoodMatPanel,
                                      "FoodMatPanel/ConfirmBtn"};
  Bound<Engine::Button> replaceConfirmBtn{this, &PopFoodDevelopUIForm::OnClickConfirm,
                                          "DevelopReplaceConfirmPanel/ConfirmBtn"};
  Bound<Engine::Button> replaceCancelBtn{this, &PopFoodDevelopUIForm::OnClickCancel,
                                         "DevelopReplaceConfirmPanel/CancelBtn"};
  Bound<Engine::Button> replaceExitBtn{this, &PopFoodDevelopUIForm::OnClickCancel,
                                       "DevelopReplaceConfirmPanel/ExitBtn"};
};

}  // namespace View
