#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Control {

/// Money or experience that lies in a restaurant. A stand-in until its feature is built: it only has its
/// name.
class Gold : public UIFW::BaseUIForm {};

}  // namespace Control
