#pragma once
#include "game/account/HeadData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Toggle;
}  // namespace Engine

namespace View {

/// A portrait that the player may choose, marked as in use, free or locked.
class InfoHead : public UIFW::InfoBase<Model::HeadData> {
 public:
  void Load(std::shared_ptr<Model::HeadData> record) override;

  Bound<Engine::Toggle> toggle{Optional};

 private:
  void UpdateUI();
  /// Says what the player must do for it.
  void OnClickLock();

  // The portrait in use is shown without marks.
  Bound<Engine::Image> icon{Optional};
  Bound<> inUseRoot{Optional}, lockRoot{Optional}, unlockRoot{Optional};
  Bound<Engine::Button> lockBtn{this, &InfoHead::OnClickLock, Optional};
};

}  // namespace View
