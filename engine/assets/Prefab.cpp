/*
 * Turns the stored layout of a node tree into live nodes, as often as wanted. The constructor
 * reads the tree and checks it. Prepare then builds a Model for each described component, which
 * resolves its class, fields and assets once. Instantiate makes the nodes, attaches a copy from
 * each Model, and sets the fields that name nodes when all nodes exist. The later steps use the
 * tree's indices without checking them again, so they rely on the constructor having refused a bad
 * tree.
 */
#include "engine/assets/Prefab.hpp"

#include <cstddef>
#include <stdexcept>

#include "engine/assets/Archive.hpp"
#include "engine/assets/Bundle.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/reflect/BoundFields.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Json.hpp"

namespace Engine {
namespace {

// The address of the most derived object, which may differ from that of its Component base. Field
// offsets are counted from here.
std::byte* Whole(Component& component) { return static_cast<std::byte*>(dynamic_cast<void*>(&component)); }

/// `address` is "bundle:asset". A missing picture has a stand-in that everybody sees.
std::shared_ptr<void> FindAsset(const std::string& address, const reflect::Class& wanted) {
  auto colon = address.find(':');
  auto bundle = Bundle::Find(address.substr(0, colon));
  std::shared_ptr<Asset> asset = bundle ? bundle->Load(address.substr(colon + 1)) : nullptr;
  if (!asset && wanted.id && *wanted.id == typeid(Picture)) asset = Picture::Missing(address);
  if (!asset) {
    Log::Error("there is no " + address);
    return nullptr;
  }
  Asset& found = *asset;
  const reflect::Class* own = reflect::FindClass(typeid(found));
  // The pointer must lead to the part of the wanted class, because the caller stores it in a field
  // that is a shared_ptr of that class. Without such a part the result is null. It shares
  // ownership with `asset`, so the whole asset lives as long as the field holds it.
  void* part = own ? reflect::Upcast(*own, dynamic_cast<void*>(&found), wanted) : nullptr;
  return part ? std::shared_ptr<void>(asset, part) : nullptr;
}

void FindAssets(std::string_view addresses, const reflect::Type& type, void* list) {
  // Each line adds an element, an empty line too, so that the positions in the list are kept: of
  // three lines with an empty one between, the second element stays as Append made it.
  for (std::size_t end = 0; end != addresses.npos;
       addresses.remove_prefix(end == addresses.npos ? 0 : end + 1)) {
    end = addresses.find('\n');
    void* element = reflect::Elements(type, list).Append();
    const std::string address(addresses.substr(0, end));
    if (!address.empty())
      *static_cast<std::shared_ptr<void>*>(element) = FindAsset(address, *type.element->cls);
  }
}

void Place(Node& node, const PrefabFormat::Node& wanted) {
  // A node with a rect takes its place from that alone; the stored position is then ignored.
  if (wanted.hasRect) {
    Rect& rect = node.Add<Rect>();
    rect.SetAnchors(wanted.rect.anchorMin, wanted.rect.anchorMax);
    rect.SetPivot(wanted.rect.pivot);
    rect.SetAnchoredPosition(wanted.rect.position);
    rect.SetSizeDelta(wanted.rect.size);
  } else {
    node.SetLocalPosition(wanted.position);
  }
  node.SetLocalRotation(wanted.rotation);
  node.SetLocalScale(wanted.scale);
}

void CheckTree(const std::vector<PrefabFormat::Node>& nodes) {
  auto count = static_cast<std::int32_t>(nodes.size());
  if (count == 0) throw std::runtime_error("it has no nodes");
  for (std::int32_t i = 0; i < count; ++i) {
    auto& node = nodes[static_cast<std::size_t>(i)];
    // Parents must come earlier, since Instantiate looks them up among the nodes already made:
    // node 2 may hang on 0 or 1, and node 0 alone has -1.
    if (i == 0 ? node.parent != -1 : node.parent < 0 || node.parent >= i)
      throw std::runtime_error("a node hangs nowhere");
    for (auto& component : node.components)
      for (auto& field : component.fields)
        if (field.kind == PrefabFormat::Field::Kind::Node && (field.node < 0 || field.node >= count))
          throw std::runtime_error("a field names no node");
  }
}

}  // namespace

/// A component as the layout describes it. Its copies take their values from a first one that never enters a
/// scene: so names are looked up and values are read once, however many rows a list has.
class Prefab::Model {
 public:
  /// Throws std::runtime_error when the game has no such class or field.
  explicit Model(const PrefabFormat::Component& wanted);

  std::unique_ptr<Component> Copy() const;
  /// Fills the fields that name nodes; all nodes have their components by now.
  void Link(Component& copy, const std::vector<Node*>& nodes) const;

 private:
  struct Field {
    const reflect::Type* type;
    std::ptrdiff_t offset;  // within the component's own class
    std::int32_t node = -1;
  };
  void Read(const PrefabFormat::Field& wanted);

