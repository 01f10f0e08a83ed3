#pragma once
#include <cstdint>

#include "game/model/IdMap.hpp"

namespace Engine {
class Lua;
}
namespace Model {
struct ITalent_tree;
}

namespace Control {

/// Which talents can be raised now. `levels` are those that the server sent; a talent that isn't among them
/// stands at 0.
class TalentHelper {
  using Levels = Model::IdMap<std::int32_t>;

 public:
  static bool CheckUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels, const Model::ITalent_tree& node);
  /// A group belongs to a partner, and is closed without.
  static bool CheckGroupUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels, int group);
  static bool CheckAnyUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels);
};

}  // namespace Control
