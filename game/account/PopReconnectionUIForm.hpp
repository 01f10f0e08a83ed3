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
  void Start() override;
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

  Engine::Ref<Engine::Node> root;
  Engine::Ref<Engine::Label> _Tex_msg;
  Engine::Ref<Engine::Slider> connect_bar;
  Engine::Ref<Engine::Label> Tex_progress;
  bool _isCacheUIForm = false;  // it has started
  Engine::Tween tween;
  bool isShowUI = false;
};

}  // namespace View
