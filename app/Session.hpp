#pragma once
#include <string>

#include "engine/graphics/Painter.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Scene.hpp"

/// The running game: its window, its scene, and the way from one to the other.
class Session {
 public:
  struct Options {
    std::string package, data;  // folders
    int width = 0, height = 0;  // of the window; 0: what fits the display
  };
  explicit Session(const Options& options);
  ~Session();

  /// Plays at the player's own time until the window is closed or the game ends itself.
  void Play();

  /// The picture takes the window's shape, which may have changed.
  void Fit();
  void Step(double realSeconds) { scene.Step(realSeconds); }
  /// Draws the whole picture, however long that takes.
  void Draw();
  /// The same for players: where pictures or letters are missing, the last frame and the game stand still
  /// until these are there. Gives whether the new frame is finished, and leaves off when this thread has used
  /// so much processor time.
  bool Show(double until);
  /// Seconds of a frame's time after which it leaves off.
  static constexpr double share = 0.008;
  /// The game leaves the foreground, or comes back to it.
  void Pause(bool away);

  Engine::Window window;
  Engine::Painter painter;
  Engine::Scene scene;
  Engine::Input& input;

 private:
  void PrepareDriver();
  void Begin(double secondsForLetters);
  void TakeEvents();
  void TakeTime();
  void Return();
  double timed = 0;        // up to when
  double backlog = 0;      // seconds that want their steps
  bool isWaiting = false;  // for what the frame that was begun shows
  bool hasLetters = true;  // all of its own
  bool away = false;
  bool closed = false;
};
