#include "game/commerce/tasks/InfoDailyTask.hpp"

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/commerce/tasks/InfoTask.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/IDailyTask.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/ITaskType.hpp"

namespace View {

void InfoDailyTask::Load(std::shared_ptr<Model::DailyTaskData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (description) description->text = data->staticData->desc;
  if (activeValue)
    activeValue->text =
        Engine::Format(Global::SysHelper::GetLanguage()->language3806, data->staticData->active);
  if (rewardItem && data->reward && data->reward->staticData) rewardItem->Load(data->reward);
  const auto state = static_cast<std::int32_t>(data->state);
  InfoTask::ShowProgress(taskProgressValueText.Get(), slider.Get(), data->value, data->staticData->condition,
                         data->taskType.get(), state);
  if (gotoBtn) gotoBtn->GetNode().SetActive(state == InfoTask::NotComplete);
  if (receiveBtn) receiveBtn->GetNode().SetActive(state == InfoTask::ToReceive);
  if (receivedBtn) receivedBtn->SetActive(state == InfoTask::Received);
}

void InfoDailyTask::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  gotoCallBack = receiveCallBack = nullptr;
}

void InfoDailyTask::OnClickGoto() {
  HOTFIX(this);
  if (gotoCallBack) gotoCallBack();
}

void InfoDailyTask::OnClickReceive() {
  HOTFIX(this);
  if (receiveCallBack) receiveCallBack();
}

}  // namespace View
