#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/model/ItemData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class FadeGroup;
class Label;
}  // namespace Engine

namespace View {

/// A line that names an item just gained.
class InfoItemTip : public UIFW::InfoBase<Model::ItemData> {
 public:
  void Load(std::shared_ptr<Model::ItemData> record) override;
  /// Fades after a while, and then calls back. Once it fades, it does so only once.
  void Fade(Engine::Delegate<void()> callback, float fadeTime, float waitTime);
  void MoveY(float y);
  void StopTween();

 private:
  Bound<Engine::Label> tipText;
  Engine::Ref<Engine::FadeGroup> group;
  Engine::Tween fadeTween, moveTween;
  bool isFading = false;
};

}  // namespace View
