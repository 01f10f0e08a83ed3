#pragma once
#include "engine/core/Delegate.hpp"

#include "game/partners/cards/CardData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
class Toggle;
class ToggleGroup;
}  // namespace Engine

namespace View {

/// A partner in a list to choose from. Layouts leave out what they don't show.
class InfoCard : public UIFW::InfoBase<Model::CardData> {
 public:
  void Load(std::shared_ptr<Model::CardData> record) override;
  void SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group);
  void ShowSelected(bool on);
  /// For a cell that is about to be used for somebody else.
  void RestInfo();

  Engine::Delegate<void()> selectCallBack, selectOffCallBack;
  Bound<Engine::Toggle> selectToggle{Optional};

 protected:
  void Wake() override;

 private:
  void OnSelect(bool isOn);
  void ShowWork();

  Bound<Engine::Image> icon{Optional}, icon2{Optional}, halfImg{Optional}, cardFrame{Optional},
      cardIconFrame{Optional}, stateFrame{Optional};
  Bound<Engine::Label> cardName{Optional}, combatText{Optional}, warriorText{Optional}, kingText{Optional},
      wisdomText{Optional}, skillDescription{Optional}, stateText{Optional};
  Bound<> selectRoot{Optional};
};

}  // namespace View
