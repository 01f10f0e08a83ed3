#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine::PrefabFormat {

struct Field {
  enum class Kind : std::uint8_t {
    Json,   // a plain value
    Asset,  // "bundle:asset"; of a list of assets, a line for each, empty ones for none
    Node,   // the node itself, or the component of it that fits the field's type
  };
  std::string name;
  Kind kind = Kind::Json;
  std::string value;
  std::int32_t node = -1;
  template <class A>
  void Fields(A& a) {
    a(name, kind, value, node);
  }
};

struct Component {
  std::string type;  // with its namespace, as "Engine.Image"
  bool enabled = true;
  std::vector<Field> fields;
  template <class A>
  void Fields(A& a) {
    a(type, enabled, fields);
  }
};

struct Rect {
  Vec2 anchorMin, anchorMax, pivot, position, size;
  template <class A>
  void Fields(A& a) {
    a(anchorMin.x, anchorMin.y, anchorMax.x, anchorMax.y, pivot.x, pivot.y, position.x, position.y, size.x,
      size.y);
  }
};

struct Node {
  std::string name, tag;
  std::int32_t parent = -1;  // comes earlier in the list
  std::int32_t layer = 0;
  bool active = true;
  bool hasRect = false;
  Rect rect;
  Vec3 position, rotation, scale{1, 1, 1};
  std::vector<Component> components;
  template <class A>
  void Fields(A& a) {
    a(name, tag, parent, layer, active, hasRect);
    if (hasRect) a(rect);
    a(position.x, position.y, position.z, rotation.x, rotation.y, rotation.z, scale.x, scale.y, scale.z,
      components);
  }
};

/// The whole tree, parents before their children, children in their order.
struct Tree {
  std::vector<Node> nodes;
  template <class A>
  void Fields(A& a) {
    a(nodes);
  }
};

}  // namespace Engine::PrefabFormat
