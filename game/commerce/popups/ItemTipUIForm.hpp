#pragma once
#include "engine/scene/Component.hpp"

namespace View {

/// The stack of lines that name the items just gained. A stand-in until its feature is built: it only has its
/// name.
class ItemTipUIForm : public Engine::Component {};

}  // namespace View
