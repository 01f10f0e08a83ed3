#pragma once
#include <cstdint>
#include <memory>

#include "engine/reflect/OrNone.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// What the pop-ups that show rewards have in common. They only show: whoever granted the items has counted
/// them.
class RewardsUIForm : public UIFW::BaseUIForm {
 protected:
  /// Adds a cell, and a line that names the item in passing. None when there is no such item.
  Engine::OrNone<std::shared_ptr<Model::IItem>> ShowReward(UIFW::RowList<InfoItem>& rewards,
                                                           std::int32_t itemId, std::int64_t amount);
  /// Makes the list as high as its rewards, as far as the screen can hold them.
  void FitList(Engine::Node& root);

  Bound<> itemModule;

 private:
  Bound<> rewardList;
};

}  // namespace View
