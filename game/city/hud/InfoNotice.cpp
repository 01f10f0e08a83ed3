#include "game/city/hud/InfoNotice.hpp"

#include <utility>

#include "engine/text/Label.hpp"

#include "game/commerce/items/InfoItem.hpp"
#include "game/model/rows/INotice.hpp"

namespace View {

void InfoNotice::Load(std::shared_ptr<Model::NoticeData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& row = *data->staticData;
  if (infoItem && data->itemData) infoItem->Load(data->itemData);
  if (titleText) titleText->text = row.title;
  if (contentText) contentText->text = row.content;
  if (descriptionText) descriptionText->text = row.desc;
}

}  // namespace View
