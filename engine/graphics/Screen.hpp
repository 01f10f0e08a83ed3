#pragma once
#include "engine/core/Geometry.hpp"

namespace Engine {

/// The visible picture, in units that don't depend on the window's size, from its lower left corner. A window
/// of another aspect ratio leaves bars beside it.
namespace Screen {
inline constexpr float width = 1080, height = 1920;
inline constexpr float unitsPerWorld = 100;  // canvas units to a world unit, and to one of a picture's size
inline constexpr Box whole{0, 0, width, height};
}  // namespace Screen

}  // namespace Engine
