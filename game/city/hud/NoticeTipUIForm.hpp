#pragma once
#include "engine/scene/Component.hpp"

namespace View {

/// The banner that shows notices over the hub. A stand-in until its feature is built: it only has its name.
class NoticeTipUIForm : public Engine::Component {};

}  // namespace View
