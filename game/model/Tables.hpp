#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/script/Lua.hpp"

#include "game/foundation/LuaHelper.hpp"

/// The game's tables: Row<Model::IItem>(1001) is the row 1001 of "item", or none. Each kind of row has a
/// header in model/rows, which names its table.
namespace Model {

/// The script environment that the tables are read from.
inline Engine::Lua& Config() { return *LuaFW::LuaHelper::GetInstance().GetLuaEnv(); }

template <class T>
std::shared_ptr<T> Row(std::int32_t id) {
  return Config().Row<T>(id);
}
/// By its full name, as "item1001".
template <class T>
std::shared_ptr<T> Row(std::string_view name) {
  return Config().Row<T>(name);
}
/// All rows of a table, in its order.
template <class T>
std::vector<std::shared_ptr<T>> Rows() {
  return Config().Rows<T>();
}

}  // namespace Model
