#include "game/commerce/tasks/AchievementTaskUIForm.hpp"

#include <algorithm>
#include <tuple>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/commerce/tasks/TaskRecords.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Model::AchievementTaskState;
using Model::Player;
using Network::ReadOrTip;
using Network::Requests;

void AchievementTaskUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  UIFW::UIHelps::AdjustTopByNotch(*Child("Page"));
  using Form = AchievementTaskUIForm;
  whileAlive.Hear<Network::S2C_ACHIEVEMENT_TASK_INFO>({this, &Form::OnMsgAchievementTaskInfoRequest});
  whileAlive.Hear<Network::S2C_FINISH_ACHIEVEMENT_TASK>({this, &Form::OnMsgFinishAchievementTaskRequest});
  whileAlive.Hear<Network::S2C_ONE_KEY_FINISH_ACHIEVEMENT_TASK>(
      {this, &Form::OnMsgOneKeyFinishAchievementTaskRequest});
}

void AchievementTaskUIForm::Opened() {
  HOTFIX(this);
  isClaimingAll = false;
  achievementTaskRoot->Get<Engine::Rect>()->SetAnchoredPosition({0, 0});
  SendAchievementTaskInfoRequest();
}

void AchievementTaskUIForm::OnClickExit() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction("main"));
}

void AchievementTaskUIForm::SendAchievementTaskInfoRequest() {
  HOTFIX(this);
  isInit = true;
  Requests::Send(Network::C2S_ACHIEVEMENT_TASK_INFO{Player().Pid});
}

void AchievementTaskUIForm::OnMsgAchievementTaskInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!std::exchange(isInit, false)) return;
  const auto reply = ReadOrTip<Network::S2C_ACHIEVEMENT_TASK_INFO>(message);
  if (!reply) return;
  achievementTaskDatas = Control::TaskRecords::Achievements(reply->AchievementTasks);
  UpdateUI();
}

/// What can be claimed comes first, what is finished last.
void AchievementTaskUIForm::UpdateUI() {
  HOTFIX(this);
  std::ranges::sort(achievementTaskDatas, {}, [](const auto& task) {
    return std::tuple(-static_cast<std::int32_t>(task->state), task->staticData->id);
  });
  infoAchievementTasks.Clear();
  for (const auto& task : achievementTaskDatas) {
    auto& row = infoAchievementTasks.Add();
    row.ResetInfo();
    row.Load(task);
    row.receiveCallBack = [this, id = task->staticData->id] { OnClickReceive(id); };
    row.gotoCallBack = [this, task] { UIFW::UIHelps::GotoTargetUIForm(this, task->func); };
  }
}

// One is claimed, or all at once.

void AchievementTaskUIForm::OnClickReceive(std::int32_t taskId) {
  HOTFIX(this, taskId);
  if (!isClaimingAll) Requests::SendOnce(Network::C2S_FINISH_ACHIEVEMENT_TASK{Player().Pid, taskId});
}

void AchievementTaskUIForm::OnMsgFinishAchievementTaskRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_FINISH_ACHIEVEMENT_TASK>();
  if (!ReadOrTip<Network::S2C_FINISH_ACHIEVEMENT_TASK>(message) || !request) return;
  const auto row = Model::Row<Model::IAchievementTask>(request->TaskId);
  if (!row) return;
  for (const auto& task : achievementTaskDatas)
    if (row->next_to == 0 && task->staticData->id == row->id) task->state = AchievementTaskState::Received;
  if (row->next_to == 0) UpdateUI();
  SendAchievementTaskInfoRequest();
  Control::RewardHelper::Grant(row->award);
}

void AchievementTaskUIForm::OnClickOneKeyReceive() {
  HOTFIX(this);
  if (isClaimingAll) return;
  std::vector<std::int32_t> ids;
  for (const auto& task : achievementTaskDatas)
    if (task->state == AchievementTaskState::ToReceive) ids.push_back(task->staticData->id);
  if (ids.empty()) return;
  isClaimingAll = Requests::SendOnce(Network::C2S_ONE_KEY_FINISH_ACHIEVEMENT_TASK{Player().Pid, ids});
}

void AchievementTaskUIForm::OnMsgOneKeyFinishAchievementTaskRequest(const std::string& message) {
  HOTFIX(this, message);
  isClaimingAll = false;
  const auto request = Requests::Answered<Network::C2S_ONE_KEY_FINISH_ACHIEVEMENT_TASK>();
  if (!ReadOrTip<Network::S2C_ONE_KEY_FINISH_ACHIEVEMENT_TASK>(message) || !request) return;
  Control::RewardHelper::Rewards rewards;  // a row for each item
  for (const auto id : request->TaskIds.value_or(std::vector<std::int32_t>{})) {
    const auto row = Model::Row<Model::IAchievementTask>(id);
    if (!row) continue;
    for (const auto& award : row->award) {
      const auto same =
          std::ranges::find_if(rewards, [&](const auto& other) { return other[0] == award[0]; });
      if (same == rewards.end()) {
        rewards.push_back(award);
      } else {
        (*same)[1] += award[1];
      }
    }
  }
  SendAchievementTaskInfoRequest();
  Control::RewardHelper::Grant(rewards);
}

}  // namespace View
