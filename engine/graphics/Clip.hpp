#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Cuts what hangs below its node at the node's rectangle, as for lists that scroll. Costs next to nothing.
/// The rectangle must be upright.
class Clip final : public Visual {
 public:
  Clip() : Visual(Role::Clip) {}
  bool LetsTouch(Vec3 place) const override;
};

}  // namespace Engine
