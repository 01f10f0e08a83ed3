#pragma once
#include <algorithm>
#include <memory>
#include <string>

#include "engine/core/Delegate.hpp"

namespace Engine {

/// The device that the game runs on.
class Platform {
 public:
  static Platform& Shared();
  /// Sets another implementation, for tests and other devices.
  static void Use(std::unique_ptr<Platform> platform);

  virtual ~Platform() = default;
  /// How far the display's cut-out reaches down into the picture, in canvas units.
  virtual int NotchHeight() = 0;
  /// Opens the page of an app in the given store app.
  virtual void OpenStorePage(const std::string& app, const std::string& store) = 0;
  virtual void KeepAwake(bool on) = 0;

  /// Ends the program after the current frame.
  void Quit() { quitWanted = true; }
  bool QuitWanted() const { return quitWanted; }

  /// Height of the bar that a display of another shape leaves above the picture, in canvas units.
  int barHeight = 0;
  /// Whether the game continues in the background; otherwise it stops there.
  bool runsInBackground = false;
  /// Called by the main loop: true when the game goes to the background, false when it returns.
  Event<bool> onPause;
  /// Called by the main loop just before the program ends.
  Event<> onQuit;

 private:
  bool quitWanted = false;
};

/// A development machine: without a cut-out unless one is set; store pages are only recorded.
class DesktopPlatform final : public Platform {
 public:
  int NotchHeight() override { return std::max(notchHeight - barHeight, 0); }
  void OpenStorePage(const std::string& app, const std::string& store) override;
  void KeepAwake(bool on) override;

  int notchHeight = 0;          // from the display's upper edge
  std::string openedStorePage;  // the last one, as the address that a phone would open
};

}  // namespace Engine
