#include "game/city/hud/InfoMainTask.hpp"

#include "engine/core/Format.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/rows/IMainTask.hpp"
#include "game/model/rows/ITaskType.hpp"
#include "game/ui/ClickEffect.hpp"

namespace View {

using Model::MainTaskState;

void InfoMainTask::Wake() {
  HOTFIX(this);
  if (clickEffectRoot) clickEffectRoot->SetActive(false);
  if (!clickEffectObj) return;
  clickEffect = UIFW::ClickEffect(*clickEffectObj);
}

void InfoMainTask::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  receiveCallback = nullptr;
  gotoCallback = nullptr;
}

void InfoMainTask::Load(std::shared_ptr<Model::MainTaskData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& row = *data->staticData;
  const bool isComplete = data->state == MainTaskState::ToReceive;
  if (notComplete) notComplete->SetActive(!isComplete);
  if (complete) complete->SetActive(isComplete);
  if (gotoBtn) gotoBtn->GetNode().SetActive(!isComplete);
  if (receiveBtn) receiveBtn->GetNode().SetActive(isComplete);

  const bool hasProgress = !data->taskType || data->taskType->no_progress != 1;
  const std::int64_t value = hasProgress ? data->value : isComplete ? 1 : 0;
  const std::int64_t wanted = hasProgress ? row.condition : 1;
  if (taskValueText)
    taskValueText->text =
        Engine::Format("{0} (<color=#54D35C>{1}</color>/{2})", std::string(row.desc), value, wanted);

  if (clickEffectRoot) clickEffectRoot->SetActive(row.isGuide > 0);
  if (row.isGuide > 0)
    clickEffect.Restart();
  else
    clickEffect.Pause();
}

void InfoMainTask::MarkReceived() {
  HOTFIX(this);
  if (receiveBtn) receiveBtn->GetNode().SetActive(false);
}

void InfoMainTask::OnClickReceive() {
  HOTFIX(this);
  receiveCallback();
}

void InfoMainTask::OnClickGoto() {
  HOTFIX(this);
  gotoCallback();
}

}  // namespace View
