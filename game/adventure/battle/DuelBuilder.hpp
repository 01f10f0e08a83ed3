#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"

namespace Model {
struct BattleData;
}
namespace Network {
struct S2C_ARENA_BATTLE;
struct S2C_ChapterBattle;
struct S2C_DUNGEON_BATTLE_EVENT;
}  // namespace Network

namespace Control {

/// Makes of the server's account of a duel what "BattleUIForm" plays, and opens that form:
///
///   DuelBuilder::Enter(DuelBuilder::Chapter(*reply, chapter.moster_id, chapter.battle_scene,
///   chapter.story_id)); DuelBuilder::Enter(DuelBuilder::Dungeon(*reply, bossId));
///   DuelBuilder::Enter(DuelBuilder::Arena(*reply, isReplay));
///
/// "BattleFinish" tells when the player has left it, unless to become stronger.
class DuelBuilder {
 public:
  using Duel = std::shared_ptr<Model::BattleData>;

  /// Of all the player's partners with a row of the table "monster", as on the way upriver and with visitors.
  /// A story that the player hasn't seen is told first.
  static Duel Chapter(const Network::S2C_ChapterBattle& reply, std::int32_t monsterId,
                      const std::string& background, std::int32_t storyId = 0);
  /// A boss, by its row of the table "monster", takes the place of whom the server names; in the reply, too.
  static Engine::OrNone<Duel> Dungeon(Network::S2C_DUNGEON_BATTLE_EVENT& reply, std::int32_t bossId = 0);
  static Engine::OrNone<Duel> Arena(const Network::S2C_ARENA_BATTLE& reply, bool isReplay);

  /// Without a duel, or with one that can't be played, the player is told so.
  static void Enter(const Duel& duel);
};

}  // namespace Control
