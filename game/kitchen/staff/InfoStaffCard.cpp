#include "game/kitchen/staff/InfoStaffCard.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

namespace View {

using UIFW::UIHelps;

void InfoStaffCard::Load(std::shared_ptr<Model::ICard> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  UIHelps::SetIcon(*img_RoleBust, data->half_pic);
  UIHelps::ColorAssiForCard(*data, *img_RoleQualityColour);
  tex_RoleName->text = data->name;
}

void InfoStaffCard::SetUpSportState(std::optional<std::int32_t> workState) {
  HOTFIX(this, workState);
  roleState_bg->GetNode().SetActive(workState.has_value());
  if (!workState) return;
  UIHelps::SetCardStaffStateImage(*workState, *roleState_bg);
  UIHelps::SetCardStaffStateName(*workState, *tex_RoleStateInfo);
}

void InfoStaffCard::ShowSelected(bool on) {
  HOTFIX(this, on);
  isSelected = on;
  img_Selected->SetActive(on);
}

void InfoStaffCard::SetEffect(const std::string& text) {
  HOTFIX(this, text);
  tex_effectInfo->text = text;
}

void InfoStaffCard::OnClick() {
  HOTFIX(this);
  onSelect(*this);
}

}  // namespace View
