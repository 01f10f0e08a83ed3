#include "game/partners/cards/PartnerHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/network/records/Partners.hpp"

namespace Control {

using Values = Model::IdMap<std::int32_t>;

Values PartnerHelper::GetCardAttributtion(Engine::Lua& luaEnv, std::int32_t cardId) {
  HOTFIX_RETURN(Values, luaEnv, cardId);
  const auto& scores = Global::SysDefine::cardScoreFrom;
  if (!scores) return {};
  const auto& cards = scores->CardScoreFroms;
  const auto card = std::ranges::find(cards, cardId, &Network::PB_CardScoreFrom::cardId);
  if (card == cards.end()) return {};
  return Global::SysHelper::GetCardAttributtion(luaEnv, *scores, static_cast<int>(card - cards.begin()));
}

}  // namespace Control
