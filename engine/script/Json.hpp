#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/reflect/Any.hpp"
#include "engine/reflect/Calls.hpp"

/// JSON of any type that the tables know: records, lists, maps. For the main thread.
namespace Engine {

struct JsonError : std::runtime_error {
  using runtime_error::runtime_error;
};

/// Fills a value from JSON text; throws JsonError when the text is malformed or doesn't suit the type.
/// A key sets the field of the same name, or else the one that differs only in letter case. Keys without a
/// field are ignored, fields without a key stay as they are, and null empties a field: 0, no text, no record,
/// an empty list. The text `null` leaves a new record as it is.
void ReadJson(std::string_view text, const reflect::Type& type, void* value);
/// All public fields in the order of their declaration; texts, records and lists that are null as null.
std::string WriteJson(const reflect::Type& type, const void* value);

template <class T>
T FromJson(std::string_view text) {
  T value{};
  ReadJson(text, reflect::Known<T>(), &value);
  return value;
}
template <class T>
std::string ToJson(const T& value) {
  return WriteJson(reflect::Known<T>(), &value);
}

/// The state of an object for tests and reports: private fields too, and the objects that it owns or shares.
/// Scene objects, and objects that contain themselves, are only named.
inline constexpr int unlimitedDepth = 1000;
std::string Dump(const reflect::Type& type, const void* value);
template <class T>
std::string Dump(const T& object) {
  return Dump(reflect::Known<T>(), &object);
}
/// What scripted play sees of a value: as Dump, but a scene object that stands at the top, alone or in a
/// list, is shown with its fields, and what lies deeper than `depth` is only named.
std::string Look(const reflect::Type& type, const void* value, int depth);
std::string Look(const Any& value, int depth);
/// A class by its full name: its static fields ("Global.SysDefine"), or those of its one instance
/// ("Global.BlackBoard").
std::string DumpClass(std::string_view name, int depth = unlimitedDepth);

}  // namespace Engine
