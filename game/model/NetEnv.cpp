/*
 * Turns the Android entry's indexes into a server and a channel name, each from its own zero-based
 * list.
 */
#include "game/model/NetEnv.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Model {

NetData NetEnv::data() const {
  HOTFIX_RETURN(NetData, this);
  return netType.at(platform.android.netIndex);
}

std::string NetEnv::channel() const {
  HOTFIX_RETURN(std::string, this);
  return channelType.android.at(platform.android.channelIndex);
}

}  // namespace Model
