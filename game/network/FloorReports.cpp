/*
 * Keeps the floor's reports until a reply confirms them and, after a lost link, works out which of
 * them the server had counted. Remember queues a report and Confirm removes it; Doubt moves what
 * still waits to the doubtful list, and Settle weighs that list against the new totals and gives
 * each report its verdict. Doubt must run while the stock is still the game's own count, Settle
 * once the server's totals have replaced it.
 */
#include "game/network/FloorReports.hpp"

#include <algorithm>
#include <cstdlib>
#include <tuple>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBusiness_buff.hpp"
#include "game/network/Replies.hpp"

namespace Network {

using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;

void FloorReports::Remember(Report report) {
  HOTFIX(report);
  // The baseline is taken only when nothing is open. Later reports build on it: from 1000, reports
  // of 50 and 30 lead to 1050 and then 1080.
  if (waiting.empty() && doubtful.empty()) goldBefore = Player().Gold;
  waiting.push_back(std::move(report));
}

void FloorReports::Confirm(std::int32_t reply) {
  HOTFIX(reply);
  const auto oldest = std::ranges::find(waiting, reply, &Report::reply);
  if (oldest == waiting.end()) return;
  // What is confirmed becomes part of the baseline, so it stays the gold before the reports that
  // are left.
  goldBefore += oldest->gold;
  waiting.erase(oldest);
}

bool FloorReports::AreConfirmed() {
  HOTFIX_RETURN(bool);
  return waiting.empty() && doubtful.empty();
}

void FloorReports::Forget() {
  HOTFIX();
  waiting.clear();
  doubtful.clear();
}

void FloorReports::Doubt() {
  HOTFIX();
  if (doubtful.empty()) dishesBefore.clear();
  for (auto& report : waiting) {
    for (const auto& [dish, portions] : report.dishes) {
      if (!dishesBefore.contains(dish))
        dishesBefore[dish] = static_cast<int>(SysHelper::GetAppointPropNum(dish));
      // Only cooked portions are undone. With 5 in stock and two waiting reports of one cooked
      // portion each, 3 were there before. Served dishes leave the stock with the reply, so a
      // negative count changes nothing here.
      dishesBefore[dish] -= std::max(portions, 0);  // the game counts what is cooked at once
    }
    doubtful.push_back(std::move(report));
  }
  waiting.clear();
}

void FloorReports::Settle() {
  HOTFIX();
  if (doubtful.empty()) return;
  const auto taken = CountTaken();
  // The list is emptied before the callbacks run, because a settle may remember its report again.
  // CountTaken still needs it and comes first.
  const auto reports = std::exchange(doubtful, {});
  goldBefore = Player().Gold;
  for (std::size_t i = 0; i < reports.size(); ++i) reports[i].settle(i < taken);
}

/// The stock tells it exactly. Gold may have changed for other reasons too: when it fits nothing, as much as
/// possible counts as taken, for nothing is ever paid twice.
std::size_t FloorReports::CountTaken() {
  HOTFIX_RETURN(std::size_t);
  std::int64_t gold = goldBefore, largest = 0;
  auto dishes = dishesBefore;
  using Fit =
      std::tuple<std::int64_t, std::int64_t, std::size_t>;  // portions off, gold off, how many are left
  // Tuples compare from left to right: stock first, then gold, and on a tie the fewest reports
  // left. From 1000 with reports of 50 and 30, a new total of 1050 is off by 50, 0 and 30, so one
  // report counts as taken.
  const auto fit = [&](std::size_t taken) {
    std::int64_t portions = 0;
    for (const auto& [dish, count] : dishes) portions += std::abs(count - SysHelper::GetAppointPropNum(dish));
    return Fit{portions, std::abs(gold - Player().Gold), doubtful.size() - taken};
  };
  Fit best = fit(0), byStock = best;
  for (std::size_t i = 0; i < doubtful.size(); ++i) {
    gold += doubtful[i].gold;
    largest = std::max(largest, doubtful[i].gold);
    for (const auto& [dish, portions] : doubtful[i].dishes) dishes[dish] += portions;
    const Fit next = fit(i + 1);
    best = std::min(best, next);
    if (std::get<0>(next) <= std::get<0>(byStock)) byStock = next;
  }
  // Gold may be off by half the largest report, 25 when that is 50. Beyond that only the stock
  // decides, and the longest run that fits it equally well wins.
  const bool isExplained = std::get<1>(best) <= largest / 2;
  return doubtful.size() - std::get<2>(isExplained ? best : byStock);
}

std::int64_t FloorReports::GoldRate(std::int32_t shopId) {
  HOTFIX_RETURN(std::int64_t, shopId);
  const auto& player = Player();
  // The bonuses add up on one base and don't multiply: 100 with 20 for likes and 5 for comfort
  // gives 125.
  std::int64_t percent = 100 + std::int64_t{Model::ValueOf(SysDefine::likeAddMisc)} * player.BelikeCount;
  if (player.comfortLevel) percent += SysHelper::GetComfortRate(player.comfort, *player.comfortLevel);
  const auto& buffs = player.businessEventState.buffList;
  if (!buffs.empty())
    if (const auto buff = Model::Row<Model::IBusiness_buff>(buffs.front())) percent += buff->effect;
  if (const auto* furniture = player.dicUserFurniture.Find(shopId))
    percent += SysHelper::GetDecorateRate(Config(), *furniture);
  return percent;
}

}  // namespace Network
