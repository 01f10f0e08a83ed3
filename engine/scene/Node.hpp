#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Rect;

/// A scene object: it has a name, a place in the tree, a position in space, and components.
/// Parents own their children, which are drawn and searched in their order.
class Node final : public Object {
 public:
  /// Creates a node; without a parent it is at the top of the scene.
  static Node& Create(std::string name, Node* parent = nullptr);
  ~Node() override;

  std::string name;
  std::string tag;
  int layer = 0;  // each camera draws some of the layers

  // The tree.
  Scene& GetScene() const { return *scene; }
  Node* Parent() const { return parent; }
  int ChildCount() const { return static_cast<int>(children.size()); }
  Node& Child(int index) const { return *children.at(static_cast<std::size_t>(index)); }
  /// Keeps the position relative to the parent, or, on request, that in the world.
  void SetParent(Node* newParent, bool keepWorldPlace = false);
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling();
  bool IsChildOf(const Node& other) const;  // also true for the node itself

  /// A descendant by name, hidden or not: first the direct children, then depth first. "a/b" finds a child b
  /// of an a at any depth. Null if not found.
  Ref<Node> Find(std::string_view path) const;
  /// A direct child by name or path.
  Ref<Node> FindDirect(std::string_view path) const;

  // Activity. Setting the state that it already has does nothing.
  void SetActive(bool on);
  bool IsActiveSelf() const { return activeSelf; }
  bool IsActive() const { return active; }

  /// All handles read as null at once; the clean-up runs at the end of the frame.
  void Destroy();
  static void Destroy(Component& component);
  static void Destroy(Node& node) { node.Destroy(); }

  // Components.
  template <class T>
  T& Add() {
    return static_cast<T&>(Attach(std::make_unique<T>()));
  }
  /// Adds a component created elsewhere, as by class name, and wakes it if the node is active.
  Component& Attach(std::unique_ptr<Component> component);
  template <class T>
  Ref<T> Get() const {
    for (auto& c : components)
      if (T* found = dynamic_cast<T*>(c.get())) return found;
    return {};
  }
  template <class T>
  std::vector<Ref<T>> GetAll() const {
    std::vector<Ref<T>> found;
    for (auto& c : components)
      if (T* one = dynamic_cast<T*>(c.get())) found.push_back(one);
    return found;
  }
  template <class T>
  T& GetOrAdd() {
    if (auto found = Get<T>()) return *found;
    return Add<T>();
  }
  /// Those of this node first, then those of its descendants, depth first.
  template <class T>
  std::vector<Ref<T>> GetInChildren(bool hiddenToo = false) const {
    std::vector<Ref<T>> found;
    Visit(hiddenToo, [&](Node& n) {
      for (auto& one : n.GetAll<T>()) found.push_back(one);
    });
    return found;
  }
  template <class T>
  Ref<T> GetInParents() const {
    for (const Node* n = this; n; n = n->parent)
      if (auto found = n->Get<T>()) return found;
    return {};
  }
  const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

  // Position, rotation in degrees, and scale, relative to the parent.
  Vec3 LocalPosition() const { return position; }
  void SetLocalPosition(Vec3 p);
  Vec3 LocalRotation() const { return rotation; }
  void SetLocalRotation(Vec3 degrees);
  Vec3 LocalScale() const { return scale; }
  void SetLocalScale(Vec3 s);
  /// In the world, which both cameras show.
  Vec3 WorldPosition() const { return World().at; }
  void SetWorldPosition(Vec3 p);
  const Affine& World() const;
  /// The rectangle of an interface node; null for other nodes.
  Rect* GetRect() const { return rect; }

  /// Calls `visit` with this node and its descendants, depth first.
  template <class F>
  void Visit(bool hiddenToo, F&& visit) const {
    if (!hiddenToo && !active) return;
    visit(const_cast<Node&>(*this));
    for (std::size_t i = 0; i < children.size(); ++i) children[i]->Visit(hiddenToo, visit);
  }

 private:
  Ref<Node> FindPath(std::string_view path) const;  // each step is a direct child of the one before
  friend class Component;
  friend class Rect;
  friend class Scene;
  Node(Scene& s, std::string n) : name(std::move(n)), scene(&s) {}
  std::unique_ptr<Node> Detach();
  void Insert(std::unique_ptr<Node> child, std::size_t at);
  void RefreshActive();
  void Moved();  // the world matrices of this node and its descendants are out of date
  void MarkDestroyed();
  void CleanUp();
  void NotifyParent() const;  // that its children changed

  Scene* scene;
  Node* parent = nullptr;
  Rect* rect = nullptr;
  std::vector<std::unique_ptr<Node>> children;
  std::vector<std::unique_ptr<Component>> components;
  Vec3 position, rotation, scale{1, 1, 1};
  mutable Affine world;
  mutable bool worldKnown = false;
  bool activeSelf = true;
  bool active = false;
  bool gone = false;
};

}  // namespace Engine
