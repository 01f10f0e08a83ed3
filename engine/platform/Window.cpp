#include "engine/platform/Window.hpp"

#include <GLES2/gl2.h>
#include <SDL2/SDL.h>
#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string_view>

#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {
namespace {

void Require(bool worked, const char* what) {
  if (!worked) throw std::runtime_error(std::string(what) + ": " + SDL_GetError());
}

/// Held for ever: a driver that is unloaded and loaded again loses memory that nobody can name.
bool LoadDriver() {
  SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "1");  // by EGL, else there is no SideContext
  if (SDL_GL_LoadLibrary(nullptr) == 0) return true;
  SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "0");
  return SDL_GL_LoadLibrary(nullptr) == 0;
}

}  // namespace

Window::Window(const std::string& title, int width, int height, bool resizable) {
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // else a sentence being typed comes in pieces
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");   // the click that brings the window forward counts
  SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");  // else a desktop may drop its effects
  Require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0, "no display");
  // Without a display SDL would draw on, for nobody.
  if (!SDL_getenv("SDL_VIDEODRIVER") && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen")
    throw std::runtime_error("no display can be reached");
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);  // without asking there are none, and masks hide nothing
  static const bool driver = LoadDriver();
  Require(driver, "no graphics driver");
  SDL_Rect room{0, 0, 540, 960};
  if (height == 0) {
    SDL_GetDisplayUsableBounds(0, &room);
    height = room.h * 85 / 100;
    width = ToInt(static_cast<float>(height) * Screen::width / Screen::lowest);
  }
  Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI;
  if (resizable) flags |= SDL_WINDOW_RESIZABLE;
  window =
      SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
  Require(window, "no window");
  context = SDL_GL_CreateContext(window);
  if (!context) SDL_DestroyWindow(window);
  Require(context, "no drawing context");
  SDL_GL_SetSwapInterval(1);
  beside.emplace();
  Fit();
}

Window::~Window() {
  beside.reset();
  SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(window);
}

void Window::Fit() const {
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  if (width <= 0 || height <= 0) return;
  const float wanted = std::round(Screen::width * static_cast<float>(height) / static_cast<float>(width));
  Screen::height = std::clamp(wanted, Screen::lowest, Screen::highest);
}

void Window::Resize(int width, int height) {
  SDL_SetWindowSize(window, width, height);
  Fit();
}

void Window::SetIcon(const Picture& picture) const {
  Bitmap page = picture.page->Pixels();
  const auto pixels = [](float part, int of) { return ToInt(part * static_cast<float>(of)); };
  const Box& area = picture.textureArea;
  const int left = pixels(area.left, page.width), top = pixels(1 - area.Top(), page.height);
  SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(
      page.pixels.data() + 4 * (top * page.width + left), pixels(area.width, page.width),
      pixels(area.height, page.height), 32, 4 * page.width, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(window, icon);
  SDL_FreeSurface(icon);
}

Box Window::View() const {
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  float scale =
      std::min(static_cast<float>(width) / Screen::width, static_cast<float>(height) / Screen::height);
  float w = std::round(Screen::width * scale), h = std::round(Screen::height * scale);
  return {std::floor((static_cast<float>(width) - w) / 2), std::floor((static_cast<float>(height) - h) / 2),
          w, h};
}

Vec2 Window::ToScreen(Vec2 point) const {
  int width = 0, height = 0, pixelWidth = 0, pixelHeight = 0;
  SDL_GetWindowSize(window, &width, &height);
  SDL_GL_GetDrawableSize(window, &pixelWidth, &pixelHeight);
  if (width <= 0 || height <= 0) return {};
  Box view = View();
  float x = point.x * static_cast<float>(pixelWidth) / static_cast<float>(width);
  float y = static_cast<float>(pixelHeight) * (1 - point.y / static_cast<float>(height));
  return {(x - view.left) / view.width * Screen::width, (y - view.bottom) / view.height * Screen::height};
}

void Window::Present() { SDL_GL_SwapWindow(window); }

Bitmap Window::Read() const {
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  Bitmap picture(width, height);
  glPixelStorei(GL_PACK_ALIGNMENT, 1);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
  picture.FlipVertically();
  return picture;
}

}  // namespace Engine
