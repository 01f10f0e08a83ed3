#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IDailyAward;

enum class DailyAwardState : std::int32_t { Received = 1, NotComplete, ToReceive };

/// A chest for a day's activity.
struct DailyAwardData {
  std::shared_ptr<IDailyAward> staticData;
  DailyAwardState state{};
};

}  // namespace Model
