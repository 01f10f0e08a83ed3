#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IPayActivity;

enum class PayActivityType : std::int32_t { PayDaily = 1, PayContinued, PayTotal, Length };
enum class PayActivityState : std::int32_t { UnReceive = 1, Receive, Received };

/// A step of a pay activity.
struct PayActivityData {
  std::shared_ptr<IPayActivity> staticData;
  std::int32_t value = 0;
  PayActivityState state{};
};

}  // namespace Model
