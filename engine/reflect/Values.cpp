/*
 * Creates, copies, moves and destroys values whose C++ type is known just through a Type table.
 * Each operation picks its way by the table: vectors are handled here through their three
 * pointers, bytewise types by memory copies, and the rest through the table's function pointers.
 * Make turns raw memory into a value, Assign needs a value that exists already, and MoveInto fills
 * raw memory and leaves its source to be dropped. The heap functions, Elements and Room build on
 * these steps and keep track of which memory holds a live value.
 */
#include "engine/reflect/Values.hpp"

#include <algorithm>
#include <cstring>
#include <utility>

#include "engine/core/RecordText.hpp"
#include "engine/core/Ref.hpp"

namespace reflect {

namespace {

/// How std::vector lies in memory.
struct Vector {
  // Elements lie from first to last; from last to end is raw memory. All three are null in a
  // vector without memory.
  std::byte *first, *last, *end;
};
// This checks the size alone. The order first, last, end is an assumption about the standard
// library.
static_assert(sizeof(Vector) == sizeof(std::vector<int>));
Vector& AsVector(void* value) { return *static_cast<Vector*>(value); }
bool IsVector(const Type& type) { return type.kind == Kind::List && !type.container; }

// A vector moves by handing over its pointers, so it can move whatever its elements are.
bool CanMove(const Type& type) { return IsVector(type) || type.bytewise || type.move; }
bool CanCopy(const Type& type) {
  // The elements must be movable too, because the copy is built with Append, which may have to
  // grow the target.
  if (IsVector(type)) return CanMove(*type.element) && CanCopy(*type.element);
  return type.bytewise || type.assign;
}

// Doubles the memory of a full vector, starting with room for one element: for 4-byte elements it
// has 4, 8, then 16 bytes. All addresses of elements change. The memory comes from plain operator
// new because Drop, or the std::vector itself, releases it later.
bool Grow(const Type& element, Vector& vector) {
  if (!CanMove(element)) return false;
  std::size_t used = static_cast<std::size_t>(vector.last - vector.first);
  std::size_t room = std::max(2 * used, std::size_t{element.size});
  auto* memory = static_cast<std::byte*>(::operator new(room));
  if (element.bytewise) {
    if (used) std::memcpy(memory, vector.first, used);
  } else {
    // Each element is moved and its old place dropped at once, so the old memory holds no live
    // values when it is freed.
    for (std::size_t at = 0; at < used; at += element.size) {
      MoveInto(element, memory + at, vector.first + at);
      Drop(element, vector.first + at);
    }
  }
  ::operator delete(vector.first);
  vector = {memory, memory + used, memory + room};
  return true;
}

// Clear keeps the target's memory, so a copy that fits needs no allocation. Source and target must
// differ, or Clear would empty the source too; Assign sees to that.
void CopyVector(const Type& type, void* to, const void* from) {
  Elements target(type, to), source(type, from);
  target.Clear();
  for (std::size_t i = 0; i < source.Size(); ++i) Assign(*type.element, target.Append(), source[i]);
}

}  // namespace

std::size_t Elements::Size() const {
  if (list.container) return list.container->size(value);
  // The pointers count bytes: 24 bytes of 8-byte elements make 3.
  return static_cast<std::size_t>(AsVector(value).last - AsVector(value).first) / list.element->size;
}

void* Elements::operator[](std::size_t index) const {
  if (list.container) return list.container->at(value, index);
  return AsVector(value).first + index * list.element->size;
}

void* Elements::Append() const {
  if (list.container) return list.container->append ? list.container->append(value) : nullptr;
  Vector& vector = AsVector(value);
  if (vector.last == vector.end && !Grow(*list.element, vector)) return nullptr;
  // The end moves on only after Make succeeds, so a place without a value is never counted or
  // dropped.
  if (!Make(*list.element, vector.last)) return nullptr;
  return std::exchange(vector.last, vector.last + list.element->size);
}

void* Elements::Reach(std::size_t index) const {
  std::size_t size = Size();
  return index < size ? (*this)[index] : index == size ? Append() : nullptr;
}

// The index must be below Size, as the loop ends only when it meets the last element. A container
// without an erase function gives false and stays as it is.
bool Elements::Erase(std::size_t index) const {
  if (list.container) {
    if (list.container->erase) list.container->erase(value, index);
    return list.container->erase;
  }
  const Type& element = *list.element;
  if (!CanMove(element)) return false;
  Vector& vector = AsVector(value);
  // Closes the gap step by step. Erasing index 1 of A, B, C drops B, moves C into its place, then
  // drops the emptied third place and ends there. Every place is dropped before something is moved
  // into it.
  for (auto* at = vector.first + index * element.size;; at += element.size) {
    Drop(element, at);
    if (at + element.size == vector.last) break;
    MoveInto(element, at, at + element.size);
  }
  vector.last -= element.size;
  return true;
}

void Elements::Clear() const {
  if (list.container) return list.container->clear(value);
  Vector& vector = AsVector(value);
  // Elements that need no destruction are skipped as a whole. The memory is kept for later
  // elements.
  if (list.element->drop || IsVector(*list.element))
    for (auto* at = vector.first; at != vector.last; at += list.element->size) Drop(*list.element, at);
  vector.last = vector.first;
}

bool Make(const Type& type, void* raw) {
  if (type.make) {
    type.make(raw);
    return true;
  }
  // Zeroed bytes are a proper value for bytewise types, and for a vector they are three null
  // pointers, an empty one. A class without a make function is refused even if it is bytewise,
  // since zeros need not be a valid state of it.
  if (type.kind == Kind::Object || (!type.bytewise && !IsVector(type))) return false;
  std::memset(raw, 0, type.size);
  return true;
}

// Afterwards the memory is raw, and a vector's old pointers are still in it. Make or MoveInto must
// fill it before it is used as a value again.
void Drop(const Type& type, void* value) {
  if (IsVector(type)) {
    Elements(type, value).Clear();
    ::operator delete(AsVector(value).first);
  } else if (type.drop) {
    type.drop(value);
  }
}

// Both sides must be live values. A type that can't be copied gives false before anything is
// changed.
bool Assign(const Type& type, void* to, const void* from) {
  if (!CanCopy(type)) return false;
  if (to == from) return true;
  if (IsVector(type)) {
    CopyVector(type, to, from);
  } else if (type.bytewise) {
    std::memcpy(to, from, type.size);
  } else {
    type.assign(to, from);
  }
  return true;
}

bool MoveInto(const Type& type, void* raw, void* from) {
  if (IsVector(type)) {
    // The source becomes an empty vector, so dropping it later doesn't free the memory that was
    // handed over.
    AsVector(raw) = std::exchange(AsVector(from), Vector{});
  } else if (type.bytewise) {
    std::memcpy(raw, from, type.size);
  } else if (type.move) {
    type.move(raw, from);
  } else {
    return false;
  }
  return true;
}

void Reset(const Type& type, void* value) {
  // Checked before Drop, so that a type without a default keeps its old value instead of ending as
  // raw memory.
  if (!type.make && !type.bytewise && !IsVector(type)) return;
  Drop(type, value);
  Make(type, value);
}

std::shared_ptr<void> HoldOnHeap(const Type& type, void* object) {
  // The deleter keeps a reference to the table, which must outlive the pointer. The object's
  // memory must come from plain operator new.
  return {object, [&type](void* value) {
            Drop(type, value);
            ::operator delete(value);
          }};
}

std::shared_ptr<void> MakeShared(const Class& cls) {
  if (cls.create) return cls.create();
  // Scene objects are refused here, as they are made through a table's component function and
  // owned by their node.
  if (cls.object || !cls.value->make) return nullptr;
  void* raw = ::operator new(cls.value->size);
  Make(*cls.value, raw);
  return HoldOnHeap(*cls.value, raw);
}

std::shared_ptr<void> MoveToHeap(const Type& type, void* from) {
  void* raw = ::operator new(type.size);
  // When the move is impossible nothing was built in the new memory, so it is freed without Drop.
  if (MoveInto(type, raw, from)) return HoldOnHeap(type, raw);
  ::operator delete(raw);
  return nullptr;
}

std::shared_ptr<void> CopyToHeap(const Type& type, const void* from) {
  void* raw = ::operator new(type.size);
  // Assign needs a live target, so a default value is made first; a type without one can't be
  // copied this way. From HoldOnHeap on, a failed Assign cleans up through the shared pointer.
  if (!Make(type, raw)) {
    ::operator delete(raw);
    return nullptr;
  }
  auto copy = HoldOnHeap(type, raw);
  return Assign(type, raw, from) ? copy : nullptr;
}

namespace {
template <class T>
T Load(const void* value) {
  // Copying the bytes puts no demand on the alignment of the address.
  T loaded;
  std::memcpy(&loaded, value, sizeof loaded);
  return loaded;
}
template <class T>
void Store(void* value, std::int64_t number) {
  T stored = static_cast<T>(number);
  std::memcpy(value, &stored, sizeof stored);
}
}  // namespace

// Unsigned values of eight bytes above the signed range come out negative: the largest one reads
// as -1.
std::int64_t GetInt(const Type& type, const void* value) {
  // One return for each type: a common type of both would make -1 of four bytes a large number.
  if (type.size == 8) return Load<std::int64_t>(value);
  if (type.isSigned) {
    if (type.size == 1) return Load<std::int8_t>(value);
    if (type.size == 2) return Load<std::int16_t>(value);
    return Load<std::int32_t>(value);
  }
  // The byte 0xFF gives 255 here and -1 in the signed branch above.
  if (type.size == 1) return Load<std::uint8_t>(value);
  if (type.size == 2) return Load<std::uint16_t>(value);
  return Load<std::uint32_t>(value);
}

// Keeps the low bytes without a range check: 300 in one byte becomes 44. Signed types serve
// unsigned values too, since the bits are the same: 200 is stored as 0xC8 and GetInt reads 200
// again from an unsigned byte.
void SetInt(const Type& type, void* value, std::int64_t number) {
  switch (type.size) {
    case 1:
      return Store<std::int8_t>(value, number);
    case 2:
      return Store<std::int16_t>(value, number);
    case 4:
      return Store<std::int32_t>(value, number);
    default:
      return Store<std::int64_t>(value, number);
  }
}

double GetFloat(const Type& type, const void* value) {
  return type.size == sizeof(float) ? Load<float>(value) : Load<double>(value);
}

void SetFloat(const Type& type, void* value, double number) {
  if (type.size == sizeof(float)) {
    *static_cast<float*>(value) = static_cast<float>(number);
  } else {
    *static_cast<double*>(value) = number;
  }
}

// The view points into the value's own text and is valid only while that text lives unchanged. A
// null literal counts as empty text.
std::string_view GetText(const Type& type, const void* value) {
  if (type.kind == Kind::TextView) return *static_cast<const std::string_view*>(value);
  if (type.kind != Kind::Literal) return *static_cast<const std::string*>(value);
  auto* text = *static_cast<const char* const*>(value);
  return text ? text : "";
}

bool IsText(Kind kind) {
  return kind == Kind::Text || kind == Kind::TextView || kind == Kind::Literal || kind == Kind::RecordText;
}

// One-byte enumerations count as well, since their kind is Int; a list of bool doesn't.
bool IsBytes(const Type& type) {
  return type.kind == Kind::List && type.element && type.element->kind == Kind::Int &&
         type.element->size == 1;
}

std::size_t SizeOf(const Type& container, const void* value) {
  return container.container ? container.container->size(value) : Elements(container, value).Size();
}

// The result owns nothing, not even for shared and weak pointers, so something else must keep the
// object alive while the address is used.
void* Pointee(const Type& type, const void* pointer) {
  switch (type.kind) {
    case Kind::Pointer:
    case Kind::Unique:
      return *static_cast<void* const*>(pointer);  // a unique_ptr is its pointer
    case Kind::Shared:
      // Relies on a shared_ptr having the same layout whatever it points to.
      return static_cast<const std::shared_ptr<void>*>(pointer)->get();
    case Kind::Weak:
      return static_cast<const std::weak_ptr<void>*>(pointer)->lock().get();
    case Kind::Ref:
      return Engine::RefAccess::Get(pointer);
    default:
      return nullptr;
  }
}

// Destroys in the reverse order of Keep: the overflow list holds the later values, so it goes
// first. The blocks in far are members and are freed after this body, so the values still have
// their memory here.
Room::~Room() {
  while (!more.empty()) {
    Drop(*more.back().type, more.back().value);
    more.pop_back();
  }
  while (count > 0) {
    --count;
    Drop(*kept[count].type, kept[count].value);
  }
}

void* Room::Take(std::size_t size) {
  // Rounds up to a multiple of 16, so that the next piece is aligned as well: 20 becomes 32.
  size = (size + 15) & ~std::size_t{15};
  if (used + size > sizeof near) {
    // A piece that doesn't fit leaves the near buffer as it was, so smaller ones may still go
    // there. Growth of the list moves just the pointers, and addresses given out earlier stay
    // valid.
    far.push_back(std::make_unique<std::byte[]>(size));
    return far.back().get();
  }
  void* taken = near + used;
  used += size;
  return taken;
}

void Room::Keep(const Type& type, void* value) {
  // Values without anything to destroy take up no entry.
  if (!type.drop && !IsVector(type)) return;
  if (count < std::size(kept)) {
    kept[count++] = {&type, value};
  } else {
    more.push_back({&type, value});
  }
}

}  // namespace reflect
