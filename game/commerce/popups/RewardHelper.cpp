/*
 * Turns rewards into what the player really gets, counts them and puts them on view. Grant runs
 * the whole path: Brought swaps known partners for keepsakes, the result is counted, and Show
 * queues it on the board for the gain form.
 */
#include "game/commerce/popups/RewardHelper.hpp"

#include <set>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Global::SysHelper;

namespace {

std::vector<std::int64_t> Keepsakes(const Model::ICard& card) {
  constexpr std::int32_t lowestRank = 3;
  const auto counts = Model::Settings("partner_keepsakes");
  // Rank 3 reads the first count and rank 5 the third. A lower rank wraps round to a huge place,
  // so it gives 0, as does a rank beyond the list.
  const auto place = static_cast<std::size_t>(card.color - lowestRank);
  return {Model::ItemIds::keepsake, place < counts.size() ? counts[place] : 0};
}

}  // namespace

RewardHelper::Rewards RewardHelper::Brought(Rewards rewards) {
  HOTFIX_RETURN(Rewards, rewards);
  std::set<std::int32_t> newcomers;
  for (auto& reward : rewards) {
    const auto card =
        reward.size() < 2 ? nullptr : Model::Row<Model::ICard>(static_cast<std::int32_t>(reward[0]));
    if (!card) continue;
    // Of two equal new partners in one batch, the first stays and the second becomes keepsakes.
    const bool isHere = Model::Player().DicCardLevel.contains(card->id) || !newcomers.insert(card->id).second;
    if (isHere) reward = Keepsakes(*card);
  }
  return rewards;
}

void RewardHelper::Grant(const Rewards& rewards) {
  HOTFIX(rewards);
  // Rows keep their number and order, which the comparison below relies on.
  const auto brought = Brought(rewards);
  SysHelper::SetAppointPropNum(brought);
  Show(brought);
  for (std::size_t i = 0; i < rewards.size(); ++i)
    if (brought[i] != rewards[i])
      SysHelper::Tips(Engine::Format(SysHelper::GetLanguage(2308), brought[i][1]));
}

void RewardHelper::Show(const Rewards& rewards) {
  HOTFIX(rewards);
  auto& waiting = Global::BlackBoard::Instance().itemRewards;
  if (!waiting) waiting.emplace();
  // Added behind rewards that still wait, so none are lost, and before the form is asked to open
  // and read them.
  waiting->insert(waiting->end(), rewards.begin(), rewards.end());
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PREFABS_ITEM_GAIN_UIFORM);
}

}  // namespace Control
