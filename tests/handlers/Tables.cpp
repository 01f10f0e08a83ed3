/*
 * Sets up a fresh Lua environment and resets the global player, board and system data around each
 * test. Define runs a test's rows as a script and then fills the SysDefine tables from the lists
 * of names it finds there. Those tables are static, so the destructor empties them.
 */
#include "tests/handlers/Tables.hpp"

#include "engine/core/Clock.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IEquipStar.hpp"

namespace Tests {

using Global::SysDefine;

namespace {

// The reference holds until DisposeLuaEnv, which the destructor of Tables calls last.
Engine::Lua& NewScripts() {
  LuaFW::LuaHelper::GetInstance().CreateLuaEnv();
  return *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
}

}  // namespace

Tables::Tables() : lua(NewScripts()), player(Model::PlayerKernalData::GetInstance()) {
  Engine::Clock::Shared().Reset();
  Model::PlayerKernalData::ResetPlayerData();
  Global::BlackBoard::ResetData();
  SysDefine::ResetData();
}

Tables::~Tables() {
  SysDefine::attributionMap.clear();
  SysDefine::buildingMap.clear();
  SysDefine::equipStarMap.clear();
  SysDefine::comfortLevelList.clear();
  Model::PlayerKernalData::ResetPlayerData();
  Global::BlackBoard::ResetData();
  SysDefine::ResetData();
  LuaFW::LuaHelper::GetInstance().DisposeLuaEnv();
}

// Lists that the script doesn't define add nothing. Attribution and equipment rows are stored by
// key, whereas buildings and comfort levels are appended, so defining their lists in a second call
// as well would add to the first.
void Tables::Define(const std::string& rows) {
  lua.Run(rows, "rows");
  for (const auto& name : lua.Names("attributionIds")) {
    const auto row = lua.Row<Model::IAttribution>(name);
    SysDefine::attributionMap[row->id] = row;
  }
  for (const auto& name : lua.Names("buildingIds")) {
    const auto row = lua.Row<Model::IBuilding>(name);
    SysDefine::buildingMap[row->type].push_back(row);
  }
  for (const auto& name : lua.Names("equip_starIds")) {
    const auto row = lua.Row<Model::IEquipStar>(name);
    SysDefine::equipStarMap[row->equip][row->star] = row;
  }
  for (const auto& name : lua.Names("comfort_levelIds"))
    SysDefine::comfortLevelList.push_back(lua.Row<Model::IComfortLevel>(name));
}

}  // namespace Tests
