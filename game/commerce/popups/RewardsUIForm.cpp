#include "game/commerce/popups/RewardsUIForm.hpp"

#include <algorithm>

#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

std::shared_ptr<Model::IItem> RewardsUIForm::ShowReward(UIFW::RowList<InfoItem>& rewards, std::int32_t itemId,
                                                        std::int64_t amount) {
  HOTFIX_RETURN(std::shared_ptr<Model::IItem>, this, rewards, itemId, amount);
  auto item = Model::Row<Model::IItem>(itemId);
  if (!item) return nullptr;
  auto& cell = rewards.Add();
  cell.Load(std::make_shared<Model::ItemData>(
      Model::ItemData{.staticData = item, .itemValue = amount, .isConversion = false}));
  cell.sourceCallback = [this, itemId] { UIFW::UIHelps::GotoGetStuffPathUIForm(this, itemId); };
  Global::SysHelper::GainItemTip(item, amount);
  return item;
}

void RewardsUIForm::FitList(Engine::Node& root) {
  HOTFIX(this, root);
  constexpr float most = 796;
  Engine::Layouts::Rebuild(root);
  Engine::Rect& view = *rewardList->GetRect();
  view.SetSize({view.Width(), std::min(root.GetRect()->Height(), most)});
}

}  // namespace View
