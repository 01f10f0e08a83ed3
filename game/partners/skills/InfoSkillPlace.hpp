#pragma once
#include <memory>

#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ISkill;
}

namespace View {

/// A skill in the order of duels. A tap tells more of it.
class InfoSkillPlace : public UIFW::InfoBase<Model::ISkill> {
 public:
  void Load(std::shared_ptr<Model::ISkill> record) override;
  void ShowPlace(std::size_t place);
  /// The icon of the camp that the skill belongs to; its own where there is no such camp.
  void CampIconAssi();
  /// Whether it looks as if it could be dragged.
  void ShowGrip(bool on);

 private:
  void OnClick();

  Bound<Engine::Label> placeText, rateText, nameText;
  Bound<Engine::Image> campIcon;
  Bound<> grip;
  Bound<Engine::Button> row{this, &InfoSkillPlace::OnClick};
};

}  // namespace View
