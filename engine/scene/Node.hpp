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

/// A scene object: a name, a place in the tree, a place in space, and components.
/// The parent owns its children. Children are drawn, and found, in their order.
class Node final : public Object {
 public:
  /// A new node; without a parent it stands at the top of the scene.
  static Node& Create(std::string name, Node* parent = nullptr);
  ~Node() override;

  std::string name;
  std::string tag;
  int layer = 0;  // cameras choose by layer what they draw

  // The tree.
  Scene& GetScene() const { return *scene; }
  Node* Parent() const { return parent; }
  int ChildCount() const { return static_cast<int>(children.size()); }
  Node& Child(int index) const { return *children.at(static_cast<std::size_t>(index)); }
  /// The place in space is kept relative to the parent, or, on request, in the world.
  void SetParent(Node* newParent, bool keepWorldPlace = false);
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling();
  bool IsChildOf(const Node& other) const;  // or the same

  /// A descendant by name: on each level direct children first, then depth first; hidden ones too.
  /// "a/b" is a b anywhere below an a. None when there is none.
  Ref<Node> Find(std::string_view path) const;
  /// A direct child by name or path.
  Ref<Node> FindDirect(std::string_view path) const;

  // Activity. Setting the state that it already has does nothing.
  void SetActive(bool on);
  bool IsActiveSelf() const { return activeSelf; }
  bool IsActive() const { return active; }

  /// Gone for everyone at once; the clean-up runs at the end of the frame.
  void Destroy();
  static void Destroy(Component& component);
  static void Destroy(Node& node) { node.Destroy(); }

  // Components.
  template <class T>
  T& Add() {
    return static_cast<T&>(Attach(std::make_unique<T>()));
  }
  /// Takes a component made elsewhere, as by class name; wakes it if the node is active.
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
  /// This node's own first, then the descendants' depth first.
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

  // The place in space, relative to the parent, angles in degrees.
  Vec3 LocalPosition() const { return position; }
  void SetLocalPosition(Vec3 p);
  Vec3 LocalRotation() const { return rotation; }
  void SetLocalRotation(Vec3 degrees);
  Vec3 LocalScale() const { return scale; }
  void SetLocalScale(Vec3 s);
  /// In the world: both cameras look at the same space.
  Vec3 WorldPosition() const { return World().at; }
  void SetWorldPosition(Vec3 p);
  const Affine& World() const;
  /// Set on interface nodes: size and anchoring within the parent's rectangle.
  Rect* GetRect() const { return rect; }

  /// Calls `visit` with this node and its descendants, depth first.
  template <class F>
  void Visit(bool hiddenToo, F&& visit) const {
    if (!hiddenToo && !active) return;
    visit(const_cast<Node&>(*this));
    for (std::size_t i = 0; i < children.size(); ++i) children[i]->Visit(hiddenToo, visit);
  }

 private:
  Ref<Node> FindPath(std::string_view path) const;  // each node of it directly below the one before
  friend class Component;
  friend class Rect;
  friend class Scene;
  Node(Scene& s, std::string n) : name(std::move(n)), scene(&s) {}
  std::unique_ptr<Node> Detach();
  void Insert(std::unique_ptr<Node> child, std::size_t at);
  void RefreshActive();
  void Moved();  // its world place and that of its descendants must be worked out anew
  void MarkGone();
  void CleanUp();
  void TellParent() const;  // that its children changed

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
