#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/tasks/DailyTaskData.hpp"
#include "game/commerce/tasks/InfoTask.hpp"

namespace View {

/// A task of the day, with its present.
class InfoDailyTask : public InfoTask<Model::DailyTaskData> {
 public:
  void Load(std::shared_ptr<Model::DailyTaskData> record) override;

 private:
  Bound<Engine::Label> description{Optional}, activeValue{Optional};
  Bound<InfoItem> rewardItem{Optional};
};

}  // namespace View
