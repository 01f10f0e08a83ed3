#pragma once
#include "game/model/HeadData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Toggle;
}  // namespace Engine

namespace View {

/// A portrait that the player may choose, marked as in use, free or locked.
class InfoHead : public UIFW::InfoBase<Model::HeadData> {
 public:
  void Load(std::shared_ptr<Model::HeadData> record) override;

  Engine::Ref<Engine::Toggle> toggle;

 protected:
  void Wake() override;

 private:
  void UpdateUI();
  /// Says what the player must do for it.
  void OnClickLock();

  Engine::Ref<Engine::Image> icon;
  Engine::Ref<Engine::Node> inUseRoot, lockRoot, unlockRoot;
};

}  // namespace View
