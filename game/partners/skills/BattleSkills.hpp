#pragma once
#include <cstdint>
#include <vector>

#include "game/ui/Listeners.hpp"

namespace Control {

/// Asks about the skills and the strength of those who go into duels. A run through the cellar has a set of
/// its own; the black board tells which of them is meant. The replies have the same ids either way.
class BattleSkills {
 public:
  static bool IsDungeon();
  static void AskForLineup();
  static void AskForSummary();
  static void AskForOrder();
  static void SaveOrder(const std::vector<std::int32_t>& skills);

  /// The answers about those who are meant now, so a form listens anew whenever it is shown.
  static void HearLineup(UIFW::Listeners& listeners, Network::NetManager::MsgListener listener);
  static void HearSummary(UIFW::Listeners& listeners, Network::NetManager::MsgListener listener);
  static void HearOrder(UIFW::Listeners& listeners, Network::NetManager::MsgListener listener);
};

}  // namespace Control
