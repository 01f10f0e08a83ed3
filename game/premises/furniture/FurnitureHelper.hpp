#pragma once
#include <cstdint>

namespace Engine {
class Lua;
}

namespace Control {

/// The rules of buying furniture.
class FurnitureHelper {
 public:
  /// Whether the player can buy a piece now for a place, which is counted from 0 among those of its kind.
  static bool CheckBuyFurniture(Engine::Lua& luaEnv, std::int32_t furnitureId, std::int32_t index);
  /// Whether there is anything to buy for the restaurant on screen that its places don't have yet.
  static bool CheckHasBuyFurniture(Engine::Lua& luaEnv);
  /// Whether every restaurant has exactly one piece of this kind, in its fixed place.
  static bool CheckIsSpecial(std::int32_t subType);
};

}  // namespace Control
