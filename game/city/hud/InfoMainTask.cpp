#include "game/city/hud/InfoMainTask.hpp"

namespace View {

void InfoMainTask::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  receiveCallback = nullptr;
  gotoCallback = nullptr;
}

}  // namespace View
