#include "game/commerce/tasks/InfoDailyTask.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

void InfoDailyTask::Load(std::shared_ptr<Model::DailyTaskData> record) {
  HOTFIX(this, record);
  InfoTask::Load(std::move(record));
  if (description) description->text = data->staticData->desc;
  if (activeValue)
    activeValue->text =
        Engine::Format(Global::SysHelper::GetLanguage()->language3806, data->staticData->active);
  if (rewardItem && data->reward && data->reward->staticData) rewardItem->Load(data->reward);
}

}  // namespace View
