#include "game/ui/ReverseMask.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace UIFW {

bool ReverseMask::LetsTouch(Engine::Vec3 place) const {
  HOTFIX_RETURN(bool, this, place);
  const auto* rect = GetNode().GetRect();
  return !rect || !rect->Covers(place);
}

}  // namespace UIFW
