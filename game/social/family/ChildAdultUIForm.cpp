#include "game/social/family/ChildAdultUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/IChildResult.hpp"
#include "game/social/family/ChildData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;

void ChildAdultUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void ChildAdultUIForm::Opened() {
  HOTFIX(this);
  if (Global::BlackBoard::Instance().adultChild) UpdateUI();
  ShowChildAdultDescription(true);
}

void ChildAdultUIForm::UpdateUI() {
  HOTFIX(this);
  adultChild = std::exchange(Global::BlackBoard::Instance().adultChild, nullptr);
  const Model::IChild& child = *adultChild->staticData;
  if (const auto& quality = adultChild->quality) {
    childQualityNameText->text = quality->name;
    childQualityNameText->outlineColor = UIFW::UIHelps::HexToColor(quality->ui);
  }
  childImage->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, child.pic_2, false, &LoadAssetReportErrors);
  childNameText->text = adultChild->name;
  childParentNameText->text = adultChild->parent ? adultChild->parent->name : std::string();
  if (const auto& result = adultChild->adultResult) {
    childAdultDescriptionText->text = result->desc;
    childJobNameText->text = result->job;
    goMarryBtn->GetNode().SetActive(result->marry != 0);  // some never look for anybody
  }
  const auto kind =
      child.base_attribute.empty() ? nullptr : Model::Row<Model::IAttribution>(child.base_attribute[0]);
  if (kind) childAttributeNameText->text = kind->name;
  childAttributeText->text = std::to_string(adultChild->attribute);
}

void ChildAdultUIForm::ShowChildAdultDescription(bool isOn) {
  HOTFIX(this, isOn);
  continueBtn->GetNode().SetActive(isOn);
  childAdultDescriptionRoot->SetActive(isOn);
  childAdultDetail->SetActive(!isOn);
}

void ChildAdultUIForm::OnClickContinue() {
  HOTFIX(this);
  ShowChildAdultDescription(false);
}

void ChildAdultUIForm::OnClickDescription() {
  HOTFIX(this);
  ShowChildAdultDescription(true);
}

void ChildAdultUIForm::OnClickConfirm() {
  HOTFIX(this);
  SendMessage(SysDefine::MSG_EXIT_CHILD_ADULT_FORM);
  CloseUIForm();
}

void ChildAdultUIForm::OnClickGoMarry() {
  HOTFIX(this);
  // The hearth leads there, unless the player has left it meanwhile.
  if (!UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_CHILD_RAISE_UIFORM))
    OpenUIForm(SysDefine::UI_PREFABS_CHILD_MARRIAGE_UIFORM);
  SendMessage(SysDefine::MSG_GO_MARRY);
  CloseUIForm();
}

}  // namespace View
