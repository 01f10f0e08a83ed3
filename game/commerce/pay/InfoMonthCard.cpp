#include "game/commerce/pay/InfoMonthCard.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IPay.hpp"

namespace View {

using Global::SysHelper;

void InfoMonthCard::Load(std::shared_ptr<Model::MonthCardData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto texts = SysHelper::GetLanguage();
  const Model::IMonthCard& card = *data->staticData;
  if (returnRateText) returnRateText->text = Engine::Format(texts->language2802, card.return_rate);
  if (descriptionText) descriptionText->text = card.description;
  if (priceText && data->pay) priceText->text = Engine::Format(texts->language2803, data->pay->price);
  if (awardInfo && data->award) awardInfo->Load(data->award);
  if (dailyAwardInfo && data->dailyAward) dailyAwardInfo->Load(data->dailyAward);
  UpdateUI();
}

void InfoMonthCard::UpdateUI() {
  HOTFIX(this);
  if (!data || !endTimeText) return;
  constexpr std::int32_t day = 86400;
  const auto texts = SysHelper::GetLanguage();
  const auto left = std::max(data->endTime - Model::Player().Timestamp(), 0);
  endTimeText->GetNode().SetActive(data->endTime != 0);
  endTimeText->text = left == 0 ? texts->language2806
                                : UIFW::UIHelps::TimeFormatConvert(
                                      left, left > day ? texts->language2804 : texts->language2805);
}

void InfoMonthCard::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  clickCallback = nullptr;
}

void InfoMonthCard::OnClickBuy() {
  HOTFIX(this);
  if (clickCallback) clickCallback();
}

}  // namespace View
