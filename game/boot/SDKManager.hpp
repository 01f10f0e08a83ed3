#pragma once
#include <cstdint>

namespace Control {

/// The bridge to the phone's own services.
class SDKManager {
 public:
  static SDKManager& Instance();

  /// Height of the display's cut-out, in canvas units.
  std::int32_t GetNotchHeight();

 private:
  std::int32_t notchHeight = -1;  // not asked yet
};

}  // namespace Control
