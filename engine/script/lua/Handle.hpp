#pragma once
#include "engine/core/Ref.hpp"
#include "engine/script/lua/State.hpp"

namespace reflect {

/// The userdata by which scripts refer to a C++ object, container or function.
struct Handle {
  enum class Hold : std::uint8_t {
    Owned,     // shares the ownership
    Scene,     // reads as gone once the scene object is destroyed
    Borrowed,  // for the length of a call, or for as long as C++ keeps the object
    Inside,    // a part of the object of another handle
    Element,   // looked up in its container at each use
  };

  const void* mark;  // tells our userdata from others'
  const Class* cls;  // of an object, else null
  const Type* type;  // of a container or a function, else null
  Hold hold;
  void* address = nullptr;
  std::ptrdiff_t offset = 0;  // Inside
  std::shared_ptr<void> owner;
  Engine::Ref<Engine::Object> scene;
  std::weak_ptr<void> lease;
  bool leased = false;

  const char* Name() const { return cls ? cls->name : "container"; }
};

/// Ends the handles that were lent with it.
class Lease {
 public:
  const std::shared_ptr<void>& Open() {
    if (!open) open = std::make_shared<char>();
    return open;
  }

 private:
  std::shared_ptr<void> open;
};

/// Null when there is something else.
Handle* HandleAt(lua_State* lua, int index);
/// Throws when the object is gone.
void* AddressAt(lua_State* lua, int index, const Handle& handle);
/// Whether there is a handle of something that still exists.
bool IsAliveAt(lua_State* lua, int index);
/// Throws when it is gone, or of another class.
void* ObjectAt(lua_State* lua, int index, const Class& cls);
bool IsObjectAt(lua_State* lua, int index, const Class& cls);
/// A shared pointer to the object there; throws if it isn't shared.
std::shared_ptr<void> SharedAt(lua_State* lua, int index, const Class& cls);

/// Pushes the object's handle, nil for null; the same scene object always has the same one. Without an owner
/// it is borrowed, under the lease if there is one.
void PushObject(lua_State* lua, const Class& cls, void* object, std::shared_ptr<void> owner, Lease* lease);
/// The same for containers and functions.
void PushContainer(lua_State* lua, const Type& type, void* container, std::shared_ptr<void> owner,
                   Lease* lease);

/// Ties the borrowed handle on the top to the one that it is a part of, when it names the value at `part`
/// itself and not what that points to.
void TieToParent(lua_State* lua, int parent, std::ptrdiff_t offset, const void* part);
/// The same for an element of a container.
void TieToContainer(lua_State* lua, int container, int key, const void* part);

/// Keeps the parent alive as long as the borrowed handle on the top, which may refer to a part of it.
void KeepParent(lua_State* lua, int parent);

/// Pushes the metatable for handles of the class or container.
void PushMetatable(lua_State* lua, const Class& cls);
void PushMetatable(lua_State* lua, const Type& container);
int CollectHandle(lua_State* lua);
int EqualHandles(lua_State* lua);

}  // namespace reflect
