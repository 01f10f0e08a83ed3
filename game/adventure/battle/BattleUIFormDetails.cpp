// All values of a side, which a tap on it shows.
#include <array>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/adventure/battle/BattleUIForm.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"

namespace View {

using Detail = Model::BattleRoleAttributeDetail;

void BattleUIForm::LoadDetails() {
  HOTFIX(this);
  if (battleData->banCatAttrDetail) return;
  for (const auto& [id, role] : battleData->attributeMap) {
    if (role.enemyType == Model::EnemyType::Player) {
      Network::Requests::Tell(Network::C2S_LineupAttributes{id}, this);
      continue;
    }
    const auto row = Model::Row<Model::IMonster>(id);
    if (!row) continue;
    battleData->attributeDetailMap[id] = {.combat = role.combat,
                                          .warrior = row->warrior,
                                          .king = row->king,
                                          .wisdom = row->wisdom,
                                          .speed = row->speed,
                                          .hedge = row->hedge,
                                          .defense = row->defense,
                                          .critRate = row->crit_rate,
                                          .critDamage = row->crit_damage,
                                          .reflexRate = row->reflex_rate,
                                          .reflexDamage = row->reflex_damage,
                                          .recoverDamage = row->recover_damage,
                                          .vamRate = row->vam_rate,
                                          .vamDamage = row->vam_damage,
                                          .hedgeIgnore = row->hedge_ignore,
                                          .defenseIgnore = row->defense_ignore,
                                          .reflexIgnore = row->reflex_ignore,
                                          .abuseDamage = row->abuse_damage};
  }
}

void BattleUIForm::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_LineupAttributes>(message);
  if (!reply || !battleData || battleData->attributeDetailMap.contains(reply->Pid)) return;
  battleData->attributeDetailMap[reply->Pid] = {.combat = reply->FightPower,
                                                .warrior = reply->Warrior,
                                                .king = reply->King,
                                                .wisdom = reply->Wisdom,
                                                .speed = reply->Speed,
                                                .hedge = reply->Hedge,
                                                .defense = reply->Defense,
                                                .critRate = reply->CritRate,
                                                .critDamage = reply->CritDamage,
                                                .reflexRate = reply->ReflexRate,
                                                .reflexDamage = reply->ReflexDamage,
                                                .recoverDamage = reply->RecoverDamage,
                                                .vamRate = reply->VamRate,
                                                .vamDamage = reply->VamDamage,
                                                .hedgeIgnore = reply->HedgeIgnore,
                                                .defenseIgnore = reply->DefenseIgnore,
                                                .reflexIgnore = reply->ReflexIgnore,
                                                .abuseDamage = reply->AbuseDamage};
}

void BattleUIForm::OnClickSect(const Side& side) {
  HOTFIX(this, side);
  if (!battleData || !side.role || battleData->banCatAttrDetail) return;
  const auto* detail = battleData->attributeDetailMap.Find(side.role->enemyId);
  if (!detail) return;
  if (!side.isLeft) Global::Debugger::Log("显示对手属性。。。。。");
  if (!userAttribute->IsActiveSelf()) WriteDetails(*detail);
  userAttribute->SetActive(!userAttribute->IsActiveSelf());
}

void BattleUIForm::WriteDetails(const Detail& detail) {
  HOTFIX(this, detail);
  struct Line {
    const char* node;
    std::string Model::ILanguage::*label;
    std::int32_t value;
    bool isRate = false;
  };
  using Texts = Model::ILanguage;
  const auto& texts = *Global::SysHelper::GetLanguage();
  for (const auto& line : std::array<Line, 18>{{
           {"Tex_fightPower", &Texts::language1406, detail.combat},
           {"Tex_warrior", &Texts::language1407, detail.warrior},
           {"Tex_king", &Texts::language1408, detail.king},
           {"Tex_wisdom", &Texts::language1409, detail.wisdom},
           {"Tex_speed", &Texts::language1410, detail.speed},
           {"Tex_hedge", &Texts::language1411, detail.hedge},
           {"Tex_defense", &Texts::language1412, detail.defense},
           {"Tex_critRate", &Texts::language1413, detail.critRate, true},
           {"Tex_critDamage", &Texts::language1414, detail.critDamage, true},
           {"Tex_reflexRate", &Texts::language1415, detail.reflexRate, true},
           {"Tex_ReflexDamage", &Texts::language1416, detail.reflexDamage, true},
           {"Tex_recover_damage", &Texts::language1417, detail.recoverDamage, true},
           {"Tex_Vam_rate", &Texts::language1418, detail.vamRate, true},
           {"Tex_vam_damage", &Texts::language1419, detail.vamDamage, true},
           {"Tex_hedge_ignore", &Texts::language1420, detail.hedgeIgnore, true},
           {"Tex_defense_ignore", &Texts::language1421, detail.defenseIgnore, true},
           {"Tex_reflex_ignore", &Texts::language1422, detail.reflexIgnore, true},
           {"Tex_abuse_damage", &Texts::language1423, detail.abuseDamage},
       }}) {
    const auto write = [&](const std::string& name, const std::string& text) {
      if (const auto node = userAttribute->Find(name)) node->Get<Engine::Label>()->text = text;
    };
    write(line.node,
          line.isRate ? Engine::Format("{0:F2}%", line.value / 100.0) : std::to_string(line.value));
    write(std::string(line.node) + "_t", texts.*line.label + "：");
  }
}

}  // namespace View
