#pragma once
#include <string>

#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/ui/UIComponent.hpp"

namespace View {

/// The toast: one for all, which hides itself a second after it was last asked for, or when it was told.
class TipsUIForm final : public UIFW::UIComponent {
 public:
  Bound<Engine::Label> tex_TipsInfo;

  /// Shows the text for its full time, over what it showed before.
  void Show(const std::string& text);
  /// Keeps what it shows for so long from now on.
  void Stay(float seconds);
  /// The time starts anew.
  void ReTiming();
  void OnClickExit();

 protected:
  void Shown() override;

 private:
  Bound<Engine::Button> exitBtn{this, &TipsUIForm::OnClickExit};
  Engine::Routine HideLater();
  Engine::RoutineHandle wait;
  float time = 0;  // in real seconds
};

}  // namespace View
