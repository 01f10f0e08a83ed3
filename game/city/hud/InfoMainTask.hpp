#pragma once
#include "engine/core/Delegate.hpp"

#include "game/model/MainTaskData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// The strip that shows the main task. A stand-in until its feature is built: it keeps what it is given.
class InfoMainTask : public UIFW::InfoBase<Model::MainTaskData> {
 public:
  void ResetInfo();

  Engine::Delegate<void()> receiveCallback, gotoCallback;
};

}  // namespace View
