#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/model/IdMap.hpp"

namespace Model {
struct IPayActivity;
struct PayActivityData;
}  // namespace Model

namespace Control {

/// What the activities for purchases have to give.
class PayHelper {
 public:
  /// Whether a step of a kind is reached by `value` and isn't among those received.
  static bool CheckPayActivity(std::int32_t type, std::int32_t value,
                               const std::vector<std::int32_t>& receivedList,
                               const Model::IdMap<std::vector<std::shared_ptr<Model::IPayActivity>>>& steps);
  static bool CheckPayActivity(const std::vector<std::shared_ptr<Model::PayActivityData>>& activityDatas);
};

}  // namespace Control
