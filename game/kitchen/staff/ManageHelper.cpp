#include "game/kitchen/staff/ManageHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/BuildingData.hpp"
#include "game/model/CardData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Model::PlayerKernalData;

namespace {
constexpr std::int32_t posts = 5;
}

Model::IdMap<std::int32_t> ManageHelper::GetCardWorkMap() {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>);
  constexpr std::int32_t inBuilding = 99;
  const auto& player = PlayerKernalData::GetInstance();
  Model::IdMap<std::int32_t> work;
  for (std::size_t post = 0; post < posts && post < player.LisCard.size(); ++post)
    for (const auto& job : player.LisCard[post])
      if (!work.contains(job.cardId)) work[job.cardId] = static_cast<std::int32_t>(post);
  for (const auto& [type, building] : player.buildInfoMap)
    if (building->card && !work.contains(building->card->staticData->id))
      work[building->card->staticData->id] = inBuilding;
  return work;
}

bool ManageHelper::CheckSetCardInEmptyPos(std::int32_t shopId, std::int32_t type) {
  HOTFIX_RETURN(bool, shopId, type);
  const auto& player = PlayerKernalData::GetInstance();
  const auto* shop = Global::SysDefine::dicShops.Find(shopId);
  const auto post = static_cast<std::size_t>(type);
  if (!shop || !(*shop)->role_Grow || post >= player.LisCard.size()) return false;
  const auto& places = (*shop)->role_Grow->person;
  const auto taken = std::ranges::count(player.LisCard[post], shopId, &Model::CardShopJob::shopPid);
  if (post >= places.size() || taken >= places[post]) return false;
  const auto work = GetCardWorkMap();
  return std::ranges::any_of(player.OwnedCards(),
                             [&](const auto& card) { return !work.contains(card.cardId); });
}

bool ManageHelper::CheckAnySetCardInEmptyPos(std::int32_t shopId) {
  HOTFIX_RETURN(bool, shopId);
  for (std::int32_t post = 0; post < posts; ++post)
    if (CheckSetCardInEmptyPos(shopId, post)) return true;
  return false;
}

}  // namespace Control
