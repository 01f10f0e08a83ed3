#pragma once
#include <cstdint>

#include "engine/core/Geometry.hpp"
#include "engine/reflect/Property.hpp"
#include "engine/scene/Component.hpp"

namespace Global {

/// Outlines the text of its object.
class OutlineEx : public Engine::Component {
 public:
  std::int32_t OutlineWidth = 0;  // in canvas units; a new one shows with the next colour

  Engine::Property<Engine::Color> OutlineColor() const;
  void SetOutlineColor(Engine::Color color);

 protected:
  void Start() override;

 private:
  void Refresh();

  Engine::Color outlineColor{1, 1, 1, 1};
};

}  // namespace Global
