#include "engine/reflect/Registry.hpp"
#include "engine/script/lua/Function.hpp"
#include "engine/script/lua/Native.hpp"

// Scripts in place of methods.

namespace reflect {
namespace {

struct Replaceable {
  const Class* cls;
  const Method* method;
  Slot* slot;
};

/// The class's own method, or the nearest inherited one. Of several overloads `number` says which.
Replaceable FindReplaceable(const Class& cls, std::string_view name, lua_Integer number) {
  for (auto& ancestor : Ancestors(cls)) {
    for (auto& method : ancestor.cls->methods) {
      if (method.name != name || (method.flags & Creates && ancestor.cls != &cls)) continue;
      Slot* slot = SlotOf(*ancestor.cls, method);  // none where default arguments are left out
      if (slot && --number <= 0) return {ancestor.cls, &method, slot};
    }
  }
  throw ScriptError("nothing to replace: " + std::string(cls.name) + "." + std::string(name));
}

/// The bits of the parameters that the method writes to, `this` being the first.
std::uint32_t WrittenBy(const Method& method) {
  std::uint32_t written = 0;
  for (int i = 0; i < method.count; ++i)
    if (IsWritten(method, i)) written |= 1u << (i + !IsFree(method));
  return written;
}

/// What scripts put in place of one method. A class that inherits the method may have a script of its own,
/// which runs for objects of that class only.
class Substitutes final : public ScriptFunction {
 public:
  explicit Substitutes(const Class& c) : owner(c) {}

  void* Call(std::span<const Type* const> types, void* const* values, const Type* result, void* raw,
             std::uint32_t written) const override {
    const Function* script = Find(values);
    return script ? script->Call(types, values, result, raw, written) : &carryOn;
  }
  /// None when the routine itself must run.
  std::shared_ptr<ScriptCoroutine> Start(std::span<const Type* const> types,
                                         void* const* values) const override {
    const Function* script = Find(values);
    return script ? script->Start(types, values) : nullptr;
  }
  bool Gone() const override { return false; }
  bool Same(const ScriptFunction& other) const override { return this == &other; }

  /// The same with another function for the class, or without one.
  std::shared_ptr<Substitutes> With(const Class& cls, std::shared_ptr<const Function> script) const {
    auto changed = std::make_shared<Substitutes>(*this);
    changed->scripts.erase(&cls);
    if (script) changed->scripts.emplace(&cls, std::move(script));
    return changed;
  }
  bool IsEmpty() const { return scripts.empty(); }

 private:
  /// The one of the class that is nearest to the object's own. Those that never end are left out.
  const Function* Find(void* const* values) const {
    const Class* cls = &owner;
    if (scripts.size() > 1 || !scripts.contains(cls)) {
      void* object = *static_cast<void* const*>(values[0]);
      cls = &ClassOfObject(owner, object);
    }
    for (auto& ancestor : Ancestors(*cls)) {
      const auto found = scripts.find(ancestor.cls);
      if (found != scripts.end() && !found->second->IsLeftOut()) return found->second.get();
    }
    return nullptr;
  }

  const Class& owner;  // of the method
  std::unordered_map<const Class*, std::shared_ptr<const Function>> scripts;
};

void Fill(State& state, Slot& slot, const Method& method, std::shared_ptr<const Substitutes> scripts) {
  if (scripts->IsEmpty()) {
    slot.replacement = nullptr;
    state.filled.erase(&slot);
    return;
  }
  auto made = std::make_unique<const Replacement>(std::move(scripts), TypesOf(slot), WrittenBy(method),
                                                  (method.flags & MayBeNone) != 0);
  slot.replacement = made.get();
  state.filled[&slot] = std::move(made);
}

}  // namespace

/// hotfix(Class, "Method", function or nil [, number among overloads]) gives the original. "new" is the
/// constructor.
int Hotfix(lua_State* lua) {
  lua_settop(lua, 4);
  const Class& named = ClassAt(lua, 1);
  auto [cls, method, slot] = FindReplaceable(named, luaL_checkstring(lua, 2), luaL_optinteger(lua, 4, 1));
  if (!lua_isnil(lua, 3)) luaL_checktype(lua, 3, LUA_TFUNCTION);
  State& state = State::Of(lua);
  const auto before = state.filled.find(slot);
  const auto scripts = before == state.filled.end()
                           ? std::make_shared<const Substitutes>(*cls)
                           : std::static_pointer_cast<const Substitutes>(before->second->function);
  // Where nothing tells the object's class, there is one script for all.
  const Class& changed = method->flags & Static || !cls->whole ? *cls : named;
  Fill(state, *slot, *method, scripts->With(changed, lua_isnil(lua, 3) ? nullptr : HoldFunction(lua, 3)));
  if (method->flags & Creates) return 0;
  PushMethod(lua, {cls, method, 1, true, slot});
  return 1;
}

}  // namespace reflect
