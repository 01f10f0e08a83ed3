#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/Any.hpp"
#include "engine/reflect/LuaTable.hpp"

struct lua_State;

namespace Engine {

/// A script environment: runs downloaded Lua, lets it reach the game's classes, and reads config tables from
/// it. An error in a script is thrown with its traceback. Scripts are trusted like the program itself, for
/// they reach nearly all of it; of Lua's own libraries, those for files, processes and machine code are left
/// out. What they see besides the others:
///
///   native.View.LoginUIForm        any class, enumeration or function by its full name
///   native.Model.Dish{id = 1}      a new object; with arguments, by its constructor or, of a record that has
///                                  none, its first fields
///   node:Add(native.View.Lamp)     a new component; Get, GetAll, GetInChildren … as in C++
///   object.field, object:Method()  all members; native.View.Form.Open(object) is that class's own version
///   hotfix(class, "Method", f)     f(self, ...) runs in place of the method, on the main thread, with nil no
///                                  longer; gives the original. "new" is the constructor, a fourth argument
///                                  picks the overload. Objects of other classes keep the method
///   return carryOn                 from a replacement: the method itself runs after all
///   alive(object)                  whether it still exists
///   coroutine.yield(wait)          in a function given as a routine: waits as Engine.Seconds(1), or a frame
///
/// A method takes nil for scene objects and functions, and for what its header marks as OrNone.
/// Objects and lists that a method was given are lent to its replacement, and gone after the call.
/// A record that a list holds by value is named by its place there: to sort such a list, sort a table of its
/// records and assign that.
class Lua {
 public:
  Lua();
  ~Lua();
  Lua(const Lua&) = delete;
  Lua& operator=(const Lua&) = delete;

  /// The source of a module that a script requires; none when there is no such module.
  using Loader = std::function<std::optional<std::string>(const std::string& module)>;
  /// Asked in the order they were added, once for each module.
  void AddLoader(Loader loader);
  /// A module in C++ that scripts can require.
  void AddModule(const std::string& name, int (*open)(lua_State*));

  /// `name` stands in error messages. With a table the chunk's globals are that table's fields.
  void Run(std::string_view chunk, const std::string& name = "chunk", const LuaTable& globals = {});
  LuaTable Globals() const;
  /// A new table for the globals of a separate script; what it lacks is read from the common globals.
  LuaTable NewScope() const;

  /// A global function, typed: lua.Function<std::string(int)>("Name"). Empty when there is none.
  template <class Signature>
  std::function<Signature> Function(const std::string& name) const {
    return Globals().Function<Signature>(name);
  }
  /// Calls a function of a global table with any arguments.
  std::vector<Any> Call(const std::string& table, const std::string& function,
                        const std::vector<Any>& arguments);

  /// The row of a config table that a global names; none when there is no such global. Filled at the first
  /// use: what the table lacks is 0, "" or empty.
  template <class T>
  std::shared_ptr<T> Row(std::string_view name) {
    return std::static_pointer_cast<T>(FindRow(reflect::KnownClass<T>(), name));
  }
  /// By its number, for a T that names its TABLE.
  template <class T>
  std::shared_ptr<T> Row(std::int32_t id) {
    return Row<T>(T::TABLE + std::to_string(id));
  }
  /// All rows that the global list "…Ids" of T's TABLE names.
  template <class T>
  std::vector<std::shared_ptr<T>> Rows() {
    std::vector<std::shared_ptr<T>> rows;
    for (const auto& name : Names(std::string(T::TABLE) + "Ids"))
      if (auto row = Row<T>(name)) rows.push_back(std::move(row));
    return rows;
  }
  /// The row that the global map "…ConstIds" of T's TABLE has under a key; none when there is no such key.
  template <class T>
  std::shared_ptr<T> NamedRow(const std::string& key) {
    const auto& names = NameMap(std::string(T::TABLE) + "ConstIds");
    const auto found = names.find(key);
    return found == names.end() ? nullptr : Row<T>(found->second);
  }
  /// A global list of names, as "itemIds"; empty when there is none.
  const std::vector<std::string>& Names(std::string_view name);
  /// A global map of names, as "functionConstIds".
  const std::map<std::string, std::string>& NameMap(std::string_view name);
  /// Fills all rows again, after a script has changed tables.
  void RefreshRows();

  /// Collects a little garbage; to be called about once a second.
  void Tick();

 private:
  std::shared_ptr<void> FindRow(const reflect::Class& cls, std::string_view name);

  struct Inside;
  std::unique_ptr<Inside> inside;
};

}  // namespace Engine
