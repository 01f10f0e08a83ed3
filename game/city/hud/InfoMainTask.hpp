#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/model/MainTaskData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace View {

/// The strip that shows the main task: how far it is, the way there, and in the end its reward.
class InfoMainTask : public UIFW::InfoBase<Model::MainTaskData> {
 public:
  void ResetInfo();
  void Load(std::shared_ptr<Model::MainTaskData> record) override;
  /// The reward is taken, and the next task not yet known.
  void MarkReceived();

  Engine::Delegate<void()> receiveCallback, gotoCallback;

 protected:
  void Wake() override;

 private:
  void OnClickReceive();
  void OnClickGoto();

  Bound<> notComplete{Optional}, complete{Optional}, clickEffectRoot{Optional}, clickEffectObj{Optional};
  Bound<Engine::Label> taskValueText{Optional};
  Bound<Engine::Button> receiveBtn{this, &InfoMainTask::OnClickReceive, Optional};
  Bound<Engine::Button> gotoBtn{this, &InfoMainTask::OnClickGoto, Optional};
  Engine::Tween clickEffect;
};

}  // namespace View
