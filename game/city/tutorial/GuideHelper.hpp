#pragma once
#include <memory>

#include "engine/reflect/OrNone.hpp"

namespace Model {
struct IMisc_conf;
}

namespace Control {

/// What other features ask of the tutorial.
class GuideHelper {
 public:
  /// Whether the player has finished every lesson that a setting lists.
  static bool CheckGuideCompleted(const Engine::OrNone<std::shared_ptr<Model::IMisc_conf>>& guideGroups);
};

}  // namespace Control
