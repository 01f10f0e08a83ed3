/*
 * Writes values as JSON by walking them along their type tables. Value picks a handler by kind,
 * and the handlers return to Value for what they contain. Plain JSON takes the fields of
 * JsonFields, the same that reading fills; Dump and Look also show private fields, but only name
 * what they don't follow. One walk shares `depth`, the levels left, and `open`, the objects around
 * the present one, which ends cycles in dumps. DumpClass finds a class by name and shows its
 * instance or its static fields.
 */
#include <algorithm>
#include <charconv>
#include <cmath>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include "engine/core/Asset.hpp"
#include "engine/core/Contains.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/reflect/Any.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/JsonFields.hpp"

namespace Engine {
namespace {

using reflect::Kind;
using reflect::Type;

/// Writes any value. Records go out as their JSON; dumps show private fields and stop at the scene.
class Writer {
 public:
  // Look differs from Dump only in Pointer: it follows a scene object as long as no object is
  // open. Lists don't count as open, so scene objects in a list at the top are shown too.
  enum class Way { Json, Dump, Look };
  explicit Writer(Way w, int d = unlimitedDepth) : way(w), depth(d) {}

  std::string Text() const { return {buffer.GetString(), buffer.GetSize()}; }

  void Value(const Type& type, const void* value) {
    switch (type.kind) {
      case Kind::Bool:
        json.Bool(*static_cast<const bool*>(value));
        return;
      case Kind::Int:
        json.Int64(reflect::GetInt(type, value));
        return;
      case Kind::Float:
        Float(type, value);
        return;
      case Kind::RecordText:
        if (static_cast<const RecordText*>(value)->IsNull()) {
          json.Null();
          return;
        }
        [[fallthrough]];
      case Kind::Text:
      case Kind::TextView:
      case Kind::Literal:
        String(reflect::GetText(type, value));
        return;
      case Kind::Object:
        Object(*type.cls, const_cast<void*>(value));
        return;
      case Kind::Optional:
        // An optional takes up no level of depth: its element is written as if it stood there
        // itself.
        if (type.container->size(value) == 0) {
          json.Null();
        } else {
          Value(*type.element, type.container->at(const_cast<void*>(value), 0));
        }
        return;
      case Kind::List:
        List(type, const_cast<void*>(value));
        return;
      case Kind::Map:
      case Kind::Set:
        Map(type, const_cast<void*>(value));
        return;
      case Kind::Any:
        Held(*static_cast<const Any*>(value));
        return;
      case Kind::Function:
      case Kind::Table:
        json.Null();
        return;
      default:
        Pointer(type, value);
        return;
    }
  }

  void Statics(const reflect::Class& cls) {
    const Deeper deeper(depth);
    json.StartObject();
    for (auto& field : cls.fields)
      if (field.type && field.flags & reflect::Static) Member(field, field.fixed);
    json.EndObject();
  }

 private:
  void String(std::string_view text) {
    json.String(text.data(), static_cast<rapidjson::SizeType>(text.size()));
  }

  /// The shortest digits that read back as the same number; JSON knows no infinity.
  void Float(const Type& type, const void* value) {
    double number = reflect::GetFloat(type, value);
    if (!std::isfinite(number)) {
      json.Null();
      return;
    }
    // Enough for any double, whose shortest form takes at most 24 characters.
    char digits[32];
    // A float has to be narrowed again first: 0.1f would come out as 0.10000000149011612 from the
    // double, but as 0.1 from the float.
    char* end = type.size == sizeof(float)
                    ? std::to_chars(digits, std::end(digits), static_cast<float>(number)).ptr
                    : std::to_chars(digits, std::end(digits), number).ptr;
    json.RawValue(digits, static_cast<std::size_t>(end - digits), rapidjson::kNumberType);
  }

  /// What lies below the present value.
  class Deeper {
   public:
    // Takes one level for as long as it lives and gives it back at the end of the scope, whichever
    // way that is left.
    explicit Deeper(int& d) : depth(d) { --depth; }
    ~Deeper() { ++depth; }

