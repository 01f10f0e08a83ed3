#include "game/restaurant/sim/FurnitureData.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"

namespace Model {

FurnitureData::FurnitureData(std::shared_ptr<IFurniture> _data) : staticData(std::move(_data)) {
  HOTFIX(this, staticData);
}

}  // namespace Model
