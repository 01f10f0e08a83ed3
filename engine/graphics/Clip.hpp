#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Clips the nodes below its own at its rectangle, as for scrolling lists. Costs almost nothing.
/// The rectangle must not be rotated.
class Clip final : public Visual {
 public:
  Clip() : Visual(Role::Clip) {}
  bool LetsTouch(Vec3 place) const override;
};

}  // namespace Engine
