#pragma once
#include "engine/graphics/Image.hpp"

namespace UIFW {

/// The cover round the hole of a ReverseMask: drawn where the masks above it are not.
class ReverseMaskedImage final : public Engine::Image {
 public:
  ReverseMaskedImage();
};

}  // namespace UIFW
