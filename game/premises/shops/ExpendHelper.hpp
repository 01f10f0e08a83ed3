#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace Engine {
class Lua;
}
namespace Model {
struct IChains;
}

namespace Control {

/// Whether a restaurant can be raised now, and whether another one can be opened. The server decides in the
/// end.
class ExpendHelper {
 public:
  /// False also for one that has reached the last level.
  static bool CheckUpgradeRoleShop(Engine::Lua& luaEnv, std::int32_t shopId);
  static bool CheckHasUpgradeRoleShop(Engine::Lua& luaEnv);

  /// Whether the chain's restaurant is open already.
  static bool CheckUnlockChain(std::int32_t chainsId);
  /// Those not yet open, whatever they ask for first.
  static std::vector<std::shared_ptr<Model::IChains>> GetCanUnlockChains(Engine::Lua& luaEnv);
  static bool CheckExpendRoleShop(const Model::IChains& data);
  static bool CheckHasExpendRoleShop(Engine::Lua& luaEnv);
};

}  // namespace Control
