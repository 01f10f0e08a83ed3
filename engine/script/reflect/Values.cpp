/*
 * Handles values whose C++ type is known only at run time, by the functions and flags in their
 * Type. Make and MoveInto turn raw memory into a value, Assign overwrites a living one and Drop
 * ends it; the heap functions join these steps with a shared_ptr that cleans up. Other functions
 * read and write numbers, texts and pointers according to size or kind. Room hands out temporary
 * memory and drops the values registered with it when it ends.
 */
#include "engine/script/reflect/Values.hpp"

#include <cstring>

#include "engine/core/RecordText.hpp"
#include "engine/core/Ref.hpp"

namespace reflect {

// The type's own function comes first. Without one, a bytewise type starts as zeros, but an object
// is refused and its memory stays untouched.
bool Make(const Type& type, void* raw) {
  if (type.make) {
    type.make(raw);
    return true;
  }
  if (type.kind == Kind::Object || !type.bytewise) return false;
  std::memset(raw, 0, type.size);
  return true;
}

void Drop(const Type& type, void* value) {
  if (type.drop) type.drop(value);
}

// The target must already hold a value. Whether the type can be assigned is checked before the
// addresses are compared, so the answer depends on the type alone.
bool Assign(const Type& type, void* to, const void* from) {
  if (!type.bytewise && !type.assign) return false;
  if (to == from) return true;
  if (type.bytewise) {
    std::memcpy(to, from, type.size);
  } else {
    type.assign(to, from);
  }
  return true;
}

// The target is raw memory, so nothing in it is dropped. The source isn't dropped either; that
// remains its owner's task.
bool MoveInto(const Type& type, void* raw, void* from) {
  if (!type.bytewise && !type.move) return false;
  if (type.bytewise) {
    std::memcpy(raw, from, type.size);
  } else {
    type.move(raw, from);
  }
  return true;
}

void Reset(const Type& type, void* value) {
  // Without this check, a value that can't be made anew would be dropped with nothing to take its
  // place.
  if (!type.make && !type.bytewise) return;
  Drop(type, value);
  Make(type, value);
}

std::shared_ptr<void> MakeShared(const Class& cls) { return cls.create ? cls.create() : nullptr; }

namespace {
// Takes over memory from ::operator new that already holds a value. The deleter refers to the
// type, which must outlive the pointer.
std::shared_ptr<void> HoldOnHeap(const Type& type, void* raw) {
  return {raw, [&type](void* value) {
            Drop(type, value);
            ::operator delete(value);
          }};
}
}  // namespace

std::shared_ptr<void> MoveToHeap(const Type& type, void* from) {
  void* raw = ::operator new(type.size);
  // Ownership starts only once a value exists; before that the memory is freed without a drop.
  if (MoveInto(type, raw, from)) return HoldOnHeap(type, raw);
  ::operator delete(raw);
  return nullptr;
}

std::shared_ptr<void> CopyToHeap(const Type& type, const void* from) {
  void* raw = ::operator new(type.size);
  if (!Make(type, raw)) {
    ::operator delete(raw);
    return nullptr;
  }
  // A copy is a fresh value that is then assigned to. It is owned before Assign runs, so if that
  // fails, it is dropped and freed on return.
  auto copy = HoldOnHeap(type, raw);
  return Assign(type, raw, from) ? copy : nullptr;
}

namespace {
// Copying the bytes makes no demand on the alignment of the address.
template <class T>
T Load(const void* value) {
  T loaded;
  std::memcpy(&loaded, value, sizeof loaded);
  return loaded;
}
// Higher bits are cut off: 300 stored in one byte leaves 44.
template <class T>
void Store(void* value, std::int64_t number) {
  T stored = static_cast<T>(number);
  std::memcpy(value, &stored, sizeof stored);
}
}  // namespace

std::int64_t GetInt(const Type& type, const void* value) {
  switch (type.size) {
    case 1:
      // The byte 0xFF reads as -1 when signed and as 255 when not.
      return type.isSigned ? Load<std::int8_t>(value) : Load<std::uint8_t>(value);
    case 2:
      return type.isSigned ? Load<std::int16_t>(value) : Load<std::uint16_t>(value);
    case 4:
      return type.isSigned ? Load<std::int32_t>(value) : Load<std::uint32_t>(value);
    default:
      return Load<std::int64_t>(value);
  }
}

// Signed types serve unsigned values too, as the low bits are the same: 200 in one byte is stored
// as 0xC8 and reads back as 200.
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

// The view points at the value's own characters and is good only as long as they are.
std::string_view GetText(const Type& type, const void* value) {
  if (type.kind == Kind::TextView) return *static_cast<const std::string_view*>(value);
  if (type.kind != Kind::Literal) return *static_cast<const std::string*>(value);
  auto* text = *static_cast<const char* const*>(value);
  return text ? text : "";
}

bool IsText(Kind kind) {
  return kind == Kind::Text || kind == Kind::TextView || kind == Kind::Literal || kind == Kind::RecordText;
}

bool IsBytes(const Type& type) {
  return type.kind == Kind::List && type.element && type.element->kind == Kind::Int &&
         type.element->size == 1;
}

void* Pointee(const Type& type, const void* pointer) {
  switch (type.kind) {
    case Kind::Pointer:
    case Kind::Unique:
      return *static_cast<void* const*>(pointer);  // a unique_ptr is its pointer
    case Kind::Shared:
      return static_cast<const std::shared_ptr<void>*>(pointer)->get();
    case Kind::Weak:
      // The temporary shared_ptr ends here, so the address doesn't keep the object alive. An
      // expired pointer gives null.
      return static_cast<const std::weak_ptr<void>*>(pointer)->lock().get();
    case Kind::Ref:
      return Engine::RefAccess::Get(pointer);
    default:
      return nullptr;
  }
}

Room::~Room() {
  // Values are dropped in the reverse order of Keep. `more` fills only after `kept` is full, so
  // its values are the later ones and go first.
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
  // Rounds up to a multiple of 16, so 20 becomes 32 and the next offset in `near` stays a multiple
  // of 16.
  size = (size + 15) & ~std::size_t{15};
  if (used + size > sizeof near) {
    far.push_back(std::make_unique<std::byte[]>(size));
    return far.back().get();
  }
  void* taken = near + used;
  used += size;
  return taken;
}

void Room::Keep(const Type& type, void* value) {
  // Values with nothing to drop need no record; their memory goes with the Room.
  if (!type.drop) return;
  if (count < std::size(kept)) {
    kept[count++] = {&type, value};
  } else {
    more.push_back({&type, value});
  }
}

}  // namespace reflect
