#pragma once
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Shows the part of the world around its node on the whole Screen.
class Camera final : public Component {
 public:
  /// Of what the lowest Screen shows, in world units; a higher one shows more. By default a world unit is 100
  /// canvas units.
  float halfHeight = 9.6f;
  float depth = 0;  // cameras with a greater depth draw over those with a smaller one
  int layers = -1;  // a bit for each node layer that it shows
  Color background{0, 0, 0, 0};

  bool Sees(int layer) const { return layer >= 0 && layer < 32 && layers >> layer & 1; }
  Affine ToScreen() const;
  Vec2 ToScreen(Vec3 world) const { return ToScreen().Point(world).XY(); }
  Vec3 ToWorld(Vec2 onScreen, float z = 0) const;

  /// The active cameras of the current scene, in drawing order.
  static std::vector<Camera*> All();

 protected:
  void Shown() override;
  void Hidden() override;
};

}  // namespace Engine
