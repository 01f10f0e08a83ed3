#include "game/commerce/items/InfoItem.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

using UIFW::UIHelps;

void InfoItem::Wake() {
  HOTFIX(this);
  if (selectToggele) selectToggele->onChanged.Add({this, &InfoItem::ShowSelected});
}

void InfoItem::Load(std::shared_ptr<Model::ItemData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const Model::IItem& item = *data->staticData;
  if (icon) UIHelps::SetIcon(*icon, item.icon);
  if (itemNameText) itemNameText->text = item.name;
  if (itemFrame) UIHelps::SetIcon(*itemFrame, UIHelps::GetItemFrame(item.color));
  if (itemDescription) itemDescription->text = item.desc;
  UpdateUI();
}

void InfoItem::UpdateUI() {
  HOTFIX(this);
  const std::string first = Number(data->itemValue), second = Number(data->itemValue2);
  if (itemValueText) itemValueText->text = first;
  if (itemValueText2) itemValueText2->text = second;
  if (!itemValueCost) return;
  itemValueCost->text = first + "/" + second;
  itemValueCost->color = Control::CostHelper::GetColor(data->itemValue, data->itemValue2);
}

std::string InfoItem::Number(std::int64_t amount) const {
  HOTFIX_RETURN(std::string, this, amount);
  return data->isConversion ? Global::SysHelper::NumericalConversion(amount, Global::SysDefine::strUnits)
                            : std::to_string(amount);
}

void InfoItem::ShowSelected(bool on) {
  HOTFIX(this, on);
  if (selected) selected->SetActive(on);
}

void InfoItem::ShowSelected2(bool on) {
  HOTFIX(this, on);
  if (selected2) selected2->SetActive(on);
}

void InfoItem::SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group) {
  HOTFIX(this, group);
  if (selectToggele) selectToggele->group = group;
}

void InfoItem::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  sourceCallback = nullptr;
}

void InfoItem::OnClickSource() {
  HOTFIX(this);
  sourceCallback();
}

}  // namespace View
