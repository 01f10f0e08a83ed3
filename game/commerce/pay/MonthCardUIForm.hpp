#pragma once
#include <memory>

#include "game/commerce/pay/InfoMonthCard.hpp"
#include "game/commerce/pay/PayPage.hpp"

namespace View {

/// The month card and the year card, side by side.
class MonthCardUIForm : public PayPage {
 protected:
  void Wake() override;
  void Opened() override;
  void UpdateUI() override;

 private:
  void LoadCard(const char* key, InfoMonthCard& panel);
  void OnClickBuy();

  Bound<InfoMonthCard> monthCard, yearCard;
  std::shared_ptr<Model::MonthCardData> currentMonthCard;  // tapped last
};

}  // namespace View
