#pragma once
#include <algorithm>
#include <memory>
#include <string>

#include "engine/core/Delegate.hpp"

namespace Engine {

/// What the game asks of the device that it runs on, and what it hears from it.
class Platform {
 public:
  static Platform& Shared();
  /// Tests and other devices put their own here.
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
  /// Whether the game goes on in the background; else no steps are taken there.
  bool runsInBackground = false;
  /// True when the game leaves the foreground, false when it returns. Told by the main loop.
  Event<bool> onPause;
  /// Just before the program ends. Told by the main loop.
  Event<> onQuit;

 private:
  bool quitWanted = false;
};

/// The development machine: no cut-out unless told, and store pages are only noted.
class DesktopPlatform final : public Platform {
 public:
  int NotchHeight() override { return std::max(notchHeight - barHeight, 0); }
  void OpenStorePage(const std::string& app, const std::string& store) override;
  void KeepAwake(bool on) override;

  int notchHeight = 0;          // from the display's upper edge
  std::string openedStorePage;  // the last one, as the address that a phone would open
};

}  // namespace Engine
