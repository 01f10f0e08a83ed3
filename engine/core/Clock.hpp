#pragma once
#include <cmath>
#include <cstdint>

namespace Engine {

/// Game time, real time and wall clock. The main loop advances them; tests do it by hand.
class Clock {
 public:
  static constexpr float step = 1.0f / 60;  // one logic step, in seconds

  /// The clock that the running game reads.
  static Clock& Shared();

  /// Seconds of play; stands still while the scale is 0.
  double Game() const { return game; }
  /// Seconds since the process started, in the background too.
  double Real() const { return real; }
  /// Until the next whole second of real time. Less than a step before one, the one after it is meant.
  double UntilNextSecond() const { return std::floor(real + step) + 1 - real; }
  /// Seconds since 1970, as the device shows them.
  std::int64_t Wall() const;
  /// How many seconds the last step added to the game time, and to the real time.
  float GameStep() const { return gameStep; }
  float RealStep() const { return realStep; }

  float Scale() const { return scale; }
  void SetScale(float s) { scale = s; }

  /// One logic step: adds `step` times the scale to the game time, and `seconds` to the real time.
  void Advance(double seconds = step);
  /// Time that passes without any step, as in the background.
  void Skip(double seconds) { real += seconds; }
  /// The wall clock at the process's start; without it the device's own is read.
  void SetWall(std::int64_t atStart) { wallAtStart = atStart; }
  void Reset() { *this = Clock(); }

 private:
  double game = 0, real = 0;
  float gameStep = 0, realStep = 0, scale = 1;
  std::int64_t wallAtStart = -1;
};

}  // namespace Engine
