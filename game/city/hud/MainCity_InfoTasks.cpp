// Three kinds of tasks are followed here: the main task in its strip, and the daily ones and achievements for
// their dots. The server counts; after each reply one message is listened to for each unfinished task, and
// when it comes, the server is asked again.
#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/hud/InfoMainTask.hpp"
#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/hud/TaskHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/commerce/tasks/AchievementTaskData.hpp"
#include "game/commerce/tasks/DailyAwardData.hpp"
#include "game/commerce/tasks/DailyTaskData.hpp"
#include "game/commerce/tasks/TaskRecords.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/MainTaskData.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/model/rows/IDailyAward.hpp"
#include "game/model/rows/IDailyTask.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMainTask.hpp"
#include "game/model/rows/ITaskType.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::TaskHelper;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::AchievementTaskState;
using Model::DailyAwardState;
using Model::DailyTaskState;
using Model::MainTaskState;
using Model::Player;
using Network::ReadOrTip;
using Network::Requests;

// The main task.

void MainCity_Info::SendMainTaskInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_MAIN_TASK_INFO{Player().Pid});
}

void MainCity_Info::OnMsgMainTaskInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_MAIN_TASK_INFO>(message);
  if (!reply) return;
  if (infoMainTask->data) RemoveMainTaskMessage(*infoMainTask->data);
  if (!reply->MainTask) {
    infoMainTask->GetNode().SetActive(false);
    emptyMainTaskRoot->SetActive(true);
    return;
  }
  CreateMainTaskData(reply->MainTask->Id, reply->MainTask->Value);
  SendMessage(SysDefine::MSG_GET_MAIN_TASK);
}

void MainCity_Info::CreateMainTaskData(std::int32_t taskId, std::int64_t value) {
  HOTFIX(this, taskId, value);
  const auto row = luaEnv->Row<Model::IMainTask>(taskId);
  if (!row) return;
  const auto task = std::make_shared<Model::MainTaskData>();
  task->staticData = row;
  task->value = value;
  task->state = TaskHelper::CheckTaskState(row->judge, value, row->condition) ? MainTaskState::ToReceive
                                                                              : MainTaskState::NotComplete;
  task->func = luaEnv->Row<Model::IFunction>(row->function_id);
  task->taskType = luaEnv->Row<Model::ITaskType>(row->judge);
  task->del = {this, &MainCity_Info::SendMainTaskInfoRequest};
  ReceiveMainTaskMessage(*task);

  emptyMainTaskRoot->SetActive(false);
  infoMainTask->GetNode().SetActive(true);
  infoMainTask->ResetInfo();
  infoMainTask->Load(task);
  infoMainTask->gotoCallback = [this, row, function = task->func] {
    if (!row->tip.empty()) SysHelper::Tips(std::string(row->tip));
    if (function) UIFW::UIHelps::GotoTargetUIForm(this, function);
  };
  infoMainTask->receiveCallback = {this, &MainCity_Info::SendFinishMainTaskRequest};
  Player().MainTask = task;
}

void MainCity_Info::ReceiveMainTaskMessage(Model::MainTaskData& task) {
  HOTFIX(this, task);
  if (const auto key = TaskHelper::GetMsgByTaskType(task.staticData->judge); !key.empty())
    ReceiveMessage(key, task.del);
}

void MainCity_Info::RemoveMainTaskMessage(Model::MainTaskData& task) {
  HOTFIX(this, task);
  if (!task.del) return;
  RemoveMessage(TaskHelper::GetMsgByTaskType(task.staticData->judge), task.del);
  task.del = nullptr;
}

void MainCity_Info::SendFinishMainTaskRequest() {
  HOTFIX(this);
  if (infoMainTask->data)
    Requests::SendOnce(Network::C2S_FINISH_MAIN_TASK{Player().Pid, infoMainTask->data->staticData->id});
}

/// The strip may show the next task already: the reward is that of the task which was asked for.
void MainCity_Info::OnMsgFinishMainTaskRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!ReadOrTip<Network::S2C_FINISH_MAIN_TASK>(message)) return;
  const auto& shown = infoMainTask->data;
  const auto asked = Requests::Answered<Network::C2S_FINISH_MAIN_TASK>();
  const auto row = asked ? luaEnv->Row<Model::IMainTask>(asked->TaskId) : shown ? shown->staticData : nullptr;
  if (!row) return;
  if (shown && shown->staticData->id == row->id) {
    RemoveMainTaskMessage(*shown);
    infoMainTask->MarkReceived();
  }
  Control::RewardHelper::Grant(row->award);
  if (!row->notices_id.empty()) ShowNoticeTip(row->notices_id);
  if (row->next_to != 0) return SendMainTaskInfoRequest();
  infoMainTask->GetNode().SetActive(false);
  emptyMainTaskRoot->SetActive(true);
}

// The daily tasks.

void MainCity_Info::SendDailyTaskInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_DAILY_TASK_INFO{Player().Pid});
}

