#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/adventure/arena/ArenaEnemyData.hpp"
#include "game/partners/skills/InfoSkill.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Slider;
}  // namespace Engine

namespace View {

/// What an opponent will serve: its skills in the order in which it tries them. The board's `arenaEnemyData`
/// says whose.
class ArenaUserSkillUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void GetSkillSort();
  void OnMsgUserSkillSortRequest(const std::string& message);
  void UpdateUI(const std::vector<std::int32_t>& skillIds);
  void Close();

  std::shared_ptr<Model::ArenaEnemyData> arenaEnemyData;
  Bound<Engine::Label> userNameText, allSkillRateText;
  Bound<Engine::Slider> allSkillSlider;
  Bound<> arenaUserSkillModule, skillRoot;
  UIFW::RowList<InfoSkill> infoSkills{arenaUserSkillModule, skillRoot};
  Bound<Engine::Button> blackMask{this, &ArenaUserSkillUIForm::Close};
  Bound<Engine::Button> confirmBtn{this, &ArenaUserSkillUIForm::Close};
};

}  // namespace View
