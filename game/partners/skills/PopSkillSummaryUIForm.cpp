#include "game/partners/skills/PopSkillSummaryUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/skills/BattleSkills.hpp"

namespace View {

using Control::BattleSkills;
using Global::SysDefine;
using Network::S2C_LineupAttributes;
using Network::S2C_SkillSummary;

void PopSkillSummaryUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  sectTipsText->text = Control::PrivilegeHelper::Describe(SysDefine::CONST_FUNC_SKILL_SUM);
  const auto texts = Global::SysHelper::GetLanguage();
  coverageName->text = texts->language1446 + ":";
  activeCaption->text = texts->language1447 + ":";
  for (const auto& part : {&notActive->GetNode(), campGround.Get(), &activeName->GetNode()})
    part->SetActive(false);
}

void PopSkillSummaryUIForm::Shown() {
  HOTFIX(this);
  BattleSkills::HearSummary(whileShown, {this, &PopSkillSummaryUIForm::OnMsgSkillSummary});
  BattleSkills::HearLineup(whileShown, {this, &PopSkillSummaryUIForm::OnMsgLineupAttributes});
  whileShown.Hear(Global::SysDefine::MSG_CAUGHT_UP, [](const auto&...) { BattleSkills::AskForSummary(); });
}

void PopSkillSummaryUIForm::Opened() {
  HOTFIX(this);
  sectTips->SetActive(false);
  if (BattleSkills::IsDungeon()) lisItemBar.Clear();
  skillSummary = nullptr;
  BattleSkills::AskForSummary();
}

void PopSkillSummaryUIForm::Hidden() {
  HOTFIX(this);
  tips.Kill();
  lisItemBar.LeavePicture();
  if (BattleSkills::IsDungeon()) lisItemBar.Clear();  // another party's
}

void PopSkillSummaryUIForm::OnMsgSkillSummary(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<S2C_SkillSummary>(message);
  if (!Network::Succeeded(reply)) return;
  skillSummary = reply;
  BattleSkills::AskForLineup();
}

void PopSkillSummaryUIForm::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(this, message);
  const auto lineup = Network::Read<S2C_LineupAttributes>(message);
  if (lineup && skillSummary) SkillAttributeAssi(*lineup);  // others ask for it, too
}

/// The camps' numbers aren't those by which the order of skills knows them.
void PopSkillSummaryUIForm::SkillAttributeAssi(const S2C_LineupAttributes& lineup) {
  HOTFIX(this, lineup);
  constexpr std::int32_t warriors = 1, wise = 2, kings = 3;
  const struct {
    std::int32_t camp, rate, points;
  } camps[] = {{warriors, skillSummary->SwordsmanRate, lineup.Warrior},
               {kings, skillSummary->KingRate, lineup.King},
               {wise, skillSummary->SageRate, lineup.Wisdom}};
  lisItemBar.Clear();
  for (const auto& [camp, rate, points] : camps) {
    const auto row = Model::Row<Model::ICamp_affect>(camp);
    if (!row) continue;
    auto& bar = lisItemBar.Add();
    bar.Load(row);
    bar.Show(rate, points);
  }
  const auto coverage = skillSummary->SkillCoverage;
  UIFW::UIHelps::RectTransformSetUp(*coverageFill->GetRect(), coverageBar->GetRect()->Width(), coverage, 100,
                                    false);
  coverageText->text = std::to_string(coverage) + "%";
  ShowActiveCamp();
}

void PopSkillSummaryUIForm::ShowActiveCamp() {
  HOTFIX(this);
  const auto id = skillSummary->CampID;
  const auto camp = id == 0 ? nullptr : Model::Row<Model::ICamp_affect>(id);
  notActive->GetNode().SetActive(!camp);
  campGround->SetActive(camp != nullptr);
  activeName->GetNode().SetActive(camp != nullptr);
  if (!camp) return;
  UIFW::UIHelps::SetIcon(*activeIcon, camp->icon);
  activeName->text = camp->name;
}

void PopSkillSummaryUIForm::SwithDisplaySectTips() {
  HOTFIX(this);
  tips.Kill();
  sectTips->SetActive(!sectTips->IsActiveSelf());
  if (sectTips->IsActiveSelf())
    tips = Engine::Tween(*this).Wait(3).Then([this] { sectTips->SetActive(false); });
}

void PopSkillSummaryUIForm::SkillEditor() {
  HOTFIX(this);
  if (!skillSummary) return;
  CloseUIForm();
  auto& rates = Global::BlackBoard::Instance().skillSummaryMap;  // by the skills' type
  rates.clear();
  rates[1] = skillSummary->SwordsmanRate;
  rates[2] = skillSummary->SageRate;
  rates[3] = skillSummary->KingRate;
  OpenUIForm(SysDefine::UI_PRE_POP_SKILL_EDITOR_UIFORM);
}

}  // namespace View
