#pragma once
#include <functional>

#include "engine/scene/Routine.hpp"

namespace Engine {

/// Does slow work on another thread while the frames go on; what it throws reaches the awaiting routine.
/// The work must not touch anything that the frames touch. `co_await InBackground([=] { … });`
Routine InBackground(std::function<void()> work);

/// For what works beside the frames. It looks from the next frame on: whether quick work is done within the
/// frame that begins it is chance.
Wait UntilDone(std::function<bool()> done);

}  // namespace Engine
