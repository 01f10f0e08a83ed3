#include "game/commerce/items/InfoCost.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

void InfoCost::Show(std::int32_t itemId, std::int64_t needed) {
  HOTFIX(this, itemId, needed);
  auto item = Model::Row<Model::IItem>(itemId);
  GetNode().SetActive(item != nullptr);
  if (!item) return;
  Load(std::make_shared<Model::ItemData>(
      Model::ItemData{.staticData = std::move(item), .itemValue2 = needed}));
  sourceCallback = [itemId] { UIFW::UIHelps::GotoGetStuffPathUIForm(nullptr, itemId); };
}

void InfoCost::Update() {
  HOTFIX(this);
  if (data && data->itemValue != Global::SysHelper::GetAppointPropNum(data->staticData->id)) UpdateUI();
}

void InfoCost::UpdateUI() {
  HOTFIX(this);
  if (!data) return;
  data->itemValue = Global::SysHelper::GetAppointPropNum(data->staticData->id);
  InfoItem::UpdateUI();
}

}  // namespace View
