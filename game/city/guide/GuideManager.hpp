#pragma once

namespace Control {

/// The director of the tutorial. A stand-in until its feature is built: it teaches nothing.
class GuideManager {
 public:
  static GuideManager& Instance();
  /// A new director for the next login.
  static void ResetData();
  /// Arms what the player hasn't finished yet.
  void InitManager();
};

}  // namespace Control
