#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/reflect/Property.hpp"

namespace Model {

/// A game server.
struct NetData {
  std::string ip;  // Address or host name
  std::int32_t port = 0;
  std::string name;
};

/// What one platform picks from the lists.
struct PlatformData {
  std::int32_t netIndex = 0;
  std::int32_t channelIndex = 0;
  std::string version;
};

struct NetPlatform {
  PlatformData android;
  PlatformData ios;
};

/// The names of the distribution channels.
struct NetChannel {
  std::vector<std::string> android;
  std::vector<std::string> ios;
};

/// Which server this build plays on, and through which channel it was sold: the resource "NetEnv".
struct NetEnv {
  NetPlatform platform;
  NetChannel channelType;
  std::vector<NetData> netType;
  bool isDebug = false;

  /// The chosen server; throws std::out_of_range if there is none, as channel() does.
  Engine::Property<NetData> data() const;
  Engine::Property<std::string> channel() const;
};

}  // namespace Model
