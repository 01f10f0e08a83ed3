#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/commerce/tasks/DailyAwardData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// A chest over the bar of the day's activity. It wobbles when it can be opened; a tap on another one shows
/// what is inside.
class InfoDailyAward : public UIFW::InfoBase<Model::DailyAwardData> {
 public:
  void Load(std::shared_ptr<Model::DailyAwardData> record) override;
  void UpdateState();
  /// Opens the chest, and then calls back.
  void PlayReceiveTween(Engine::Delegate<void()> callback);
  void ResetInfo();

  Engine::Delegate<void()> receiveCallBack, clickCallBack;

 protected:
  void Hidden() override;

 private:
  void OnClickReceive();

  Engine::Tween wobble;
  Bound<> closeIcon{Optional}, receiveIcon{Optional}, receivedIcon{Optional}, redDot{Optional};
  Bound<Engine::Label> activeValue{Optional};
  Bound<Engine::Button> receiveBtn{this, &InfoDailyAward::OnClickReceive, Optional};
};

}  // namespace View
