#pragma once

struct lua_State;

namespace Engine {

/// "pb": load(schemas), encode(name, json) and decode(name, bytes), as MessageCodec does them.
int OpenPb(lua_State* lua);

/// "rapidjson": encode(value) and decode(text). A null is rapidjson.null; array(table) marks a table as a
/// list, which an empty one can't show by itself.
int OpenRapidJson(lua_State* lua);

/// "look": a function that gives the JSON of any value, of what the game holds too: look(value, depth).
int OpenLook(lua_State* lua);

}  // namespace Engine