   private:
    int& depth;
  };

  /// What lies too deep to be shown: of containers, how much they hold.
  bool Shorten(const Type& type, const void* container) {
    // With no levels left, a list of three becomes the text "3 elements". An empty container is
    // still written as such, since nothing lies below it.
    const std::size_t size = reflect::SizeOf(type, container);
    if (depth > 0 || size == 0) return false;
    String(std::to_string(size) + (size == 1 ? " element" : " elements"));
    return true;
  }

  void List(const Type& type, void* list) {
    if (Shorten(type, list)) return;
    const Deeper deeper(depth);
    json.StartArray();
    reflect::Elements elements(type, list);
    for (std::size_t i = 0, size = elements.Size(); i < size; ++i) Value(*type.element, elements[i]);
    json.EndArray();
  }

  void Map(const Type& type, void* map) {
    if (Shorten(type, map)) return;
    const Deeper deeper(depth);
    // A set goes out as an array, a map as an object.
    bool isSet = type.kind == Kind::Set;
    if (isSet)
      json.StartArray();
    else
      json.StartObject();
    const void* key = nullptr;
    // Starts from a null key and ends when next returns false. The members of a set arrive in
    // `value`, which is why they are written with the key type.
    for (void* value; type.container->next(map, key, value);) {
      if (!isSet) Key(*type.key, key);
      Value(isSet ? *type.key : *type.element, value);
    }
    if (isSet)
      json.EndArray();
    else
      json.EndObject();
  }
  // JSON keys must be texts, so the number 7 becomes "7", which reading turns back into a number.
  // Keys of other kinds are only named.
  void Key(const Type& type, const void* key) {
    std::string text = reflect::IsText(type.kind) ? std::string(reflect::GetText(type, key))
                       : type.kind == Kind::Int   ? std::to_string(reflect::GetInt(type, key))
                                                  : Named(type, key);
    json.Key(text.data(), static_cast<rapidjson::SizeType>(text.size()));
  }

  void Pointer(const Type& type, const void* pointer) {
    void* object = reflect::Pointee(type, pointer);
    if (!object || !type.cls) {
      json.Null();
      return;
    }
    // A plain pointer may point to what is gone, and what lives in the scene is named only.
    const bool named = type.cls->object && (way != Way::Look || !open.empty());
    if (type.kind == Kind::Pointer || named) return String(Named(type, pointer));
    // The object's own class may be derived from the pointer's, and then the fields of the derived
    // one are written.
    const reflect::Class& cls = ClassOfObject(*type.cls, object);
    if (way != Way::Json) {
      // In dumps an asset is represented by its name alone. The class is looked up once; if there
      // is none, this step falls away.
      static const reflect::Class* const asset = reflect::FindClass(typeid(Asset));
      if (auto* shared = asset ? reflect::Upcast(cls, object, *asset) : nullptr)
        return String(static_cast<Asset*>(shared)->name);
    }
    Object(cls, object);
  }

  /// An object that is not followed: its class, and its node's name where it has one.
  static std::string Named(const Type& type, const void* pointer) {
    if (!type.cls) return "?";
    // Plain pointers have to leave here, with the declared class, because the lines below look
    // into the object.
    if (type.kind == Kind::Pointer) return type.cls->name;
    void* address = reflect::Pointee(type, pointer);
    if (!address || !type.cls->object) return type.cls->name;
    Engine::Object* object = type.cls->object(address);
    if (auto* node = dynamic_cast<Node*>(object)) return node->name;
    const reflect::Class& cls = ClassOfObject(*type.cls, address);
    auto* component = dynamic_cast<Component*>(object);
    // A component named this way reads like "Door:Lamp", its node first and then its class.
    return component ? component->GetNode().name + ":" + cls.name : cls.name;
  }

