#include "game/kitchen/dishes/FoodPopSouceUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;

void FoodPopSouceUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void FoodPopSouceUIForm::Opened() {
  HOTFIX(this);
  const auto& item = SysDefine::currentSelectPackageItem;
  if (!item) return;
  UIFW::UIHelps::SetIcon(*img_MaterialIcon, item->icon);
  tex_MaterialName->text = item->name;
  tex_MaterialInfo->text = item->desc;
  source = item->souce.empty() ? nullptr : Model::Row<Model::IFunction>(item->souce.front());
  btn_GoUIForm->GetNode().SetActive(source != nullptr);
  if (source) tex_btnInfo->text = "获取：" + source->name;
}

void FoodPopSouceUIForm::OnClickGo() {
  HOTFIX(this);
  CloseUIForm();
  CloseUIForm(SysDefine::UI_PREFABS_FOOD_UIFORM);
  if (source) OpenUIForm(source->jump_to);
}

void FoodPopSouceUIForm::CloseCurrentUIForm() {
  HOTFIX(this);
  CloseUIForm();
}

}  // namespace View
