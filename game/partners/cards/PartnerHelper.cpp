#include "game/partners/cards/PartnerHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_advanced.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/records/Partners.hpp"

namespace Control {

using Model::PlayerKernalData;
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

bool PartnerHelper::CheckVimMax(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  const auto& player = PlayerKernalData::GetInstance();
  const auto growth = luaEnv.Row<Model::IRole_grow>(player.Level);
  return growth && player.Vim >= growth->vim;
}

bool PartnerHelper::CheckUpgradeLevel(Engine::Lua& luaEnv, std::int32_t cardId) {
  HOTFIX_RETURN(bool, luaEnv, cardId);
  const auto* level = PlayerKernalData::GetInstance().DicCardLevel.Find(cardId);
  const auto next = level ? luaEnv.Row<Model::ICard_grow>(*level + 1) : nullptr;
  const auto canPay = [](const auto& cost) { return cost.empty() || CostHelper::CanPay(cost); };
  return next && canPay(next->lvlup_cost) && std::ranges::all_of(next->break_cost, canPay);
}

bool PartnerHelper::CheckUpgradeAdvanced(Engine::Lua& luaEnv, std::int32_t cardId) {
  HOTFIX_RETURN(bool, luaEnv, cardId);
  const auto* quality = PlayerKernalData::GetInstance().DicQuality.Find(cardId);
  const auto next = quality ? luaEnv.Row<Model::ICard_advanced>(*quality + 1) : nullptr;
  return next && CostHelper::CanPay(next->lvlup_cost);
}

bool PartnerHelper::CheckUpgradeCardSkill(Engine::Lua& luaEnv, std::int32_t cardId) {
  HOTFIX_RETURN(bool, luaEnv, cardId);
  for (const auto id : PlayerKernalData::GetInstance().cardSkillsLevel) {
    const auto skill = luaEnv.Row<Model::ISkill>(id);
    if (skill && skill->group == cardId) return skill->next_to != 0 && CostHelper::CanPay(skill->update_cost);
  }
  return false;
}

bool PartnerHelper::CheckHasUnreadStory(Engine::Lua& luaEnv, std::int32_t cardId) {
  HOTFIX_RETURN(bool, luaEnv, cardId);
  const auto& player = PlayerKernalData::GetInstance();
  const auto* favour = player.DicCardFavors.Find(cardId);
  const auto card = favour ? luaEnv.Row<Model::ICard>(cardId) : nullptr;
  return card && std::ranges::any_of(card->favor_stroy, [&](const auto& story) {
           return story.size() > 1 && *favour >= story[0] && story[1] != notWritten &&
                  !player.StoryMap.contains(story[1]);
         });
}

bool PartnerHelper::CheckAnyHasUnreadStory(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  return std::ranges::any_of(PlayerKernalData::GetInstance().OwnedCards(),
                             [&](const auto& card) { return CheckHasUnreadStory(luaEnv, card.cardId); });
}

}  // namespace Control
