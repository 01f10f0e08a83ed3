#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace Model {

struct CardData;
struct IBuilding;
struct ItemData;

enum class BuildingState : std::int32_t { Lock = 1, NotSet, InWork, Finish };

/// A building of the player, or the next level of one.
struct BuildingData {
  std::shared_ptr<IBuilding> staticData;
  BuildingState state{};
  std::vector<std::shared_ptr<ItemData>> costList;
  std::shared_ptr<CardData> card;  // who works there
  std::vector<std::shared_ptr<ItemData>> rewards;
  std::vector<std::shared_ptr<ItemData>> randomRewards;
  std::int32_t completeTime = 0;  // server seconds
  std::shared_ptr<BuildingData> nextLevelData;
};

}  // namespace Model
