#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/tasks/AchievementTaskData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Label;
class Slider;
}  // namespace Engine

namespace View {

/// The present step of an achievement, with up to two presents.
class InfoAchievementTask : public UIFW::InfoBase<Model::AchievementTaskData> {
 public:
  void Load(std::shared_ptr<Model::AchievementTaskData> record) override;
  /// For a row that is about to show another task.
  void ResetInfo();

  Engine::Delegate<void()> gotoCallBack, receiveCallBack;

 private:
  void OnClickGoto();
  void OnClickReceive();

  Bound<Engine::Label> achievementName{"Name?"}, description{Optional};
  Bound<InfoItem> rewardItem1{Optional}, rewardItem2{Optional};
  Bound<Engine::Label> taskProgressValueText{Optional};
  Bound<Engine::Slider> slider{Optional};
  Bound<Engine::Button> gotoBtn{this, &InfoAchievementTask::OnClickGoto, Optional};
  Bound<Engine::Button> receiveBtn{this, &InfoAchievementTask::OnClickReceive, Optional};
  Bound<> receivedBtn{Optional};
};

}  // namespace View
