#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/Tables.hpp"
#include "engine/scene/Component.hpp"

namespace reflect {

struct Slot;

/// Every chunk that the program was built with.
std::span<const Chunk* const> Chunks();

/// By the full name, as in "View.LoginUIForm"; null when there is none.
const Class* FindClass(std::string_view name);
const Class* FindClass(const std::type_info& id);

/// A component by its class's full name; none when there is no such component.
std::unique_ptr<Engine::Component> MakeComponent(std::string_view name);

/// The most derived class of the object that has a table. `object` becomes its address as that class.
const Class& ClassOfObject(const Class& known, void*& object);
/// The address of the object as one of its bases, or null when `base` is none.
void* Upcast(const Class& cls, void* object, const Class& base);
bool IsKindOf(const Class& cls, const Class& base);
/// The class itself, then its bases, each with its place in the object.
struct Ancestor {
  const Class* cls;
  std::ptrdiff_t offset;
};
const std::vector<Ancestor>& Ancestors(const Class& cls);

/// By its exact name, inherited ones too; null when there is none. `object` becomes the address of the part
/// that declares it.
const Field* FindField(const Class& cls, std::string_view name, void*& object);

/// Of a slot's parameters; null for those that no table knows.
std::vector<const Type*> TypesOf(const Slot& slot);
/// The slot of a method; null when it has none.
Slot* SlotOf(const Class& cls, const Method& method);

/// Methods of the reflected classes that scripts can't replace because their first line is missing.
std::vector<std::string> MethodsWithoutSlot();

}  // namespace reflect
