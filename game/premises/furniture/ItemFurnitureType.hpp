#pragma once
#include <cstdint>

namespace Model {

/// The kinds of furniture.
enum class ItemFurnitureType : std::int32_t {
  SingleTable = 1,
  DoubleTable,
  FourTable,
  Decorate,
  SaleTable,
  CookTable,
  Cashier,
  Wall,
  Floor,
  Fence,
  Door
};

}  // namespace Model
