#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/tasks/InfoAchievementTask.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// All chains of achievements, each with its present step. The hub asks for the same, for its dot: this form
/// takes the first reply after each of its own requests.
class AchievementTaskUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void OnClickExit() override;

 private:
  void SendAchievementTaskInfoRequest();
  void OnClickReceive(std::int32_t taskId);
  void OnClickOneKeyReceive();
  void OnMsgAchievementTaskInfoRequest(const std::string& message);
  void OnMsgFinishAchievementTaskRequest(const std::string& message);
  void OnMsgOneKeyFinishAchievementTaskRequest(const std::string& message);
  void UpdateUI();

  std::vector<std::shared_ptr<Model::AchievementTaskData>> achievementTaskDatas;
  bool isInit = false;  // a request is awaited
  bool isClaimingAll = false;

  Bound<Engine::Button> exitBtn{this, &AchievementTaskUIForm::OnClickExit};
  Bound<Engine::Button> oneKeyReceiveBtn{this, &AchievementTaskUIForm::OnClickOneKeyReceive};
  Bound<> achievementTaskModule, achievementTaskRoot;
  UIFW::RowList<InfoAchievementTask> infoAchievementTasks{achievementTaskModule, achievementTaskRoot};
};

}  // namespace View
