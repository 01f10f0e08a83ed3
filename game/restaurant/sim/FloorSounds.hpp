#pragma once
#include <cstdint>
#include <string>
#include <unordered_map>

namespace Control {

/// What one hears of the restaurant at work. However full it is, there is one sound at a time, and none comes
/// again at once.
class FloorSounds {
 public:
  static constexpr const char* SEAT = "ef_seat";
  static constexpr const char* DISH_READY = "ef_dish_ready";
  static constexpr const char* DISH_SERVED = "ef_dish_served";

  /// Only the restaurant that the player looks at is heard.
  static bool IsHeard(std::int32_t shopId);
  static void Play(std::int32_t shopId, const std::string& sound);

 private:
  inline static double lastSound = 0;
  inline static std::unordered_map<std::string, double> lastOfEach;  // by its name
};

}  // namespace Control
