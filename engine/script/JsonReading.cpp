/*
 * Fills values from JSON along their type tables. The parser calls Reader for each token, and
 * Reader writes straight into the target: `next` is the place that Key chose for the coming value,
 * while in a list the place comes from the innermost entry of `levels`, the containers still open.
 * A handler that returns false stops the parser, and ReadJson turns this, like a syntax error,
 * into a JsonError; what was filled before then stays filled. The field lists of JsonFields are
 * built here too, once per class.
 */
#include <charconv>
#include <cmath>
#include <cstdlib>
#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#include <strings.h>
#include <unordered_map>
#include <utility>

#include "engine/core/Geometry.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/JsonFields.hpp"

namespace Engine {
namespace {

using reflect::Kind;
using reflect::Type;

/// A value that JSON is being read into.
struct Place {
  const Type* type;  // null: whatever comes is skipped
  void* value;
};

/// Called by the parser for each piece of the text. It keeps its own stack, so deep nesting can't exhaust the
/// program's.
class Reader : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, Reader> {
 public:
  explicit Reader(Place p) : next(p) {}

  bool Null() {
    // Not Next, which would put an element into an optional that null has to leave empty.
    Place place = NextWhole();
    if (place.type) reflect::Reset(*place.type, place.value);
    return true;
  }
  bool Bool(bool value) {
    Place place = Next();
    if (!place.type) return true;
    if (place.type->kind != Kind::Bool) return Refuse("true or false");
    *static_cast<bool*>(place.value) = value;
    return true;
  }
  bool Int64(std::int64_t value) {
    Place place = Next();
    if (!place.type) return true;
    if (place.type->kind == Kind::Float) {
      reflect::SetFloat(*place.type, place.value, static_cast<double>(value));
    } else if (place.type->kind == Kind::Int) {
      reflect::SetInt(*place.type, place.value, value);
    } else {
      return Refuse("a number");
    }
    return true;
  }
  bool Double(double value) {
    Place place = Next();
    if (!place.type) return true;
    if (place.type->kind == Kind::Float) {
      reflect::SetFloat(*place.type, place.value, value);
    } else if (place.type->kind == Kind::Int) {
      // Numbers such as 1e3 come this way even for whole fields, because RawNumber takes only
      // plain digits as whole.
      reflect::SetInt(*place.type, place.value, ToInt64(value));
    } else {
      return Refuse("a number");
    }
    return true;
  }
  /// The parser's own reading of numbers fails for 0e40.
  bool RawNumber(const char* text, rapidjson::SizeType size, bool) {
    std::int64_t whole = 0;
    const auto [end, error] = std::from_chars(text, text + size, whole);
    // All of the text must be used up: for 1e3 the whole part stops after 1, so it is read again
    // as a double. So is a whole number too long for 64 bits.
    if (error == std::errc() && end == text + size) return Int64(whole);
    double number = 0;
    // When out of range, from_chars leaves `number` at 0, for 1e400 as for 1e-400. strtod tells
    // them apart, and the infinite one is refused below, even under a key without a field.
    if (std::from_chars(text, text + size, number).ec == std::errc::result_out_of_range)
      number = std::strtod(std::string(text, size).c_str(), nullptr);  // gives 0 or infinity
    return std::isfinite(number) ? Double(number) : Refuse("a number without end");
  }
  bool String(const char* text, rapidjson::SizeType size, bool) {
    Place place = Next();
    if (!place.type) return true;
    if (place.type->kind == Kind::Text) {
      static_cast<std::string*>(place.value)->assign(text, size);
    } else if (place.type->kind == Kind::RecordText) {
      *static_cast<RecordText*>(place.value) = std::string(text, size);
    } else {
      return Refuse("a text");
    }
    return true;
  }

  bool StartObject() {
    Place place = Next();
    // A shared record is replaced by a new one, not merged into: other holders of the old one
    // don't see the change.
    if (place.type && place.type->kind == Kind::Shared) place = MakeTarget(place);
    if (place.type && place.type->kind != Kind::Object && place.type->kind != Kind::Map)
      return Refuse("an object");
    Open(place);
    return true;
  }
  bool Key(const char* text, rapidjson::SizeType size, bool) {
    Level& level = levels.back();
    // Stays empty for a key without a field, so that its value is skipped, however deeply nested.
    next = {};
    if (!level.place.type) return true;
    if (level.fields) {
      if (auto* field = level.fields->Find({text, size}, level.expected))
        next = {field->type, static_cast<char*>(level.place.value) + field->offset};
      return true;
    }
    // The key lies in `room`, which therefore has to last until insert has run.
    reflect::Room room;
    void* key = MakeKey(*level.place.type->key, {text, size}, room);
    if (key) next = {level.place.type->element, level.place.type->container->insert(level.place.value, key)};
    return key || Refuse("a number as a key");
  }
  bool EndObject(rapidjson::SizeType) { return Close(); }
  bool StartArray() {
    Place place = Next();
    if (place.type && place.type->kind != Kind::List) return Refuse("a list");
    Open(place);
    return true;
  }
  bool EndArray(rapidjson::SizeType) { return Close(); }

  std::string problem;

 private:
  // One for each open object or list, skipped ones included, so that Close can simply drop the
  // last.
  struct Level {
    Place place;
    const JsonFields* fields;  // of an object, else null
    std::size_t expected = 0;  // keys mostly come in the order of the fields
    std::size_t count = 0;     // elements so far
  };

  bool Refuse(const char* found) {
    problem = std::string("there is ") + found + " where something else belongs";
    return false;
  }

