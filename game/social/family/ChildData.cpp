#include "game/social/family/ChildData.hpp"

#include <cmath>

#include "engine/core/Geometry.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/IChildRaise.hpp"
#include "game/model/rows/IChildResult.hpp"

namespace Model {

int ChildData::CalculateAttribute(int raiseProgSpace, int addFactor) const {
  HOTFIX_RETURN(int, this, raiseProgSpace, addFactor);
  if (!raise || !quality) return 0;
  const auto& bases = staticData->base_attribute;
  const auto base = static_cast<float>(bases.size() > 1 ? bases[1] : 0);
  // the server counts in the same order with the same precision
  const float grown = raise->attribute_add / 10000.0f + 1 + quality->raise_add / 10000.0f;
  const int step = Engine::ToInt(std::floor(grown * base * addFactor * 0.01f));
  const int adult =
      adultResult ? Engine::ToInt(std::floor(grown * base * adultResult->attribute_add / 10000)) : 0;
  const int steps = raiseProgSpace == 0 ? 0 : raiseProgressValue / raiseProgSpace;
  return steps * step + adult;
}

}  // namespace Model
