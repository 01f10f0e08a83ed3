#pragma once
#include <optional>
#include <string>

#include "engine/core/Geometry.hpp"
#include "engine/graphics/Bitmap.hpp"
#include "engine/graphics/SideContext.hpp"

struct SDL_Window;

namespace Engine {

class Picture;

/// The window and its drawing context. A process has one at a time.
/// With SDL_VIDEODRIVER=offscreen it works without a display.
class Window {
 public:
  /// A height of 0 makes it as large as fits the display well. Throws when the machine can't show one.
  Window(const std::string& title, int width, int height, bool resizable = true);
  ~Window();
  Window(const Window&) = delete;

  /// Gives the Screen the window's shape, as far as its bounds allow. For whenever the size has changed.
  void Fit() const;
  void Resize(int width, int height);
  /// What the desktop shows for it.
  void SetIcon(const Picture& picture) const;
  /// The part that the game draws to, in pixels from the lower left corner: the largest with the Screen's
  /// aspect ratio.
  Box View() const;
  /// Converts a point from the window system's coordinates to the Screen's. Points on the bars are outside of
  /// it.
  Vec2 ToScreen(Vec2 point) const;
  void Present();
  /// What has been drawn since the last Present.
  Bitmap Read() const;
  SDL_Window* Handle() const { return window; }

 private:
  SDL_Window* window = nullptr;
  void* context = nullptr;
  std::optional<SideContext> beside;
};

}  // namespace Engine
