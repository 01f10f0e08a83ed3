#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/kitchen/dishes/ItemFoodData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// What a dish takes: an item and how many of it, or a place in a recipe that is still to be found.
class InfoItemFood : public UIFW::InfoBase<Model::ItemFoodData> {
 public:
  void Load(std::shared_ptr<Model::ItemFoodData> record) override;
  void UpdateUI();

 private:
  Bound<InfoItem> baseInfo, selectInfo;
  Bound<> lockRoot{Optional}, blackRoot{Optional};
};

}  // namespace View
