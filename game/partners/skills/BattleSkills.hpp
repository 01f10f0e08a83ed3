#pragma once
#include <cstdint>
#include <vector>

namespace Control {

/// Asks about the skills and the strength of those who go into duels. A run through the cellar has a set of
/// its own; the black board tells which of them is meant. The replies have the same ids either way.
class BattleSkills {
 public:
  static void AskForLineup();
  static void AskForSummary();
  static void AskForOrder();
  static void SaveOrder(const std::vector<std::int32_t>& skills);

  /// Whether the reply being handled tells of those who are meant.
  static bool IsLineup();
  static bool IsOrder();

 private:
  static bool IsDungeon();
};

}  // namespace Control