void MainCity_Info::OnMsgDailyTaskInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  BlackBoard::Instance().isSendDailyTaskInfo = false;
  const auto reply = ReadOrTip<Network::S2C_DAILY_TASK_INFO>(message);
  if (!reply) return;
  for (const auto& task : dailyTaskDatas) RemoveDailyTaskMessage(*task);
  dailyTaskDatas.clear();
  dailyActiveValue = 0;
  const auto claimed = Network::ReadList(reply->CompleteStr);
  const auto level = Player().Level;
  bool isWaiting = false;
  for (const auto& entry : reply->DailyTaskList) {
    const auto task = Control::TaskRecords::Daily(entry, claimed);
    if (!task) continue;
    const auto& row = task->staticData;
    if (task->state == DailyTaskState::Received) dailyActiveValue += row->active;
    isWaiting |=
        task->state == DailyTaskState::ToReceive && level >= row->level.at(0) && level <= row->level.at(1);
    dailyTaskDatas.push_back(task);
  }
  if (isWaiting) return UpdateDailyTaskRedDot(true);

  const auto opened = Network::ReadList(reply->CompleteAwardStr);
  for (const auto& chest : dailyAwardDatas)
    chest->state = Engine::Contains(opened, chest->staticData->id) ? DailyAwardState::Received
                   : dailyActiveValue >= chest->staticData->active ? DailyAwardState::ToReceive
                                                                   : DailyAwardState::NotComplete;
  isWaiting = std::ranges::any_of(
      dailyAwardDatas, [](const auto& chest) { return chest->state == DailyAwardState::ToReceive; });
  UpdateDailyTaskRedDot(isWaiting);
  if (isWaiting) return;
  for (const auto& task : dailyTaskDatas)
    if (task->state == DailyTaskState::NotComplete) ReceiveDailyTaskMessage(*task);
}

void MainCity_Info::ReceiveDailyTaskMessage(Model::DailyTaskData& task) {
  HOTFIX(this, task);
  const auto key = TaskHelper::GetMsgByTaskType(task.staticData->judge);
  if (key.empty()) return;
  task.del = [this, row = task.staticData](const UIFW::Payload&) {
    auto& isSend = BlackBoard::Instance().isSendDailyTaskInfo;
    const auto level = Player().Level;
    if (level < row->level.at(0) || level > row->level.at(1)) return;
    // A request that got lost must not silence the dot for good.
    if (isSend && Requests::IsUnderWay<Network::C2S_DAILY_TASK_INFO>()) return;
    isSend = true;
    SendDailyTaskInfoRequest();
  };
  ReceiveMessage(key, task.del);
}

void MainCity_Info::RemoveDailyTaskMessage(Model::DailyTaskData& task) {
  HOTFIX(this, task);
  if (!task.del) return;
  RemoveMessage(TaskHelper::GetMsgByTaskType(task.staticData->judge), task.del);
  task.del = nullptr;
}

void MainCity_Info::UpdateDailyTaskRedDot(bool isOn) {
  HOTFIX(this, isOn);
  dailyTaskRedDot->SetActive(isOn);
  UpdateTopCollectionRedDot();
}

// The achievements.

void MainCity_Info::SendAchievementTaskInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_ACHIEVEMENT_TASK_INFO{Player().Pid});
}

void MainCity_Info::OnMsgAchievementTaskInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  BlackBoard::Instance().isSendAchievementTaskInfo = false;
  const auto reply = ReadOrTip<Network::S2C_ACHIEVEMENT_TASK_INFO>(message);
  if (!reply) return;
  for (const auto& task : achievementTaskDatas) RemoveAchievementTaskMessage(*task);
  achievementTaskDatas = Control::TaskRecords::Achievements(reply->AchievementTasks);
  const bool isWaiting = std::ranges::any_of(
      achievementTaskDatas, [](const auto& task) { return task->state == AchievementTaskState::ToReceive; });
  UpdateAchievementTaskRedDot(isWaiting);
  if (isWaiting) return;
  for (const auto& task : achievementTaskDatas)
    if (task->state == AchievementTaskState::NotComplete) ReceiveAchievementTaskMessage(*task);
}

void MainCity_Info::ReceiveAchievementTaskMessage(Model::AchievementTaskData& task) {
  HOTFIX(this, task);
  const auto key = TaskHelper::GetMsgByTaskType(task.staticData->judge);
  if (key.empty()) return;
  task.del = [this](const UIFW::Payload&) {
    auto& isSend = BlackBoard::Instance().isSendAchievementTaskInfo;
    if (isSend && Requests::IsUnderWay<Network::C2S_ACHIEVEMENT_TASK_INFO>()) return;
    isSend = true;
    SendAchievementTaskInfoRequest();
  };
  ReceiveMessage(key, task.del);
}

void MainCity_Info::RemoveAchievementTaskMessage(Model::AchievementTaskData& task) {
  HOTFIX(this, task);
  if (!task.del) return;
  RemoveMessage(TaskHelper::GetMsgByTaskType(task.staticData->judge), task.del);
  task.del = nullptr;
}

void MainCity_Info::UpdateAchievementTaskRedDot(bool isOn) {
  HOTFIX(this, isOn);
  achievementTaskRedDot->SetActive(isOn);
  UpdateTopCollectionRedDot();
}

}  // namespace View
