/*
 * Copies a node with its components and children, then turns references within the copied tree to
 * the new objects. CopyTree walks the original, Remember pairs each object with its copy, and
 * CopyComponent collects the fields that may hold references. These are followed only when the
 * whole tree exists, since a field may refer to a node that is copied later. The root stays
 * inactive until that is done.
 */
#include "engine/assets/NodeCopy.hpp"

#include <algorithm>
#include <cstddef>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Asset.hpp"
#include "engine/core/Log.hpp"
#include "engine/reflect/Calls.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {
namespace {

using reflect::Type;

// Casting to void* gives the start of the most derived object, from which the field offsets count.
// A plain Object pointer may lie further inside.
std::byte* Whole(Object& object) { return static_cast<std::byte*>(dynamic_cast<void*>(&object)); }

bool IsSet(const reflect::Field& field) {
  return !(field.flags & (reflect::Static | reflect::Const | reflect::Hidden));
}

/// Whether a layout can set such a value.
bool IsPlain(const Type& type) {
  switch (type.kind) {
    case reflect::Kind::Bool:
    case reflect::Kind::Int:
    case reflect::Kind::Float:
    case reflect::Kind::Text:
    case reflect::Kind::Ref:
      return true;
    case reflect::Kind::List:
      return IsPlain(*type.element);
    case reflect::Kind::Shared:
      return type.cls && reflect::IsKindOf(*type.cls, reflect::KnownClass<Asset>());
    case reflect::Kind::Object: {
      // An object counts only if it has fields and each is static or can itself be set; one hidden
      // field rules out the whole value.
      const auto fields = type.cls->fields;
      return !fields.empty() && std::all_of(fields.begin(), fields.end(), [](auto& field) {
        return field.flags & reflect::Static || (IsSet(field) && IsPlain(*field.type));
      });
    }
    default:
      return false;
  }
}

/// What is copied of a component's class. Looked up once.
struct Members {
  struct Member {
    const Type* type;
    std::ptrdiff_t offset;
  };
  const reflect::Class* cls;
  std::vector<Member> members;

  static const Members& Of(const Component& component) {
    static std::unordered_map<std::type_index, Members> known;
    // The entry stays even if the class proves unusable, with a null cls, so the error is logged
    // once for each type.
    const auto [at, isNew] = known.try_emplace(typeid(component));
    if (!isNew) return at->second;
    Members& made = at->second;
    made.cls = reflect::FindClass(typeid(component));
    if (!made.cls || !made.cls->component) {
      Log::Error(std::string("a copy goes without its ") + typeid(component).name());
      made.cls = nullptr;
      return made;
    }
    // Fields count from the ancestor that declares them: a part at 16 with a field at 8 gives 24
    // in the whole object.
    for (const auto& [part, offset] : reflect::Ancestors(*made.cls))
      for (const auto& field : part->fields)
        if (IsSet(field) && IsPlain(*field.type)) made.members.push_back({field.type, offset + field.offset});
    return made;
  }
};

// Serves a single copy, since its members gather that copy's state.
class Copier {
 public:
  Node& Run(const Node& original, Node* parent) {
    Node& copy = CopyTree(original, parent, original.name + "(Clone)", false);
    for (const auto& [type, value] : links) Link(*type, value);
    copy.SetActive(original.IsActiveSelf());
    return copy;
  }

 private:
  Node& CopyTree(const Node& original, Node* parent, std::string name, bool active) {
    Node& copy = Node::Create(std::move(name), parent);
    // Noted before the children are walked. If the parent lies within the original, the new root
    // turns up among those children, and without the test below the walk would copy its own result
    // endlessly.
    if (!whole) whole = &copy;
    copy.SetActive(active);
    copy.tag = original.tag;
    copy.layer = original.layer;
    Place(copy, original);
    Remember(original, copy);
    // Place has already made the Rect, so it is left out here.
    for (const auto& component : original.Components())
      if (component->IsAlive() && component.get() != original.GetRect()) CopyComponent(*component, copy);
    for (int i = 0; i < original.ChildCount(); ++i) {
      const Node& child = original.Child(i);
      if (&child == whole) continue;  // a copy may hang below its original
      CopyTree(child, &copy, child.name, child.IsActiveSelf());
    }
    return copy;
  }

  void Place(Node& copy, const Node& original) {
    if (const Rect* from = original.GetRect()) {
      Rect& to = copy.Add<Rect>();
      to.SetAnchors(from->AnchorMin(), from->AnchorMax());
      to.SetPivot(from->Pivot());
      to.SetAnchoredPosition(from->AnchoredPosition());
      to.SetSizeDelta(from->SizeDelta());
      // Paired like any component, so that references to the Rect find the new one.
      Remember(*from, to);
    } else {
      copy.SetLocalPosition(original.LocalPosition());
    }
    copy.SetLocalRotation(original.LocalRotation());
    copy.SetLocalScale(original.LocalScale());
  }

  void CopyComponent(Component& original, Node& node) {
    const Members& known = Members::Of(original);
    if (!known.cls) return;
    auto copy = known.cls->component();
    copy->SetEnabled(original.IsEnabled());
    // The fields are filled before Attach, so the node receives a complete component. The links
    // hold addresses inside it, so it must stay where it is until Run has followed them.
    for (const auto& [type, offset] : known.members) {
      reflect::Assign(*type, Whole(*copy) + offset, Whole(original) + offset);
      if (type->kind == reflect::Kind::Ref || type->kind == reflect::Kind::List)
        links.push_back({type, Whole(*copy) + offset});
    }
    Remember(original, node.Attach(std::move(copy)));
  }

  void Remember(const Object& original, Object& copy) {
    copies[original.GetLife()] = {const_cast<Object*>(&original), &copy};
  }

  void Link(const Type& type, std::byte* value) {
    if (type.kind == reflect::Kind::List) {
      // Lists may be nested, and only those with references at the bottom need a change.
      if (type.element->kind != reflect::Kind::Ref && type.element->kind != reflect::Kind::List) return;
      const reflect::Elements elements(type, value);
      for (std::size_t i = 0; i < elements.Size(); ++i)
        Link(*type.element, static_cast<std::byte*>(elements[i]));
      return;
    }
    const auto found = copies.find(RefAccess::LifeOf(value));
    if (found == copies.end()) return;  // leads out of the tree, as the original does
    const auto [original, copy] = found->second;
    // A reference may point to a base part inside the object, not to its start. One that lies 16
    // bytes into the original must lie 16 bytes into the copy, which has the same class and
    // layout.
    const auto part = static_cast<std::byte*>(RefAccess::Get(value)) - Whole(*original);
    RefAccess::Set(value, Whole(*copy) + part, copy);
  }

  struct Pair {
    Object *original, *copy;
  };
  struct Value {
    const Type* type;
    std::byte* value;
  };
  const Node* whole = nullptr;  // the copy
  std::unordered_map<const Life*, Pair> copies;
  // Filled during the walk and followed by Run afterwards.
  std::vector<Value> links;
};

}  // namespace

Node& CopyNode(const Node& original, Node* parent) { return Copier().Run(original, parent); }

}  // namespace Engine
