#include "game/adventure/arena/InfoArenaRank.hpp"

#include <string>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

void InfoArenaRank::Load(std::shared_ptr<Model::RankData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (rank) {
    rank->text = std::to_string(data->rank);
    rank->GetNode().SetActive(data->rank > 3);
  }
  std::int32_t place = 0;
  for (const auto* medal : {&rankIcon1, &rankIcon2, &rankIcon3}) {
    ++place;
    if (*medal) (*medal)->SetActive(data->rank == place);
  }
  if (icon) UIFW::UIHelps::SetIcon(*icon, data->icon);
  if (nameText) nameText->text = data->name;
  if (campName)
    campName->text = data->camp ? data->camp->name : Global::SysHelper::GetLanguage()->language1510;
  if (level) level->text = std::to_string(data->level);
  if (combat) combat->text = std::to_string(data->combat);
}

}  // namespace View
