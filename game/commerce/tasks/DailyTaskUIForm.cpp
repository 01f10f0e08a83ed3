#include "game/commerce/tasks/DailyTaskUIForm.hpp"

#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/commerce/tasks/TaskRecords.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IDailyAward.hpp"
#include "game/model/rows/IDailyTask.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Model::DailyAwardState;
using Model::DailyTaskState;
using Model::Player;
using Network::ReadOrTip;
using Network::Requests;

void DailyTaskUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  UIFW::UIHelps::AdjustTopByNotch(*Child("Page"));
  for (auto& row : Model::Rows<Model::IDailyAward>())
    dailyAwardDatas.push_back(
        std::make_shared<Model::DailyAwardData>(std::move(row), DailyAwardState::NotComplete));
  whileAlive.Hear<Network::S2C_DAILY_TASK_INFO>({this, &DailyTaskUIForm::OnMsgDailyTaskInfoRequest});
  whileAlive.Hear<Network::S2C_FINISH_DAILY_TASK>({this, &DailyTaskUIForm::OnMsgFinishDailyTaskRequest});
  whileAlive.Hear<Network::S2C_FINISH_DAILY_AWARD>({this, &DailyTaskUIForm::OnMsgFinishDailyAwardRequest});
}

void DailyTaskUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &DailyTaskUIForm::InitStart});
}

void DailyTaskUIForm::Opened() {
  HOTFIX(this);
  OnClickExitDailyAward();
  if (HasDayTurned()) {
    infoDailyTasks.Clear();
    infoDailyAwards.Clear();
    dailyActiveValueText->text = "";
  }
  InitStart();
}

void DailyTaskUIForm::InitStart() {
  HOTFIX(this);
  isInit = true;
  dailyTaskRoot->Get<Engine::Rect>()->SetAnchoredPosition({0, 0});
  SendDailyTaskInfoRequest();
}

void DailyTaskUIForm::OnClickExit() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("main"));
}

void DailyTaskUIForm::SendDailyTaskInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_DAILY_TASK_INFO{Player().Pid});
}

void DailyTaskUIForm::SendFinishDailyTaskRequest(std::int32_t taskId) {
  HOTFIX(this, taskId);
  Requests::SendOnce(Network::C2S_FINISH_DAILY_TASK{Player().Pid, taskId});
}

void DailyTaskUIForm::SendFinishDailyAwardRequest(std::int32_t awardId) {
  HOTFIX(this, awardId);
  Requests::SendOnce(Network::C2S_FINISH_DAILY_AWARD{Player().Pid, awardId});
}

// Replies.

void DailyTaskUIForm::OnMsgDailyTaskInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!std::exchange(isInit, false)) return;
  const auto reply = ReadOrTip<Network::S2C_DAILY_TASK_INFO>(message);
  if (!reply) return;
  dailyTaskDatas.clear();
  dailyActiveValue = 0;
  const auto claimed = Network::ReadList(reply->CompleteStr);
  for (const auto& entry : reply->DailyTaskList) {
    const auto task = Control::TaskRecords::Daily(entry, claimed);
    if (!task) continue;
    if (task->state == DailyTaskState::Received) dailyActiveValue += task->staticData->active;
    const auto& levels = task->staticData->level;
    if (levels.size() > 1 && levels[0] <= Player().Level && Player().Level <= levels[1])
      dailyTaskDatas.push_back(task);
  }
  const auto opened = Network::ReadList(reply->CompleteAwardStr);
  for (const auto& chest : dailyAwardDatas)
    chest->state = Engine::Contains(opened, chest->staticData->id) ? DailyAwardState::Received
                                                                   : DailyAwardState::NotComplete;
  OpenChests();
  UpdateUI();
}

/// Those for which enough is done.
void DailyTaskUIForm::OpenChests() {
  HOTFIX(this);
  for (const auto& chest : dailyAwardDatas)
    if (chest->state == DailyAwardState::NotComplete && dailyActiveValue >= chest->staticData->active)
      chest->state = DailyAwardState::ToReceive;
}

void DailyTaskUIForm::OnMsgFinishDailyTaskRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_FINISH_DAILY_TASK>();
  if (!ReadOrTip<Network::S2C_FINISH_DAILY_TASK>(message) || !request) return;
  const auto row = Model::Row<Model::IDailyTask>(request->TaskId);
  if (!row) return;
  Control::RewardHelper::Grant({row->award});
  for (const auto& task : dailyTaskDatas) {
    if (task->staticData->id != row->id || task->state == DailyTaskState::Received) continue;
    task->state = DailyTaskState::Received;
    dailyActiveValue += row->active;
  }
  OpenChests();
  SendMessage(SysDefine::MSG_RECEIVE_DAILY_TASK_REWARD);
  UpdateUI();
}

