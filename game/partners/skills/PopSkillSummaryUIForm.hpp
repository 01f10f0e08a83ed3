#pragma once
#include <memory>
#include <string>

#include "engine/animation/Tween.hpp"

#include "game/partners/skills/InfoSkillSect.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Network {
struct S2C_LineupAttributes;
struct S2C_SkillSummary;
}  // namespace Network

namespace View {

/// How the skills of all partners spread over the camps, and what that brings in duels.
class PopSkillSummaryUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void OnMsgSkillSummary(const std::string& message);
  void OnMsgLineupAttributes(const std::string& message);
  void SkillAttributeAssi(const Network::S2C_LineupAttributes& lineup);
  void ShowActiveCamp();
  void SwithDisplaySectTips();
  void SkillEditor();

  std::shared_ptr<Network::S2C_SkillSummary> skillSummary;
  Engine::Tween tips;

  Bound<> skillSectModule, sectRoot, coverageBar, coverageFill, campGround, sectTips;
  Bound<Engine::Label> coverageName, coverageText, activeCaption, activeName, notActive, sectTipsText;
  Bound<Engine::Image> activeIcon;
  Bound<Engine::Button> btn_tips{this, &PopSkillSummaryUIForm::SwithDisplaySectTips};
  Bound<Engine::Button> editorBtn{this, &PopSkillSummaryUIForm::SkillEditor};
  UIFW::RowList<InfoSkillSect> lisItemBar{skillSectModule, sectRoot};
};

}  // namespace View
