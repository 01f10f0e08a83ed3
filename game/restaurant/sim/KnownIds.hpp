#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/script/Lua.hpp"

namespace Control {

/// Those ids for which a table has a row: the server may know more than this version of the game.
template <class Row>
std::vector<std::int32_t> KnownIds(Engine::Lua& lua, std::vector<std::int32_t> ids) {
  std::erase_if(ids, [&](std::int32_t id) { return !lua.Row<Row>(id); });
  return ids;
}

}  // namespace Control
