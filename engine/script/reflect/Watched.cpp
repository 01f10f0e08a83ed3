/*
 * Defines the Forget for boxes, which leaves the box untouched.
 */
#include "engine/script/reflect/Watched.hpp"

namespace reflect {
void Watched::Forget(Box*) {}
}  // namespace reflect
