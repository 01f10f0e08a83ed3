/*
 * Lists the rewards held in a shared table, building the rows at each opening and dropping them
 * when hidden. The confirm button and the exit share one path, which leaves the form open while a
 * greeting still holds it.
 */
#include "game/commerce/popups/PopBattleRewardUIForm.hpp"

#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"

namespace View {

using Global::SysDefine;

void PopBattleRewardUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Lucency, Mode::ReverseChange);
}

void PopBattleRewardUIForm::Opened() {
  HOTFIX(this);
  IniReward();
}

void PopBattleRewardUIForm::Hidden() {
  HOTFIX(this);
  rewards.Clear();
}

void PopBattleRewardUIForm::OnClickExit() {
  HOTFIX(this);
  if (!KeepsGreeting()) CloseUIForm();
}

void PopBattleRewardUIForm::IniReward() {
  HOTFIX(this);
  rewards.Clear();
  // Cleared with the rows, so nobody from the last showing is presented again.
  newcomers.clear();
  for (const auto& [item, amount] : SysDefine::dicRewardProp) ShowReward(rewards, item, amount);
  Present(*_Empty_DetailsContent);
}

}  // namespace View
