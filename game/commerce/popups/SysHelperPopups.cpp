#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/commerce/popups/ItemTipUIForm.hpp"
#include "game/commerce/popups/PopItemDetailsUIForm.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/ui/UIManager.hpp"

namespace Global {

void SysHelper::GainItemTip(const std::shared_ptr<Model::IItem>& item, std::int64_t amount) {
  HOTFIX(item, amount);
  auto& tips = SysDefine::itemTipUIForm;
  if (!tips) {
    tips = AddTip<View::ItemTipUIForm>("ItemTipUIForm.prefab");
    const auto belowPopUps = Engine::Scene::Current().FindTag("_tagGains");
    if (tips && belowPopUps) tips->GetNode().SetParent(belowPopUps.Get());
  }
  if (tips && item) tips->Tip(std::make_shared<Model::ItemData>(item, amount));
}

void SysHelper::ItemDetailsShow(const std::shared_ptr<Model::IItem>& item) {
  HOTFIX(item);
  auto& forms = UIFW::UIManager::GetInstance();
  forms.ShowUIForm_(SysDefine::UI_PRE_ITEM_DETAILS_UIFORM);
  if (const auto form = forms.GetForm<View::PopItemDetailsUIForm>(SysDefine::UI_PRE_ITEM_DETAILS_UIFORM))
    form->AssiItemDetails(item);
}

}  // namespace Global
