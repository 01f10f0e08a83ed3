#pragma once
#include <cstdint>
#include <memory>

#include "game/ui/MessageCenter.hpp"

namespace Model {

struct INPCSpawn;

/// A rule by which visitors come, and how it stands.
struct NPCSpawnData {
  explicit NPCSpawnData(std::shared_ptr<INPCSpawn> _data);

  std::shared_ptr<INPCSpawn> staticData;
  UIFW::MessageCenter::DelMessageDelivery handle;  // while it waits for its conditions
  std::int32_t nextSpawnTime = 0;                  // server seconds
  std::int32_t spawnNum = 0;                       // visitors who are there now
};

}  // namespace Model
