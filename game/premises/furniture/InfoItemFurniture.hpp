#pragma once
#include "engine/scene/Component.hpp"

namespace View {

/// A cell of the furniture catalogue. A stand-in until its feature is built: it only has its name.
class InfoItemFurniture : public Engine::Component {};

}  // namespace View
