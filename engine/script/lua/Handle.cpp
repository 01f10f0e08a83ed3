/*
 * Gives scripts handles to C++ objects and containers, and finds the address behind a handle at
 * each use. PushObject and PushContainer make handles that are shared, leased or merely borrowed;
 * the Tie functions can turn a borrowed one into a part of another. AddressAt follows such parts
 * up through their parents, so a part is gone as soon as its whole is. For scene objects, a weak
 * table in the registry gives the same object the same handle.
 */
#include "engine/script/lua/Handle.hpp"

#include "engine/reflect/Registry.hpp"
#include "engine/script/lua/Convert.hpp"

namespace reflect {
namespace {

// The addresses of these two count, not their values.
constexpr char mark = 0;
constexpr char sceneHandles = 0;  // key of the table from object to handle

enum UserValue { Parent = 1, Key = 2 };

// Asks AddressAt for the parent, which may be a part itself, and which throws if it is gone. For a
// field at offset 8 of a list element, the element is looked up first, then 8 is added.
void* AddressInside(lua_State* lua, int index, const Handle& handle) {
  StackMark before(lua);
  lua_getiuservalue(lua, index, Parent);
  int parent = lua_gettop(lua);
  const Handle* owner = HandleAt(lua, parent);
  void* whole = AddressAt(lua, parent, *owner);
  if (handle.hold == Handle::Hold::Inside) return static_cast<char*>(whole) + handle.offset;
  lua_getiuservalue(lua, index, Key);
  void* element = FindElement(lua, *owner->type, whole, parent + 1);
  if (!element) throw ScriptError("the element is gone");
  return element;
}

Handle& NewHandle(lua_State* lua, const Class* cls, const Type* type, Handle::Hold hold, void* address) {
  bool part = hold == Handle::Hold::Borrowed;  // may be tied to a parent
  // A borrowed handle gets two slots, for Parent and Key; handles with another hold aren't tied.
  void* memory = lua_newuserdatauv(lua, sizeof(Handle), part ? 2 : 0);
  auto* handle = new (memory) Handle{&mark, cls, type, hold, address, 0, {}, {}, {}};
  if (cls) {
    PushMetatable(lua, *cls);
  } else {
    PushMetatable(lua, *type);
  }
  lua_setmetatable(lua, -2);
  return *handle;
}

void Own(Handle& handle, std::shared_ptr<void> owner, Lease* lease) {
  if (owner) {
    handle.hold = Handle::Hold::Owned;
    handle.owner = std::move(owner);
  } else if (lease) {
    // An empty weak pointer also counts as expired, so this flag tells a lease that has ended from
    // none at all.
    handle.leased = true;
    handle.lease = lease->Open();
  }
}

void PushSceneHandles(lua_State* lua) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &sceneHandles) == LUA_TTABLE) return;
  lua_pop(lua, 1);
  lua_newtable(lua);
  lua_newtable(lua);
  // With weak values, the table doesn't keep handles that scripts have dropped.
  lua_pushliteral(lua, "v");
  lua_setfield(lua, -2, "__mode");
  lua_setmetatable(lua, -2);
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &sceneHandles);
}

void PushSceneObject(lua_State* lua, const Class& cls, void* address) {
  Engine::Object* object = cls.object(address);
  PushSceneHandles(lua);
  if (lua_rawgetp(lua, -1, object) == LUA_TUSERDATA) {
    auto* known = static_cast<Handle*>(lua_touserdata(lua, -1));
    // Another object may have stood at this address before.
    if (known->scene.IsFor(object)) {
      lua_remove(lua, -2);
      if (known->cls == &cls) return;
      // The handle is changed in place, so scripts that kept it see the new class, too.
      known->cls = &cls;  // first seen in the constructor of a base
      known->address = address;
      PushMetatable(lua, cls);
      lua_setmetatable(lua, -2);
      return;
    }
  }
  // This pops nil or the handle of an earlier object, whose entry the new one replaces.
  lua_pop(lua, 1);
  NewHandle(lua, &cls, nullptr, Handle::Hold::Scene, address).scene = object;
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, -3, object);
  lua_remove(lua, -2);
}

}  // namespace

Handle* HandleAt(lua_State* lua, int index) {
  // The size is compared first, so that reading the mark can't run past the end of a smaller
  // userdata.
  if (lua_type(lua, index) != LUA_TUSERDATA || lua_rawlen(lua, index) != sizeof(Handle)) return nullptr;
  auto* handle = static_cast<Handle*>(lua_touserdata(lua, index));
  return handle->mark == &mark ? handle : nullptr;
}

void* AddressAt(lua_State* lua, int index, const Handle& handle) {
  using Hold = Handle::Hold;
  if (handle.hold == Hold::Inside || handle.hold == Hold::Element)
    return AddressInside(lua, lua_absindex(lua, index), handle);
  // A borrowed handle without a lease isn't checked here: C++ has to keep its object.
  bool gone = handle.hold == Hold::Scene ? !handle.scene : handle.leased && handle.lease.expired();
  if (gone) throw ScriptError(std::string(handle.Name()) + ": the object is gone");
  return handle.address;
}

