#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/tasks/AchievementTaskData.hpp"
#include "game/commerce/tasks/InfoTask.hpp"

namespace View {

/// The present step of an achievement, with up to two presents.
class InfoAchievementTask : public InfoTask<Model::AchievementTaskData> {
 public:
  void Load(std::shared_ptr<Model::AchievementTaskData> record) override;

 private:
  Bound<Engine::Label> achievementName{"Name?"}, description{Optional};
  Bound<InfoItem> rewardItem1{Optional}, rewardItem2{Optional};
};

}  // namespace View
