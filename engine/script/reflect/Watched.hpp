#pragma once

namespace reflect {

struct Box;

/// Base of everything a script may hold without owning it: tells the script's handle when the object is gone.
class Watched {
 public:
  Watched() = default;
  Watched(const Watched&) noexcept {}
  Watched& operator=(const Watched&) noexcept { return *this; }
  Box* box = nullptr;

 protected:
  ~Watched() { Forget(); }
  void Forget() {
    if (box) Forget(box);
    box = nullptr;
  }

 private:
  static void Forget(Box*);
};

}  // namespace reflect
