#include "game/commerce/raffle/LotteryHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IShop.hpp"

namespace Control {

bool LotteryHelper::CheckLotteryFast(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  const auto price = luaEnv.Row<Model::IMisc_conf>("misc_confraffle_cost_ten");
  return price && CostHelper::CanPay(price->value);
}

bool LotteryHelper::CheckExchangeCard(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  constexpr std::int32_t exchange = 3;
  const auto& owned = Model::PlayerKernalData::GetInstance().OwnedCards();
  return std::ranges::any_of(luaEnv.Rows<Model::IShop>(), [&](const auto& offer) {
    return offer->shop_type == exchange && !offer->award.empty() &&
           !std::ranges::count(owned, offer->award[0], &Model::CardShopJob::cardId) &&
           CostHelper::CanPay(offer->cost);
  });
}

}  // namespace Control
