#pragma once
#include <cstddef>

#include "engine/core/TypeMark.hpp"

namespace Engine {

/// What a listener is told beyond the arguments that its method takes. A script in place of the method hears
/// that, too.
struct Unheard {
  const void* listener;
  std::size_t heard;             // arguments that the method takes
  const reflect::TypeId* types;  // of all arguments; null behind the last
  void* const* values;

  /// Of the call that this thread is in; null when its listener hears everything.
  static const Unheard* Current();

  /// Exists while the listener is told.
  class Scope {
   public:
    explicit Scope(const Unheard& unheard);
    ~Scope();
    Scope(const Scope&) = delete;

   private:
    const Unheard* outer;
  };
};

}  // namespace Engine
