#pragma once
#include <cstdint>
#include <memory>
#include <string_view>

#include "engine/reflect/Tables.hpp"

/// Operations on values of any type, by its table.
namespace reflect {

/// Creates a default value (0, "", empty) in raw memory. False if the type has none.
bool Make(const Type& type, void* raw);
void Drop(const Type& type, void* value);
bool Assign(const Type& type, void* to, const void* from);
bool MoveInto(const Type& type, void* raw, void* from);
/// Resets it to the default value.
void Reset(const Type& type, void* value);

/// Creates an object; null if its constructor needs arguments.
std::shared_ptr<void> MakeShared(const Class& cls);
/// A value on the heap, moved there.
std::shared_ptr<void> MoveToHeap(const Type& type, void* from);
std::shared_ptr<void> CopyToHeap(const Type& type, const void* from);

std::int64_t GetInt(const Type& type, const void* value);
void SetInt(const Type& type, void* value, std::int64_t number);
double GetFloat(const Type& type, const void* value);
void SetFloat(const Type& type, void* value, double number);
/// Of the four kinds of text.
std::string_view GetText(const Type& type, const void* value);
bool IsText(Kind kind);
bool IsBytes(const Type& type);
std::size_t SizeOf(const Type& container, const void* value);

/// The elements of a list, an array, or an optional, which is a list of one or none. All vectors have the
/// same memory layout, three pointers, so they share one implementation instead of one for each of hundreds
/// of records.
class Elements {
 public:
  Elements(const Type& l, const void* v) : list(l), value(const_cast<void*>(v)) {}
  std::size_t Size() const;
  void* operator[](std::size_t index) const;
  /// A new element; null when there is no room, or only C++ can make one.
  void* Append() const;
  /// The element at the index; at the end, a new one; beyond, null.
  void* Reach(std::size_t index) const;
  bool Erase(std::size_t index) const;
  void Clear() const;

 private:
  const Type& list;
  void* value;
};

/// The object that a pointer of any kind points to, or null.
void* Pointee(const Type& type, const void* pointer);

/// Memory for the arguments and the result of one call. Destroys the values created in it.
class Room {
 public:
  Room() = default;
  Room(const Room&) = delete;
  ~Room();
  void* Take(std::size_t size);
  /// From now on the value is destroyed with the room.
  void Keep(const Type& type, void* value);

 private:
  struct Kept {
    const Type* type;
    void* value;
  };
  alignas(16) std::byte near[384];
  std::size_t used = 0;
  std::vector<std::unique_ptr<std::byte[]>> far;
  Kept kept[8];
  std::size_t count = 0;
  std::vector<Kept> more;
};

}  // namespace reflect