  const reflect::Class* cls;
  std::unique_ptr<Component> first;
  // Copy assigns `fields` from `first`. Link sets `links`, because each new tree has its own
  // nodes.
  std::vector<Field> fields, links;
};

Prefab::Model::Model(const PrefabFormat::Component& wanted) : cls(reflect::FindClass(wanted.type)) {
  if (!cls || !cls->component) throw std::runtime_error("there is no component " + wanted.type);
  first = cls->component();
  first->SetEnabled(wanted.enabled);
  for (auto& field : wanted.fields) Read(field);
}

void Prefab::Model::Read(const PrefabFormat::Field& wanted) {
  void* part = Whole(*first);
  const reflect::Field* field = reflect::FindField(*cls, wanted.name, part);
  // A static field belongs to no single component, so a layout can't set it.
  if (!field || !field->type || field->flags & reflect::Static)
    throw std::runtime_error(std::string(cls->name) + " has no field " + wanted.name);
  std::byte* value = static_cast<std::byte*>(part) + field->offset;
  // The offset is measured again from the start of the whole object, so that it fits each copy of
  // this class.
  Field known{field->type, value - Whole(*first), wanted.node};
  if (wanted.kind == PrefabFormat::Field::Kind::Node) {
    if (field->type->kind != reflect::Kind::Ref) throw std::runtime_error(wanted.name + " takes no node");
    // Kept out of `fields`: Copy would otherwise assign the reference of `first`, which is never
    // set.
    links.push_back(known);
    return;
  }
  fields.push_back(known);
  if (wanted.kind == PrefabFormat::Field::Kind::Asset) {
    const reflect::Type& type = *field->type;
    const bool isList = type.kind == reflect::Kind::List;
    if ((isList ? *type.element : type).kind != reflect::Kind::Shared)
      throw std::runtime_error(wanted.name + " takes no asset");
    if (isList) return FindAssets(wanted.value, type, value);
    *reinterpret_cast<std::shared_ptr<void>*>(value) = FindAsset(wanted.value, *type.cls);
    return;
  }
  ReadJson(wanted.value, *field->type, value);
}

std::unique_ptr<Component> Prefab::Model::Copy() const {
  auto copy = cls->component();
  copy->SetEnabled(first->IsEnabled());
  std::byte *to = Whole(*copy), *from = Whole(*first);
  // Fields that the layout doesn't name keep what the class's factory gave them.
  for (auto& field : fields) reflect::Assign(*field.type, to + field.offset, from + field.offset);
  return copy;
}

void Prefab::Model::Link(Component& copy, const std::vector<Node*>& nodes) const {
  for (auto& link : links) {
    Node& node = *nodes[static_cast<std::size_t>(link.node)];
    reflect::SetRef(Whole(copy) + link.offset, *link.type->cls, node);
  }
}

Prefab::Prefab(std::string_view content) {
  ArchiveReader{content}(tree);
  CheckTree(tree.nodes);
}

Prefab::~Prefab() = default;

void Prefab::Prepare() {
  // A checked tree has at least one node, so `models` is filled after the first call, and later
  // calls end here.
  if (!models.empty()) return;
  models.resize(tree.nodes.size());
  for (std::size_t i = 0; i < tree.nodes.size(); ++i)
    for (auto& component : tree.nodes[i].components) try {
        // A Model that throws isn't added: the copies lack this component, but the node and its
        // other components are still made.
        models[i].emplace_back(component);
      } catch (const std::runtime_error& e) {
        Log::Error(name + "/" + tree.nodes[i].name + ": " + e.what());
      }
}

Node& Prefab::Instantiate(Node* parent) {
  Prepare();
  std::vector<Node*> made;
  made.reserve(tree.nodes.size());
  // The pointers to models stay valid, as `models` doesn't change after Prepare.
  std::vector<std::pair<const Model*, Component*>> copies;
  for (std::size_t i = 0; i < tree.nodes.size(); ++i) {
    auto& wanted = tree.nodes[i];
    Node* above = i == 0 ? parent : made[static_cast<std::size_t>(wanted.parent)];
    // The root is named after the prefab, whatever its first node is called: "Shop" gives
    // "Shop(Clone)".
    Node& node = Node::Create(i == 0 ? name + "(Clone)" : wanted.name, above);
    node.SetActive(i > 0 && wanted.active);  // the whole tree wakes when it is complete
    node.tag = wanted.tag;
    node.layer = wanted.layer;
    Place(node, wanted);
    for (auto& model : models[i]) copies.emplace_back(&model, &node.Attach(model.Copy()));
    made.push_back(&node);
  }
  // Only now, since a field may name a node that comes later in the list than its own.
  for (auto& [model, copy] : copies) model->Link(*copy, made);
  // Last, so that components wake with their values and references set. A root stored as inactive
  // stays so.
  made.front()->SetActive(tree.nodes.front().active);
  return *made.front();
}

}  // namespace Engine
