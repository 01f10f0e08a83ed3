#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

/// The travelling merchant.
class BusinessData : public AIDataBase {
 public:
  explicit BusinessData(std::int32_t _identity);
};

}  // namespace Model
