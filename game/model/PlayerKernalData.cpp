/*
 * Keeps the one player record and derives from it the current server time, the food tip's switch
 * and the list of owned cards. SetTimestamp stores the server's time together with the local
 * clock's reading, and Timestamp adds the seconds passed since that reading.
 */
#include "game/model/PlayerKernalData.hpp"

#include "engine/core/Clock.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysNames.hpp"

namespace Model {
namespace {

std::int32_t RealSeconds() { return Engine::ToInt(Engine::Clock::Shared().Real()); }

std::string FoodTipKey(std::int32_t pid) { return std::to_string(pid) + Global::SysNames::FOOD_TIP_KEY; }

}  // namespace

PlayerKernalData& PlayerKernalData::GetInstance() {
  HOTFIX_RETURN(PlayerKernalData&);
  static PlayerKernalData instance;
  return instance;
}

void PlayerKernalData::ResetPlayerData() {
  HOTFIX();
  // Assigns over the same object, so references from GetInstance() stay valid; the time pair goes
  // back to 0 too.
  GetInstance() = PlayerKernalData();
}

std::int32_t PlayerKernalData::Timestamp() const {
  HOTFIX_RETURN(std::int32_t, this);
  // Set to 1000 at reading 50, this gives 1030 at reading 80.
  return _loginTimestamp + RealSeconds() - _lastRealtimeSinceStartup;
}

void PlayerKernalData::SetTimestamp(std::int32_t serverTime) {
  HOTFIX(this, serverTime);
  _loginTimestamp = serverTime;
  _lastRealtimeSinceStartup = RealSeconds();
}

bool PlayerKernalData::IsShowFoodTip() const {
  HOTFIX_RETURN(bool, this);
  return Engine::Preferences::GetInt(FoodTipKey(Pid), 1) > 0;
}

void PlayerKernalData::SetIsShowFoodTip(bool on) {
  HOTFIX(this, on);
  Engine::Preferences::SetInt(FoodTipKey(Pid), on ? 1 : 0);
}

const std::vector<CardShopJob>& PlayerKernalData::OwnedCards() const {
  HOTFIX_RETURN(const std::vector<CardShopJob>&, this);
  static const std::vector<CardShopJob> none;
  // Index 5 needs at least six lists.
  return LisCard.size() > 5 ? LisCard[5] : none;
}

}  // namespace Model
