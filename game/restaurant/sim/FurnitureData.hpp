#pragma once
#include <memory>
#include <string>

namespace Model {

struct IFurniture;
struct IItem;

/// A piece of furniture as the restaurant's people use it.
struct FurnitureData {
  explicit FurnitureData(std::shared_ptr<IFurniture> _data);

  std::shared_ptr<IFurniture> staticData;  // the place that it stands on
  std::string pos;
  std::shared_ptr<IItem> furnItem;
};

}  // namespace Model
