#include "game/adventure/arena/InfoArenaEnemy.hpp"

#include <string>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

void InfoArenaEnemy::Load(std::shared_ptr<Model::ArenaEnemyData> record) {
  HOTFIX(this, record);
  battleCallBack = catCallBack = nullptr;
  InfoBase::Load(std::move(record));
  if (rank) rank->text = Engine::Format(Global::SysHelper::GetLanguage()->language1504, data->rank);
  if (icon) UIFW::UIHelps::SetIcon(*icon, data->icon);
  if (nameText) nameText->text = data->name;
  if (campNameText) campNameText->text = data->campName;
  if (combatText) combatText->text = std::to_string(data->combat);
  if (warriorText) warriorText->text = std::to_string(data->warrior);
  if (kingText) kingText->text = std::to_string(data->king);
  if (wisdomText) wisdomText->text = std::to_string(data->wisdom);
}

void InfoArenaEnemy::ShowBattleBtn(bool show) {
  HOTFIX(this, show);
  if (battleBtn) battleBtn->GetNode().SetActive(show);
}

void InfoArenaEnemy::OnClickBattle() {
  HOTFIX(this);
  if (battleCallBack) battleCallBack();
}

void InfoArenaEnemy::OnClickCat() {
  HOTFIX(this);
  if (catCallBack) catCallBack();
}

}  // namespace View
