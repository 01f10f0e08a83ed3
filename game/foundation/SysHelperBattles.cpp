/*
 * Turns the fight held in SysDefine::currChapterBattle into a Model::BattleData and opens the
 * battle form. EnterBattle gathers the player's card ids, has GetBattleRoleAttribute build the
 * left and right sides, then converts the recorded acts into actions seen from whoever performs
 * them. The finished battle is handed on through the BlackBoard.
 */
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/BattleData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/ui/UIManager.hpp"

namespace Global {

using Model::BattlePostion;
using Model::EnemyType;

// Fills one side from one of two sources. A player's name, stats and cards come from the
// arguments; for other types they come from the monster row with this id, and those arguments are
// ignored. If that row is missing, the side keeps just its id, type, hp and position.
Model::BattleRoleAttribute SysHelper::GetBattleRoleAttribute(Engine::Lua& lua, int id, EnemyType type,
                                                             int warrior, int king, int wisdom, int speed,
                                                             const std::string& name, int hp,
                                                             BattlePostion postion,
                                                             const std::vector<std::int32_t>& cards) {
  HOTFIX_RETURN(Model::BattleRoleAttribute, lua, id, type, warrior, king, wisdom, speed, name, hp, postion,
                cards);
  Model::BattleRoleAttribute side{.enemyId = id, .enemyType = type, .combat = hp, .initHP = hp};
  side.postion = postion;
  if (type == EnemyType::Player) {
    side.name = name;
    side.warrior = warrior;
    side.king = king;
    side.wisdom = wisdom;
    side.speed = speed;
    for (const auto card : cards)
      if (const auto row = lua.Row<Model::ICard>(SysDefine::TAB_CARD, card))
        side.cardPrefabs.push_back(row->prefab);
  } else if (const auto monster = lua.Row<Model::IMonster>(SysDefine::TAB_MONSTER, id)) {
    side.name = monster->monster_name;
    side.warrior = monster->warrior;
    side.king = monster->king;
    side.wisdom = monster->wisdom;
    side.speed = monster->speed;
    side.cardPrefabs = monster->monster_group;
  }
  return side;
}

void SysHelper::EnterBattle(Engine::Lua& lua, const Model::IMonster& monster, const std::string& background) {
  HOTFIX(lua, monster, background);
  const auto& player = Model::PlayerKernalData::GetInstance();
  const auto fought = SysDefine::currChapterBattle;
  // Without a recorded fight nothing is built, and the BlackBoard keeps what it held.
  if (!fought) return;
  std::vector<std::int32_t> cards;
  for (const auto& card : player.OwnedCards()) cards.push_back(card.cardId);

  auto battle = std::make_shared<Model::BattleData>();
  // One map leads from position to id, the other from id to attributes, so finding a side by its
  // place takes both.
  const auto add = [&](Model::BattleRoleAttribute side) {
    battle->enemyIDMap[side.postion] = side.enemyId;
    battle->attributeMap[side.enemyId] = std::move(side);
  };
  add(GetBattleRoleAttribute(lua, player.Pid, EnemyType::Player, fought->Warrior, fought->King,
                             fought->Wisdom, fought->Speed, player.PlayerName, fought->InitBloodVolume,
                             BattlePostion::Left, cards));
  // The zeros, the empty name and the empty card list are fillers, since the monster branch reads
  // these from its row.
  add(GetBattleRoleAttribute(lua, monster.monster_id, EnemyType::Monster, 0, 0, 0, 0, "",
                             fought->InitEnemyBloodVolume, BattlePostion::Right, {}));
  for (const auto& act : fought->Acts) {
    // BloodVolume is the player's and EnemyBloodVolume the monster's, while HP belongs to the one
    // acting. With 80 and 50, a player's act gets HP 80 and enemyHP 50, a monster's act HP 50 and
    // enemyHP 80.
    const bool byPlayer = act.Actione == player.Pid;
    battle->actions.push_back({.subject = act.Actione,
                               .type = static_cast<Model::BattleActionType>(act.AttackType),
                               .hurt = act.Hurt,
                               .rehurt = act.Rehurt,
                               .cure = act.Cure,
                               .skillId = act.SkillId,
                               .HP = byPlayer ? act.BloodVolume : act.EnemyBloodVolume,
                               .enemyHP = byPlayer ? act.EnemyBloodVolume : act.BloodVolume,
                               .beDodge = act.BeDodge == 1,
                               .blood = act.VamBlood});
  }
  battle->battleResult = static_cast<Model::BattleResult>(fought->End);
  battle->battleBackground = background;
  // Stored before the form opens, so the battle is in place when the form's code first runs.
  BlackBoard::Instance().battleData = battle;
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_NOR_BATTLE_UIFORM);
}

}  // namespace Global
