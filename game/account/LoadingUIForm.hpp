#pragma once
#include "engine/scene/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Slider;
}

namespace View {

/// Stands between the login and the restaurant. A stand-in until the player's data is loaded here: it fills
/// its bar and opens the front page.
class LoadingUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Start() override;

 private:
  void FinishLoading();

  Engine::Ref<Engine::Slider> slider;
  Engine::Tween sliderTween;
};

}  // namespace View
