/*
 * Gives nodes the methods by which scripts make and find components, such as node:Get(class). They
 * take the node from index 1 and the class table from index 2, and a component counts when its own
 * class is the wanted one or derives from it. AddNodeMethods puts them among the members when
 * PushMembers reaches Node, so classes derived from Node have them too.
 */
#include "engine/script/lua/SceneMethods.hpp"

#include "engine/reflect/Registry.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/modules/Guarded.hpp"

namespace reflect {
namespace {

using Engine::Component;
using Engine::Guarded;
using Engine::Node;

Node& NodeAt(lua_State* lua) { return *static_cast<Node*>(ObjectAt(lua, 1, KnownClass<Node>())); }

bool IsKindOf(Component& component, const Class& wanted) {
  void* object = &component;
  return reflect::IsKindOf(ClassOfObject(KnownClass<Component>(), object), wanted);
}

int PushComponent(lua_State* lua, Component* component) {
  PushObject(lua, KnownClass<Component>(), component, nullptr, nullptr);
  return 1;
}

Component* Find(const Node& node, const Class& wanted) {
  for (auto& component : node.Components())
    if (IsKindOf(*component, wanted)) return component.get();
  return nullptr;
}

/// Appends to the list on the top.
void CollectAll(lua_State* lua, const Node& node, const Class& wanted) {
  for (auto& component : node.Components()) {
    if (!IsKindOf(*component, wanted)) continue;
    PushComponent(lua, component.get());
    // The length is taken anew each time, so several nodes can add to one list: with two there,
    // the next goes to 3.
    lua_rawseti(lua, -2, static_cast<lua_Integer>(lua_rawlen(lua, -2)) + 1);
  }
}

int Add(lua_State* lua) {
  const Class& wanted = ClassAt(lua, 2);
  if (!wanted.component) throw ScriptError(std::string(wanted.name) + " is no component that can be made");
  return PushComponent(lua, &NodeAt(lua).Attach(wanted.component()));
}

int Get(lua_State* lua) { return PushComponent(lua, Find(NodeAt(lua), ClassAt(lua, 2))); }

// A component of a derived class is enough, and then nothing is made. Otherwise the stack is still
// as it came, so Add can read the node and the class again.
int GetOrAdd(lua_State* lua) {
  Component* there = Find(NodeAt(lua), ClassAt(lua, 2));
  return there ? PushComponent(lua, there) : Add(lua);
}

int GetAll(lua_State* lua) {
  lua_newtable(lua);
  CollectAll(lua, NodeAt(lua), ClassAt(lua, 2));
  return 1;
}

int GetInChildren(lua_State* lua) {
  // Read before the list is pushed: without a third argument the list would land on index 3 and
  // count as true.
  bool hiddenToo = lua_toboolean(lua, 3);
  lua_newtable(lua);
  NodeAt(lua).Visit(hiddenToo, [&](Node& node) { CollectAll(lua, node, ClassAt(lua, 2)); });
  return 1;
}

int GetInParents(lua_State* lua) {
  // Begins with the node itself, so its own component comes before a parent's.
  for (const Node* node = &NodeAt(lua); node; node = node->Parent())
    if (Component* found = Find(*node, ClassAt(lua, 2))) return PushComponent(lua, found);
  return 0;
}

}  // namespace

void AddNodeMethods(lua_State* lua, int members) {
  static constexpr luaL_Reg methods[] = {{"Add", Guarded<Add>},
                                         {"Get", Guarded<Get>},
                                         {"GetAll", Guarded<GetAll>},
                                         {"GetInChildren", Guarded<GetInChildren>},
                                         {"GetInParents", Guarded<GetInParents>},
                                         {"GetOrAdd", Guarded<GetOrAdd>},
                                         {nullptr, nullptr}};
  lua_pushvalue(lua, members);
  luaL_setfuncs(lua, methods, 0);
  lua_pop(lua, 1);
}

}  // namespace reflect
