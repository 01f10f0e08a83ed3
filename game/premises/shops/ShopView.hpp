#pragma once
#include <cstdint>

namespace Model {
struct ShopInfoData;
}

namespace Control {

/// Which of the restaurants is on screen. All others lie beside it, each at its own distance.
class ShopView {
 public:
  /// Brings a restaurant into view in place of the one that is there.
  static void Show(std::int32_t shopId);
  /// Puts a restaurant aside.
  static void Park(std::int32_t shopId);
  /// Builds a restaurant's scene as its level and furniture have it now.
  static void Rebuild(std::int32_t shopId, std::int32_t level);
  /// The end of the feast for one that has opened or risen: it is in view, and everything goes on.
  static void Reveal(const Model::ShopInfoData& shop);
  /// What rests while a restaurant grows: the bubble of missing dishes and the notices.
  static void PauseTips(bool isPaused);
  /// Puts a restaurant's map so far to the right of the screen's middle.
  static void Place(std::int32_t shopId, std::int32_t x);
};

}  // namespace Control
