/*
 * Runs the game's Lua codec outside the game and offers it as C++ calls. The constructor adds the
 * native modules, runs the script, hands it the schemas and only then fetches the two functions
 * that Encode and Decode go through.
 */
#include "tests/data/Bridge.hpp"

#include "engine/core/Files.hpp"
#include "engine/script/modules/NativeModules.hpp"

std::string PackedSchemas() { return Engine::Files::Read(GENERATED "/schema/messages.pb").value(); }

Bridge::Bridge() {
  lua.AddModule("pb", Engine::OpenPb);
  lua.AddModule("rapidjson", Engine::OpenRapidJson);
  lua.Run(Engine::Files::Read(SOURCES "/content/lua/protobuf.lua.txt").value());
  lua.Globals().Set("schemas", PackedSchemas());
  lua.Run("function ReadSchemas() return schemas end");  // There are no bundles here.
  lua.Function<void(bool)>("LoadProtobuf")(false);
  encode = lua.Function<Bytes(std::string, std::string)>("ProtobufEncode");
  decode = lua.Function<std::string(std::string, Bytes)>("ProtobufDecode");
}

std::string Bridge::Encode(const std::string& message, const std::string& json) const {
  const Bytes bytes = encode(message, json);
  return {bytes.begin(), bytes.end()};
}

std::string Bridge::Decode(const std::string& message, std::string_view bytes) const {
  return decode(message, Bytes(bytes.begin(), bytes.end()));
}

std::string Bridge::Run(const std::string& chunk) {
  // The inner parentheses cut the results down to one and turn none into nil, so tostring has its
  // argument. The chunk needs its own return and mustn't end in a line comment, which would
  // swallow the "end". Globals it sets last into the next run.
  lua.Run("function Chunk() " + chunk + " end function Text() return tostring((Chunk())) end");
  return lua.Function<std::string()>("Text")();
}
