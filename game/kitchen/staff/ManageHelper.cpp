#include "game/kitchen/staff/ManageHelper.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingData.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Model::PlayerKernalData;

namespace {

constexpr std::int32_t posts = 5;

std::int32_t Compare(std::int32_t Model::CardShopJob::*value, const Model::CardShopJob& a,
                     const Model::CardShopJob& b) {
  return a.*value != b.*value ? b.*value - a.*value : a.cardId - b.cardId;
}

}  // namespace

Model::IdMap<std::int32_t> ManageHelper::GetCardWorkMap() {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>);
  const auto& player = PlayerKernalData::GetInstance();
  Model::IdMap<std::int32_t> work;
  for (std::size_t post = 0; post < posts && post < player.LisCard.size(); ++post)
    for (const auto& job : player.LisCard[post])
      if (!work.contains(job.cardId)) work[job.cardId] = static_cast<std::int32_t>(post);
  for (const auto& [type, building] : player.buildInfoMap)
    if (building->card && !work.contains(building->card->staticData->id))
      work[building->card->staticData->id] = View::Post::inBuilding;
  return work;
}

std::string ManageHelper::DescribeWork(std::int32_t post, std::int32_t value) {
  HOTFIX_RETURN(std::string, post, value);
  const auto texts = Global::SysHelper::GetLanguage();
  const auto part = static_cast<float>(value);
  switch (post) {
    case View::Post::promoter: {
      const auto seconds = static_cast<float>(Model::ValueOf(Global::SysDefine::promoterTime));
      return Engine::Format(texts->language2741, std::max(1.0f, (1 - part / 1000) * seconds));
    }
    case View::Post::cook:
      return Engine::Format(texts->language2738, part / 10);
    case View::Post::waiter:
      return Engine::Format(texts->language2739, part / 10);
    case View::Post::owner:
      return Engine::Format(texts->language2740, value);
    default:
      return "";
  }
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

ManageHelper::Comparer ManageHelper::GetSortComparer(std::int32_t type) {
  HOTFIX_RETURN(Comparer, type);
  switch (type) {
    case 0:
      return &CardExtendComparer;
    case 2:
      return &CardCookComparer;
    case 3:
      return &CardWaiterComparer;
    case 4:
      return &CardShopownerComparer;
    default:
      return nullptr;
  }
}

std::int32_t ManageHelper::CardExtendComparer(const Model::CardShopJob& a, const Model::CardShopJob& b) {
  HOTFIX_RETURN(std::int32_t, a, b);
  return Compare(&Model::CardShopJob::extend, a, b);
}

std::int32_t ManageHelper::CardCookComparer(const Model::CardShopJob& a, const Model::CardShopJob& b) {
  HOTFIX_RETURN(std::int32_t, a, b);
  return Compare(&Model::CardShopJob::cook, a, b);
}

std::int32_t ManageHelper::CardWaiterComparer(const Model::CardShopJob& a, const Model::CardShopJob& b) {
  HOTFIX_RETURN(std::int32_t, a, b);
  return Compare(&Model::CardShopJob::waiter, a, b);
}

std::int32_t ManageHelper::CardShopownerComparer(const Model::CardShopJob& a, const Model::CardShopJob& b) {
  HOTFIX_RETURN(std::int32_t, a, b);
  return Compare(&Model::CardShopJob::shopowner, a, b);
}

}  // namespace Control
