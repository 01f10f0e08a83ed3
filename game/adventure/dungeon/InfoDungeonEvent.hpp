#pragma once
#include <functional>
#include <memory>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/adventure/dungeon/DungeonEventData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class FadeGroup;
class Image;
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// What waits in one of the cellar's niches: somebody to feed, or something to use or leave alone.
class InfoDungeonEvent : public UIFW::InfoBase<Model::DungeonEventData> {
 public:
  void Load(std::shared_ptr<Model::DungeonEventData> record) override;
  /// For a row that is about to be used for something else.
  void ResetInfo();
  /// An empty niche keeps its place.
  void HideInfo();
  void PlayFadeIn(const std::function<void()>& fadeInCallBack);
  /// The first is called while nothing can be seen, the second at the end.
  void PlayFadeInOut(const std::function<void()>& fadeInCallBack,
                     const std::function<void()>& fadeOutCallBack);

  Engine::Delegate<void()> continueCallBack, clickCallBack;

 private:
  void OnClick();
  void OnClickContinue();
  void ShowEnemy();
  Engine::FadeGroup& canvasGroup();

  Bound<Engine::Image> icon{Optional}, enemyIcon{Optional};
  Bound<Engine::Label> eventName{Optional}, enemyHPRate{Optional}, enemyCombat{Optional},
      description{Optional}, clickText{Optional};
  Bound<> normalRoot{Optional}, enemyRoot{Optional};
  Bound<Engine::Slider> enemyHPSlider{Optional};
  Bound<Engine::Button> continueBtn{this, &InfoDungeonEvent::OnClickContinue, Optional};
  Bound<Engine::Button> clickBtn{this, &InfoDungeonEvent::OnClick, Optional};
  Engine::Tween fading;
};

}  // namespace View
