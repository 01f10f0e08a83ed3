#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct FurnitureData;
struct ICustomer;

/// A customer of a table that sells by itself.
class CustomerSaleData : public AIDataBase {
 public:
  explicit CustomerSaleData(std::int32_t _identity);

  AIDirection idleDir{};
  std::shared_ptr<FurnitureData> furniture;
  std::shared_ptr<ICustomer> customer;
  std::string dialogueContent;  // the answer to a tap
};

}  // namespace Model
