#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct BattleData;
}

namespace View {

/// How a duel ended, and the ways out of it.
class PopSettlementUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  void CombatResults();
  void ShowArt(bool isWon);
  /// What asked for the duel listens for its end only once it is shown again.
  void CloseCurrentUIForm();
  void OnClickQuit();
  void BecomeStronger();

  std::shared_ptr<Model::BattleData> battleData;
  Bound<Engine::Image> img_effect_base, img_base, img_font, img_decorate;
  Bound<> fail_bg, won;
  Bound<Engine::Label> tex_quit, tex_become_stronger, tex_quit_tips;
  Bound<Engine::Button> btn_Quit{this, &PopSettlementUIForm::OnClickQuit};
  Bound<Engine::Button> btn_BecomeStronger{this, &PopSettlementUIForm::BecomeStronger};
};

}  // namespace View