  void Open(Place place) {
    bool object = place.type && place.type->kind == Kind::Object;
    // Lists and maps are emptied before they are filled. An object isn't, so fields without a key
    // keep their values.
    if (place.type && !object) reflect::Reset(*place.type, place.value);
    levels.push_back({place, object ? &JsonFields::Of(*place.type->cls) : nullptr});
    // In a skipped list NextWhole hands out `next` itself, so it must be empty there.
    next = {};
  }
  bool Close() {
    levels.pop_back();
    return true;
  }

  // The place of the coming value, with an optional still unopened. To be called just once per
  // value, since in a list it moves on to the next element.
  Place NextWhole() {
    const bool inList = !levels.empty() && levels.back().place.type && !levels.back().fields &&
                        levels.back().place.type->kind == Kind::List;
    return inList ? NextElement(levels.back()) : next;
  }
  /// Where the value that begins now belongs: what may be absent is there from now on.
  Place Next() {
    Place place = NextWhole();
    while (place.type && place.type->kind == Kind::Optional)
      place = {place.type->element, place.type->container->append(place.value)};
    return place;
  }
  // The values of [5, 6, 7] ask for the elements 0, 1 and 2. Where Reach gives none, the value is
  // skipped, not refused.
  static Place NextElement(Level& level) {
    auto& [type, list] = level.place;
    void* element = reflect::Elements(*type, list).Reach(level.count++);
    return element ? Place{type->element, element} : Place{};
  }

  // Puts a new record into the shared pointer before its fields are read. Its address is taken
  // first, because the move empties `made`.
  static Place MakeTarget(Place pointer) {
    auto made = reflect::MakeShared(*pointer.type->cls);
    Place place{pointer.type->cls->value, made.get()};
    *static_cast<std::shared_ptr<void>*>(pointer.value) = std::move(made);
    return place.value ? place : Place{};
  }

  // Builds the key in `room`, as JSON has only texts for keys. For a number the whole text must
  // fit: "12" gives 12, while "12a" and "" give null, as does any type but text and whole numbers.
  static void* MakeKey(const Type& type, std::string_view text, reflect::Room& room) {
    void* key = room.Take(type.size);
    reflect::Make(type, key);
    room.Keep(type, key);
    if (type.kind == Kind::Text) {
      static_cast<std::string*>(key)->assign(text);
      return key;
    }
    std::int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (type.kind != Kind::Int || error != std::errc() || end != text.data() + text.size()) return nullptr;
    reflect::SetInt(type, key, number);
    return key;
  }

  Place next;
  std::vector<Level> levels;
};

}  // namespace

// The list is made on first use and then kept. The map has no lock, which ties this to one thread;
// the references stay valid because an unordered_map doesn't move its elements when it grows.
const JsonFields& JsonFields::Of(const reflect::Class& cls) {
  static std::unordered_map<const reflect::Class*, JsonFields> known;
  auto [found, isNew] = known.try_emplace(&cls);
  if (isNew) found->second.Add(cls, 0);
  return found->second;
}

void JsonFields::Add(const reflect::Class& cls, std::ptrdiff_t place) {
  auto* object = reinterpret_cast<char*>(0x10000);
  // A base's offset is found by converting a sample address: if 0x10000 becomes 0x10010, the base
  // starts 16 bytes in. The sample isn't null, since a null pointer stays null in such a
  // conversion and would hide the offset.
  for (auto& base : cls.bases) Add(*base.cls, place + (static_cast<char*>(base.up(object)) - object));
  for (auto& field : cls.fields) {
    bool data = field.type && !(field.flags & (reflect::Static | reflect::Hidden | reflect::Const)) &&
                field.type->kind != Kind::Function;
    if (data) all.push_back({field.name, field.type, place + field.offset});
  }
}

// Keys in declared order match at the first comparison. Otherwise all names are searched, and an
// exact one wins over an earlier one that differs in letter case. After an exact match at index 4
// the next guess is 5; an inexact match leaves the guess alone.
const JsonFields::Field* JsonFields::Find(std::string_view name, std::size_t& expected) const {
  if (expected < all.size() && all[expected].name == name) return &all[expected++];
  const Field* alike = nullptr;
  for (std::size_t i = 0; i < all.size(); ++i) {
    // Equal lengths also let strncasecmp work on names that have no terminator.
    if (all[i].name.size() != name.size()) continue;
    if (all[i].name == name) {
      expected = i + 1;
      return &all[i];
    }
    if (!alike && strncasecmp(all[i].name.data(), name.data(), name.size()) == 0) alike = &all[i];
  }
  return alike;
}

void ReadJson(std::string_view text, const reflect::Type& type, void* value) {
  Reader reader({&type, value});
  rapidjson::MemoryStream stream(text.data(), text.size());
  rapidjson::Reader parser;
  // The iterative way keeps nesting off the call stack, and numbers as strings all arrive at
  // RawNumber, which then calls Int64 or Double.
  auto result =
      parser.Parse<rapidjson::kParseIterativeFlag | rapidjson::kParseNumbersAsStringsFlag>(stream, reader);
  if (!result.IsError()) return;
  // After a refusal the parser only knows that it was stopped, so the reader's own words come
  // first.
  std::string problem = reader.problem.empty() ? rapidjson::GetParseError_En(result.Code()) : reader.problem;
  throw JsonError("JSON, at byte " + std::to_string(result.Offset()) + ": " + problem);
}

}  // namespace Engine
