#include "game/adventure/battle/DuelBuilder.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Arena.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::SysDefine;
using Model::BattlePostion;
using Model::Config;

namespace {

void AddSide(Model::BattleData& duel, Model::BattleRoleAttribute side) {
  duel.enemyIDMap[side.postion] = side.enemyId;
  duel.attributeMap[side.enemyId] = std::move(side);
}

/// The server tells first what the actor has left.
void AddAction(Model::BattleData& duel, std::int32_t leftId, Model::BattleAction action) {
  if (action.subject != leftId) std::swap(action.HP, action.enemyHP);
  duel.actions.push_back(action);
}

/// The dungeon's and the arena's replies have the same fields.
template <class Reply>
DuelBuilder::Duel FromSides(const Reply& reply, std::int32_t leftId, std::int32_t rightCombat) {
  if (!reply.LeftPlayer || !reply.RightPlayer) return nullptr;
  auto duel = std::make_shared<Model::BattleData>();
  const auto add = [&](const auto& side, std::int32_t hp, std::int32_t combat, BattlePostion postion) {
    auto role = Global::SysHelper::GetBattleRoleAttribute(
        Config(), side.EnemyId, static_cast<Model::EnemyType>(side.EnemyType), side.Warrior, side.King,
        side.Wisdom, side.Speed, side.Name, hp, postion, side.CardList);
    role.combat = combat;
    AddSide(*duel, std::move(role));
  };
  add(*reply.LeftPlayer, reply.LeftPlayerHP, reply.LeftPlayer->Combat, BattlePostion::Left);
  add(*reply.RightPlayer, reply.RightPlayerHP, rightCombat, BattlePostion::Right);
  for (const auto& action : reply.Actions)
    AddAction(*duel, leftId,
              {.subject = action.Id,
               .type = static_cast<Model::BattleActionType>(action.ActionType),
               .hurt = action.Hurt,
               .rehurt = action.Rehurt,
               .cure = action.Cure,
               .skillId = action.SkillId,
               .HP = action.HP,
               .enemyHP = action.EnemyHP,
               .beDodge = action.BeDodge == 1,
               .blood = action.Blood});
  duel->battleResult = static_cast<Model::BattleResult>(reply.BattleResult);
  return duel;
}

}  // namespace

DuelBuilder::Duel DuelBuilder::Chapter(const Network::S2C_ChapterBattle& reply, std::int32_t monsterId,
                                       const std::string& background, std::int32_t storyId) {
  HOTFIX_RETURN(Duel, reply, monsterId, background, storyId);
  using Global::SysHelper;
  const auto& player = Model::Player();
  std::vector<std::int32_t> cards;
  for (const auto& card : player.OwnedCards()) cards.push_back(card.cardId);

  auto duel = std::make_shared<Model::BattleData>();
  AddSide(*duel, SysHelper::GetBattleRoleAttribute(
                     Config(), player.Pid, Model::EnemyType::Player, reply.Warrior, reply.King, reply.Wisdom,
                     reply.Speed, player.PlayerName, reply.InitBloodVolume, BattlePostion::Left, cards));
  AddSide(*duel, SysHelper::GetBattleRoleAttribute(Config(), monsterId, Model::EnemyType::Monster, 0, 0, 0, 0,
                                                   "", reply.InitEnemyBloodVolume, BattlePostion::Right, {}));
  for (const auto& act : reply.Acts)
    AddAction(*duel, player.Pid,
              {.subject = act.Actione,
               .type = static_cast<Model::BattleActionType>(act.AttackType),
               .hurt = act.Hurt,
               .rehurt = act.Rehurt,
               .cure = act.Cure,
               .skillId = act.SkillId,
               .HP = act.BloodVolume,
               .enemyHP = act.EnemyBloodVolume,
               .beDodge = act.BeDodge == 1,
               .blood = act.VamBlood});
  duel->battleResult = static_cast<Model::BattleResult>(reply.End);
  duel->battleBackground = background;
  if (storyId != 0 && !player.StoryMap.contains(storyId)) duel->story = Model::Row<Model::IStory>(storyId);
  return duel;
}

DuelBuilder::Duel DuelBuilder::Dungeon(Network::S2C_DUNGEON_BATTLE_EVENT& reply, std::int32_t bossId) {
  HOTFIX_RETURN(Duel, reply, bossId);
  if (bossId != 0 && reply.RightPlayer) {
    constexpr std::int32_t enemysTurn = 2;
    const auto boss = Model::Row<Model::IMonster>(bossId);
    reply.RightPlayer->EnemyId = bossId;
    if (boss) reply.RightPlayer->Name = boss->monster_name;
    for (auto& action : reply.Actions)
      if (action.Round == enemysTurn) action.Id = bossId;
  }
  const auto duel = FromSides(reply, Model::Player().Pid, reply.RightPlayer ? reply.RightPlayer->Combat : 0);
  if (!duel) return nullptr;
  duel->banCatAttrDetail = true;
  duel->battleBackground = "DungeonBattleMap";
  return duel;
}

DuelBuilder::Duel DuelBuilder::Arena(const Network::S2C_ARENA_BATTLE& reply, bool isReplay) {
  HOTFIX_RETURN(Duel, reply, isReplay);
  if (!reply.LeftPlayer) return nullptr;
  const auto duel = FromSides(reply, reply.LeftPlayer->EnemyId, reply.RightPlayerHP);
  if (!duel) return nullptr;
  duel->banCatAttrDetail = isReplay;
  duel->battleBackground = "ArenaBattleMap";
  return duel;
}

void DuelBuilder::Enter(const Duel& duel) {
  HOTFIX(duel);
  if (!duel) return Network::TipFailure();
  Global::BlackBoard::Instance().battleData = duel;
  UIFW::UIManager::GetInstance().ShowUIForm_(SysDefine::UI_PRE_NOR_BATTLE_UIFORM);
}

}  // namespace Control
