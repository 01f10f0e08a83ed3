#pragma once
#include <cstddef>
#include <string>
#include <vector>

#include "engine/reflect/Tables.hpp"

namespace Engine {
class Node;
struct Binding;
}  // namespace Engine

namespace reflect {

/// A field of type Engine::Bound, its own or inherited.
struct BoundField {
  std::string name;                // "View.LoginUIForm.startBtn"
  std::vector<std::string> paths;  // of its node; the first that exists is taken
  bool isOptional;
  const Class* wanted;    // Engine::Node, or a component's class
  std::ptrdiff_t offset;  // within the component's own class
};

/// The bound fields of the component's class, cached.
const std::vector<BoundField>& BoundFields(const Engine::Component& component);
const Engine::Binding& BindingOf(const Engine::Component& component, const BoundField& field);

/// Points a Ref to the node, or to its first component of the wanted class. False when it has none.
bool SetRef(void* ref, const Class& wanted, Engine::Node& node);

}  // namespace reflect
