#include "game/commerce/popups/PopBattleRewardUIForm.hpp"

#include "engine/ui/Button.hpp"

#include "game/foundation/AudioManager.hpp"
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
  Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_ITEM);
}

void PopBattleRewardUIForm::Hidden() {
  HOTFIX(this);
  rewards.Clear();
}

void PopBattleRewardUIForm::IniReward() {
  HOTFIX(this);
  rewards.Clear();
  for (const auto& [item, amount] : SysDefine::dicRewardProp) ShowReward(rewards, item, amount);
  FitList(*_Empty_DetailsContent);
}

}  // namespace View
