/*
 * Translates between protobuf bytes and Lua tables with schemas that are loaded when the program
 * runs. The constructor builds the descriptors into a pool and collects the message ids from their
 * options. Read parses bytes into a dynamic message, which PushRecord, PushList and PushValue walk
 * to build a table. Write goes the other way through FillRecord, TakeList and TakeValue, which
 * refuse what doesn't fit by throwing. Both ways recurse for nested records and keep the value at
 * hand on top of the Lua stack.
 */
#include "server/Messages.hpp"

#include <fmt/format.h>
#include <google/protobuf/descriptor.pb.h>
#include <limits>
#include <memory>
#include <stdexcept>

#include "engine/core/Files.hpp"

namespace Server {
namespace {

using google::protobuf::FieldDescriptor;
using google::protobuf::Message;
using google::protobuf::Reflection;

// The options of schema/options.proto. This program has no generated code for them, so they stand among the
// fields that it doesn't know.
constexpr int requestIdOption = 50000;
constexpr int serverIdOption = 50001;

void PushRecord(lua_State* lua, const Message& message);

// Leaves exactly one value on the stack, which the caller then stores in its table. The index
// counts only for a repeated field.
void PushValue(lua_State* lua, const Message& message, const FieldDescriptor& field, int index) {
  const Reflection& values = *message.GetReflection();
  const bool list = field.is_repeated();
  switch (field.cpp_type()) {
    case FieldDescriptor::CPPTYPE_INT32:
      return lua_pushinteger(
          lua, list ? values.GetRepeatedInt32(message, &field, index) : values.GetInt32(message, &field));
    case FieldDescriptor::CPPTYPE_INT64:
      return lua_pushinteger(
          lua, list ? values.GetRepeatedInt64(message, &field, index) : values.GetInt64(message, &field));
    case FieldDescriptor::CPPTYPE_ENUM:
      return lua_pushinteger(lua, list ? values.GetRepeatedEnumValue(message, &field, index)
                                       : values.GetEnumValue(message, &field));
    case FieldDescriptor::CPPTYPE_BOOL:
      return lua_pushboolean(
          lua, list ? values.GetRepeatedBool(message, &field, index) : values.GetBool(message, &field));
    case FieldDescriptor::CPPTYPE_STRING: {
      const std::string text =
          list ? values.GetRepeatedString(message, &field, index) : values.GetString(message, &field);
      // The length goes along, so a text or byte field may hold zero bytes.
      lua_pushlstring(lua, text.data(), text.size());
      return;
    }
    case FieldDescriptor::CPPTYPE_MESSAGE:
      return PushRecord(
          lua, list ? values.GetRepeatedMessage(message, &field, index) : values.GetMessage(message, &field));
    default:
      throw std::logic_error(fmt::format("{} has a type that no message uses", field.full_name()));
  }
}

void PushList(lua_State* lua, const Message& message, const FieldDescriptor& field) {
  const int count = message.GetReflection()->FieldSize(message, &field);
  lua_createtable(lua, count, 0);
  for (int index = 0; index < count; ++index) {
    PushValue(lua, message, field, index);
    // Protobuf counts from 0 and Lua from 1. The call also pops the value, so the list is on top
    // again for the next one.
    lua_rawseti(lua, -2, index + 1);
  }
}

void PushRecord(lua_State* lua, const Message& message) {
  // Each level of nesting keeps its table, and maybe a list, on the stack while the level below is
  // built, so each asks for room of its own.
  luaL_checkstack(lua, 8, "a message is nested too deep");
  const auto& type = *message.GetDescriptor();
  lua_createtable(lua, 0, type.field_count());
  for (int i = 0; i < type.field_count(); ++i) {
    const FieldDescriptor& field = *type.field(i);
    if (field.is_repeated()) {
      PushList(lua, message, field);
    } else if (field.cpp_type() == FieldDescriptor::CPPTYPE_MESSAGE &&
               !message.GetReflection()->HasField(message, &field)) {
      // Nothing has been pushed for an absent record, so lua_setfield must be skipped: it would
      // take the table itself for the value.
      continue;
    } else {
      PushValue(lua, message, field, 0);
    }
    lua_setfield(lua, -2, field.name().c_str());
  }
}

// Expects the unfitting value on top of the stack, since the message names that value's Lua type.
[[noreturn]] void Misfit(lua_State* lua, const FieldDescriptor& field) {
  throw std::runtime_error(fmt::format("{} can't be a {}", field.full_name(), luaL_typename(lua, -1)));
}

std::int64_t TakeInteger(lua_State* lua, const FieldDescriptor& field, std::int64_t least,
                         std::int64_t most) {
  int whole = 0;
  // Accepts a float with a whole value, such as 3.0, but not 3.5. This call would also turn the
  // text "12" into a number, so the type is checked as well.
  const std::int64_t value = lua_tointegerx(lua, -1, &whole);
  if (lua_type(lua, -1) != LUA_TNUMBER || !whole) Misfit(lua, field);
  // The caller narrows the result with a cast, so the range must be checked here: 2147483648 is
  // refused for a 32-bit field instead of becoming negative.
  if (value < least || value > most) {
    throw std::runtime_error(fmt::format("{} can't be {}", field.full_name(), value));
  }
  return value;
}

void FillRecord(lua_State* lua, int table, Message& message);

/// Adds the value on top of the stack to a list, or sets the field to it.
void TakeValue(lua_State* lua, Message& message, const FieldDescriptor& field) {
  const Reflection& values = *message.GetReflection();
  const bool list = field.is_repeated();
  switch (field.cpp_type()) {
    case FieldDescriptor::CPPTYPE_INT32: {
      using Limits = std::numeric_limits<std::int32_t>;
      const auto value = static_cast<std::int32_t>(TakeInteger(lua, field, Limits::min(), Limits::max()));
      return list ? values.AddInt32(&message, &field, value) : values.SetInt32(&message, &field, value);
    }
    case FieldDescriptor::CPPTYPE_INT64: {
      using Limits = std::numeric_limits<std::int64_t>;
      const std::int64_t value = TakeInteger(lua, field, Limits::min(), Limits::max());
      return list ? values.AddInt64(&message, &field, value) : values.SetInt64(&message, &field, value);
    }
    case FieldDescriptor::CPPTYPE_ENUM: {
      using Limits = std::numeric_limits<int>;
      const int value = static_cast<int>(TakeInteger(lua, field, Limits::min(), Limits::max()));
      return list ? values.AddEnumValue(&message, &field, value)
                  : values.SetEnumValue(&message, &field, value);
    }
    case FieldDescriptor::CPPTYPE_BOOL: {
      if (!lua_isboolean(lua, -1)) Misfit(lua, field);
      const bool value = lua_toboolean(lua, -1);
      return list ? values.AddBool(&message, &field, value) : values.SetBool(&message, &field, value);
    }
    case FieldDescriptor::CPPTYPE_STRING: {
      // lua_tolstring would accept a number and turn it into text; the check lets only real
      // strings through.
      if (lua_type(lua, -1) != LUA_TSTRING) Misfit(lua, field);
      std::size_t size = 0;
      const char* text = lua_tolstring(lua, -1, &size);
      return list ? values.AddString(&message, &field, {text, size})
                  : values.SetString(&message, &field, {text, size});
    }
    case FieldDescriptor::CPPTYPE_MESSAGE:
      if (!lua_istable(lua, -1)) Misfit(lua, field);
      // FillRecord pushes keys and values of its own, so it gets the table's absolute place; -1
      // would soon mean something else. A list gets a new element, a single field its one record.
      return FillRecord(
          lua, lua_gettop(lua),
          *(list ? values.AddMessage(&message, &field) : values.MutableMessage(&message, &field)));
    default:
      Misfit(lua, field);
  }
}

void TakeList(lua_State* lua, Message& message, const FieldDescriptor& field) {
  if (!lua_istable(lua, -1)) Misfit(lua, field);
  const int list = lua_gettop(lua);
  // Only the entries from 1 to this length are taken, in order. An empty table adds nothing, and a
  // nil among the entries ends in Misfit, as no field type accepts it.
  const lua_Unsigned count = lua_rawlen(lua, list);
  for (lua_Unsigned index = 1; index <= count; ++index) {
    lua_rawgeti(lua, list, static_cast<lua_Integer>(index));
    TakeValue(lua, message, field);
    lua_pop(lua, 1);
  }
}

void FillRecord(lua_State* lua, int table, Message& message) {
  luaL_checkstack(lua, 8, "a message is nested too deep");
  const auto& type = *message.GetDescriptor();
  // lua_next needs the previous key on top, so each round pops the value alone. TakeList and
  // TakeValue must therefore leave the stack as they found it.
  for (lua_pushnil(lua); lua_next(lua, table); lua_pop(lua, 1)) {
    // The key is read as text only if it is a string already: lua_tostring would change a number
    // in place and confuse lua_next. With any other key the lookup fails and the error speaks of
    // "a list".
    const char* name = lua_type(lua, -2) == LUA_TSTRING ? lua_tostring(lua, -2) : "a list";
    const FieldDescriptor* field = type.FindFieldByName(name);
    if (!field) throw std::runtime_error(fmt::format("{} has no field {}", type.name(), name));
    if (field->is_repeated())
      TakeList(lua, message, *field);
    else
      TakeValue(lua, message, *field);
  }
}

}  // namespace

// The factory makes messages from the pool's descriptors, so the pool is declared first and
// outlives it. The type pointers in both maps belong to the pool as well.
Messages::Messages(const std::filesystem::path& descriptors) : factory(&pool) {
  google::protobuf::FileDescriptorSet files;
  // A set that parses but lists no files is refused like one that can't be parsed.
  if (!files.ParseFromString(Engine::Files::Read(descriptors).value_or("")) || files.file_size() == 0) {
    throw std::runtime_error(fmt::format("no schemas in {}", descriptors.string()));
  }
  for (const auto& file : files.file()) {
    // BuildFile finds imports only among the files built before, so the set must list a file after
    // those it imports.
    const auto* built = pool.BuildFile(file);
    if (!built) throw std::runtime_error(fmt::format("{} doesn't hold together", file.name()));
    // Covers the messages at the top level of a file; a message declared inside another gets no id
    // here.
    for (int i = 0; i < built->message_type_count(); ++i) {
      const Type* type = built->message_type(i);
      const auto& options = type->options().GetReflection()->GetUnknownFields(type->options());
      for (int j = 0; j < options.field_count(); ++j) {
        const auto& option = options.field(j);
        // The two maps run in opposite directions: a request is looked up by the id that came in,
        // a message to the game by its type. One message may have both options.
        if (option.number() == requestIdOption) requests[static_cast<int>(option.varint())] = type;
        if (option.number() == serverIdOption) serverIds[type] = static_cast<int>(option.varint());
      }
    }
  }
}

const Messages::Type* Messages::Request(int id) const {
  const auto found = requests.find(id);
  return found == requests.end() ? nullptr : found->second;
}

const Messages::Type* Messages::Find(std::string_view name) const {
  return pool.FindMessageTypeByName(std::string(name));
}

// For an unknown name Find gives null, which is never a key of the map, so the answer is 0 as
// well.
int Messages::ServerId(std::string_view name) const {
  const auto found = serverIds.find(Find(name));
  return found == serverIds.end() ? 0 : found->second;
}

bool Messages::Read(lua_State* lua, const Type& type, std::string_view bytes) {
  const std::unique_ptr<Message> message(factory.GetPrototype(&type)->New());
  // Parsing comes before any push, so a failure leaves the Lua stack untouched.
  if (!message->ParseFromArray(bytes.data(), static_cast<int>(bytes.size()))) return false;
  PushRecord(lua, *message);
  return true;
}

std::string Messages::Write(lua_State* lua, int table, const Type& type) {
  const std::unique_ptr<Message> message(factory.GetPrototype(&type)->New());
  // FillRecord needs a place that holds while it pushes: with three values on the stack, -1
  // becomes 3.
  FillRecord(lua, lua_absindex(lua, table), *message);
  return message->SerializeAsString();
}

}  // namespace Server
