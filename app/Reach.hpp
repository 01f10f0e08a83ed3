#pragma once
#include <optional>

#include "engine/core/Geometry.hpp"

namespace Engine {
class Node;
}

/// Where a finger meets what stands on the screen.
namespace Reach {

/// The middle of a node, on the Screen.
Engine::Vec2 PlaceOf(const Engine::Node& node);
/// Throws, with the reason, when a finger there doesn't reach the node: it is out of sight, or something of
/// the interface or somebody in the world covers it. `ground`: whoever stands there is welcome.
void Check(const Engine::Node& node, Engine::Vec2 at, bool ground);

/// A finger's way that brings a node nearer to the middle of what shows it: of its list, or, on the map, of
/// the screen. Nothing when it stands well in there.
struct Way {
  Engine::Vec2 from, by;
};
std::optional<Way> WayToShow(const Engine::Node& node);

}  // namespace Reach
