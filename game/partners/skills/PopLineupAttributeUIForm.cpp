#include "game/partners/skills/PopLineupAttributeUIForm.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/skills/BattleSkills.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Model::ILanguage;
using Network::S2C_LineupAttributes;

namespace {

struct Shown {
  std::string ILanguage::*name;
  std::int32_t S2C_LineupAttributes::*value;
  bool isRate;  // told in hundredths of a percent
};
constexpr Shown details[] = {
    {&ILanguage::language1410, &S2C_LineupAttributes::Speed, false},
    {&ILanguage::language1411, &S2C_LineupAttributes::Hedge, false},
    {&ILanguage::language1412, &S2C_LineupAttributes::Defense, false},
    {&ILanguage::language1413, &S2C_LineupAttributes::CritRate, true},
    {&ILanguage::language1414, &S2C_LineupAttributes::CritDamage, true},
    {&ILanguage::language1415, &S2C_LineupAttributes::ReflexRate, true},
    {&ILanguage::language1416, &S2C_LineupAttributes::ReflexDamage, true},
    {&ILanguage::language1417, &S2C_LineupAttributes::RecoverDamage, true},
    {&ILanguage::language1418, &S2C_LineupAttributes::VamRate, true},
    {&ILanguage::language1419, &S2C_LineupAttributes::VamDamage, true},
    {&ILanguage::language1420, &S2C_LineupAttributes::HedgeIgnore, true},
    {&ILanguage::language1421, &S2C_LineupAttributes::DefenseIgnore, true},
    {&ILanguage::language1422, &S2C_LineupAttributes::ReflexIgnore, true},
    {&ILanguage::language1423, &S2C_LineupAttributes::AbuseDamage, false},
};

std::string Write(const Shown& detail, std::int32_t value) {
  return detail.isRate ? Engine::Format("{0}%", static_cast<float>(value) / 100) : std::to_string(value);
}

}  // namespace

void PopLineupAttributeUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  const auto texts = Global::SysHelper::GetLanguage();
  for (const auto& detail : details)
    UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(attributes.Add(), "Name")->text =
        (*texts).*detail.name + ":";
  constexpr std::int32_t warriors = 1, wise = 2, kings = 3;
  for (const auto& [icon, id] :
       {std::pair(warriorIcon, warriors), std::pair(wisdomIcon, wise), std::pair(kingIcon, kings)})
    if (const auto camp = Model::Row<Model::ICamp_affect>(id)) UIFW::UIHelps::SetIcon(*icon, camp->icon);
}

void PopLineupAttributeUIForm::Shown() {
  HOTFIX(this);
  Control::BattleSkills::HearLineup(whileShown, {this, &PopLineupAttributeUIForm::OnMsgLineupAttributes});
}

void PopLineupAttributeUIForm::Opened() {
  HOTFIX(this);
  Control::BattleSkills::AskForLineup();
}

void PopLineupAttributeUIForm::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<S2C_LineupAttributes>(message);
  if (!reply) return;
  fightPower->text = std::to_string(reply->FightPower);
  warrior->text = std::to_string(reply->Warrior);
  king->text = std::to_string(reply->King);
  wisdom->text = std::to_string(reply->Wisdom);
  std::size_t i = 0;
  for (const auto& detail : details)
    UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(*attributes.rows[i++], "Value")->text =
        Write(detail, (*reply).*detail.value);
}

}  // namespace View
