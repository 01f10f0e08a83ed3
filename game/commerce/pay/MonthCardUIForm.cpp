#include "game/commerce/pay/MonthCardUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IPay.hpp"

namespace View {

using Global::SysDefine;

void MonthCardUIForm::Wake() {
  HOTFIX(this);
  PayPage::Wake();
  LoadCard(SysDefine::CONST_MONTH_CARD, *monthCard);
  LoadCard(SysDefine::CONST_YEAR_CARD, *yearCard);
}

/// The player's own record: a purchase changes it in place.
void MonthCardUIForm::LoadCard(const char* key, InfoMonthCard& panel) {
  HOTFIX(this, key, panel);
  const auto* card = Model::Player().MonthCards.Find(key);
  if (!card) return;
  const auto& row = *(*card)->staticData;
  (*card)->pay = Model::Row<Model::IPay>(row.id);
  if (const auto diamond = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_DIAMOND)) {
    (*card)->award = std::make_shared<Model::ItemData>(diamond, row.award);
    (*card)->dailyAward = std::make_shared<Model::ItemData>(diamond, row.daily_award);
  }
  panel.Load(*card);
  panel.clickCallback = [this, card = *card] {
    currentMonthCard = card;
    OnClickBuy();
  };
}

void MonthCardUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
}

void MonthCardUIForm::UpdateUI() {
  HOTFIX(this);
  PayPage::UpdateUI();
  monthCard->UpdateUI();
  yearCard->UpdateUI();
}

/// Where the publisher's way to pay begins.
void MonthCardUIForm::OnClickBuy() {
  HOTFIX(this);
  Global::Debugger::Log("购买月卡:" + std::to_string(currentMonthCard->staticData->id));
}

}  // namespace View
