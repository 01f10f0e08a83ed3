#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/model/IdMap.hpp"
#include "game/partners/skills/InfoSkillPlace.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Network {
struct S2C_UserSkillSort;
}

namespace View {

/// The order in which the skills of all partners are tried in duels. The player drags them about, or takes
/// the order that suits their camps.
class PopSkillEditorUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void OnMsgUserSkillSort(const std::string& message);
  void OnMsgSkillEdit(const std::string& message);
  void GenerateSkillModule(const std::vector<std::int32_t>& skills);
  /// How likely it is that any of the skills comes.
  void SkillCover();

  void EditorOrStorage();
  void SkillSortChanged(const std::string& hook);
  void RecommentSort();
  std::vector<std::int32_t> RecommendedOrder() const;
  void SendMsgSkillEdit();
  void TipsDisplay();

  /// What the buttons say, and whether rows can be dragged.
  void ShowState();
  void ResetState();
  std::vector<Engine::Ref<InfoSkillPlace>> RowsInOrder() const;

  std::shared_ptr<Network::S2C_UserSkillSort> userSkillSort;
  Model::IdMap<std::int32_t> skillSummaryMap;  // the share of each type of skills, in percent
  bool isEditChange = false, isRecommendChange = false;
  Engine::Tween tips;

  Bound<> skillModule, skillRoot, coverageBar, coverageFill, tipsPanel, morePartners;
  Bound<Engine::Label> coverageText, tipsText, editorText, recommendText;
  Bound<Engine::Image> editorMark;
  Bound<Engine::Button> btn_tips{this, &PopSkillEditorUIForm::TipsDisplay};
  Bound<Engine::Button> recommendBtn{this, &PopSkillEditorUIForm::RecommentSort};
  Bound<Engine::Button> editorBtn{this, &PopSkillEditorUIForm::EditorOrStorage};
  UIFW::RowList<InfoSkillPlace> lisSkillModule{skillModule, skillRoot};
};

}  // namespace View
