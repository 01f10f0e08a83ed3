#pragma once
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class Body;
class Node;
class Obstacle;
class Scene;

/// The bodies of a scene, and what they can touch.
class Bodies {
 public:
  explicit Bodies(Scene& scene);
  std::vector<Ref<Body>> bodies;
  std::vector<Ref<Obstacle>> obstacles;

  /// Where a box of a node that isn't turned lies in the world.
  static Box InWorld(const Node& node, const Box& area);

 private:
  void Advance();
};

}  // namespace Engine
