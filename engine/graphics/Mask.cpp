/*
 * Lets a touch through a mask or a clip where the node's rectangle covers it, or anywhere if the
 * node has none.
 */
#include "engine/graphics/Mask.hpp"

#include "engine/graphics/Clip.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {
namespace {
bool Covers(const Node& node, Vec3 place) { return !node.GetRect() || node.GetRect()->Covers(place); }
}  // namespace

bool Mask::LetsTouch(Vec3 place) const { return Covers(GetNode(), place); }
bool Clip::LetsTouch(Vec3 place) const { return Covers(GetNode(), place); }

}  // namespace Engine
