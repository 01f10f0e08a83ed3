#include "game/adventure/arena/ArenaUserSkillUIForm.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"

namespace View {

void ArenaUserSkillUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void ArenaUserSkillUIForm::Opened() {
  HOTFIX(this);
  whileShown.HearAnswer<Network::C2S_UserSkillSort>({this, &ArenaUserSkillUIForm::OnMsgUserSkillSortRequest},
                                                    this);
  GetSkillSort();
}

void ArenaUserSkillUIForm::GetSkillSort() {
  HOTFIX(this);
  arenaEnemyData = std::exchange(Global::BlackBoard::Instance().arenaEnemyData, nullptr);
  if (!arenaEnemyData) return CloseUIForm();
  UpdateUI({});
  if (arenaEnemyData->enemyType == Model::EnemyType::Player)
    return Network::Requests::Send(Network::C2S_UserSkillSort{arenaEnemyData->enemyId}, this);
  if (const auto monster = Model::Row<Model::IMonster>(arenaEnemyData->enemyId))
    UpdateUI(monster->skill_group);
}

void ArenaUserSkillUIForm::OnMsgUserSkillSortRequest(const std::string& message) {
  HOTFIX(this, message);
  if (const auto reply = Network::ReadOrTip<Network::S2C_UserSkillSort>(message)) UpdateUI(reply->SkillsSort);
}

void ArenaUserSkillUIForm::UpdateUI(const std::vector<std::int32_t>& skillIds) {
  HOTFIX(this, skillIds);
  userNameText->text = arenaEnemyData->name;
  infoSkills.Clear();
  std::int32_t rates = 0;
  for (const auto id : skillIds) {
    const auto skill = Model::Row<Model::ISkill>(id);
    if (!skill) continue;
    rates += skill->trigger_rate;
    const auto order = static_cast<std::int32_t>(infoSkills.rows.size()) + 1;
    infoSkills.Add().Load(std::make_shared<Model::SkillData>(skill, order));
  }
  allSkillRateText->text = std::to_string(rates) + "%";
  allSkillSlider->SetValue(static_cast<float>(rates) / 100);
}

void ArenaUserSkillUIForm::Close() {
  HOTFIX(this);
  CloseUIForm();
}

}  // namespace View
