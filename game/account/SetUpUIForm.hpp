#pragma once
#include <string>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class InputField;
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// The settings: who plays, what is heard and shown, redeem codes, and the way out.
class SetUpUIForm : public UIFW::BaseUIForm {
 public:
  /// Nothing to do: the switches keep their state themselves. Scripts may want to know.
  void SaveVolume();

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void IniSetUp();
  void ShowPlayer();

  void MusicSwitch();
  void EffectSwitch();
  void TipSwitch();
  /// Moves a switch, with the word beside it.
  static void SetSwitch(Engine::Slider& slider, bool on);

  void SendExchangeCode();
  void SendRedeemCode(const std::string& code);
  void OnMsgRedeemCode(const std::string& message);

  void OnClickExitLogin();
  void OnClickSetHead();
  /// The player's own restaurant, as others see it.
  void OnClickCat();

  Bound<Engine::Label> _Tex_nickname, _Tex_AreaServer, _Tex_ID;
  Bound<Engine::Image> headIcon;
  Bound<> monthCardFrame, yearCardFrame;
  Bound<Engine::Button> setHeadBtn{this, &SetUpUIForm::OnClickSetHead};
  Bound<Engine::Button> catBtn{this, &SetUpUIForm::OnClickCat};
  Bound<Engine::Slider> _Slider_musicSwitch, _Slider_EffectSwitch, _Slider_TipSwitch;
  Bound<Engine::Button> _Btn_musicSwitch{this, &SetUpUIForm::MusicSwitch};
  Bound<Engine::Button> _Btn_effectSwitch{this, &SetUpUIForm::EffectSwitch};
  Bound<Engine::Button> _Btn_tipSwitch{this, &SetUpUIForm::TipSwitch, "Btn_TipSwitch"};
  Bound<Engine::InputField> _InputFieldCode;
  Bound<Engine::Button> _Btn_Send{this, &SetUpUIForm::SendExchangeCode};
  Bound<Engine::Button> _Btn_ExitLogin{this, &SetUpUIForm::OnClickExitLogin};
};

}  // namespace View
