#include "game/social/chat/InfoChatPage.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/core/During.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Layouts.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/Replies.hpp"

namespace View {

void InfoChatPage::Wake() {
  HOTFIX(this);
  scroll->onChanged.Add({this, &InfoChatPage::OnScorll});
  page->onChanged.Add({this, &InfoChatPage::OnClickPageExit});
}

/// The tab hangs elsewhere.
void InfoChatPage::Destroyed() {
  HOTFIX(this);
  if (page) page->GetNode().Destroy();
}

void InfoChatPage::Load(std::shared_ptr<Model::ChatPageData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  nameText->text = data->name;
}

void InfoChatPage::SetToggle(const Engine::Ref<Engine::ToggleGroup>& group,
                             const Engine::Delegate<void(bool)>& handler) {
  HOTFIX(this, group, handler);
  page->GetNode().SetParent(&group->GetNode());
  page->group = group;
  page->onChanged.Add(handler);
}

bool InfoChatPage::TurnPage(bool isOn) {
  HOTFIX_RETURN(bool, this, isOn);
  if (page->IsOn() == isOn) return false;
  const Engine::During turn(isTurned);
  page->SetOn(isOn);
  return true;
}

// Drawing.

void InfoChatPage::UpdateUI() {
  HOTFIX(this);
  redDot->SetActive(data->hasNewChat);
  if (infoChats.empty())
    ShowFirstLines();
  else
    ShowNewLines();
  silence->SetActive(infoChats.empty());
}

/// Whoever reads older lines goes on reading them.
void InfoChatPage::ShowNewLines() {
  HOTFIX(this);
  const auto& lines = data->chatDatas;
  const auto newest = std::ranges::find(lines, infoChats.front()->data);
  const auto count = static_cast<int>(newest - lines.begin());
  if (count == 0) return;
  const float before = HiddenHeight(), fromTop = (1 - scroll->Position().y) * before;
  constexpr float atNewest = 60;
  const bool isAtNewest = before - fromTop < atNewest;
  // A page that stays open for hours mustn't keep the lines of all of them.
  if (count > CHAT_NUM_MOST || (isAtNewest && infoChats.size() > 3 * CHAT_NUM_MOST)) {
    ClearRows();
    return ShowFirstLines();
  }
  for (int index = count - 1; index >= 0; --index)
    infoChats.insert(infoChats.begin(), CreateChat(index, true));
  if (isAtNewest) return;
  Engine::Layouts::Rebuild(*root);
  scroll->SetVertical(1 - fromTop / HiddenHeight());
}

void InfoChatPage::ShowFirstLines() {
  HOTFIX(this);
  const auto& lines = data->chatDatas;
  const auto most = std::min(static_cast<int>(lines.size()), CHAT_NUM_MOST);
  for (int index = 0; index < most; ++index) {
    if (index > CHAT_NUM_INVTERVAL && !lines[index]->isNew) break;
    infoChats.push_back(CreateChat(index, false));
  }
  ScrollToNewest();
}

float InfoChatPage::HiddenHeight() const {
  HOTFIX_RETURN(float, this);
  return std::max(root->GetRect()->Height() - scroll->GetNode().GetRect()->Height(), 0.0f);
}

Engine::Ref<InfoChat> InfoChatPage::CreateChat(int index, bool isLast) {
  HOTFIX_RETURN(Engine::Ref<InfoChat>, this, index, isLast);
  const auto& lines = data->chatDatas;
  const auto& line = lines[index];
  line->isNew = false;
  const bool isOldest = index + 1 >= static_cast<int>(lines.size());
  const bool hasTime = isOldest || std::int64_t{line->time} - lines[index + 1]->time > CHAT_SHOW_TIME_MIN;
  if (hasTime && isLast) CreateTime(line->time, true);
  const bool isOwn = line->pid == Model::Player().Pid;
  auto& rows = isOwn ? (line->isEmoji ? rightEmojis : rightChats) : (line->isEmoji ? leftEmojis : leftChats);
  auto& row = rows.Add();
  row.Load(line);
  if (!isLast) row.GetNode().SetAsFirstSibling();
  if (hasTime && !isLast) CreateTime(line->time, false);
  return row;
}

void InfoChatPage::CreateTime(std::int32_t time, bool isLast) {
  HOTFIX(this, time, isLast);
  auto& row = times.Add();
  if (!isLast) row.SetAsFirstSibling();
  const auto at = UIFW::UIHelps::ConvertTimeStampToDateTime(time);
  UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, "Time")->text =
      Engine::Format("{0}/{1}/{2} {3}:{4:D2}", at.year, at.month, at.day, at.hour, at.minute);
}

void InfoChatPage::ScrollToNewest() {
  HOTFIX(this);
  scroll->SetVertical(0);
}

void InfoChatPage::OnScorll(Engine::Vec2 position) {
  HOTFIX(this, position);
  constexpr float nearTop = 0.9f;
  if (!data) return;
  ShowOnlyNear();
  if (position.y < nearTop) return;
  const auto drawn = infoChats.size();
  const auto wanted = std::min(data->chatDatas.size(), drawn + CHAT_NUM_INVTERVAL);
  for (auto index = drawn; index < wanted; ++index)
    infoChats.push_back(CreateChat(static_cast<int>(index), false));
}

void InfoChatPage::ShowOnlyNear() {
  HOTFIX(this);
  const float view = scroll->GetNode().GetRect()->Height();
  const float top = (1 - scroll->Position().y) * HiddenHeight();
  for (const auto& row : infoChats) {
    const float at = -row->GetNode().GetRect()->AnchoredPosition().y;
    row->SetNear(at > top - view && at < top + 2 * view);
  }
}

void InfoChatPage::ClearAllMessage() {
  HOTFIX(this);
  ClearRows();
  data->chatDatas.clear();
  UpdateUI();
}

void InfoChatPage::ClearRows() {
  HOTFIX(this);
  for (auto* rows : {&leftChats, &leftEmojis, &rightChats, &rightEmojis}) rows->Clear();
  times.Clear();
  infoChats.clear();
}

/// Two quick taps on its tab close a page, if it is one that can be closed.
void InfoChatPage::OnClickPageExit(bool isOn) {
  HOTFIX(this, isOn);
  if (!isOn || isTurned) return;
  const double now = Engine::Clock::Shared().Real();
  const double before = std::exchange(lastClickExitTime, now);
  if (before >= 0 && now - before < EXIT_INVTERVAL_TIME)
    Network::Post(Global::SysDefine::MSG_REMOVE_CHAT_PAGE, Engine::Ref<InfoChatPage>(this));
}

}  // namespace View
