#pragma once
#include <string>

#include "engine/scene/Component.hpp"
#include "engine/text/Label.hpp"

namespace View {

/// The toast: one for all, which hides itself a second after it was last asked for.
class TipsUIForm final : public Engine::Component {
 public:
  Engine::Ref<Engine::Label> tex_TipsInfo;

  /// Shows the text for its full time, over what it showed before.
  void Show(const std::string& text);
  /// The time starts anew.
  void ReTiming();
  void OnClickExit();

 protected:
  void Wake() override;
  void Shown() override;

 private:
  Engine::Routine HideLater();
  Engine::RoutineHandle wait;
};

}  // namespace View
