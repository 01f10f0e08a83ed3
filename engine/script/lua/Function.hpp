#pragma once
#include "engine/script/lua/State.hpp"

namespace reflect {

/// A script's function as C++ holds it. Once it ran for too long or took too much memory, it isn't run again:
/// an endless loop in a method of each frame would stop the game for good.
class Function final : public ScriptFunction, public std::enable_shared_from_this<Function> {
 public:
  using Types = std::span<const Type* const>;
  Function(lua_State* lua, int index) : held(lua, index) {}

  void* Call(Types types, void* const* values, const Type* result, void* raw,
             std::uint32_t written = 0) const override;
  std::shared_ptr<ScriptCoroutine> Start(Types types, void* const* values) const override;
  bool Gone() const override { return held.Gone(); }
  bool Same(const ScriptFunction& other) const override;
  bool IsLeftOut() const { return isLeftOut; }

 private:
  friend class Coroutine;
  lua_State* Push() const;

  Held held;
  mutable bool isLeftOut = false;
};

}  // namespace reflect
