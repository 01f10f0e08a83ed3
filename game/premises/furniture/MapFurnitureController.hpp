#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {
class SpriteRenderer;
}
namespace Model {
struct IItem;
struct IRole_grow;
}  // namespace Model

namespace Control {

/// The furniture that every restaurant has in its fixed place: worktop, cashier, wall, floor, fence and door.
class MapFurnitureController : public Engine::Component {
 public:
  /// Shows a piece in its place, with the looks that it has at the restaurant's level.
  void SwitchMapFurniture(const Model::IRole_grow& roleGrow, const Model::IItem& itemFurn);

 protected:
  void Wake() override;

 private:
  Engine::Ref<Engine::SpriteRenderer> cookTable, cashier, wall, floor, fence, door;
};

}  // namespace Control
