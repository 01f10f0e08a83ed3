#include "game/commerce/pay/InfoPayActivity.hpp"

#include <algorithm>

#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IPayActivity.hpp"
#include "game/network/Replies.hpp"

namespace View {

void InfoPayActivity::Load(std::shared_ptr<Model::PayActivityData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (description) description->text = data->staticData->desc;
  if (rewardRoot && itemModule) LoadRewards();
  UpdateUI();
}

void InfoPayActivity::LoadRewards() {
  HOTFIX(this);
  infoItems.Clear();
  for (const auto& award : data->staticData->award) {
    const auto item = Model::Row<Model::IItem>(static_cast<std::int32_t>(award.at(0)));
    if (!item) continue;
    const auto reward = std::make_shared<Model::ItemData>(item, award.at(1));
    auto& cell = infoItems.Add();
    cell.Load(reward);
    cell.sourceCallback = [reward] { Network::Post(Global::SysDefine::MSG_CLICK_PAY_ACTIVITY, reward); };
  }
}

void InfoPayActivity::UpdateUI() {
  HOTFIX(this);
  auto value = data->value, condition = data->staticData->condition;
  if (data->staticData->no_progress == 1) {
    value = value >= condition ? 1 : 0;
    condition = 1;
  }
  if (slider) slider->SetValue(condition == 0 ? 1 : std::min(1.0, static_cast<double>(value) / condition));
  if (silderText) silderText->text = std::to_string(value) + "/" + std::to_string(condition);
  using State = Model::PayActivityState;
  if (gotoBtn) gotoBtn->SetActive(data->state == State::UnReceive);
  if (receiveBtn) receiveBtn->SetActive(data->state == State::Receive);
  if (receivedBtn) receivedBtn->SetActive(data->state == State::Received);
}

void InfoPayActivity::OnClick() {
  HOTFIX(this);
  if (clickCallback) clickCallback();
}

}  // namespace View
