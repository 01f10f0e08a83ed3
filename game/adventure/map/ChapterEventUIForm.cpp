#include "game/adventure/map/ChapterEventUIForm.hpp"

#include <string>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/story/ChapterEventData.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IChapterEvent.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;

void ChapterEventUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<Network::S2C_CHOICE_CHAPTER_EVENT>({this, &ChapterEventUIForm::OnMsgChoiceChapterEvent});
}

void ChapterEventUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
}

void ChapterEventUIForm::UpdateUI() {
  HOTFIX(this);
  options.Clear();
  eventData = std::exchange(BlackBoard::Instance().eventData, nullptr);
  if (!eventData) return CloseUIForm();
  const auto& row = *eventData->staticData;
  titleText->text = row.name;
  ShowCard(*card, row.id, "ask");
  description->text = row.desc;
  for (std::int32_t i = 0; const auto& option : row.item) {
    auto& button = options.Add();
    button.Find("Text")->Get<Engine::Label>()->text = option;
    RigisterButton(button, [this, i](Engine::Node*) { OnClickOption(i); });
    ++i;
  }
  cancelBtn->GetNode().SetAsLastSibling();
}

void ChapterEventUIForm::ShowCard(Engine::Image& card, std::int32_t eventId, const std::string& moment) {
  HOTFIX(card, eventId, moment);
  card.picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_COMBAT, "event_" + std::to_string(eventId / 10) + "_" + moment,
      false, &LoadAssetReportErrors);
}

void ChapterEventUIForm::OnClickOption(std::int32_t index) {
  HOTFIX(this, index);
  if (!eventData) return;
  eventData->choiceIndex = index;
  SendChoiceChapterEvent();
}

void ChapterEventUIForm::SendChoiceChapterEvent() {
  HOTFIX(this);
  const Network::C2S_CHOICE_CHAPTER_EVENT choice{Model::Player().Pid, eventData->staticData->id,
                                                 eventData->eid, eventData->choiceIndex + 1};
  if (Network::Requests::SendOnce(choice)) askedEvents[eventData->eid] = eventData;
}

/// The reply means what was answered then, though another event may be in front by now.
void ChapterEventUIForm::OnMsgChoiceChapterEvent(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_CHOICE_CHAPTER_EVENT>(message)) return;
  const auto asked = Network::Requests::Answered<Network::C2S_CHOICE_CHAPTER_EVENT>();
  const auto* remembered = asked ? askedEvents.Find(asked->eid) : nullptr;
  const auto answered = remembered ? *remembered : eventData;
  if (!answered) return;
  if (asked) answered->choiceIndex = asked->index - 1;
  askedEvents.erase(answered->eid);
  BlackBoard::Instance().choiceEventData = answered;
  if (eventData == answered) {
    eventData = nullptr;
    CloseUIForm();
  }
  // Who walks on by himself may still have the card before it open, and it wouldn't be "opened" again.
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_RESULT_UIFORM))
    CloseUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_RESULT_UIFORM);
  OpenUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_RESULT_UIFORM);
  Network::Post(SysDefine::MSG_CHOICE_CHAPTER_EVENT, Engine::Any(answered));
}

}  // namespace View
