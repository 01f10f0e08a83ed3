#pragma once
#include <memory>

namespace Model {

struct IAttribution;
struct IDungeonBuff;

/// A buff of a dungeon run.
struct DungeonBuffData {
  std::shared_ptr<IDungeonBuff> staticData;
  std::shared_ptr<IAttribution> buffAttribution;
};

}  // namespace Model
