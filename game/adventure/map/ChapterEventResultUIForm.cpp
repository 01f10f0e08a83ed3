#include "game/adventure/map/ChapterEventResultUIForm.hpp"

#include <memory>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/map/ChapterEventUIForm.hpp"
#include "game/adventure/story/ChapterEventData.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChapterEvent.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Replies.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;

void ChapterEventResultUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void ChapterEventResultUIForm::Opened() {
  HOTFIX(this);
  Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_GET_ITEM);
  const auto event = Global::BlackBoard::Instance().choiceEventData;
  if (!event) return CloseUIForm();
  const auto& row = *event->staticData;
  const auto choice = static_cast<std::size_t>(event->choiceIndex);
  titleText->text = row.name;
  ChapterEventUIForm::ShowCard(*card, row.id, "well");
  description->text = choice < row.result.size() ? row.result[choice] : "";
  const bool isPaid = choice < row.reward.size() && row.reward[choice].size() >= 2;
  rewardInfo->GetNode().SetActive(isPaid);
  if (!isPaid) return;
  const std::int32_t id = row.reward[choice][0], count = row.reward[choice][1];
  const auto item = Model::Row<Model::IItem>(id);
  rewardInfo->Load(std::make_shared<Model::ItemData>(item, count));
  rewardInfo->sourceCallback = [this, id] { UIFW::UIHelps::GotoGetStuffPathUIForm(this, id); };
  SysHelper::GainItemTip(item, count);
  SysHelper::SetAppointPropNum({row.reward[choice]});
}

}  // namespace View
