#pragma once
#include <cstdint>

namespace Engine {

/// Says whether an object still counts. Outlives the object for as long as a handle names it.
class Life {
 public:
  bool alive = true;
  void Keep() { ++holders; }
  void Drop() {
    if (--holders == 0) delete this;
  }

 private:
  ~Life() = default;
  std::uint32_t holders = 1;
};

/// Root of everything that lives in a scene. Its parent owns it; whoever else wants it keeps a Ref.
class Object {
 public:
  Object() : life(new Life) {}
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object();

  /// False from the moment the object is destroyed, although its clean-up runs at the end of the frame.
  bool IsAlive() const { return life->alive; }
  Life* GetLife() const { return life; }

 protected:
  /// From now on every handle, a script's too, reads as none.
  void EndLife() { life->alive = false; }
  /// For its own clean-up: handles read as alive until the next EndLife.
  void ResumeLife() { life->alive = true; }

 private:
  Life* life;
};

}  // namespace Engine
