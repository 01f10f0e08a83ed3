#include "game/commerce/pay/PayHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/pay/PayActivityData.hpp"
#include "game/model/rows/IPayActivity.hpp"

namespace Control {

bool PayHelper::CheckPayActivity(
    std::int32_t type, std::int32_t value, const std::vector<std::int32_t>& receivedList,
    const Model::IdMap<std::vector<std::shared_ptr<Model::IPayActivity>>>& steps) {
  HOTFIX_RETURN(bool, type, value, receivedList, steps);
  const auto* kind = steps.Find(type);
  return kind && std::ranges::any_of(*kind, [&](const auto& step) {
           return step->condition <= value && std::ranges::find(receivedList, step->id) == receivedList.end();
         });
}

bool PayHelper::CheckPayActivity(const std::vector<std::shared_ptr<Model::PayActivityData>>& activityDatas) {
  HOTFIX_RETURN(bool, activityDatas);
  return std::ranges::any_of(
      activityDatas, [](const auto& step) { return step->state == Model::PayActivityState::Receive; });
}

}  // namespace Control
