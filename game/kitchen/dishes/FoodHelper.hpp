#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "game/model/IdMap.hpp"

namespace Engine {
class Lua;
}

namespace Control {

/// The rules of dishes.
class FoodHelper {
 public:
  /// Whether guests of the shop on screen wait for a dish that is neither there nor to be cooked.
  static bool CheckAnyNotSatisfyOrder();
  /// How many portions of a dish they wait for so.
  static std::int64_t Missing(std::int32_t dish);
  /// The dish that is missing most, or 0.
  static std::int32_t MostMissing();

  // A dish's next step: its development from level 0, then each level.

  /// What is missing for it; none when there is no such step.
  static std::optional<Model::IdMap<std::int32_t>> GetLackUpgradeFood(Engine::Lua& luaEnv,
                                                                      std::int32_t foodId,
                                                                      std::int32_t level);
  /// False also for the development of a dish whose recipe must be found.
  static bool CheckUpgradeFood(Engine::Lua& luaEnv, std::int32_t foodId, std::int32_t level);

  // About the shop on screen.

  static bool CheckHasCanDevelopFood(Engine::Lua& luaEnv);
  static bool CheckHasUpgradeFood(Engine::Lua& luaEnv);
  static std::vector<std::int32_t> GetCookList();

  /// Whether any shop has learnt a dish so far.
  static bool CheckFoodLevel(std::int32_t foodId, std::int32_t level);
};

}  // namespace Control
