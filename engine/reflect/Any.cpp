#include "engine/reflect/Any.hpp"

#include "engine/core/Geometry.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/reflect/Values.hpp"

namespace Engine {
namespace {

using reflect::Kind;
using reflect::Type;

bool IsPointer(Kind kind) { return kind >= Kind::Pointer && kind <= Kind::Ref; }

void ConvertNumber(const Type& from, const void* value, const Type& wanted, void* to) {
  if (wanted.kind == Kind::Float) {
    double number =
        from.kind == Kind::Float ? GetFloat(from, value) : static_cast<double>(GetInt(from, value));
    SetFloat(wanted, to, number);
  } else {
    SetInt(wanted, to, from.kind == Kind::Float ? ToInt64(GetFloat(from, value)) : GetInt(from, value));
  }
}

void ConvertPointer(const Type& from, const void* value, const Type& wanted, void* to) {
  void* object = Pointee(from, value);
  if (!object || !from.cls || !wanted.cls) return;
  const reflect::Class& cls = ClassOfObject(*from.cls, object);
  void* part = Upcast(cls, object, *wanted.cls);
  if (!part) return;
  if (wanted.kind == Kind::Pointer) *static_cast<void**>(to) = part;
  if (wanted.kind == Kind::Ref) RefAccess::Set(to, part, cls.object(object));
  if (wanted.kind == Kind::Shared && from.kind == Kind::Shared)
    *static_cast<std::shared_ptr<void>*>(to) = {*static_cast<const std::shared_ptr<void>*>(value), part};
}

}  // namespace

void Any::Convert(const reflect::Type* wanted, void* to) const {
  if (!wanted || !type) return;
  auto isNumber = [](Kind kind) { return kind == Kind::Int || kind == Kind::Float; };
  if (isNumber(type->kind) && isNumber(wanted->kind)) ConvertNumber(*type, value.get(), *wanted, to);
  if (reflect::IsText(type->kind) && wanted->kind == Kind::Text)
    *static_cast<std::string*>(to) = reflect::GetText(*type, value.get());
  if (IsPointer(type->kind) && IsPointer(wanted->kind)) ConvertPointer(*type, value.get(), *wanted, to);
}

Any AnyAccess::Make(const reflect::Type& type, std::shared_ptr<void> value) {
  Any any;
  any.type = &type;
  any.id = type.id;
  any.value = std::move(value);
  return any;
}

Any AnyAccess::OfShared(const reflect::Class& cls, std::shared_ptr<void> object) {
  return Make(*cls.shared, std::make_shared<std::shared_ptr<void>>(std::move(object)));
}

}  // namespace Engine
