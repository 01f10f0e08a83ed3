#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Component.hpp"

namespace Model {
struct IItem;
}

namespace Control {

/// Tells what a piece of furniture on the map is, and where it stands. A place that is still empty has one
/// too.
class FurnitureComp : public Engine::Component {
 public:
  std::int32_t shopId = 0;
  std::string mapPos;
  std::shared_ptr<Model::IItem> item;  // none: the place is empty

  void Init(std::int32_t shop, const std::string& place,
            const Engine::OrNone<std::shared_ptr<Model::IItem>>& furniture);
};

}  // namespace Control
