#pragma once
#include <string>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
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
  void Start() override;
  void Hidden() override;
  void Destroyed() override;

 private:
  void IniSetUp();
  void ShowPlayer();
  void SysLanguageAssi();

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
  void OnClickExit();
  /// The player's own restaurant, as others see it.
  void OnClickCat();

  Engine::Ref<Engine::Label> _Tex_nickname, _Tex_AreaServer, _Tex_ID;
  Engine::Ref<Engine::Image> headIcon;
  Engine::Ref<Engine::Node> monthCardFrame, yearCardFrame;
  Engine::Ref<Engine::Slider> _Slider_musicSwitch, _Slider_EffectSwitch, _Slider_TipSwitch;
  Engine::Ref<Engine::InputField> _InputFieldCode;
  bool _isIni = false;
};

}  // namespace View
