#pragma once
#include "engine/core/Geometry.hpp"

namespace Engine {

/// The visible picture, in units that don't depend on the window's size, from its lower left corner. Its
/// height follows the window's shape between two bounds; beyond them, bars are left beside or above it.
namespace Screen {
inline constexpr float width = 1080, lowest = 1920, highest = 2400;
inline constexpr float unitsPerWorld = 100;  // canvas units to a world unit, and to one of a picture's size
inline float height = lowest;                // the window sets it
inline Box Whole() { return {0, 0, width, height}; }
}  // namespace Screen

}  // namespace Engine
