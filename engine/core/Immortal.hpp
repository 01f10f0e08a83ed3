#pragma once

namespace Engine {

/// A static value that is never destroyed: for what objects tell of their own end, however late that comes.
template <class T>
union Immortal {
  T value;
  Immortal() : value() {}
  ~Immortal() {}
};

}  // namespace Engine
