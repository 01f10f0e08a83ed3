#pragma once
#include "engine/core/Delegate.hpp"

#include "game/adventure/arena/ArenaReplayData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A fight of the arena: who met whom, who won, and what became of their places.
class InfoArenaReplay : public UIFW::InfoBase<Model::ArenaReplayData> {
 public:
  void Load(std::shared_ptr<Model::ArenaReplayData> record) override;

  Engine::Delegate<void()> catCallBack;

 private:
  void ShowResult();
  void ShowTime();
  static void ShowRank(const Engine::Ref<Engine::Label>& text, std::int32_t rank);
  static void Show(const Engine::Ref<Engine::Node>& mark, bool isOn);
  void OnClickCat();

  Bound<> leftWinTitle{Optional}, leftFailTitle{Optional}, leftRise{Optional}, leftNoChange{Optional};
  Bound<> rightWinTitle{Optional}, rightFailTitle{Optional}, rightNoChange{Optional};
  Bound<> rightFall{"RightRise?"};
  Bound<Engine::Label> leftNameText{Optional}, leftRankText{Optional}, rightNameText{Optional},
      rightRankText{Optional}, timeText{Optional};
  Bound<Engine::Button> catBtn{this, &InfoArenaReplay::OnClickCat, Optional};
};

}  // namespace View
