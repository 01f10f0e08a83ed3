#include "game/city/tutorial/GuideHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMisc_conf.hpp"

namespace Control {

bool GuideHelper::CheckGuideCompleted(const std::shared_ptr<Model::IMisc_conf>& guideGroups) {
  HOTFIX_RETURN(bool, guideGroups);
  if (!guideGroups) return true;
  const auto& finished = Model::PlayerKernalData::GetInstance().GuideGroupMap;
  return std::ranges::all_of(guideGroups->value,
                             [&](std::int32_t group) { return finished.contains(group); });
}

}  // namespace Control
