#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

#include "game/restaurant/sim/AIDirection.hpp"
#include "game/restaurant/sim/AnimState.hpp"

namespace Model {

class MapNode;

/// What the director and the states know of somebody in the restaurant. Each role adds its own.
class AIDataBase {
 public:
  virtual ~AIDataBase() = default;

  std::int32_t identity = 0;  // unique within the restaurant
  std::int32_t shopId = 0;
  std::string bornPos;
  std::vector<std::shared_ptr<MapNode>> path;  // from where the walk began
  std::int32_t currentPathIndex = 0;           // the node of the path reached last
  std::shared_ptr<MapNode> nextMapNode;
  std::shared_ptr<MapNode> currentMapNode;
  AIDirection direction{};
  AnimState animState{};
  std::int32_t moveSpeed = 0;  // world units a second

 protected:
  explicit AIDataBase(std::int32_t _identity);
};

/// The record as that of a role; null when it is another's. Asked many times in a frame.
template <class T>
T* RecordAs(AIDataBase* record) {
  return record && typeid(*record) == typeid(T) ? static_cast<T*>(record) : nullptr;
}

}  // namespace Model
