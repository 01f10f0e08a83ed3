#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IMonthCard;
struct IPay;
struct ItemData;

/// A month or year card and when it ends.
struct MonthCardData {
  std::shared_ptr<IMonthCard> staticData;
  std::shared_ptr<IPay> pay;
  std::int32_t endTime = 0;  // server seconds; 0 when it was never bought
  std::shared_ptr<ItemData> award;
  std::shared_ptr<ItemData> dailyAward;
};

}  // namespace Model
