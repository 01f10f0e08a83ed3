#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {

class Node;

/// Finds a node of the scene by a path such as "Shop/Row[=Tea]/Buy".
///
/// The first step can be anywhere in the scene, each further one anywhere below the previous one. A step is a
/// name, that of the original for copies, or a visible text: "=Tea". "Row#2" is the second of several, and
/// "Row[Lock]" the one that has an active node at the path Lock below it. Active nodes are preferred to
/// hidden ones.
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