  // In a dump, an object that is already open contains itself and is cut off with its class name.
  // One that merely occurs twice side by side is written out twice, as it leaves `open` when done.
  void Object(const reflect::Class& cls, void* object) {
    if (way == Way::Json) return Record(cls, object);
    if (cls.name == std::string_view("Engine.Event")) return Listeners(cls, object);
    if (depth <= 0 || Contains(open, object)) return String(cls.name);
    const Deeper deeper(depth);
    open.push_back(object);
    json.StartObject();
    auto& ancestors = Ancestors(cls);
    // Each ancestor's offset is added to the field's: a base at 16 with a field at 8 is read at
    // byte 24 of the object.
    for (auto ancestor = ancestors.rbegin(); ancestor != ancestors.rend(); ++ancestor)
      for (auto& field : ancestor->cls->fields)
        if (field.type && !(field.flags & reflect::Static))
          Member(field, static_cast<char*>(object) + ancestor->offset + field.offset);
    json.EndObject();
    open.pop_back();
  }
  /// Of an event, how many there are.
  void Listeners(const reflect::Class& cls, void* event) {
    int count = 0;
    // The event's class must list a method "Count" that takes no arguments and gives an int, for
    // the call writes its result straight into `count`.
    std::ranges::find(cls.methods, std::string_view("Count"), &reflect::Method::name)
        ->call(event, nullptr, &count, false);
    json.Int(count);
  }
  void Member(const reflect::Field& field, const void* value) {
    // Must come before the key is written, since a key without a value would break the JSON.
    // Functions in lists and maps become null instead.
    if (field.type->kind == Kind::Function) return;
    json.Key(field.name);
    Value(*field.type, value);
  }

  // Uses neither `open` nor the depth, so records in plain JSON are never shortened to a name.
  void Record(const reflect::Class& cls, void* object) {
    json.StartObject();
    for (auto& field : JsonFields::Of(cls).all) {
      json.Key(field.name.data(), static_cast<rapidjson::SizeType>(field.name.size()));
      Value(*field.type, static_cast<char*>(object) + field.offset);
    }
    json.EndObject();
  }

  void Held(const Any& any) {
    const Type* type = AnyAccess::TypeOf(any);
    if (type) {
      // The held value is written bare, without a mention of its type.
      Value(*type, AnyAccess::Value(any).get());
    } else {
      json.Null();
    }
  }

  const Way way;
  int depth;  // how many levels may still follow
  rapidjson::StringBuffer buffer;
  // Has to stay below `buffer`: members are built in the order of their declaration, and this one
  // writes into it.
  rapidjson::Writer<rapidjson::StringBuffer> json{buffer};
  std::vector<void*> open;  // the objects that are being written
};

}  // namespace

std::string WriteJson(const reflect::Type& type, const void* value) {
  Writer writer(Writer::Way::Json);
  writer.Value(type, value);
  return writer.Text();
}

std::string Dump(const reflect::Type& type, const void* value) {
  Writer writer(Writer::Way::Dump);
  writer.Value(type, value);
  return writer.Text();
}

std::string Look(const reflect::Type& type, const void* value, int depth) {
  Writer writer(Writer::Way::Look, depth);
  writer.Value(type, value);
  return writer.Text();
}

// Looks first for a static method without parameters that returns a reference to the class itself,
// and shows the instance it gives. Without one, the static fields are written. An unknown name
// throws std::invalid_argument, not JsonError.
std::string DumpClass(std::string_view name, int depth) {
  const reflect::Class* cls = reflect::FindClass(name);
  if (!cls) throw std::invalid_argument("no class " + std::string(name));
  for (auto& method : cls->methods) {
    constexpr auto wanted = reflect::Static | reflect::Reference;
    // Comparing with `wanted` demands both flags; a method that is only static, and returns a
    // copy, doesn't pass.
    const bool givesItself = (method.flags & wanted) == wanted && method.result == cls->value;
    if (!givesItself || method.count > 0) continue;
    // A returned reference arrives as an address, so the result goes into a pointer.
    void* instance = nullptr;
    method.call(nullptr, nullptr, &instance, false);
    return Look(*cls->value, instance, depth);
  }
  Writer writer(Writer::Way::Dump, depth);
  writer.Statics(*cls);
  return writer.Text();
}

}  // namespace Engine
