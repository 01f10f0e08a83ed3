/*
 * Bodies of a scene component whose calls leave traces in lit, blinks and log.
 */
#include "tests/engine/sample/Lamp.hpp"

namespace Sample {

Lamp::Lamp() { HOTFIX(this); }

int Lamp::Switch(bool on) {
  HOTFIX_RETURN(int, this, on);
  lit = on;
  return on ? 1 : 0;
}

Engine::Routine Lamp::Blink(int times) {
  HOTFIX_TASK(this, times);
  for (int i = 0; i < times; ++i) {
    // Counted before the wait; zero or fewer times end without a blink.
    ++blinks;
    co_await Engine::NextFrame();
  }
}

void Lamp::Wake() {
  HOTFIX(this);
  log.push_back("wake");
}

void Lamp::Destroyed() {
  HOTFIX(this);
  log.push_back("destroyed");
}

}  // namespace Sample
