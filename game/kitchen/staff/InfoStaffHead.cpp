#include "game/kitchen/staff/InfoStaffHead.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/Debugger.hpp"

namespace View {

using UIFW::UIHelps;

void InfoStaffHead::Load(std::shared_ptr<Model::ICard> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  img_post_null->SetActive(!data);
  frame->GetNode().SetActive(data != nullptr);
  img_head_icon->GetNode().SetActive(data != nullptr);
  if (!data) return;
  if (data->color < 1 || data->color > 5)
    return Global::Debugger::LogError("未定义当前品质：" + std::to_string(data->color));
  UIHelps::SetIcon(*frame, UIHelps::GetIconCardFrame(data->color));
  UIHelps::SetIcon(*img_head_icon, data->icon);
}

void InfoStaffHead::OnClick() {
  HOTFIX(this);
  onSelect(*this);
}

}  // namespace View
