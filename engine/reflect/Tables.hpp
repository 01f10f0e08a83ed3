#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <typeinfo>
#include <vector>

#include "engine/reflect/Type.hpp"

/// The tables behind scripts, JSON, config rows and state dumps: the memory layout of types, and the members
/// of classes. Generated code fills them from the headers (tools/reflect); everything that reads them is
/// ordinary code that works on any type.

namespace Engine {
class Component;
class Object;
class Routine;
}  // namespace Engine

namespace reflect {

enum class Kind : std::uint8_t {
  Bool,
  Int,  // enumerations too
  Float,
  Text,
  TextView,
  Literal,  // const char*
  RecordText,
  Object,  // a class by value
  Pointer,
  Shared,
  Weak,
  Unique,
  Ref,
  Optional,
  List,
  Map,
  Set,
  Function,  // std::function and Engine::Delegate
  Any,
  Table,  // a script's table
};

/// A coroutine of a script that runs as a routine of C++.
class ScriptCoroutine {
 public:
  virtual ~ScriptCoroutine() = default;
  /// Runs to the next wait. False when it has ended.
  virtual bool Resume() = 0;
  /// What it waits for.
  virtual Engine::Routine Awaited() = 0;
};

/// A function of a script, as C++ holds it. When its environment ends it is gone, and calling it throws.
class ScriptFunction {
 public:
  virtual ~ScriptFunction() = default;
  /// Returns the address of the result: `raw`, which the caller destroys, an existing object, or `carryOn`.
  /// Without `raw` only an existing object will do. `written` has a bit for each argument that the script may
  /// change, by what it returns behind the result.
  virtual void* Call(std::span<const Type* const> types, void* const* values, const Type* result, void* raw,
                     std::uint32_t written = 0) const = 0;
  virtual std::shared_ptr<ScriptCoroutine> Start(std::span<const Type* const> types,
                                                 void* const* values) const = 0;
  virtual bool Gone() const = 0;
  /// The same function of the same environment, however often C++ took it.
  virtual bool Same(const ScriptFunction& other) const = 0;

  /// What a replacement returns when the method itself is to run after it.
  static constinit char carryOn;
};

/// Operations of containers other than vectors. Addresses are valid until the container changes.
struct Container {
  std::size_t (*size)(const void*);
  void (*clear)(void*);
  // Lists.
  void* (*at)(void*, std::size_t index) = nullptr;
  void* (*append)(void*) = nullptr;  // a new element; null when there is no more room
  void (*erase)(void*, std::size_t index) = nullptr;
  // Maps and sets.
  void* (*find)(void*, const void* key) = nullptr;    // the value, in a set the key; null when missing
  void* (*insert)(void*, const void* key) = nullptr;  // the new value, or the one that is there
  bool (*remove)(void*, const void* key) = nullptr;
  /// Steps from one key to the next, from null to the first. False at the end.
  bool (*next)(void*, const void*& key, void*& value) = nullptr;
};

struct Callable {
  std::span<const Type* const> types;
  const Type* result;  // null: none
  void (*wrap)(void* raw, std::shared_ptr<const ScriptFunction>);
  void (*call)(void* function, void** values, void* result);
};

/// Takes ownership of a new object of this type.
std::shared_ptr<void> HoldOnHeap(const Type& type, void* object);

/// The memory layout and basic operations of a type, used through Values.hpp. An operation is null if it is
/// trivial or impossible.
struct Type {
  Kind kind{};
  bool isSigned = false;
  bool bytewise = false;  // copied by copying its bytes
  bool isBound = false;   // an Engine::Bound
  std::uint32_t size = 0;
  const std::type_info* id = nullptr;
  const Class* cls = nullptr;            // of the object, or of the object pointed to
  const Type* element = nullptr;         // of a list, a set or an optional; a map's values
  const Type* key = nullptr;             // of a map or a set
  const Container* container = nullptr;  // null for a vector
  const Callable* callable = nullptr;
  void (*make)(void* raw) = nullptr;
  void (*drop)(void* value) = nullptr;
  void (*assign)(void* to, const void* from) = nullptr;
  void (*move)(void* raw, void* from) = nullptr;
};

enum Flags : std::uint8_t {
  Static = 1,
  Const = 2,
  Hidden = 4,       // not public: scripts and dumps see it, JSON doesn't
  Creates = 8,      // a constructor; the result is a std::shared_ptr<void>
  Reference = 16,   // the result is the address of an object that remains
  Bare = 32,        // can't have a slot: constexpr, or without a body of its own
  IsProperty = 64,  // see Engine::Property
  MayBeNone = 128,  // the result: see Engine::OrNone
};

struct Field {
  const char* name;
  const Type* type;
  std::uint32_t offset;
  std::uint8_t flags;
  const void* fixed = nullptr;  // the address of a static one
};

struct Method {
  const char* name;  // "new" for constructors
  /// `exact`: this class's own version, whatever overrides it. Null when scripts can't give its arguments.
  void (*call)(void* self, void** arguments, void* result, bool exact);
  const Type* result;  // null: none
  const Type* const* types;
  std::uint8_t count;
  std::uint8_t flags;
  std::uint16_t optional = 0;  // a bit for each parameter that may be none: see OrNone
  std::uint16_t filled = 0;    // a bit for each one that the method writes to
};

struct Base {
  const Class* cls;
  void* (*up)(void*);
};

struct Class {
  const char* name;  // "View.LoginUIForm"
  const std::type_info* id;
  const Type* value;                // of T
  const Type* pointer;              // of T*
  const Type* shared;               // of std::shared_ptr<T>; null for scene objects
  std::span<const Method> methods;  // by name
  std::span<const Field> fields;    // as declared
  std::span<const Base> bases;
  void* (*whole)(void*,
                 const std::type_info*&) = nullptr;  // the object's real class, and its address as that
  Engine::Object* (*object)(void*) = nullptr;        // of scene objects
  std::shared_ptr<void> (*share)(void*) = nullptr;   // of those that can share themselves
  std::shared_ptr<void> (*create)() = nullptr;
  std::unique_ptr<Engine::Component> (*component)() = nullptr;
};
struct Constant {
  const char* name;
  std::int64_t value;
};
struct Enum {
  const char* name;
  std::span<const Constant> constants;
};

struct TypeEntry {
  TypeId id;
  const Type* type;
};

/// The content of one generated file.
struct Chunk {
  std::span<const TypeEntry> types;
  std::span<const Class* const> classes;
  std::span<const Enum> enums;
  std::span<const Method> functions;  // of namespaces, by their full names: "Engine.NextFrame"
  bool replaceable;                   // its methods must have slots
};

/// Registers chunks before main runs. Generated code has one for each set of headers.
struct Registration {
  explicit Registration(std::initializer_list<const Chunk*> chunks);
};

}  // namespace reflect
