#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct INPC;

/// A visitor who is sent to a restaurant, or has left it.
struct NPCData {
  explicit NPCData(std::shared_ptr<INPC> _data);
  /// Whether its time in the restaurant has passed.
  bool IsOver() const;

  std::shared_ptr<INPC> staticData;
  std::int32_t spawnId = 0;    // the rule that sent it
  std::int32_t spawnTime = 0;  // server seconds
  std::int32_t shopId = 0;
};

}  // namespace Model
