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
  /// Whether the player is being shown a step. The map leaves it to the tutorial meanwhile.
  bool CheckExecutingGuide() const;
};

}  // namespace Control
