#pragma once
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/adventure/dungeon/DungeonBuffData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
class Toggle;
class ToggleGroup;
}  // namespace Engine

namespace View {

/// One of the helps that a run through the cellar offers.
class InfoDungeonBuff : public UIFW::InfoBase<Model::DungeonBuffData> {
 public:
  void Load(std::shared_ptr<Model::DungeonBuffData> record) override;
  /// For a row that is about to be used for another one.
  void RestInfo();
  void SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group);
  void OnSelect(bool isShow);

  Engine::Delegate<void()> selectCallBack, selectOffCallBack;
  Bound<Engine::Toggle> selectToggle{Optional};

 protected:
  void Wake() override;

 private:
  Bound<Engine::Image> icon{Optional};
  Bound<Engine::Label> nameText{"Name?"}, description{Optional};
  Bound<> selectRoot{Optional};
};

}  // namespace View
