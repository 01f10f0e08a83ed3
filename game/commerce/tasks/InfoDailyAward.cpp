#include "game/commerce/tasks/InfoDailyAward.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/rows/IDailyAward.hpp"

namespace View {

using Model::DailyAwardState;

void InfoDailyAward::Load(std::shared_ptr<Model::DailyAwardData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (activeValue) activeValue->text = std::to_string(data->staticData->active);
  UpdateState();
}

void InfoDailyAward::UpdateState() {
  HOTFIX(this);
  wobble.Kill();
  closeIcon->SetActive(data->state != DailyAwardState::Received);
  Engine::Tween(*closeIcon).Rotate(0, 0).Complete();
  redDot->SetActive(data->state == DailyAwardState::ToReceive);
  receiveIcon->SetActive(false);
  receivedIcon->SetActive(data->state == DailyAwardState::Received);
  if (data->state != DailyAwardState::ToReceive) return;
  wobble = Engine::Tween(*closeIcon);
  for (const float degrees : {-30.0f, 0.0f, 30.0f, 0.0f})
    wobble.Rotate(degrees, 0.2f).Ease(Engine::Ease::Linear);
  wobble.Loop();
}

void InfoDailyAward::Hidden() {
  HOTFIX(this);
  wobble.Kill();
}

void InfoDailyAward::PlayReceiveTween(Engine::Delegate<void()> callback) {
  HOTFIX(this, callback);
  wobble.Kill();
  closeIcon->SetActive(false);
  receiveIcon->SetActive(true);
  Engine::Tween(*this).Wait(0.3f).Then([this, callback] {
    if (data) UpdateState();  // by now the row may show another chest
    callback();
  });
}

void InfoDailyAward::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  receiveCallBack = clickCallBack = nullptr;
}

void InfoDailyAward::OnClickReceive() {
  HOTFIX(this);
  if (receiveCallBack && data->state == DailyAwardState::ToReceive) return receiveCallBack();
  if (clickCallBack) clickCallBack();
}

}  // namespace View
