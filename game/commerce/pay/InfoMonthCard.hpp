#pragma once
#include "engine/core/Delegate.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/pay/MonthCardData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// A card on offer: what it brings, what it costs, and how long the player's own still runs.
class InfoMonthCard : public UIFW::InfoBase<Model::MonthCardData> {
 public:
  void Load(std::shared_ptr<Model::MonthCardData> record) override;
  void UpdateUI();
  void ResetInfo();

  Engine::Delegate<void()> clickCallback;

 private:
  void OnClickBuy();

  Bound<Engine::Image> icon{Optional};
  Bound<Engine::Label> returnRateText{Optional}, endTimeText{Optional}, descriptionText{Optional},
      priceText{Optional};
  Bound<InfoItem> awardInfo{Optional}, dailyAwardInfo{Optional};
  Bound<Engine::Button> buyBtn{this, &InfoMonthCard::OnClickBuy, Optional};
};

}  // namespace View