void DailyTaskUIForm::OnMsgFinishDailyAwardRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_FINISH_DAILY_AWARD>();
  if (!ReadOrTip<Network::S2C_FINISH_DAILY_AWARD>(message) || !request) return;
  const auto row = Model::Row<Model::IDailyAward>(request->DailyAwardId);
  if (!row) return;
  const auto pay = [row] { Control::RewardHelper::Grant(row->award); };
  SendMessage(SysDefine::MSG_RECEIVE_DAILY_AWARD);
  for (const auto& chest : infoDailyAwards.rows) {
    if (chest->data->staticData->id != row->id) continue;
    chest->data->state = DailyAwardState::Received;
    if (IsShown()) return chest->PlayReceiveTween(pay);
  }
  pay();  // the screen was left meanwhile
}

// Drawing.

void DailyTaskUIForm::UpdateUI() {
  HOTFIX(this);
  UpdateTask();
  UpdateDailyReawrd();
}

std::int32_t DailyTaskUIForm::DailyTaskComparer(const Model::DailyTaskData& a,
                                                const Model::DailyTaskData& b) const {
  HOTFIX_RETURN(std::int32_t, this, a, b);
  const auto later = static_cast<std::int32_t>(b.state) - static_cast<std::int32_t>(a.state);
  return later != 0 ? later : a.staticData->id - b.staticData->id;
}

void DailyTaskUIForm::UpdateTask() {
  HOTFIX(this);
  std::ranges::stable_sort(dailyTaskDatas,
                           [this](const auto& a, const auto& b) { return DailyTaskComparer(*a, *b) < 0; });
  infoDailyTasks.Clear();
  for (const auto& task : dailyTaskDatas) {
    auto& row = infoDailyTasks.Add();
    row.ResetInfo();
    row.Load(task);
    row.receiveCallBack = [this, id = task->staticData->id] { SendFinishDailyTaskRequest(id); };
    row.gotoCallBack = [this, task] { UIFW::UIHelps::GotoTargetUIForm(this, task->func); };
  }
}

std::int32_t DailyTaskUIForm::dailyActiveValueMax() const {
  HOTFIX_RETURN(std::int32_t, this);
  return dailyAwardDatas.empty() ? 1 : std::max(dailyAwardDatas.back()->staticData->active, 1);
}

void DailyTaskUIForm::UpdateDailyReawrd() {
  HOTFIX(this);
  dailyActiveValueText->text = std::to_string(dailyActiveValue);
  const auto most = static_cast<float>(dailyActiveValueMax());
  slide.Kill();
  slide = Engine::Tween(*dailyActiveSlider)
              .Slide(std::min(static_cast<float>(dailyActiveValue) / most, 1.0f), 0.5f);
  const float width = dailyActiveSlider->GetNode().Get<Engine::Rect>()->Width();
  infoDailyAwards.Clear();
  for (const auto& chest : dailyAwardDatas) {
    auto& row = infoDailyAwards.Add();
    const auto place = static_cast<float>(chest->staticData->active) / most;
    row.GetNode().Get<Engine::Rect>()->SetAnchoredPosition({(place - 0.5f) * width, 0});
    row.ResetInfo();
    row.Load(chest);
    row.receiveCallBack = [this, id = chest->staticData->id] { SendFinishDailyAwardRequest(id); };
    row.clickCallBack = [this, chest] { OnClickShowDailyAward(chest); };
  }
}

void DailyTaskUIForm::OnClickShowDailyAward(const std::shared_ptr<Model::DailyAwardData>& chest) {
  HOTFIX(this, chest);
  dailyAwardShowPanel->SetActive(true);
  dailyAwardItemList.Clear();
  for (const auto& award : chest->staticData->award)
    if (auto item = Model::Row<Model::IItem>(static_cast<std::int32_t>(award.at(0))))
      dailyAwardItemList.Add().Load(std::make_shared<Model::ItemData>(std::move(item), award.at(1)));
}

void DailyTaskUIForm::OnClickExitDailyAward() {
  HOTFIX(this);
  dailyAwardShowPanel->SetActive(false);
}

}  // namespace View
