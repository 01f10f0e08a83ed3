#pragma once
#include <cstdint>
#include <vector>

namespace Control {

/// Hands rewards over to the player, as rows of item and count.
class RewardHelper {
 public:
  using Rewards = std::vector<std::vector<std::int64_t>>;

  /// What they bring to this player: a partner who is here already leaves keepsakes instead.
  static Rewards Brought(Rewards rewards);

  /// Counts what they bring among what the player has, and shows it. Coins aren't counted here: the server
  /// sends their new totals.
  static void Grant(const Rewards& rewards);
  /// Only shows them, when the game asks the server for the bag, or has counted them before.
  static void Show(const Rewards& rewards);
};

}  // namespace Control
