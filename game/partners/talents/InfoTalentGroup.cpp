#include "game/partners/talents/InfoTalentGroup.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/Player.hpp"

namespace View {

void InfoTalentGroup::Load(std::shared_ptr<Model::ICard> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  UIFW::UIHelps::SetIcon(*img_roleIcon, data->icon);
  isOwned = std::ranges::count(Model::Player().OwnedCards(), data->id, &Model::CardShopJob::cardId) > 0;
  cover->SetActive(!isOwned);
}

void InfoTalentGroup::ShowSelected(bool on) {
  HOTFIX(this, on);
  img_selected->SetActive(on);
}

void InfoTalentGroup::ShowRedDot(bool on) {
  HOTFIX(this, on);
  redDot->SetActive(on);
}

void InfoTalentGroup::OnClick() {
  HOTFIX(this);
  if (onTap) onTap();
}

}  // namespace View
