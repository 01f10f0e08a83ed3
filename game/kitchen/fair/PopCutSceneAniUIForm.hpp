#pragma once
#include <vector>

#include "game/foundation/PlaceMusic.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace View {

/// The opening of a fair: its stalls rise, and its name drops in, word by word.
class PopCutSceneAniUIForm : public UIFW::BaseUIForm {
 public:
  Global::PlaceMusic music;  // goes on until the fair is over

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void IniCutAniPanel();
  /// Ten times faster from now on.
  void ClickPage();
  Engine::Routine Play();
  /// The picture at a moment of the opening, in seconds.
  void Pose(float moment);
  /// Hands over to the fair itself.
  void EnterExhibition();

  float speed = 1;
  std::vector<Engine::Ref<Engine::Image>> words;

  Bound<> stalls, front, lanterns, rays;
  Bound<Engine::Button> skip_btn{this, &PopCutSceneAniUIForm::ClickPage};
};

}  // namespace View
