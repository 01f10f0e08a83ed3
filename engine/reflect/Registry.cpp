#include "engine/reflect/Registry.hpp"

#include <algorithm>
#include <typeindex>
#include <unordered_map>

#include "engine/reflect/Hotfix.hpp"

// The linker names the ends of the section that the slots list themselves in. Weak: a program may have none.
extern reflect::Slot* __start_hotfix_index[] __attribute__((weak));
extern reflect::Slot* __stop_hotfix_index[] __attribute__((weak));

namespace reflect {

std::vector<const Type*> TypesOf(const Slot& slot) {
  std::vector<const Type*> types;
  for (std::int32_t i = 0; i < slot.count; ++i) types.push_back(FindType(slot.types[i]));
  return types;
}

namespace {

std::vector<const Chunk*>& AllChunks() {
  static std::vector<const Chunk*> chunks;
  return chunks;
}

struct Index {
  std::unordered_map<std::string_view, const Class*> byName;
  std::unordered_map<std::type_index, const Class*> byType;
  std::unordered_map<TypeId, const Type*> types;
  Index() {
    for (auto* chunk : AllChunks()) {
      for (auto* cls : chunk->classes) {
        byName.emplace(cls->name, cls);
        byType.emplace(*cls->id, cls);
      }
      for (auto& [id, type] : chunk->types) types.emplace(id, type);
    }
  }
};
const Index& Known() {
  static const Index index;
  return index;
}

/// Cuts what stands between < and >, with them.
std::string WithoutTemplateArguments(std::string_view name) {
  std::string kept;
  int depth = 0;
  for (char c : name) {
    if (c == '<') ++depth;
    if (depth == 0) kept += c;
    if (c == '>') --depth;
  }
  return kept;
}

/// "View::Form::Open" of "virtual int View::Form::Open(int) const [with T = x]".
std::string MethodName(std::string_view signature) {
  signature = signature.substr(0, std::min(signature.find(" [with "), signature.find(" [T = ")));
  std::string plain = WithoutTemplateArguments(signature);
  auto callOperator = plain.find("operator()");
  auto end = plain.find('(', callOperator == plain.npos ? 0 : callOperator + 10);
  auto begin = plain.rfind(' ', end);
  begin = begin == plain.npos ? 0 : begin + 1;
  while (plain[begin] == '*' || plain[begin] == '&') ++begin;
  return plain.substr(begin, end - begin);
}

/// The same name, from the tables.
std::string MethodName(const Class& cls, const Method& method) {
  std::string name = WithoutTemplateArguments(cls.name);
  for (auto dot = name.find('.'); dot != name.npos; dot = name.find('.')) name.replace(dot, 1, "::");
  std::string own = method.flags & Creates ? name.substr(name.rfind(':') + 1) : method.name;
  return name + "::" + own;
}

using SlotIndex = std::unordered_multimap<std::string, Slot*>;
const SlotIndex& Slots() {
  static const SlotIndex index = [] {
    // The compiler may repeat an entry where it repeats a method's code.
    std::vector<Slot*> all(__start_hotfix_index, __stop_hotfix_index);
    std::sort(all.begin(), all.end());
    all.erase(std::unique(all.begin(), all.end()), all.end());
    SlotIndex slots;
    for (Slot* slot : all) slots.emplace(MethodName(slot->signature), slot);
    return slots;
  }();
  return index;
}

bool IsSlotOf(const Slot& slot, const Class& cls, const Method& method) {
  auto all = TypesOf(slot);
  std::span<const Type* const> types = all;
  if (!(method.flags & Static)) {
    if (types.empty() || types[0] != cls.pointer) return false;
    types = types.subspan(1);
  }
  return std::ranges::equal(types, std::span(method.types, method.count));
}

}  // namespace

Registration::Registration(std::initializer_list<const Chunk*> chunks) {
  AllChunks().insert(AllChunks().end(), chunks);
}

std::span<const Chunk* const> Chunks() { return AllChunks(); }

const Type* FindType(TypeId id) {
  auto found = Known().types.find(id);
  return found == Known().types.end() ? nullptr : found->second;
}

const Class* FindClass(std::string_view name) {
  auto found = Known().byName.find(name);
  return found == Known().byName.end() ? nullptr : found->second;
}

const Class* FindClass(const std::type_info& id) {
  auto found = Known().byType.find(id);
  return found == Known().byType.end() ? nullptr : found->second;
}

std::unique_ptr<Engine::Component> MakeComponent(std::string_view name) {
  const Class* cls = FindClass(name);
  return cls && cls->component ? cls->component() : nullptr;
}

const Class& ClassOfObject(const Class& known, void*& object) {
  if (!known.whole) return known;
  const std::type_info* id;
  void* whole = known.whole(object, id);
  if (*id == *known.id) return known;
  const Class* cls = FindClass(*id);
  if (!cls) return known;
  object = whole;
  return *cls;
}

const std::vector<Ancestor>& Ancestors(const Class& cls) {
  static std::unordered_map<const Class*, std::vector<Ancestor>> known;
  if (auto found = known.find(&cls); found != known.end()) return found->second;
  std::vector<Ancestor> all{{&cls, 0}};
  // There are no virtual bases, so a base has the same place in every object.
  auto* object = reinterpret_cast<char*>(0x10000);
  for (auto& base : cls.bases) {
    if (!base.cls) continue;
    std::ptrdiff_t place = static_cast<char*>(base.up(object)) - object;
    for (auto& above : Ancestors(*base.cls)) all.push_back({above.cls, place + above.offset});
  }
  return known.emplace(&cls, std::move(all)).first->second;
}

void* Upcast(const Class& cls, void* object, const Class& base) {
  if (&cls == &base) return object;
  for (auto& ancestor : Ancestors(cls))
    if (ancestor.cls == &base) return static_cast<char*>(object) + ancestor.offset;
  return nullptr;
}

bool IsKindOf(const Class& cls, const Class& base) {
  return &cls == &base ||
         std::ranges::any_of(Ancestors(cls), [&](const Ancestor& ancestor) { return ancestor.cls == &base; });
}

const Field* FindField(const Class& cls, std::string_view name, void*& object) {
  for (auto& ancestor : Ancestors(cls)) {
    for (auto& field : ancestor.cls->fields) {
      if (field.name != name) continue;
      object = static_cast<char*>(object) + ancestor.offset;
      return &field;
    }
  }
  return nullptr;
}

Slot* SlotOf(const Class& cls, const Method& method) {
  auto [first, last] = Slots().equal_range(MethodName(cls, method));
  for (auto at = first; at != last; ++at)
    if (IsSlotOf(*at->second, cls, method)) return at->second;
  return nullptr;
}

std::vector<std::string> MethodsWithoutSlot() {
  std::vector<std::string> missing;
  for (auto* chunk : Chunks()) {
    if (!chunk->replaceable) continue;
    for (auto* cls : chunk->classes)
      for (auto& method : cls->methods)
        if (!(method.flags & Bare) && !SlotOf(*cls, method)) missing.push_back(MethodName(*cls, method));
  }
  std::ranges::sort(missing);
  missing.erase(std::unique(missing.begin(), missing.end()), missing.end());
  return missing;
}

}  // namespace reflect
