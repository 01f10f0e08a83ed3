#include <SDL2/SDL.h>
#include <algorithm>
#include <memory>

#include "engine/input/Input.hpp"
#include "engine/platform/Window.hpp"

namespace Engine {
namespace {

Key KeyOf(const SDL_Keysym& key) {
  switch (key.sym) {
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      return Key::Enter;
    case SDLK_TAB:
      return Key::Tab;
    case SDLK_BACKSPACE:
      return Key::Backspace;
    case SDLK_DELETE:
      return Key::Delete;
    case SDLK_LEFT:
      return Key::Left;
    case SDLK_RIGHT:
      return Key::Right;
    case SDLK_UP:
      return Key::Up;
    case SDLK_DOWN:
      return Key::Down;
    case SDLK_HOME:
      return Key::Home;
    case SDLK_END:
      return Key::End;
    case SDLK_a:
      return Key::A;
    case SDLK_c:
      return Key::C;
    case SDLK_v:
      return Key::V;
    case SDLK_x:
      return Key::X;
    case SDLK_LCTRL:
    case SDLK_RCTRL:
    case SDLK_LGUI:
      return Key::Control;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT:
      return Key::Shift;
    default:
      return Key::None;
  }
}

}  // namespace

/// The window system numbers fingers as it likes; the game counts them from 0, the lowest free number first.
/// One whose press was never told doesn't count.
void Input::TakeFinger(const SDL_Event& event, Vec2 at) {
  if (event.tfinger.touchId == SDL_MOUSE_TOUCHID) return;  // phones tell of a mouse twice
  const std::pair name(event.tfinger.touchId, event.tfinger.fingerId);
  const auto known = fingers.find(name);
  if (event.type == SDL_FINGERDOWN && known == fingers.end()) {
    int free = 0;
    while (std::any_of(fingers.begin(), fingers.end(), [&](auto& f) { return f.second == free; })) ++free;
    fingers[name] = free;
    return Press(free, at);
  }
  if (known == fingers.end()) return;
  const int finger = known->second;
  if (event.type == SDL_FINGERDOWN) return Press(finger, at);
  if (event.type == SDL_FINGERMOTION) return Move(finger, at);
  fingers.erase(known);
  Release(finger);
}

void Input::OpenKeyboard(const Box& around) {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
  const SDL_Rect area{static_cast<int>((around.left - corner.x) / unit.x),
                      static_cast<int>((around.Top() - corner.y) / unit.y),
                      static_cast<int>(around.width / unit.x), static_cast<int>(around.height / -unit.y)};
  SDL_SetTextInputRect(&area);
  SDL_StartTextInput();
}

void Input::CloseKeyboard() {
  composing.clear();
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_StopTextInput();
}

std::string Input::Clipboard() const {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return clipboard;
  const std::unique_ptr<char, decltype(&SDL_free)> held(SDL_GetClipboardText(), SDL_free);
  return held ? held.get() : "";
}

void Input::SetClipboard(std::string text) {
  clipboard = std::move(text);
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(clipboard.c_str());
}

void Input::Take(const SDL_Event& event, const Window& window) {
  corner = window.ToScreen({0, 0});
  unit = window.ToScreen({1, 1}) - corner;
  auto at = [&](auto x, auto y) { return window.ToScreen({static_cast<float>(x), static_cast<float>(y)}); };
  auto touched = [&] {
    int width = 0, height = 0;
    SDL_GetWindowSize(window.Handle(), &width, &height);
    return at(event.tfinger.x * static_cast<float>(width), event.tfinger.y * static_cast<float>(height));
  };
  switch (event.type) {
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      return TakeFinger(event, touched());
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: {
      if (event.button.which == SDL_TOUCH_MOUSEID) return;
      const bool down = event.type == SDL_MOUSEBUTTONDOWN;
      if (event.button.button == SDL_BUTTON_RIGHT)
        return down ? Press(Key::Secondary) : Release(Key::Secondary);
      if (event.button.button != SDL_BUTTON_LEFT) return;
      return down ? Press(0, at(event.button.x, event.button.y)) : Release(0);
    }
    case SDL_MOUSEMOTION:
      if (event.motion.which != SDL_TOUCH_MOUSEID) Move(0, at(event.motion.x, event.motion.y));
      return;
    case SDL_MOUSEWHEEL:
      return Wheel(at(event.wheel.mouseX, event.wheel.mouseY), {event.wheel.preciseX, event.wheel.preciseY});
    case SDL_KEYDOWN:
      return Press(KeyOf(event.key.keysym));
    case SDL_KEYUP:
      return Release(KeyOf(event.key.keysym));
    case SDL_TEXTINPUT:
      return Type(event.text.text);
    case SDL_TEXTEDITING:
      return Compose(event.edit.text);
    case SDL_TEXTEDITING_EXT:
      Compose(event.editExt.text);
      return SDL_free(event.editExt.text);
    default:
      return;
  }
}

}  // namespace Engine
