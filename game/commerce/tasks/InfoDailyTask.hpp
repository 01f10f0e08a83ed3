#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/tasks/DailyTaskData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// A task of the day, with its present.
class InfoDailyTask : public UIFW::InfoBase<Model::DailyTaskData> {
 public:
  void Load(std::shared_ptr<Model::DailyTaskData> record) override;
  /// For a row that is about to show another task.
  void ResetInfo();

  Engine::Delegate<void()> gotoCallBack, receiveCallBack;

 private:
  void OnClickGoto();
  void OnClickReceive();

  Bound<Engine::Label> description{Optional}, activeValue{Optional};
  Bound<InfoItem> rewardItem{Optional};
  Bound<Engine::Label> taskProgressValueText{Optional};
  Bound<Engine::Slider> slider{Optional};
  Bound<Engine::Button> gotoBtn{this, &InfoDailyTask::OnClickGoto, Optional};
  Bound<Engine::Button> receiveBtn{this, &InfoDailyTask::OnClickReceive, Optional};
  Bound<> receivedBtn{Optional};
};

}  // namespace View
