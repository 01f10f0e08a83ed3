#pragma once
#include "engine/scene/Component.hpp"

namespace UIFW {

/// Raises and enlarges its node as the window gets taller, so that a picture of one size covers all pages.
class InTallWindow final : public Engine::Component {
 public:
  float rise = 0;    // in the tallest, in canvas units
  float growth = 0;  // in the tallest: 0.1 is a tenth

 protected:
  void Shown() override;
  void Update() override;

 private:
  float part = 0;  // of the way to the tallest
};

}  // namespace UIFW
