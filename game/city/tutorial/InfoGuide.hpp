#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/city/tutorial/GuideData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Control {
class GuideEventTrigger;
}

namespace View {

/// Hangs on a target of the tutorial until that is tapped, and may show a pulsing ring there.
class InfoGuide : public UIFW::InfoBase<Model::GuideData> {
 public:
  /// A new one below the target, for a step; none while its bundle is on the way.
  static Engine::Ref<InfoGuide> Create(Engine::Node& target, const std::shared_ptr<Model::GuideData>& guide);

  void SetGuideTarget(const Engine::Ref<Engine::Node>& target, const Engine::Delegate<void()>& finishCallback,
                      bool showEffect);
  /// Lets go of the target, and is gone.
  void FinishGuide();

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;

 private:
  void OnClickTrigger();
  void OnMsgRemoveAllGuide();

  Bound<> root, clickEffectObj;
  Engine::Tween clickEffect;
  Engine::Ref<Control::GuideEventTrigger> trigger;
  Engine::Delegate<void()> callback;
};

}  // namespace View
