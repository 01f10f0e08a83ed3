#pragma once
#include "engine/scene/Component.hpp"

namespace Control {

/// Drags, zooms and taps the restaurant's map. A stand-in until its feature is built: it only has its name.
class DragZoom : public Engine::Component {};

}  // namespace Control
