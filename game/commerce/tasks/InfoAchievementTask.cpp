#include "game/commerce/tasks/InfoAchievementTask.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/commerce/tasks/InfoTask.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/model/rows/ITaskType.hpp"

namespace View {

void InfoAchievementTask::Load(std::shared_ptr<Model::AchievementTaskData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (achievementName) achievementName->text = data->staticData->name;
  if (description) description->text = data->staticData->desc;
  for (std::size_t i = 0; const auto& cell : {rewardItem1, rewardItem2}) {
    const auto reward = i < data->rewards.size() ? data->rewards[i] : nullptr;
    ++i;
    if (!cell) continue;
    cell->GetNode().SetActive(reward && reward->staticData);
    if (reward && reward->staticData) cell->Load(reward);
  }
  const auto state = static_cast<std::int32_t>(data->state);
  InfoTask::ShowProgress(taskProgressValueText.Get(), slider.Get(), data->value, data->staticData->condition,
                         data->taskType.get(), state);
  if (gotoBtn) gotoBtn->GetNode().SetActive(state == InfoTask::NotComplete);
  if (receiveBtn) receiveBtn->GetNode().SetActive(state == InfoTask::ToReceive);
  if (receivedBtn) receivedBtn->SetActive(state == InfoTask::Received);
}

void InfoAchievementTask::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  gotoCallBack = receiveCallBack = nullptr;
}

void InfoAchievementTask::OnClickGoto() {
  HOTFIX(this);
  if (gotoCallBack) gotoCallBack();
}

void InfoAchievementTask::OnClickReceive() {
  HOTFIX(this);
  if (receiveCallBack) receiveCallBack();
}

}  // namespace View
