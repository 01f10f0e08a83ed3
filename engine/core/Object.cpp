/*
 * Ends an object's life when it is destroyed.
 */
#include "engine/core/Object.hpp"

namespace Engine {

Object::~Object() {
  // Must precede Drop, which deletes the Life if no handle is left.
  life->alive = false;
  life->Drop();
}

}  // namespace Engine
