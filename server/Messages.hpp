#pragma once
#include <filesystem>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/dynamic_message.h>
#include <lua.hpp>
#include <string>
#include <string_view>
#include <unordered_map>

namespace Server {

/// The wire messages: their names and ids, and the way between their bytes and Lua tables.
///
/// A table has a key for each field, named like it. Numbers, texts and flags that the bytes lack read as 0,
/// "" and false, lists as empty ones, and nested records are absent.
class Messages {
 public:
  using Type = google::protobuf::Descriptor;

  /// Reads the schemas from a set of descriptors; throws when there is none.
  explicit Messages(const std::filesystem::path& descriptors);

  /// What the game sends under that id; null when it sends no such thing.
  const Type* Request(int id) const;
  /// The id under which the game receives the message; 0 when it receives none of that name.
  int ServerId(std::string_view name) const;
  const Type* Find(std::string_view name) const;

  /// Puts the message's table on the stack; false, and nothing on it, when the bytes are no such message.
  bool Read(lua_State* lua, const Type& type, std::string_view bytes);

  /// The bytes of the table at that place of the stack. Throws when a key or a value doesn't fit the message.
  std::string Write(lua_State* lua, int table, const Type& type);

 private:
  google::protobuf::DescriptorPool pool;
  google::protobuf::DynamicMessageFactory factory;
  std::unordered_map<int, const Type*> requests;
  std::unordered_map<const Type*, int> serverIds;
};

}  // namespace Server
