#pragma once
#include "game/model/IdMap.hpp"
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct ICard;
struct IFood;

/// A cook.
class CookData : public AIDataBase {
 public:
  explicit CookData(std::int32_t _identity);

  AIDirection idleDir{};
  std::shared_ptr<ICard> card;
  IdMap<std::int32_t> attributtion;  // 2: how much faster than the dish's own time, per mille
  std::shared_ptr<IFood> food;       // none while idle
  float defaultCookSpeed = -1;       // seconds for every dish; below 0 each takes its own time
};

}  // namespace Model
