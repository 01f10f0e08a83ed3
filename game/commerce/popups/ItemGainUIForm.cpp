#include "game/commerce/popups/ItemGainUIForm.hpp"

#include <utility>

#include "engine/ui/Button.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"

namespace View {

void ItemGainUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

/// Shown again without new rewards, as after a battle that hid it, it still has the old ones.
void ItemGainUIForm::Opened() {
  HOTFIX(this);
  if (!Global::BlackBoard::Instance().itemRewards) return;
  UpdateUI();
  Global::AudioManager::PlayAudioSource_1(Global::SysDefine::MUSIC_EF_GET_ITEM);
}

void ItemGainUIForm::UpdateUI() {
  HOTFIX(this);
  constexpr std::int32_t partner = 4;
  auto& board = Global::BlackBoard::Instance();
  const auto granted =
      std::exchange(board.itemRewards, std::nullopt).value_or(std::vector<std::vector<std::int64_t>>());
  itemGainCallBack = std::exchange(board.itemGainCallBack, {});
  bool hasPartner = false;
  rewards.Clear();
  for (const auto& reward : granted) {
    if (reward.size() < 2) continue;
    const auto item = ShowReward(rewards, static_cast<std::int32_t>(reward[0]), reward[1]);
    hasPartner |= item && item->main_type == partner;
  }
  FitList(*itemRoot);
  if (!hasPartner) return;
  Network::Net_Helps::SendMsgCardSoreFrom();
  Network::Net_Helps::SendMsgUserCardInfo();
  Network::Net_Helps::SendMsgForDevelopFoods();
}

void ItemGainUIForm::OnClickExit() {
  HOTFIX(this);
  OnClickConfirm();
}

void ItemGainUIForm::OnClickConfirm() {
  HOTFIX(this);
  CloseUIForm();
  std::exchange(itemGainCallBack, {})();
}

}  // namespace View
