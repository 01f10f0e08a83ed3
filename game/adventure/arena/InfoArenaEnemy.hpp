#pragma once
#include "engine/core/Delegate.hpp"

#include "game/adventure/arena/ArenaEnemyData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// An opponent in the arena: the next one on the ladder, or a place on the list of the best.
class InfoArenaEnemy : public UIFW::InfoBase<Model::ArenaEnemyData> {
 public:
  /// Forgets what its buttons did for the opponent before.
  void Load(std::shared_ptr<Model::ArenaEnemyData> record) override;
  void ShowBattleBtn(bool show);

  Engine::Delegate<void()> battleCallBack, catCallBack;

 private:
  void OnClickBattle();
  void OnClickCat();

  Bound<Engine::Label> rank{Optional}, nameText{"Name?"}, campNameText{Optional}, combatText{Optional},
      warriorText{Optional}, kingText{Optional}, wisdomText{Optional};
  Bound<Engine::Image> icon{Optional};
  Bound<Engine::Button> battleBtn{this, &InfoArenaEnemy::OnClickBattle, Optional};
  Bound<Engine::Button> catBtn{this, &InfoArenaEnemy::OnClickCat, Optional};
};

}  // namespace View
