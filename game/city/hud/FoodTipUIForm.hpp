#pragma once
#include "engine/scene/Component.hpp"

namespace View {

/// The bubble over the hub that names a dish to cook. A stand-in until its feature is built: it only has its
/// name.
class FoodTipUIForm : public Engine::Component {};

}  // namespace View
