/*
 * Shows granted rewards, and any that arrive meanwhile in a further round. Opened moves the
 * rewards and their callback from the board into the form; confirming closes it, runs the callback
 * and looks at the board again. Leaving by the exit takes the same path, so the callback isn't
 * skipped.
 */
#include "game/commerce/popups/ItemGainUIForm.hpp"

#include <utility>

#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/network/Net_Helps.hpp"

namespace View {

void ItemGainUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

/// Shown again without new rewards, as after a battle that hid it, it still has the old ones.
void ItemGainUIForm::Opened() {
  HOTFIX(this);
  if (Global::BlackBoard::Instance().itemRewards) UpdateUI();
}

void ItemGainUIForm::UpdateUI() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  const auto granted =
      std::exchange(board.itemRewards, std::nullopt).value_or(std::vector<std::vector<std::int64_t>>());
  // Taken together with the rewards, since it belongs to this round only.
  itemGainCallBack = std::exchange(board.itemGainCallBack, {});
  rewards.Clear();
  newcomers.clear();
  // Rows without both an item and a count are passed over.
  for (const auto& reward : granted)
    if (reward.size() >= 2) ShowReward(rewards, static_cast<std::int32_t>(reward[0]), reward[1]);
  // Noted before Present, so the answer doesn't depend on what that does with the list.
  const bool isSomebodyNew = !newcomers.empty();
  Present(*itemRoot);
  if (!isSomebodyNew) return;
  Network::Net_Helps::SendMsgCardSoreFrom();
  Network::Net_Helps::SendMsgUserCardInfo();
  Network::Net_Helps::SendMsgForDevelopFoods();
  Network::Net_Helps::SendGetTotalScore();
}

void ItemGainUIForm::OnClickExit() {
  HOTFIX(this);
  OnClickConfirm();
}

/// What came while the player was reading is shown next.
void ItemGainUIForm::OnClickConfirm() {
  HOTFIX(this);
  if (KeepsGreeting()) return;
  CloseUIForm();
  // Emptied before it runs, so it can't run twice for one round. The board is checked afterwards,
  // so rewards that the callback itself grants are shown too.
  std::exchange(itemGainCallBack, {})();
  if (Global::BlackBoard::Instance().itemRewards) OpenUIForm(Global::SysDefine::UI_PREFABS_ITEM_GAIN_UIFORM);
}

}  // namespace View
