#pragma once

namespace Engine {

/// A static value that is never destroyed, so that objects destroyed at the program's end can still use it.
template <class T>
union Immortal {
  T value;
  Immortal() : value() {}
  ~Immortal() {}
};

}  // namespace Engine
