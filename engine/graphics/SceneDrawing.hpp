#pragma once
#include <tuple>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

class Camera;
class Graphic;
class Mask;
class Node;
class Painter;
class Scene;
class SpriteRenderer;

/// Draws a scene as its cameras see it, between the painter's Begin and End.
class SceneDrawing {
 public:
  static void Run(const Scene& scene, Painter& painter);

 private:
  /// A sprite or canvas that is sorted on its own.
  struct Item {
    Node* node;
    const SpriteRenderer* sprite;  // none: a canvas
    const Camera* camera;          // the only one that sees it; none: all that see its layer
    int order;
    float z, y;
    auto Rank() const { return std::tuple(camera != nullptr, order, -z, -y); }
  };
  explicit SceneDrawing(Painter& p) : painter(p) {}
  void Collect(Node& node);
  void Draw(const Camera& camera);
  void Draw(Graphic& graphic, const Mask* ownMask);
  void DrawTree(Node& node, float alpha, bool top);
  void DrawGlow(Node& node);

  Painter& painter;
  Affine toScreen;
  std::vector<Item> items;  // all that have a place of their own, in tree order
};

}  // namespace Engine
