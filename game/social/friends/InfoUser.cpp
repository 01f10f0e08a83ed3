#include "game/social/friends/InfoUser.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IRole_grow.hpp"

namespace View {

using Global::SysDefine;

void InfoUser::Load(std::shared_ptr<Model::UserData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto texts = Global::SysHelper::GetLanguage();
  if (icon) ShowPortrait();
  if (nameText) nameText->text = data->name;
  const bool hasYear = HasCard(SysDefine::yearCardData);
  const bool hasMonth = !hasYear && HasCard(SysDefine::monthCardData);
  for (const auto& badge : {monthCardTitle, monthCardFrame})
    if (badge) badge->SetActive(hasMonth);
  for (const auto& badge : {yearCardTitle, yearCardFrame})
    if (badge) badge->SetActive(hasYear);
  if (descriptionText && data->roleGrow)
    descriptionText->text = Engine::Format(texts->language4006, data->shopCount, data->roleGrow->level);
  if (scoreText) scoreText->text = Engine::Format(texts->language4007, data->score);
}

/// Others may come from a later version, whose faces this one doesn't have: it shows the layout's.
void InfoUser::ShowPortrait() {
  HOTFIX(this);
  if (!anybody) anybody = icon->picture;
  UIFW::UIHelps::SetIcon(*icon, data->portrait);
  if (!icon->picture || icon->picture->name != data->portrait) icon->picture = anybody;
}

bool InfoUser::HasCard(const std::shared_ptr<Model::IMonthCard>& card) const {
  HOTFIX_RETURN(bool, this, card);
  const auto* end = card ? data->monthCardMap.Find(card->id) : nullptr;
  return end && Model::Player().Timestamp() < *end;
}

}  // namespace View
