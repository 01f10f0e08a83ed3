#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Delegate.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A partner who can be chosen for a post: what it is worth there, and what it does now.
class InfoStaffCard : public UIFW::InfoBase<Model::ICard> {
 public:
  void Load(std::shared_ptr<Model::ICard> record) override;
  /// What the partner does now; none when idle.
  void SetUpSportState(std::optional<std::int32_t> workState);
  void ShowSelected(bool on);
  void SetEffect(const std::string& text);

  Engine::Delegate<void(InfoStaffCard&)> onSelect;
  bool isSelected = false;

 private:
  void OnClick();

  Bound<Engine::Button> btn_RoleModule{this, &InfoStaffCard::OnClick, "Btn_RoleModule"};
  Bound<Engine::Image> img_RoleBust{"Img_RoleBust"}, img_RoleQualityColour{"Img_RoleQualityColour"},
      roleState_bg{"RoleState_bg"};
  Bound<Engine::Label> tex_effectInfo{"Tex_effectInfo"}, tex_RoleName{"Tex_RoleName"},
      tex_RoleStateInfo{"Tex_RoleStateInfo"};
  Bound<> img_Selected{"Img_Selected"};
};

}  // namespace View
