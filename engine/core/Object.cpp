#include "engine/core/Object.hpp"

namespace Engine {

Object::~Object() {
  life->alive = false;
  life->Drop();
}

void Object::EndLife() {
  life->alive = false;
  Forget();
}

}  // namespace Engine
