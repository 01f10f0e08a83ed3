#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

namespace View {

/// What a fair has brought of one thing. The first is gold, the second experience; others may follow.
struct FairProfit {
  std::int32_t item = 0;
  std::int64_t count = 0;

  /// From a text like "[900001,500]". A broken one is nothing.
  static FairProfit Read(const std::string& text);
  /// Of the fair that plays; nothing when it brought less.
  static FairProfit At(std::size_t index);
  /// Tells the player.
  void ShowGain() const;
  /// The picture of a thing that the theme promises: 0 gold, 1 experience.
  static std::string AwardIcon(std::size_t index);
  std::string Icon() const;
};

}  // namespace View
