#pragma once
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Looks at the world round its node's place and shows it on the whole Screen.
class Camera final : public Component {
 public:
  float halfHeight = 9.6f;  // in world units; at this one a world unit is as large as on the canvas
  float depth = 0;          // greater ones draw over smaller ones
  int layers = -1;          // a bit for each node layer that it sees
  Color background{0, 0, 0, 0};

  bool Sees(int layer) const { return layers >> layer & 1; }
  Affine ToScreen() const;
  Vec2 ToScreen(Vec3 world) const { return ToScreen().Point(world).XY(); }
  Vec3 ToWorld(Vec2 onScreen, float z = 0) const;

  /// All that are shown in the current scene, in the order in which they draw.
  static std::vector<Camera*> All();

 protected:
  void Shown() override;
  void Hidden() override;
};

}  // namespace Engine
