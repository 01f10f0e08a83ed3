#include "engine/reflect/BoundFields.hpp"

#include <cctype>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Bound.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Node.hpp"

namespace reflect {
namespace {

/// A field begins with a small letter, or an underscore before its name; a node mostly with a capital.
std::vector<std::string> NodeNames(std::string_view field) {
  while (field.starts_with('_')) field.remove_prefix(1);
  std::string capital(field), small(field);
  capital[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(capital[0])));
  small[0] = static_cast<char>(std::tolower(static_cast<unsigned char>(small[0])));
  return {capital, small};
}

const Engine::Binding& BindingAt(const Engine::Component& component, std::ptrdiff_t offset) {
  // Every Bound lies in memory as any other does.
  const auto* field = static_cast<const std::byte*>(dynamic_cast<const void*>(&component)) + offset;
  return reinterpret_cast<const Engine::Bound<Engine::Object>*>(field)->binding;
}

std::vector<BoundField> Find(const Engine::Component& component) {
  std::vector<BoundField> found;
  const Class* own = FindClass(typeid(component));
  if (!own) return found;
  for (const auto& [part, offset] : Ancestors(*own))
    for (const auto& field : part->fields) {
      if (!field.type || !field.type->isBound) continue;
      const std::ptrdiff_t at = offset + field.offset;
      std::string_view path = BindingAt(component, at).path;
      const bool isOptional = path.ends_with('?');
      if (isOptional) path.remove_suffix(1);
      found.push_back({std::string(part->name) + "." + field.name,
                       path.empty() ? NodeNames(field.name) : std::vector{std::string(path)}, isOptional,
                       field.type->cls, at});
    }
  return found;
}

}  // namespace

const std::vector<BoundField>& BoundFields(const Engine::Component& component) {
  static std::unordered_map<std::type_index, std::vector<BoundField>> known;
  const auto [at, isNew] = known.try_emplace(typeid(component));
  if (isNew) at->second = Find(component);
  return at->second;
}

const Engine::Binding& BindingOf(const Engine::Component& component, const BoundField& field) {
  return BindingAt(component, field.offset);
}

bool SetRef(void* ref, const Class& wanted, Engine::Node& node) {
  if (*wanted.id == typeid(Engine::Node)) {
    Engine::RefAccess::Set(ref, &node, &node);
    return true;
  }
  for (const auto& held : node.Components()) {
    Engine::Component& component = *held;
    const Class* own = component.IsAlive() ? FindClass(typeid(component)) : nullptr;
    void* part = own ? Upcast(*own, dynamic_cast<void*>(&component), wanted) : nullptr;
    if (!part) continue;
    Engine::RefAccess::Set(ref, part, &component);
    return true;
  }
  return false;
}

}  // namespace reflect
