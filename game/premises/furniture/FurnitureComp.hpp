#pragma once
#include "engine/scene/Component.hpp"

namespace Control {

/// A piece of furniture on the map. A stand-in until its feature is built: it only has its name.
class FurnitureComp : public Engine::Component {};

}  // namespace Control
