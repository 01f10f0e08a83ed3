#pragma once
#include "engine/graphics/Mask.hpp"

namespace UIFW {

/// A hole in the cover that hangs below it: touches pass through its rectangle, and stop beside it.
class ReverseMask final : public Engine::Mask {
 public:
  bool LetsTouch(Engine::Vec3 place) const override;
};

}  // namespace UIFW
