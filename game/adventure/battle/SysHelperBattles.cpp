#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/BattleRoleAttribute.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/network/records/Adventure.hpp"

namespace Global {

using Model::BattlePostion;
using Model::EnemyType;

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
      if (const auto row = lua.Row<Model::ICard>(card)) side.cardPrefabs.push_back(row->prefab);
  } else if (const auto monster = lua.Row<Model::IMonster>(id)) {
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
  if (const auto& fought = SysDefine::currChapterBattle)
    Control::DuelBuilder::Enter(Control::DuelBuilder::Chapter(*fought, monster.monster_id, background));
}

}  // namespace Global
