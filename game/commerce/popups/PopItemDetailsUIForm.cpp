/*
 * Shows one item that the caller hands over after opening the form. Nothing is filled in by the
 * opening itself, so the order matters: open first, then AssiItemDetails.
 */
#include "game/commerce/popups/PopItemDetailsUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysHelper;
using UIFW::UIHelps;

void PopItemDetailsUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void PopItemDetailsUIForm::AssiItemDetails(const std::shared_ptr<Model::IItem>& item) {
  HOTFIX(this, item);
  // Without an item the form keeps what it showed before.
  if (!item) return;
  Tex_PropName->text = item->name;
  UIHelps::SetIcon(*Img_PropIcon, item->icon);
  // The count is read at this moment and doesn't follow later changes.
  Tex_PropNum->text =
      SysHelper::GetLanguage()->language1023 + "：" + std::to_string(SysHelper::GetAppointPropNum(item->id));
  Tex_PropDesc->text = item->desc;
  UIHelps::ColorAssiForItem(*item, *PropIconQuality);
}

}  // namespace View
