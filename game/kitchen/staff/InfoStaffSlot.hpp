#pragma once
#include <cstdint>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
}  // namespace Engine

namespace View {

/// A place at a post: with the partner who works there, free, or for a larger restaurant.
class InfoStaffSlot : public UIFW::InfoBase<Model::ICard> {
 public:
  /// No record: nobody works there.
  void Load(std::shared_ptr<Model::ICard> record) override;
  void ShowState(bool isUnlocked, bool canBeFilled);

  Engine::Delegate<void(InfoStaffSlot&)> onSelect;
  std::int32_t post = 0;
  bool isUnlocked = true;

 private:
  void OnClick();
  void OnClickUpgrade();

  Bound<Engine::Button> clickBtn{this, &InfoStaffSlot::OnClick};
  Bound<Engine::Button> upgradeCardBtn{this, &InfoStaffSlot::OnClickUpgrade};
  Bound<Engine::Image> img_base_color{"Img_base_color"}, img_role_icon{"Img_role_icon"};
  Bound<> img_not_unlock{"Img_not_unlock"}, img_unlock_null{"Img_unlock_null"}, redDot;
};

}  // namespace View
