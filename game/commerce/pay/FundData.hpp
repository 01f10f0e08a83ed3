#pragma once
#include <memory>

#include "game/model/rows/IFund.hpp"

namespace Model {

/// A step of a fund, as far as the player is.
struct FundData {
  std::shared_ptr<IFund> staticData;
  std::int32_t score = 0;
  bool isBought = false;
  bool isFreeTaken = false, isPaidTaken = false;

  bool IsReached() const { return score >= staticData->conditon; }
  bool IsFreeWaiting() const { return IsReached() && !isFreeTaken; }
  bool IsPaidWaiting() const { return IsReached() && isBought && !isPaidTaken; }
};

}  // namespace Model
