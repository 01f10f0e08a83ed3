#pragma once
#include <functional>

#include "engine/scene/Routine.hpp"

namespace Engine {

/// Does slow work on another thread while the frames go on; what it throws reaches the awaiting routine.
/// The work must not touch anything that the frames touch. `co_await InBackground([=] { … });`
Routine InBackground(std::function<void()> work);

}  // namespace Engine
