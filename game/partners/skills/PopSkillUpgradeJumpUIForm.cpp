#include "game/partners/skills/PopSkillUpgradeJumpUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using UIFW::UIHelps;

void PopSkillUpgradeJumpUIForm::ShowSkill(const std::shared_ptr<Model::ISkill>& skill) {
  HOTFIX(skill);
  if (!skill) return;
  auto& forms = UIFW::UIManager::GetInstance();
  forms.ShowUIForm_(SysDefine::UI_PRE_POP_SKILL_UPGRADE_JUMP_UIFORM);
  const auto form = forms.GetForm<PopSkillUpgradeJumpUIForm>(SysDefine::UI_PRE_POP_SKILL_UPGRADE_JUMP_UIFORM);
  if (form) form->AssiPage(skill);
}

void PopSkillUpgradeJumpUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
}

void PopSkillUpgradeJumpUIForm::AssiPage(const std::shared_ptr<Model::ISkill>& skill) {
  HOTFIX(this, skill);
  SysDefine::currSkillCardID = skill->group;
  card = Model::Row<Model::ICard>(skill->group);
  skillName->text = skill->name;
  cardName->text = card ? std::string(SysHelper::GetLanguage()->language1427) + "：" + card->name : "";
  description->text = skill->desc;
  UIHelps::SetIcon(*skillIcon, skill->skill_icon);
}

/// The list of partners leads on to the partner's page, and that to where he learns.
void PopSkillUpgradeJumpUIForm::OnClickJump() {
  HOTFIX(this);
  const auto& owned = Model::Player().OwnedCards();
  if (!card || std::ranges::count(owned, card->id, &Model::CardShopJob::cardId) == 0)
    return SysHelper::Tips(SysHelper::GetLanguage()->language1035);
  const auto partners = Model::Config().NamedRow<Model::IFunction>(SysDefine::CONST_FUNC_PARTNER);
  if (!partners) return;
  UIHelps::GotoTargetUIForm(this, partners);
  SysDefine::isAutoSwitchRoleUIForm = SysDefine::isAutoSwitchCulture =
      UIHelps::CheckOpenUIForm(SysDefine::UI_PREFABS_PARTNER_UIFORM);
}

}  // namespace View
