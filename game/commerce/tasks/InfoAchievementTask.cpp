#include "game/commerce/tasks/InfoAchievementTask.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/ItemData.hpp"

namespace View {

void InfoAchievementTask::Load(std::shared_ptr<Model::AchievementTaskData> record) {
  HOTFIX(this, record);
  InfoTask::Load(std::move(record));
  if (achievementName) achievementName->text = data->staticData->name;
  if (description) description->text = data->staticData->desc;
  for (std::size_t i = 0; const auto& cell : {rewardItem1, rewardItem2}) {
    const auto reward = i < data->rewards.size() ? data->rewards[i] : nullptr;
    ++i;
    if (!cell) continue;
    cell->GetNode().SetActive(reward && reward->staticData);
    if (reward && reward->staticData) cell->Load(reward);
  }
}

}  // namespace View
