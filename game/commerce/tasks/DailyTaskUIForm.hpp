#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/reflect/Property.hpp"

#include "game/commerce/tasks/InfoDailyAward.hpp"
#include "game/commerce/tasks/InfoDailyTask.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The day's tasks, and the chests that open with what was done. The hub asks for the same, for its dot: this
/// form takes the first reply after each of its own requests.
class DailyTaskUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void OnClickExit() override;

 private:
  void InitStart();
  void SendDailyTaskInfoRequest();
  void SendFinishDailyTaskRequest(std::int32_t taskId);
  void SendFinishDailyAwardRequest(std::int32_t awardId);
  void OnMsgDailyTaskInfoRequest(const std::string& message);
  void OnMsgFinishDailyTaskRequest(const std::string& message);
  void OnMsgFinishDailyAwardRequest(const std::string& message);
  void UpdateUI();
  /// Below 0 when the first one stands higher: what can be claimed comes first, what is claimed last.
  std::int32_t DailyTaskComparer(const Model::DailyTaskData& a, const Model::DailyTaskData& b) const;
  void UpdateTask();
  void UpdateDailyReawrd();
  void OpenChests();
  void OnClickShowDailyAward(const std::shared_ptr<Model::DailyAwardData>& chest);
  void OnClickExitDailyAward();
  Engine::Property<std::int32_t> dailyActiveValueMax() const;

  std::vector<std::shared_ptr<Model::DailyTaskData>> dailyTaskDatas;
  std::vector<std::shared_ptr<Model::DailyAwardData>> dailyAwardDatas;
  std::int32_t dailyActiveValue = 0;
  bool isInit = false;  // a request is awaited
  Engine::Tween slide;

  Bound<Engine::Slider> dailyActiveSlider;
  Bound<Engine::Label> dailyActiveValueText;
  Bound<> dailyRewardModule, dailyRewardRoot, dailyTaskModule, dailyTaskRoot;
  Bound<> dailyAwardShowPanel, itemModule, dailyAwardItemRoot;
  Bound<Engine::Button> exitBtn{this, &DailyTaskUIForm::OnClickExit};
  Bound<Engine::Button> dailyAwardShowPanelExitBtn{this, &DailyTaskUIForm::OnClickExitDailyAward};
  UIFW::RowList<InfoDailyAward> infoDailyAwards{dailyRewardModule, dailyRewardRoot};
  UIFW::RowList<InfoDailyTask> infoDailyTasks{dailyTaskModule, dailyTaskRoot};
  UIFW::RowList<InfoItem> dailyAwardItemList{itemModule, dailyAwardItemRoot};
};

}  // namespace View
