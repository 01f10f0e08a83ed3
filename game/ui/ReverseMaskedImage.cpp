#include "game/ui/ReverseMaskedImage.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace UIFW {

ReverseMaskedImage::ReverseMaskedImage() {
  HOTFIX(this);
  outsideMasks = true;
}

}  // namespace UIFW
