#pragma once
#include "game/model/IdMap.hpp"
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct ICard;

/// Somebody who draws customers in.
class PromoterData : public AIDataBase {
 public:
  explicit PromoterData(std::int32_t _identity);

  AIDirection idleDir{};
  std::shared_ptr<ICard> card;
  IdMap<std::int32_t> attributtion;  // 1: how much sooner the next group comes, per mille
};

}  // namespace Model
