#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.hpp"

#include "game/model/IdMap.hpp"
#include "game/model/PosToFurniture.hpp"

namespace Model {

struct IRole_grow;

/// Another player.
struct UserData {
  std::int32_t friendId = 0;
  std::int32_t pid = 0;
  std::string name;
  std::string portrait;
  std::int32_t shopCount = 0;
  std::shared_ptr<IRole_grow> roleGrow;
  std::int32_t beLikeCount = 0;
  std::int32_t score = 0;
  IdMap<std::int32_t> monthCardMap;  // card id to its end
  std::int32_t shopId = 0;
  std::int32_t comfort = 0;
  IdMap<Engine::OrderedMap<std::string, PosToFurniture>> dicUserFurniture;  // by shop and place
  IdMap<IdMap<std::vector<std::int32_t>>> staffMap;                         // by shop and post
};

}  // namespace Model
