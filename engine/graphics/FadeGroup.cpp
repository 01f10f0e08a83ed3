/*
 * Multiplies the alphas of enabled groups from the parent upwards; the node's own group isn't
 * counted.
 */
#include "engine/graphics/FadeGroup.hpp"

#include "engine/scene/Node.hpp"

namespace Engine {

float FadeGroup::Above(const Node& node) {
  float alpha = 1;
  for (const Node* n = node.Parent(); n; n = n->Parent())
    if (auto fade = n->Get<FadeGroup>(); fade && fade->IsEnabled()) alpha *= fade->alpha;
  return alpha;
}

}  // namespace Engine
