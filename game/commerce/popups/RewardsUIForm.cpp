#include "game/commerce/popups/RewardsUIForm.hpp"

#include <algorithm>

#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Layouts.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Replies.hpp"

namespace View {

std::shared_ptr<Model::IItem> RewardsUIForm::ShowReward(const Engine::Ref<Engine::Node>& root,
                                                        std::int32_t itemId, std::int64_t amount) {
  HOTFIX_RETURN(std::shared_ptr<Model::IItem>, this, root, itemId, amount);
  auto item = Network::Config().Row<Model::IItem>(Global::SysDefine::TAB_ITEM, itemId);
  if (!item) return nullptr;
  auto& cell = rewards.Add(itemModule, root);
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
