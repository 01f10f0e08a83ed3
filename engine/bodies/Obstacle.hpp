#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// A box that bodies rest on and run into. As a trigger it lets them pass, and only tells them.
class Obstacle final : public Component {
 public:
  Box area;  // in the node's own coordinates; by default that of its sprite
  bool trigger = false;

  Box WorldArea() const;

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;
};

}  // namespace Engine
