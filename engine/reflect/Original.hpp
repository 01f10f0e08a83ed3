#pragma once
#include <memory>

#include "engine/reflect/Hotfix.hpp"

namespace reflect {

/// What a method did when the script in its place called it. Should the script fail after that, it isn't done
/// again.
struct Original {
  bool hasRun = false;
  // What it returned: a copy, or the object itself where that lasts.
  const Type* type = nullptr;
  std::shared_ptr<void> copy;
  void* lasting = nullptr;
};

/// Of the innermost script that runs in place of this method, on this object if the method has one; null
/// outside of it.
std::shared_ptr<Original> OriginalOf(const Slot& slot, const void* object);

}  // namespace reflect
