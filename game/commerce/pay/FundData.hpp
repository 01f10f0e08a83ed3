#pragma once
#include <memory>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IFund.hpp"

namespace Model {

/// A step of a fund, as far as the player is.
struct FundData {
  std::shared_ptr<IFund> staticData;
  std::int32_t score = 0;
  bool isBought = false;
  bool isFreeTaken = false, isPaidTaken = false;

  bool IsReached() const {
    HOTFIX_RETURN(bool, this);
    return score >= staticData->conditon;
  }
  bool IsFreeWaiting() const {
    HOTFIX_RETURN(bool, this);
    return IsReached() && !isFreeTaken;
  }
  bool IsPaidWaiting() const {
    HOTFIX_RETURN(bool, this);
    return IsReached() && isBought && !isPaidTaken;
  }
};

}  // namespace Model
