/*
 * Maintains the tree of nodes: who owns whom, which nodes are active and where they are in the
 * world. Parents own their children, so a move takes the node out with Detach and hands it to
 * Insert, which brings place and active state up to date under the new parent. World transforms
 * are computed on demand and forgotten on changes. Destroying only marks nodes and components and
 * moves them to the scene's lists of gone ones; CleanUp later runs their last callbacks.
 */
#include "engine/scene/Node.hpp"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/Rect.hpp"
#include "engine/scene/SceneState.hpp"

namespace Engine {

Node& Node::Create(std::string name, Node* parent) {
  Scene& scene = parent ? *parent->scene : Scene::Current();
  Node& under = parent ? *parent : scene.Root();
  auto made = std::unique_ptr<Node>(new Node(scene, std::move(name)));
  Node& node = *made;
  node.layer = under.layer;
  ++scene.state->nodes;
  under.Insert(std::move(made), under.children.size());
  return node;
}

// Components destroyed singly have left the list before and aren't counted here.
Node::~Node() {
  scene->state->components -= static_cast<int>(components.size());
  --scene->state->nodes;
}

void Node::SetParent(Node* newParent, bool keepWorldPlace) {
  Node& under = newParent ? *newParent : scene->Root();
  if (&under == parent || gone || under.gone) return;
  // IsChildOf counts the node itself, so this also catches a node as its own parent. It must come
  // before Detach, which changes the tree.
  if (under.IsChildOf(*this)) throw std::logic_error("a node can't be put below itself");
  // A copy, since the cached transform is computed anew under the new parent.
  Affine place = World();
  auto self = Detach();
  if (keepWorldPlace) {
    const Affine inside = under.World().Inverse() * place;
    inside.Decompose(rotation, scale);
    position = inside.at;
  }
  under.Insert(std::move(self), under.children.size());
  // Insert lets a Rect place itself, which may change the position, so the world position is set
  // again afterwards.
  if (keepWorldPlace) SetWorldPosition(place.at);
}

// The caller gets the ownership and must pass it on, or the node is deleted. The parent is told
// while the pointer to it is still set, but with the child already out of its list.
std::unique_ptr<Node> Node::Detach() {
  auto& siblings = parent->children;
  auto here = siblings.begin() + SiblingIndex();
  auto self = std::move(*here);
  siblings.erase(here);
  NotifyParent();
  parent = nullptr;
  return self;
}

void Node::Insert(std::unique_ptr<Node> child, std::size_t at) {
  Node& node = *child;
  children.insert(children.begin() + static_cast<std::ptrdiff_t>(at), std::move(child));
  // Everything below depends on the new parent: the place, the world transform and whether the
  // node is active.
  node.parent = this;
  if (node.rect) node.rect->Place();
  node.Moved();
  node.RefreshActive();
  node.NotifyParent();
}

int Node::SiblingIndex() const {
  if (!parent) return 0;
  auto& siblings = parent->children;
  // Callers mostly ask about the last ones and the first.
  for (std::size_t first = 0, last = siblings.size(); first < last; ++first) {
    // Looks from both ends in turn: among five siblings at 4, 0, 3, 1, 2.
    if (siblings[--last].get() == this) return static_cast<int>(last);
    if (siblings[first].get() == this) return static_cast<int>(first);
  }
  return 0;
}

void Node::SetSiblingIndex(int index) {
  if (!parent) return;
  auto& siblings = parent->children;
  auto from = siblings.begin() + SiblingIndex();
  // Out of range means the nearest end: among four, -1 becomes 0 and 99 becomes 3.
  auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
  if (from == to) return;
  // The others keep their order: moving A to index 2 in A, B, C, D gives B, C, A, D.
  if (from < to) std::rotate(from, from + 1, to + 1);
  if (to < from) std::rotate(to, from, from + 1);
  NotifyParent();
}

void Node::SetAsLastSibling() {
  if (parent) SetSiblingIndex(static_cast<int>(parent->children.size()) - 1);
}

bool Node::IsChildOf(const Node& other) const {
  for (const Node* n = this; n; n = n->parent)
    if (n == &other) return true;
  return false;
}

Ref<Node> Node::FindDirect(std::string_view path) const {
  auto slash = path.find('/');
  for (auto& child : children) {
    if (child->name != path.substr(0, slash)) continue;
    if (slash == path.npos) return child.get();
    // Siblings may share a name, so a dead end goes on to the next one.
    if (auto found = child->FindDirect(path.substr(slash + 1))) return found;
  }
  return {};
}

// Tries the whole path from any depth first. If that fails, "a/b" takes the first "a" found and
// looks for "b" at any depth below it; further nodes named "a" aren't tried.
Ref<Node> Node::Find(std::string_view path) const {
  const auto slash = path.find('/');
  if (const auto found = FindPath(path); found || slash == path.npos) return found;
  const auto first = FindPath(path.substr(0, slash));
  return first ? first->Find(path.substr(slash + 1)) : nullptr;
}

// Depth first, where each node tries the path from its own children before its descendants do.
Ref<Node> Node::FindPath(std::string_view path) const {
  if (children.empty()) return {};
  if (auto found = FindDirect(path)) return found;
  for (auto& child : children)
    if (auto found = child->FindPath(path)) return found;
  return {};
}

void Node::SetActive(bool on) {
  if (activeSelf == on || gone) return;
  activeSelf = on;
  RefreshActive();
  NotifyParent();
}

void Node::RefreshActive() {
  // First all of them, and only then do they hear of it: a page that opens may use the rows below it already.
  std::vector<Node*> changed;
  const auto mark = [&changed](const auto& again, Node& node) -> void {
    // Without a parent only the scene's root can be active.
    const bool now =
        node.activeSelf && !node.gone && (node.parent ? node.parent->active : &node == &node.scene->Root());
    // The active state below depends on this one and on flags that didn't change, so the whole
    // branch can be skipped.
    if (now == node.active) return;
    node.active = now;
    changed.push_back(&node);
    for (auto& child : node.children) again(again, *child);
  };
  mark(mark, *this);
  // What they do may add, destroy and hide; everything stays in memory until the end of the frame.
  for (Node* node : changed) {
    // A copy of the pointers, because Refresh runs callbacks that may attach or destroy
    // components.
    std::vector<Component*> parts;
    for (auto& c : node->components) parts.push_back(c.get());
    for (Component* c : parts) c->Refresh();
  }
}

// Leaves the components' shown flag as it is and calls no Refresh, so that Component::CleanUp can
// still tell who is owed a Hidden call.
void Node::MarkDestroyed() {
  gone = true;
  active = false;
  for (auto& c : components) {
    c->gone = true;
    if (c->updateIndex >= 0) scene->state->updating[static_cast<std::size_t>(c->updateIndex)] = nullptr;
    c->updateIndex = -1;
    c->StopAllRoutines();
    c->EndLife();
  }
  EndLife();
  for (auto& child : children) child->MarkDestroyed();
}

void Node::Destroy() {
  // The root has no parent and so can't be destroyed this way.
  if (gone || !parent) return;
  auto self = Detach();
  MarkDestroyed();
  scene->state->goneNodes.push_back(std::move(self));
}

void Node::Destroy(Component& component) {
  if (component.gone) return;
  Node& node = *component.node;
  auto found = std::find_if(node.components.begin(), node.components.end(),
                            [&](auto& c) { return c.get() == &component; });
  component.gone = true;
  if (component.updateIndex >= 0)
    node.scene->state->updating[static_cast<std::size_t>(component.updateIndex)] = nullptr;
  component.updateIndex = -1;
  component.StopAllRoutines();
  component.EndLife();
  // The node's shortcut to its Rect must not outlast the component.
  if (node.rect == &component) node.rect = nullptr;
  node.scene->state->goneComponents.push_back(std::move(*found));
  node.components.erase(found);
}

void Node::CleanUp() {
  ResumeLife();
  // By index, since the callbacks may add to the list and make iterators invalid.
  for (std::size_t i = 0; i < components.size(); ++i) components[i]->CleanUp();
  for (std::size_t i = 0; i < children.size(); ++i) children[i]->CleanUp();
}

Component& Node::Attach(std::unique_ptr<Component> made) {
  Component& component = *made;
  component.node = this;
  components.push_back(std::move(made));
  ++scene->state->components;
  if (auto* asRect = dynamic_cast<Rect*>(&component)) {
    // The rectangle is placed before Refresh, so that Wake already finds it in its place.
    rect = asRect;
    rect->Place();
  }
  component.Refresh();
  return component;
}

void Node::NotifyParent() const {
  if (!parent) return;
  for (std::size_t i = 0; i < parent->components.size(); ++i) parent->components[i]->ChildrenChanged();
}

// World computes the parent's transform first, so a node with a known one has only ancestors with
// known ones. This must be called after each change of place, or the cached transform stays stale.
void Node::Moved() {
  if (!worldKnown) return;  // then no descendant knows its own either
  worldKnown = false;
  for (auto& child : children) child->Moved();
}

const Affine& Node::World() const {
  if (!worldKnown) {
    Affine own = Affine::Of(position, rotation, scale);
    // Asks up the tree until an ancestor's is known. Without rotation or scale, a node at x 2
    // under a parent at x 10 is at 12.
    world = parent ? parent->World() * own : own;
    worldKnown = true;
  }
  return world;
}

void Node::SetLocalPosition(Vec3 p) {
  if (p == position) return;
  position = p;
  if (rect) rect->TakePosition();
  Moved();
}

void Node::SetLocalRotation(Vec3 degrees) {
  if (degrees == rotation) return;
  rotation = degrees;
  Moved();
}

void Node::SetLocalScale(Vec3 s) {
  if (s == scale) return;
  scale = s;
  Moved();
}

// Converts into the parent's space: under an unrotated, unscaled parent at x 10, world x 12
// becomes local x 2.
void Node::SetWorldPosition(Vec3 p) { SetLocalPosition(parent ? parent->World().Inverse().Point(p) : p); }

}  // namespace Engine
