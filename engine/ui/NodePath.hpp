#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {

class Node;

/// Names a node of the scene as somebody would who looks at the screen: "Shop/Row[=Tea]/Buy".
///
/// The first step may be anywhere in the scene, each further one below the one before; copies answer to the
/// name of their original. A step is a name, or "=Tea" for the text that the player reads. "Row#2" is the
/// second of several, and "Row[Lock]" the one below which the path Lock leads to something shown. What is
/// shown is found before what is hidden.
class NodePath {
 public:
  /// None when nothing is there.
  static Ref<Node> Find(std::string_view path);
  static Ref<Node> Find(const Node& below, std::string_view path);

 private:
  struct Step {
    std::string_view name, condition;
    std::size_t number = 0;  // 0: any
  };
  static Step Read(std::string_view step);
  static std::vector<Ref<Node>> All(const Node& below, const Step& step);
  static Ref<Node> FindStep(const Node& below, const Step& step);
};

}  // namespace Engine
