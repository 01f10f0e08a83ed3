#include "game/premises/furniture/FurnitureComp.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IItem.hpp"

namespace Control {

void FurnitureComp::Init(std::int32_t shop, const std::string& place,
                         const std::shared_ptr<Model::IItem>& furniture) {
  HOTFIX(this, shop, place, furniture);
  shopId = shop;
  mapPos = place;
  item = furniture;
}

}  // namespace Control
