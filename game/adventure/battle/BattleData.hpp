#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.hpp"

#include "game/adventure/battle/BattleAction.hpp"
#include "game/adventure/battle/BattleResult.hpp"
#include "game/adventure/battle/BattleRoleAttributeDetail.hpp"
#include "game/model/BattleRoleAttribute.hpp"
#include "game/model/IdMap.hpp"

namespace Model {

struct IStory;

/// A battle computed by the server, ready to be played.
struct BattleData {
  std::shared_ptr<IStory> story;  // played first, unless the player knows it
  Engine::OrderedMap<BattlePostion, std::int32_t> enemyIDMap;
  IdMap<BattleRoleAttribute> attributeMap;  // by role
  IdMap<BattleRoleAttributeDetail> attributeDetailMap;
  std::vector<BattleAction> actions;
  BattleResult battleResult{};
  std::string battleBackground;
  bool banCatAttrDetail = false;  // the panel of all values isn't offered
};

}  // namespace Model
