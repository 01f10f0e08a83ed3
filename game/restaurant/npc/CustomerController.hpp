#pragma once
#include "engine/scene/Component.hpp"

namespace Control {

/// A customer in the restaurant. A stand-in until its feature is built: it only has its name.
class CustomerController : public Engine::Component {};

}  // namespace Control
