#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
struct ISkill;
}  // namespace Model

namespace View {

/// A skill, whose it is, and the way to where it can be learned better.
class PopSkillUpgradeJumpUIForm : public UIFW::BaseUIForm {
 public:
  /// Whoever opens it says right after which skill it is about.
  void AssiPage(const std::shared_ptr<Model::ISkill>& skill);
  /// Opens it for a skill.
  static void ShowSkill(const std::shared_ptr<Model::ISkill>& skill);

 protected:
  void Wake() override;

 private:
  void OnClickJump();

  std::shared_ptr<Model::ICard> card;

  Bound<Engine::Label> skillName, cardName, description;
  Bound<Engine::Image> skillIcon;
  Bound<Engine::Button> jumpBtn{this, &PopSkillUpgradeJumpUIForm::OnClickJump};
};

}  // namespace View
