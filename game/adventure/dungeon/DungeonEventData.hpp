#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Model {

struct CardData;
struct IDungenoEvent;

enum class DungenoEventType : std::int32_t {
  Buff = -1,
  Monster = 1,
  Upgrade,
  Cure,
  Treasure,
  Card,
  RefreshEvent
};
enum class DungenoEnemyType : std::int32_t { Boss = 1, Monster };

/// What waits in a cell of the dungeon.
struct DungeonEventData {
  std::shared_ptr<IDungenoEvent> staticData;
  DungenoEventType type{};
  std::int32_t eventIndex = 0;
  std::int32_t enemyId = 0;
  std::int32_t enemyType = 0;
  std::string name;
  std::int32_t hp = 0;
  std::int32_t hpMax = 0;
  std::string enemyIcon;
  std::vector<std::shared_ptr<CardData>> cards;
};

}  // namespace Model
