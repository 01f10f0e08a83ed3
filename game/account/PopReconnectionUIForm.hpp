#pragma once
#include "engine/animation/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// Tries for some seconds to get the lost link back, for the player to see or quietly. Then the game starts
/// anew.
class PopReconnectionUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void Reconnet();
  void Connect();
  void OnMsgConnectSucc();
  void OnMsgConnectFail();
  void FinishReconnection();
  void ReturnLoginUIForm();
  void Fill(float seconds, void (PopReconnectionUIForm::*then)());
  void ShowProgress();
  void StopTween();

  static constexpr float RECONNECTION_TIME = 5;
  static constexpr float RECONNECTION_SUCC_TIME = 0.5f;

  Bound<> root;
  Bound<Engine::Slider> connect_bar{"Slider"};
  Bound<Engine::Label> Tex_progress;
  Engine::Tween tween;
  bool isShowUI = false;
  bool isBack = false;  // the link is there, and the bar runs to its end
};

}  // namespace View
