#include "game/ui/ReverseMaskedImage.hpp"

#include "engine/script/reflect/Hotfix.hpp"

namespace UIFW {

ReverseMaskedImage::ReverseMaskedImage() {
  HOTFIX(this);
  outsideMasks = true;
}

}  // namespace UIFW
