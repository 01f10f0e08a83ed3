/*
 * Describes the selected item, lists the features that yield it and leads to one of them. Opened
 * reads the selected id and chooses the target once; the button uses that choice later. The
 * helpers read the item without a check, so they may run only after Opened has found it. The
 * shortage comes from CostHelper, and is used up by the showing.
 */
#include "game/commerce/popups/PopGetPathUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using UIFW::UIHelps;

void PopGetPathUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Lucency, Mode::ReverseChange);
}

void PopGetPathUIForm::Opened() {
  HOTFIX(this);
  item = Model::Row<Model::IItem>(SysDefine::currSelectStuffID);
  if (!item) return;
  jump_func = FindWay();
  UIHelps::SetIcon(*imgFrame, UIHelps::GetItemFrame(item->color));
  UIHelps::SetIcon(*_Img_stufflIcon, item->icon);
  _Tex_stuffTitle->text = item->name;
  _Tex_stuffDesc->text = item->desc;
  _Tex_GetPathDesc->text = SysHelper::GetLanguage()->language1002 + "：" + GetSources();
  // An item without a usable source row gets no button.
  _Btn_GetPath->GetNode().SetActive(jump_func != nullptr);
  // Reset to zero, so the next item isn't shown with this one's shortage.
  ShowLack(std::exchange(Control::CostHelper::missing, 0));
}

/// The first source that the player may use already; while there is none, the first.
std::shared_ptr<Model::IFunction> PopGetPathUIForm::FindWay() const {
  HOTFIX_RETURN(std::shared_ptr<Model::IFunction>, this);
  // For a player at level 10, sources with limits 20 and 5 give the second; with 20 and 30,
  // neither fits and the first is returned, although its level isn't reached.
  for (const auto id : item->souce)
    if (auto source = Model::Row<Model::IFunction>(id); source && Model::Player().Level >= source->lvl_limit)
      return source;
  return item->souce.empty() ? nullptr : Model::Row<Model::IFunction>(item->souce.front());
}

void PopGetPathUIForm::ShowLack(std::int64_t missing) {
  HOTFIX(this, missing);
  const auto texts = SysHelper::GetLanguage();
  const auto number = [](std::int64_t count) {
    return SysHelper::NumericalConversion(count, SysDefine::strUnits);
  };
  // With 5 missing, the text names the item and the 5; with 0, it tells how many the player has.
  tex_lack->text = missing > 0
                       ? Engine::Format(texts->language1026, item->name, number(missing))
                       : Engine::Format(texts->language1029, number(SysHelper::GetAppointPropNum(item->id)));
  tex_lack->color = Control::CostHelper::GetColor(0, missing);
}

std::string PopGetPathUIForm::GetSources() const {
  HOTFIX_RETURN(std::string, this);
  std::string sources;
  for (const auto id : item->souce) {
    const auto source = Model::Row<Model::IFunction>(id);
    // Features that share a description are named once, and ids without a row are left out.
    if (!source || sources.find(source->desc) != sources.npos) continue;
    // The separator goes before each name but the first, so none is left at the end.
    sources += (sources.empty() ? "" : "、") + source->desc;
  }
  return sources;
}

void PopGetPathUIForm::OnClickGetPath() {
  HOTFIX(this);
  UIHelps::GotoTargetUIForm(this, jump_func);
}

}  // namespace View
