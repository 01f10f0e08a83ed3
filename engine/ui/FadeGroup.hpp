#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {

/// Fades everything below its node, and may take it out of reach of touches. Groups in groups multiply.
class FadeGroup final : public Component {
 public:
  float alpha = 1;
  bool catchesTouches = true;
};

}  // namespace Engine
