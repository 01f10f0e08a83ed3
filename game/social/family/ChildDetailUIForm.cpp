#include "game/social/family/ChildDetailUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

void ChildDetailUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
}

void ChildDetailUIForm::Opened() {
  HOTFIX(this);
  if (Global::BlackBoard::Instance().childDetail) UpdateUI();
}

void ChildDetailUIForm::UpdateUI() {
  HOTFIX(this);
  child = std::exchange(Global::BlackBoard::Instance().childDetail, nullptr);
  childImage->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, child->pic_1, false, &LoadAssetReportErrors);
  childRaceNameText->text = child->race_name;
  childDescriptionText->text = child->desc;
  childConditionText->text = child->unlock_show;
  const auto& talent = child->base_attribute;
  const auto kind = talent.empty() ? nullptr : Model::Row<Model::IAttribution>(talent[0]);
  childAttribute->text = (kind ? kind->name : std::string()) + ":";
  childAttributeText->text = std::to_string(talent.size() > 1 ? talent[1] : 0);
}

void ChildDetailUIForm::OnClickGoDate() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(
      this, Control::PrivilegeHelper::FindFunction(Global::SysDefine::CONST_FUNC_PARTNER));
}

}  // namespace View
