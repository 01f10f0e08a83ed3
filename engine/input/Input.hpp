#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/input/PointerEvent.hpp"

union SDL_Event;

namespace Engine {

class Camera;
struct Hit;
class Scene;
class Window;

/// Keys that the game or its input fields know.
enum class Key {
  None,
  Enter,
  Tab,
  Backspace,
  Delete,
  Left,
  Right,
  Up,
  Down,
  Home,
  End,
  A,
  C,
  V,
  X,
  Control,
  Shift,
  Secondary,  // the right mouse button
};

/// Fingers, mouse and keyboard. Receives the window's events, or those of a script. At the start of each
/// frame it processes the new ones and passes them to the interface. Positions are on the Screen.
class Input {
 public:
  explicit Input(Scene& scene);
  static Input& Current();

  struct Pointer {
    Vec2 at;
    bool down = false;
    bool pressed = false, released = false;  // in this frame; a quick tap is both
    bool moved = false;                      // since it was pressed, farther than by accident
    bool overInterface = false;              // when it was last pressed or moved
    bool astray = false;                     // the second of a double tap: see IsSecondTap
    Ref<Node> over;                          // the object there
  };
  /// The first finger, or the mouse.
  const Pointer& Primary() const { return PointerOf(0); }
  const Pointer& PointerOf(int finger) const;
  /// The numbers of the fingers that touch the screen or were lifted in this frame, in ascending order.
  std::vector<int> Fingers() const;
  /// How many lines the mouse wheel was turned in this frame, if not over the interface.
  float WheelOverWorld() const { return wheel; }
  bool IsDown(Key key) const { return keys.contains(key); }

  /// Keyboard input of this frame, in order: a key, repeated while held, or a text.
  struct Typed {
    Key key = Key::None;
    std::string text;
    bool control = false, shift = false;
  };
  const std::vector<Typed>& TypedNow() const { return typed; }
  /// The unfinished text of an input method, which the input field shows.
  const std::string& Composing() const { return composing; }

  /// The object that receives keyboard input, or null.
  Ref<Node> Selected() const { return selected; }
  void Select(Node* node);

  /// Opens the on-screen keyboard and input methods, which leave this area of the Screen free.
  void OpenKeyboard(const Box& around);
  void CloseKeyboard();
  std::string Clipboard() const;
  void SetClipboard(std::string text);

  /// Says that another screen is in sight.
  void ScreenChanged();
  /// Whether a tap is the second of a double tap, and not meant for what lies there now: it comes right after
  /// the last one, or after the screen has changed, to the same place, and would reach something else.
  bool IsSecondTap(Vec2 at) const;
  /// Says that the last tap has brought what wants to be seen first, as other goods for a price: the same tap
  /// right after it doesn't count, either, nor one that has begun.
  void CountLastTapOnce();
  /// Says that what lies below is meant by the next tap, however quick: one coin of a heap after the other.
  void ForgetLastTap() {
    changedAt = -1;
    lastTapped = {};  // it may be hidden by now
  }
  /// The fingers that are on an object now tap nothing there.
  void CancelTaps(const Node& on);
  /// Whether a finger was lifted, a key pressed, or another screen came in sight, just now.
  static bool HasJustActed();
  /// Simulates a tap on an object, even if it is covered.
  void Tap(Node& node);

  // Events, for the next frame.
  void Press(int finger, Vec2 at);
  void Move(int finger, Vec2 at);
  void Release(int finger);
  void Wheel(Vec2 at, Vec2 lines);
  void Press(Key key);
  void Release(Key key);
  void Type(std::string text);
  void Compose(std::string text);
  void Take(const SDL_Event& event, const Window& window);

 private:
  struct News {
    enum { Press, Move, Release, Wheel, KeyDown, KeyUp, Text, Compose } what;
    int finger = 0;
    Vec2 at, lines;
    Key key = Key::None;
    std::string text;
  };
  /// A pointer, and the objects that receive its events.
  struct Touch : Pointer {
    Vec2 start;
    Ref<Node> begunOn, entered, held, tapped, dragged;
    Ref<Camera> camera;
    bool dragging = false;
    void SetOver(const Ref<Node>& node) {
      over = node;
      overInterface = static_cast<bool>(node);
    }
  };
  void TakeFinger(const SDL_Event& event, Vec2 at);
  void Frame();
  void Handle(const News& news);
  Hit Under(const Touch& touch) const;
  void OnPress(int finger, Vec2 at);
  void OnMove(int finger, Vec2 at);
  void OnRelease(int finger);
  void BeginDrag(Touch& touch, PointerEvent event);
  void Enter(Touch& touch, const Ref<Node>& node, const PointerEvent& event);
  PointerEvent Event(int finger, const Touch& touch, const Hit& hit, Vec2 moved) const;

  std::vector<News> news;
  std::map<int, Touch> touches;
  std::map<std::pair<std::int64_t, std::int64_t>, int> fingers;  // as the window system numbers them
  float wheel = 0;
  std::set<Key> keys;
  std::vector<Typed> typed;
  std::string composing;
  std::string clipboard;  // where the machine has none
  Ref<Node> selected;
  Ref<Node> lastTapped;
  bool isLastOver = false;  // nothing can be tapped for it once more
  Vec2 lastTapAt;
  double shown = 0;       // seconds, without those in which a frame waits for its pictures
  double changedAt = -1;  // on that clock; a tap that does something changes it
  inline static double actedAt = -1;
  Vec2 corner, unit{1, 1};  // of the window, on the Screen
};

}  // namespace Engine
