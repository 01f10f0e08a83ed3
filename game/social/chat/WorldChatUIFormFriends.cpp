// What friends say to each other. The device keeps it; the server only what its receiver hasn't read.
#include <algorithm>
#include <utility>

#include "engine/platform/Preferences.hpp"
#include "engine/script/Json.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/ReplaceDirtyWords.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/chat/ChatText.hpp"
#include "game/social/chat/WorldChatUIForm.hpp"

namespace View {

using Control::ChatText;
using Model::Player;
using Network::Requests;

namespace {

/// Lines that the device keeps. What can't be read any more counts as never said.
template <class Line>
std::vector<Line> ReadLines(const std::string& key) {
  const auto text = Engine::Preferences::GetString(key);
  if (text.empty()) return {};
  try {
    return Engine::FromJson<std::vector<Line>>(text);
  } catch (const Engine::JsonError& error) {
    Global::Debugger::LogWarning(key + " can't be read: " + error.what());
    return {};
  }
}

// Others play on this device, too, and may have the same friends.

std::string HistoryKey(std::int32_t subject) {
  return WorldChatUIForm::FRIEND_CHAT_KEY + std::to_string(Player().Pid) + "_" + std::to_string(subject);
}

std::string UnconfirmedKey() { return "UnconfirmedChat_" + std::to_string(Player().Pid); }

}  // namespace

std::shared_ptr<Model::ChatPageData> WorldChatUIForm::CreateFriendChatPageData(std::int32_t subject,
                                                                               const std::string& pageName) {
  HOTFIX_RETURN(std::shared_ptr<ChatPageData>, this, subject, pageName);
  auto page = std::make_shared<ChatPageData>(ChatPageData{subject, pageName});
  for (const auto& line : ReadFriendChatData(subject)) {
    const bool isOwn = line.pid == Player().Pid;
    const auto known = isOwn ? CreateUserChatData(line.msg, line.isEmoji, line.time)
                             : CreateFriendChatData(subject, line.msg, line.isEmoji, line.time);
    if (known) page->chatDatas.push_back(known);
  }
  return page;
}

std::vector<Model::ChatRecord> WorldChatUIForm::ReadFriendChatData(std::int32_t subject) {
  HOTFIX_RETURN(std::vector<Model::ChatRecord>, subject);
  return ReadLines<Model::ChatRecord>(HistoryKey(subject));
}

void WorldChatUIForm::RecordFriendChatData(const ChatPageData& page) {
  HOTFIX(page);
  std::vector<Model::ChatRecord> lines;
  for (const auto& line : page.chatDatas) lines.push_back({line->pid, line->msg, line->isEmoji, line->time});
  Engine::Preferences::SetString(HistoryKey(page.subject), Engine::ToJson(lines));
}

/// Opens it if need be; none for somebody who is no friend.
std::shared_ptr<Model::ChatPageData> WorldChatUIForm::FriendPage(std::int32_t pid) {
  HOTFIX_RETURN(std::shared_ptr<ChatPageData>, this, pid);
  if (pid <= 0) return nullptr;
  if (const auto* page = chatPageDataMap.Find(pid)) return *page;
  const auto* user = Player().friendMap.Find(pid);
  if (!user) return nullptr;
  return chatPageDataMap[pid] = CreateFriendChatPageData(pid, (*user)->name);
}

void WorldChatUIForm::AddNewFriendChatData(std::int32_t pid, const std::string& msg, bool isEmoji,
                                           std::int32_t time, bool isSelf) {
  HOTFIX(this, pid, msg, isEmoji, time, isSelf);
  const auto page = FriendPage(pid);
  const auto line =
      isSelf ? CreateUserChatData(msg, isEmoji, time) : CreateFriendChatData(pid, msg, isEmoji, time);
  if (!page || !line) return;
  line->isNew = true;
  page->chatDatas.insert(page->chatDatas.begin(), line);
  if (pid != currentChatPage) page->hasNewChat = Player().hasNewChat = true;
}

std::shared_ptr<Model::ChatData> WorldChatUIForm::CreateFriendChatData(std::int32_t friendPid,
                                                                       const std::string& msg, bool isEmoji,
                                                                       std::int32_t time) {
  HOTFIX_RETURN(std::shared_ptr<ChatData>, friendPid, msg, isEmoji, time);
  const auto* user = Player().friendMap.Find(friendPid);
  if (!user) {
    Global::Debugger::Log("无此好友信息");
    return nullptr;
  }
  if (msg.empty() || (isEmoji && !ChatText::BigEmoji(msg))) return nullptr;
  return std::make_shared<ChatData>(
      ChatData{*user, friendPid, false, ChatText::Received(msg), isEmoji, time});
}

std::shared_ptr<Model::ChatData> WorldChatUIForm::CreateUserChatData(const std::string& msg, bool isEmoji,
                                                                     std::int32_t time) {
  HOTFIX_RETURN(std::shared_ptr<ChatData>, msg, isEmoji, time);
  const auto& me = Player();
  const auto user = std::make_shared<Model::UserData>(
      Model::UserData{.pid = me.Pid,
                      .name = me.PlayerName,
                      .portrait = me.HeadImgID,
                      .monthCardMap = Control::PrivilegeHelper::ParseMonthCard(me.MonthCardMapStr)});
  return std::make_shared<ChatData>(ChatData{user, me.Pid, false, msg, isEmoji, time});
}

// Sending.

void WorldChatUIForm::SendFriendChat(std::int32_t targetPid, std::string content, bool isEmoji) {
  HOTFIX(this, targetPid, content, isEmoji);
  if (!isEmoji) content = Global::ReplaceDirtyWords::WordsFilter(content);
  auto unconfirmed = ReadUnconfirmed();
  unconfirmed.push_back({Player().Pid, targetPid, content, isEmoji ? 1 : 2});
  KeepUnconfirmed(unconfirmed);
  Requests::Send(unconfirmed.back());
  AddNewFriendChatData(targetPid, content, isEmoji, Player().Timestamp(), true);
  if (const auto page = FriendPage(targetPid)) RecordFriendChatData(*page);
  UpdateUI();
  if (const auto* view = chatPageMap.Find(targetPid)) (*view)->ScrollToNewest();
}

/// The pages show them as said, so they outlast the program.
std::vector<Network::C2S_SendFriendChat> WorldChatUIForm::ReadUnconfirmed() {
  HOTFIX_RETURN(std::vector<Network::C2S_SendFriendChat>);
  return ReadLines<Network::C2S_SendFriendChat>(UnconfirmedKey());
}

void WorldChatUIForm::KeepUnconfirmed(const std::vector<Network::C2S_SendFriendChat>& lines) {
  HOTFIX(lines);
  Engine::Preferences::SetString(UnconfirmedKey(), Engine::ToJson(lines));
}

/// The server knows which of them it heard before the link was lost.
void WorldChatUIForm::SendUnconfirmed() {
  HOTFIX();
  if (Requests::IsUnderWay<Network::C2S_SendFriendChat>()) return;
  for (const auto& line : ReadUnconfirmed()) Requests::Send(line);
}

void WorldChatUIForm::OnMsgSendFriendChat(const std::string& message) {
  HOTFIX(message);
  auto unconfirmed = ReadUnconfirmed();
  if (!unconfirmed.empty()) {
    unconfirmed.erase(unconfirmed.begin());
    KeepUnconfirmed(unconfirmed);
  }
  const auto reply = Network::Read<Network::S2C_SendFriendChat>(message);
  if (!Network::Succeeded(reply))
    Global::SysHelper::Tips(Global::SysHelper::GetLanguage(reply ? reply->langId : 0));
}

// Reading.

void WorldChatUIForm::SendReadFriendChat(const InfoChatPage& view) {
  HOTFIX(this, view);
  RecordFriendChatData(*view.data);
  Requests::Tell(Network::C2S_ReadFriendChat{Player().Pid, view.data->subject});
}

void WorldChatUIForm::OnMsgReadFriendChat(const std::string& message) {
  HOTFIX(this, message);
  Network::ReadOrTip<Network::S2C_ReadFriendChat>(message);
}

void WorldChatUIForm::OnMsgReceiveFriendChat(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto* push = kv ? kv->Values.Find<Network::S2C_ReceiveFriendChat>() : nullptr;
  if (!push || !push->multipleChat || !CheckFinishCacheMsg()) return;
  const auto& line = *push->multipleChat;
  AddNewFriendChatData(line.pid, line.msg, line.isEmoji == 1, line.time, false);
  if (!IsShown()) return;
  UpdateUI();
  const auto* view = chatPageMap.Find(line.pid);
  if (view && line.pid == currentChatPage) SendReadFriendChat(**view);
  UpdateHasNewChat();  // who announced the line didn't know that it is read already
}

void WorldChatUIForm::OnMsgRemoveChatPage(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto* view = kv ? kv->Values.Find<Engine::Ref<InfoChatPage>>() : nullptr;
  if (!view || !*view) return;
  const auto subject = (*view)->data->subject;
  if (subject <= WORLD_CHAT_INDEX) return;
  SelectPage(WORLD_CHAT_INDEX);
  chatPageMap.erase(subject);
  chatPageDataMap.erase(subject);
  (*view)->GetNode().Destroy();
}

}  // namespace View
