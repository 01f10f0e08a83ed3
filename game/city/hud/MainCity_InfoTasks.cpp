#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"

// Stand-ins until their feature is built: only the requests go out.
namespace View {

void MainCity_Info::SendMainTaskInfoRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_MAIN_TASK_INFO{Network::Player().Pid});
}

void MainCity_Info::SendDailyTaskInfoRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_DAILY_TASK_INFO{Network::Player().Pid});
}

void MainCity_Info::SendAchievementTaskInfoRequest() {
  HOTFIX(this);
  Network::Requests::Send(Network::C2S_ACHIEVEMENT_TASK_INFO{Network::Player().Pid});
}

void MainCity_Info::SendFinishMainTaskRequest() { HOTFIX(this); }

void MainCity_Info::OnMsgMainTaskInfoRequest(const std::string& message) { HOTFIX(this, message); }

void MainCity_Info::OnMsgFinishMainTaskRequest(const std::string& message) { HOTFIX(this, message); }

void MainCity_Info::OnMsgDailyTaskInfoRequest(const std::string& message) { HOTFIX(this, message); }

void MainCity_Info::OnMsgAchievementTaskInfoRequest(const std::string& message) { HOTFIX(this, message); }

void MainCity_Info::CreateMainTaskData(std::int32_t taskId, std::int64_t value) {
  HOTFIX(this, taskId, value);
}

void MainCity_Info::ReceiveMainTaskMessage(Model::MainTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::RemoveMainTaskMessage(Model::MainTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::ReceiveDailyTaskMessage(Model::DailyTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::RemoveDailyTaskMessage(Model::DailyTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::ReceiveAchievementTaskMessage(Model::AchievementTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::RemoveAchievementTaskMessage(Model::AchievementTaskData& task) { HOTFIX(this, task); }

void MainCity_Info::UpdateDailyTaskRedDot(bool isOn) { HOTFIX(this, isOn); }

void MainCity_Info::UpdateAchievementTaskRedDot(bool isOn) { HOTFIX(this, isOn); }

}  // namespace View
