#pragma once
#include <cstdint>
#include <deque>
#include <functional>
#include <vector>

#include "game/model/IdMap.hpp"

namespace Network {

/// What the restaurants told the server and it hasn't confirmed yet: gold picked up, dishes cooked and
/// served. It takes such reports in their order. So of those that were cut off with the link it has taken the
/// first few; its new totals tell how many, and the others are told again.
class FloorReports {
 public:
  struct Report {
    std::int32_t reply = 0;                      // the id of what confirms it
    std::int64_t gold = 0;                       // what it brings, about
    Model::IdMap<int> dishes{};                  // portions that come into the stock, or leave it
    std::function<void(bool isTaken)> settle{};  // after the link was lost
  };

  static void Remember(Report report);
  /// The oldest of its kind was answered.
  static void Confirm(std::int32_t reply);
  static bool AreConfirmed();
  /// A new login owes nothing.
  static void Forget();

  /// The link is back, and the server is asked for its totals.
  static void Doubt();
  /// The totals have come.
  static void Settle();

  /// What gold picked up in a restaurant brings, in percent.
  static std::int64_t GoldRate(std::int32_t shopId);

 private:
  /// How many of the doubtful reports explain the new totals best.
  static std::size_t CountTaken();

  inline static std::deque<Report> waiting;
  inline static std::vector<Report> doubtful;
  inline static std::int64_t goldBefore = 0;     // before the oldest that waits
  inline static Model::IdMap<int> dishesBefore;  // before the oldest doubtful one
};

}  // namespace Network
