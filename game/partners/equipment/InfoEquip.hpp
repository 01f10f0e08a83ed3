#pragma once
#include <memory>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"

#include "game/partners/equipment/EquipData.hpp"
#include "game/ui/InfoBase.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A piece of equipment, in a list or alone. Layouts leave out what they don't show.
class InfoEquip : public UIFW::InfoBase<Model::EquipData> {
 public:
  void Load(std::shared_ptr<Model::EquipData> record) override;
  /// For a cell that is about to be used for another piece.
  void ResetInfo();
  void OnSelect(bool on);
  void ShowClickBtn(bool on);

  Engine::Delegate<void()> clickCallBack;
  /// Called when the cell is held.
  Engine::Delegate<void()> holdCallBack;
  /// Called when a finger chose the cell, or left it out again.
  Engine::Delegate<void(bool)> selectCallBack;
  Bound<> selectRoot{Optional};

 protected:
  void Wake() override;

 private:
  static constexpr float touchTime = 0.6f;
  void OnClick();
  void OnPointerDown();
  void OnPointerUp();
  void OnPointerExit();
  void ToggleSelection();
  std::string AttributeText() const;
  std::string RefiningText() const;

  Bound<Engine::Image> icon{Optional}, frame{Optional}, frameRound{Optional};
  Bound<Engine::Label> nameText{Optional}, enhanceText{Optional}, scoreText{Optional},
      attributeText{Optional}, refiningText{Optional};
  Bound<> inEquipment{Optional}, starObject{Optional}, starRoot{Optional};
  Bound<Engine::Button> clickBtn{this, &InfoEquip::OnClick, Optional};
  UIFW::RowList<> stars{starObject, starRoot};
  Engine::Tween holding;
  bool isPressed = false;
};

}  // namespace View