bool IsAliveAt(lua_State* lua, int index) {
  const Handle* handle = HandleAt(lua, index);
  try {
    return handle && AddressAt(lua, index, *handle);
  } catch (const ScriptError&) {
    return false;
  }
}

bool IsObjectAt(lua_State* lua, int index, const Class& cls) {
  const Handle* handle = HandleAt(lua, index);
  return handle && handle->cls && IsKindOf(*handle->cls, cls);
}

void* ObjectAt(lua_State* lua, int index, const Class& cls) {
  const Handle* handle = HandleAt(lua, index);
  if (handle && handle->cls == &cls) return AddressAt(lua, index, *handle);
  if (!IsObjectAt(lua, index, cls)) {
    const char* given = handle ? handle->Name() : luaL_typename(lua, index);
    throw ScriptError(std::string(cls.name) + " expected, got " + given);
  }
  return Upcast(*handle->cls, AddressAt(lua, index, *handle), cls);
}

std::shared_ptr<void> SharedAt(lua_State* lua, int index, const Class& cls) {
  void* object = ObjectAt(lua, index, cls);
  const Handle& handle = *HandleAt(lua, index);
  std::shared_ptr<void> owner = handle.owner;
  if (!owner && handle.cls->share) owner = handle.cls->share(AddressAt(lua, index, handle));
  if (!owner) throw ScriptError(std::string(handle.Name()) + ": nobody shares this object");
  // The pointer shares the ownership but points to the object as cls, whose address may differ
  // from the owner's.
  return {std::move(owner), object};
}

void PushObject(lua_State* lua, const Class& given, void* object, std::shared_ptr<void> owner, Lease* lease) {
  if (!object) return lua_pushnil(lua);
  const Class& cls = ClassOfObject(given, object);
  if (cls.object) return PushSceneObject(lua, cls, object);
  if (!owner && cls.share) owner = cls.share(object);  // none while it is being constructed
  Own(NewHandle(lua, &cls, nullptr, Handle::Hold::Borrowed, object), std::move(owner), lease);
}

void PushContainer(lua_State* lua, const Type& type, void* container, std::shared_ptr<void> owner,
                   Lease* lease) {
  Own(NewHandle(lua, nullptr, &type, Handle::Hold::Borrowed, container), std::move(owner), lease);
}

void TieToParent(lua_State* lua, int parent, std::ptrdiff_t offset, const void* part) {
  Handle* handle = HandleAt(lua, -1);
  if (!handle || handle->hold != Handle::Hold::Borrowed) return;
  // Another address means that the handle names what a pointer leads to. It keeps that address,
  // and the parent is only kept alive.
  if (handle->address != part) return KeepParent(lua, parent);
  handle->hold = Handle::Hold::Inside;
  handle->offset = offset;
  lua_pushvalue(lua, parent);
  lua_setiuservalue(lua, -2, Parent);
}

void TieToContainer(lua_State* lua, int container, int key, const void* part) {
  Handle* element = HandleAt(lua, -1);
  if (!element || element->hold != Handle::Hold::Borrowed) return;
  if (element->address != part) return KeepParent(lua, container);
  // The key is looked up again at each use, as a container may move its elements. In a list, key 2
  // names whatever is second now: once the first is removed, that is the former third.
  element->hold = Handle::Hold::Element;
  lua_pushvalue(lua, container);
  lua_setiuservalue(lua, -2, Parent);
  lua_pushvalue(lua, key);
  lua_setiuservalue(lua, -2, Key);
}

void KeepParent(lua_State* lua, int parent) {
  const Handle* part = HandleAt(lua, -1);
  if (!part || part->hold != Handle::Hold::Borrowed) return;
  lua_pushvalue(lua, parent);
  lua_setiuservalue(lua, -2, Parent);
}

/// Finalizers of scripts may still meet it: it reads as gone.
int CollectHandle(lua_State* lua) {
  auto& handle = *static_cast<Handle*>(lua_touserdata(lua, 1));
  // Assigning an empty handle releases the owner. Being leased with an empty lease makes AddressAt
  // throw, and the class stays for the message.
  handle = Handle{&mark, handle.cls, handle.type, Handle::Hold::Borrowed, nullptr, 0, {}, {}, {}, true};
  return 0;
}

int EqualHandles(lua_State* lua) {
  const Handle *a = HandleAt(lua, 1), *b = HandleAt(lua, 2);
  // An object and its first field can share an address, so class and type have to match, too.
  bool same = a && b && a->cls == b->cls && a->type == b->type;
  // AddressAt throws for what is gone, so this check comes first; two handles of gone objects
  // don't compare as equal here.
  same = same && IsAliveAt(lua, 1) && IsAliveAt(lua, 2);
  lua_pushboolean(lua, same && AddressAt(lua, 1, *a) == AddressAt(lua, 2, *b));
  return 1;
}

}  // namespace reflect
