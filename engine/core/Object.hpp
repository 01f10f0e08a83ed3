#pragma once
#include <cstdint>

namespace Engine {

/// Whether an object is alive. The object and its handles share it, and the last of them deletes it.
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

/// Base class of everything in a scene. Its parent owns it; all others refer to it by a Ref.
class Object {
 public:
  Object() : life(new Life) {}
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object();

  /// False as soon as the object is destroyed, although its clean-up runs at the end of the frame.
  bool IsAlive() const { return life->alive; }
  Life* GetLife() const { return life; }

 protected:
  /// From now on all handles, also those of scripts, read as null.
  void EndLife() { life->alive = false; }
  /// For the object's own clean-up: handles work again until the next EndLife.
  void ResumeLife() { life->alive = true; }

 private:
  Life* life;
};

}  // namespace Engine
