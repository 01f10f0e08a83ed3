#include "game/social/family/ChildGainUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/social/family/ChildData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;

void ChildGainUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  childParentText->text = Global::SysHelper::GetLanguage()->language1808 + ":";
}

void ChildGainUIForm::Opened() {
  HOTFIX(this);
  if (BlackBoard::Instance().dateChild) UpdateUI();
}

void ChildGainUIForm::UpdateUI() {
  HOTFIX(this);
  auto& board = BlackBoard::Instance();
  childData = std::exchange(board.dateChild, nullptr);
  if (const auto& quality = childData->quality) {
    childQualityText->text = quality->name;
    childQualityText->outlineColor = UIFW::UIHelps::HexToColor(quality->ui);
  }
  if (childData->staticData)
    childImage->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AssetBundleFW::AB_Define::AB_TEXTURES_CARD_ORI, childData->staticData->pic_1, false,
        &LoadAssetReportErrors);
  childParentNameText->text = Engine::Format(Global::SysHelper::GetLanguage()->language1802,
                                             childData->parent ? childData->parent->name : std::string());
  if (board.itemRewards) OpenUIForm("ItemGainUIForm");
}

void ChildGainUIForm::OnClickGoRaise() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_RAISE));
}

void ChildGainUIForm::OnClickExit() {
  HOTFIX(this);
  CloseUIForm();
  SendMessage(SysDefine::MSG_GAIN_CHILD_EXIT);
}

}  // namespace View
