#pragma once
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

class Obstacle;

/// Makes its node fall, move, and rest on obstacles: a box that never turns. Its position may also be written
/// directly. Bodies pass each other.
class Body final : public Component {
 public:
  Box area;                // in the node's own coordinates; by default that of its sprite
  Vec2 velocity;           // world units a second
  float gravity = 9.81f;   // world units a second, each second
  bool passesAll = false;  // no obstacle stops it any more

  /// Called once when contact begins, with the obstacle's node. One that is shown around the body counts,
  /// too.
  Event<Node&> onHit;    // it stops the body
  Event<Node&> onEnter;  // it is a trigger, or the body passes it

  Box WorldArea() const;

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;

 private:
  friend class Bodies;
  void Move(float seconds, const std::vector<Ref<Obstacle>>& obstacles);
  void Leave(const Box& solid);

  std::vector<Ref<Obstacle>> touched;
};

}  // namespace Engine
