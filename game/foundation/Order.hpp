#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Ref.hpp"

#include "game/model/IdMap.hpp"

namespace Control {
class CustomerController;
}
namespace Model {
struct IFood;
}

namespace Global {

/// What a group of customers has ordered. Filled when they order, and only read from then on.
struct Order {
  /// What one member of the group eats.
  struct Dish {
    std::int32_t food = 0;
    Engine::Ref<Control::CustomerController> customer;
  };

  std::shared_ptr<Model::IFood> food;  // the first member's dish
  std::int32_t groupId = 0;
  double time = 0;                             // game time
  Model::IdMap<std::int32_t> dicOrderContent;  // portions by dish
  std::vector<Dish> customerOrder;             // in the group's order
};

}  // namespace Global
