#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/rewards/InfoLoginAward.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The presents of the first seven days: six items, and on the last day a partner. Days count when the player
/// comes, and each is taken once.
class PopSevenDayLoginUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  static constexpr std::int32_t CARD_DAY = 7;

  void OnMsgNewDay();
  void IniPage(const std::string& key, const std::string& json);
  void UpdatePage(const std::string& key, const std::string& json);
  void OnClickCard();
  void OnClickFinalAward();
  void ReceiveCardReward();
  void ReceiveDay(InfoLoginAward& cell);
  void ShowCardState(bool canReceive);
  void HandOut(std::int32_t day);
  bool IsReceived(std::int32_t day) const;

  std::shared_ptr<Network::S2C_SevenDayLogin> sevenDay;  // none until the server told
  /// The days whose presents wait, the partner's first.
  std::vector<std::int32_t> lis_sevenDayAwards;

  Bound<> rewardModule, emptyDetailsContent;
  Bound<Engine::Button> card{this, &PopSevenDayLoginUIForm::OnClickCard, "seven_day_reward_card"};
  Bound<Engine::Button> finalAwardBtn{this, &PopSevenDayLoginUIForm::OnClickFinalAward};
  Bound<> cardRedDot{"seven_day_reward_card/Img_red_dot"}, available{"seven_day_reward_card/available"},
      received{"seven_day_reward_card/received"};
  UIFW::RowList<InfoLoginAward> _dicRewardModule{rewardModule, emptyDetailsContent};
};

}  // namespace View
