#include "game/commerce/popups/RewardHelper.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

void RewardHelper::Grant(const Rewards& rewards) {
  HOTFIX(rewards);
  Global::SysHelper::SetAppointPropNum(rewards);
  Show(rewards);
}

void RewardHelper::Show(const Rewards& rewards) {
  HOTFIX(rewards);
  Global::BlackBoard::Instance().itemRewards = rewards;
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PREFABS_ITEM_GAIN_UIFORM);
}

}  // namespace Control
