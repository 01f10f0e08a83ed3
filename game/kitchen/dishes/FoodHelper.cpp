#include "game/kitchen/dishes/FoodHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;

bool FoodHelper::CheckAnyNotSatisfyOrder() {
  HOTFIX_RETURN(bool);
  const auto* found = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!found) return false;
  const auto& shop = **found;
  return std::ranges::any_of(shop.dicFoodDemand, [&](const auto& demand) {
    const auto* queued = shop.dicFoodMakeList.Find(demand.first);
    return Global::SysHelper::GetAppointPropNum(demand.first) + (queued ? *queued : 0) < demand.second;
  });
}

}  // namespace Control
