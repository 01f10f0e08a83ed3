#include "game/partners/talents/TalentHelper.hpp"

#include <algorithm>
#include <vector>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/ITalent_tree.hpp"

namespace Control {

bool TalentHelper::CheckUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels,
                                      const Model::ITalent_tree& node) {
  HOTFIX_RETURN(bool, luaEnv, levels, node);
  const auto* found = levels.Find(node.id);
  const auto level = static_cast<std::size_t>(found ? *found : 0);
  if (level >= static_cast<std::size_t>(node.limit) || level >= node.cost.size()) return false;
  const bool isOpen = std::ranges::all_of(node.condition, [&](const auto& needed) {
    if (needed.size() < 2) return true;
    const auto* reached = levels.Find(needed[0]);
    return reached && *reached >= needed[1];
  });
  return isOpen && CostHelper::CanPayAll(node.cost[level]);
}

bool TalentHelper::CheckGroupUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels, int group) {
  HOTFIX_RETURN(bool, luaEnv, levels, group);
  const auto owners = luaEnv.Row<Model::IMisc_conf>("misc_conftalent_unlock");
  const auto roots = luaEnv.Row<Model::IMisc_conf>("misc_conftalent_begin");
  const auto index = static_cast<std::size_t>(group);
  if (!owners || !roots || index >= owners->value.size() || index >= roots->value.size()) return false;
  const auto& owned = Model::PlayerKernalData::GetInstance().OwnedCards();
  if (!std::ranges::count(owned, owners->value[index], &Model::CardShopJob::cardId)) return false;
  std::vector nodes{roots->value[index]};
  for (std::size_t next = 0; next < nodes.size(); ++next) {
    const auto node = luaEnv.Row<Model::ITalent_tree>(nodes[next]);
    if (!node) continue;
    if (CheckUpgradeTalent(luaEnv, levels, *node)) return true;
    nodes.insert(nodes.end(), node->next_node.begin(), node->next_node.end());
  }
  return false;
}

bool TalentHelper::CheckAnyUpgradeTalent(Engine::Lua& luaEnv, const Levels& levels) {
  HOTFIX_RETURN(bool, luaEnv, levels);
  const auto roots = luaEnv.Row<Model::IMisc_conf>("misc_conftalent_begin");
  const int groups = roots ? static_cast<int>(roots->value.size()) : 0;
  for (int group = 0; group < groups; ++group)
    if (CheckGroupUpgradeTalent(luaEnv, levels, group)) return true;
  return false;
}

}  // namespace Control
