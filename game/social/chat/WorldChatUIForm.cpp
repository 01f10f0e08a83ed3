#include "game/social/chat/WorldChatUIForm.hpp"

#include <algorithm>
#include <ranges>
#include <set>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/chat/ChatText.hpp"

namespace View {

using Control::ChatText;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Net_Define;
using Network::Net_Helps;
using Network::Requests;

namespace {

constexpr std::int32_t lists[] = {Net_Define::ID_S2C_WORLD_CHAT, Net_Define::ID_S2C_GuildChat,
                                  Net_Define::ID_S2C_FRIEND_CHAT_LIST};

/// What a list has told so far. Somebody may say the same twice within a second: each line that is known
/// stands for one of the list.
class Told {
 public:
  bool IsKnown(const Model::ChatPageData& page, const Model::ChatData& line) {
    return std::ranges::any_of(page.chatDatas, [&](const auto& one) {
      return one->time == line.time && one->pid == line.pid && one->msg == line.msg &&
             lines.insert(one.get()).second;
    });
  }
  void Add(const Model::ChatData& line) { lines.insert(&line); }

 private:
  std::set<const Model::ChatData*> lines;
};

/// Street and guild have a record each, with the same fields.
template <class Line>
std::shared_ptr<Model::ChatData> ReadLine(const Line& line) {
  const bool isEmoji = line.IsEmoji == 1;
  if (line.Msg.empty() || (isEmoji && !ChatText::BigEmoji(line.Msg))) return nullptr;
  const auto writer = std::make_shared<Model::UserData>(
      Model::UserData{.pid = line.Pid,
                      .name = ChatText::Received(line.Name),
                      .portrait = line.Portrait,
                      .monthCardMap = Control::PrivilegeHelper::ParseMonthCard(line.monthCardMap)});
  return std::make_shared<Model::ChatData>(
      Model::ChatData{writer, line.Pid, false, ChatText::Received(line.Msg), isEmoji, line.Time});
}

}  // namespace

void WorldChatUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  world_chat_unlock = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_WORLD_CHAT_UNLOCK);
  world_chat_limit = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_WORLD_CHAT_LIMIT);
  world_chat_interval = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_WORLD_CHAT_INTERVAL);
  InitEmojiUI();
  chatInput->onSubmit.Add({this, &WorldChatUIForm::OnClickSend});
  whileAlive.Hear<Network::S2C_WorldChatOne>({this, &WorldChatUIForm::OnMsgWorldChatOne});
  whileAlive.Hear<Network::S2C_GuildChatOne>({this, &WorldChatUIForm::OnMsgGuildChatOne});
  whileAlive.Hear<Network::S2C_GuildChat>({this, &WorldChatUIForm::OnMsgGuildChat});
  whileAlive.Hear(SysDefine::MSG_NEW_FRIEND_CHAT, {this, &WorldChatUIForm::OnMsgReceiveFriendChat});
  whileAlive.Hear(SysDefine::MSG_JOIN_NEW_GUILD, {this, &WorldChatUIForm::OnMsgJoinNewGuild});
  whileAlive.Hear(SysDefine::MSG_QUIT_GUILD, {this, &WorldChatUIForm::OnMsgQuitGuild});
  whileAlive.Hear(SysDefine::MSG_BE_QUIT_GUILD, {this, &WorldChatUIForm::OnMsgQuitGuild});
  whileAlive.Hear(Net_Define::ID_S2C_CONNECT_SUCC, {this, &WorldChatUIForm::OnConnected});
}

void WorldChatUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear<Network::S2C_WorldChat>({this, &WorldChatUIForm::OnMsgWorldChat});
  whileShown.Hear<Network::S2C_FriendChatList>({this, &WorldChatUIForm::OnMsgFriendChatList});
  whileShown.Hear<Network::S2C_ReadFriendChat>({this, &WorldChatUIForm::OnMsgReadFriendChat});
  whileShown.Hear(SysDefine::MSG_REMOVE_CHAT_PAGE, {this, &WorldChatUIForm::OnMsgRemoveChatPage});
  whileShown.Hear(SysDefine::MSG_CLICK_CHAT_ICON, {this, &WorldChatUIForm::OnMsgClickChatIcon});
  whileShown.Hear(SysDefine::MSG_UPDATE_WORLD_CHAT, {this, &WorldChatUIForm::OnMsgClickFriendTalk});
}

void WorldChatUIForm::Opened() {
  HOTFIX(this);
  ShowEmojiPanel(false);
  HideBigEmoji();
  if (_isCache) {
    TurnAllOff();
    (*chatPageMap.Find(WORLD_CHAT_INDEX))->ScrollToNewest();
    if (BlackBoard::Instance().talkFriendPid < 1) SelectPage(WORLD_CHAT_INDEX);
    UpdateUI();
  }
  SendMissing();
}

void WorldChatUIForm::Hidden() {
  HOTFIX(this);
  currentChatPage = WORLD_CHAT_INDEX;
  SendMessage(SysDefine::MSG_UPDATE_CHAT_REDDOT);
}

/// There is nothing to go back to before the pages have come.
void WorldChatUIForm::OnClickExit() {
  HOTFIX(this);
  if (_isCache) CloseUIForm();
}

// What was said before.

/// While the link was lost, others went on talking.
void WorldChatUIForm::OnConnected() {
  HOTFIX(this);
  cacheMsgMap.clear();
  isDoubtful = !unheard.empty();
  if (IsShown()) SendMissing();
}

void WorldChatUIForm::SendMissing() {
  HOTFIX(this);
  if (!cacheMsgMap.contains(Net_Define::ID_S2C_WORLD_CHAT)) SendMsgWorldChat();
  if (!cacheMsgMap.contains(Net_Define::ID_S2C_FRIEND_CHAT_LIST)) SendFriendChatList();
  if (!cacheMsgMap.contains(Net_Define::ID_S2C_GuildChat)) SendMsgGuildChat();
}

void WorldChatUIForm::SendMsgWorldChat() {
  HOTFIX(this);
  Requests::Send(Network::C2S_WorldChat{Player().Pid});
}

void WorldChatUIForm::SendMsgGuildChat() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GuildChat{Player().Pid});
}

void WorldChatUIForm::SendFriendChatList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FriendChatList{Player().Pid});
}

void WorldChatUIForm::OnMsgWorldChat(const std::string& message) {
  HOTFIX(this, message);
  const auto page = FixedPage(WORLD_CHAT_INDEX, SysHelper::GetLanguage()->language1249);
  std::vector<std::shared_ptr<ChatData>> lines;
  if (const auto reply = Network::Read<Network::S2C_WorldChat>(message); Network::Succeeded(reply))
    for (const auto& line : reply->MultipleChat) lines.push_back(CreateWorldChatData(line));
  AddMissing(*page, lines);
  if (TakeList(Net_Define::ID_S2C_WORLD_CHAT)) FinshCacheMsg();
}

void WorldChatUIForm::OnMsgGuildChat(const std::string& message) {
  HOTFIX(this, message);
  const auto page = FixedPage(GUILD_CHAT_INDEX, SysHelper::GetLanguage()->language5019);
  const bool isNew = std::exchange(isGuildNew, false);
  if (isNew) OnMsgQuitGuild();
  std::vector<std::shared_ptr<ChatData>> lines;
  if (const auto reply = Network::Read<Network::S2C_GuildChat>(message); Network::Succeeded(reply))
    for (const auto& line : reply->MultipleChat) lines.push_back(CreateGuildChatData(line));
  AddMissing(*page, lines);
  if (!TakeList(Net_Define::ID_S2C_GuildChat)) return;
  if (isNew) _isCache = false;
  FinshCacheMsg();
}

void WorldChatUIForm::OnMsgFriendChatList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_FriendChatList>(message);
  bool isCurrent = false;
  Told told;
  if (Network::Succeeded(reply)) {
    for (const auto& line : reply->multipleChat) {
      const auto page = FriendPage(line.pid);
      const auto known = CreateFriendChatData(line.pid, line.msg, line.isEmoji == 1, line.time);
      if (!page || !known) continue;
      isCurrent |= line.pid == currentChatPage;
      // The server may not have heard yet that it was read.
      if (told.IsKnown(*page, *known)) {
        page->hasNewChat = line.pid != currentChatPage;
      } else {
        AddNewFriendChatData(line.pid, line.msg, line.isEmoji == 1, line.time, false);
        told.Add(*page->chatDatas.front());
      }
    }
  }
  if (TakeList(Net_Define::ID_S2C_FRIEND_CHAT_LIST)) FinshCacheMsg();
  if (const auto* view = chatPageMap.Find(currentChatPage); view && isCurrent) SendReadFriendChat(**view);
  UpdateHasNewChat();  // the hub took the lines of the open page for unread ones
}

bool WorldChatUIForm::TakeList(std::int32_t protoID) {
  HOTFIX_RETURN(bool, this, protoID);
  cacheMsgMap[protoID] = true;
  return CheckFinishCacheMsg();
}

bool WorldChatUIForm::CheckFinishCacheMsg() const {
  HOTFIX_RETURN(bool, this);
  return std::ranges::all_of(lists, [this](std::int32_t id) { return cacheMsgMap.contains(id); });
}

/// Later lists only fill gaps: the player stays on the page that is open.
void WorldChatUIForm::FinshCacheMsg() {
  HOTFIX(this);
  const bool isFirst = !std::exchange(_isCache, true);
  const bool hasFriend = BlackBoard::Instance().talkFriendPid > 0;
  UpdateUI();
  if (std::exchange(isDoubtful, false) && !unheard.empty()) {  // the lists don't have it
    GiveBack();
    SysHelper::Tips(SysHelper::GetLanguage(4889));
  }
  if (!isFirst || hasFriend) return;
  TurnAllOff();
  SelectPage(WORLD_CHAT_INDEX);
}

std::shared_ptr<Model::ChatPageData> WorldChatUIForm::FixedPage(std::int32_t subject,
                                                                const std::string& pageName) {
  HOTFIX_RETURN(std::shared_ptr<ChatPageData>, this, subject, pageName);
  auto& page = chatPageDataMap[subject];
  if (!page) page = std::make_shared<ChatPageData>(ChatPageData{subject, pageName});
  return page;
}

/// The oldest of the lines comes first; that of a page last.
void WorldChatUIForm::AddMissing(ChatPageData& page, const std::vector<std::shared_ptr<ChatData>>& lines) {
  HOTFIX(this, page, lines);
  auto& known = page.chatDatas;
  const bool isNew = !known.empty();
  Told told;
  for (const auto& line : lines) {
    if (!line || told.IsKnown(page, *line)) continue;
    told.Add(*line);
    if (line->pid == Player().Pid) unheard.clear();
    line->isNew = isNew;
    known.insert(known.begin(), line);
  }
}

// Pages.

void WorldChatUIForm::UpdateUI() {
  HOTFIX(this);
  auto& board = BlackBoard::Instance();
  const auto wanted = board.talkFriendPid > 0 ? std::exchange(board.talkFriendPid, -1) : 0;
  if (wanted > 0) FriendPage(wanted);
  for (const auto& [subject, page] : chatPageDataMap) {
    if (!chatPageMap.contains(subject)) AddPageView(page);
    (*chatPageMap.Find(subject))->UpdateUI();
  }
  if (wanted > 0) SelectPage(chatPageMap.contains(wanted) ? wanted : WORLD_CHAT_INDEX);
}

void WorldChatUIForm::AddPageView(const std::shared_ptr<ChatPageData>& page) {
  HOTFIX(this, page);
  auto& view = pages.Add();
  view.Load(page);
  view.SetToggle(pageGroup, [this, shown = Engine::Ref<InfoChatPage>(view)](bool isOn) {
    if (shown) OnClickChatPage(*shown, isOn);  // a double tap has closed it
  });
  view.GetNode().SetActive(false);
  chatPageMap[page->subject] = view;
  // The street stands first, then the guild.
  for (const auto subject : {GUILD_CHAT_INDEX, WORLD_CHAT_INDEX})
    if (const auto* fixed = chatPageMap.Find(subject)) (*fixed)->page->GetNode().SetAsFirstSibling();
}

void WorldChatUIForm::SelectPage(std::int32_t subject) {
  HOTFIX(this, subject);
  const auto* view = chatPageMap.Find(subject);
  if (!view) return;
  if (!(*view)->TurnPage(true)) OnClickChatPage(**view, true);
  tabs->ScrollTo((*view)->page->GetNode());
}

void WorldChatUIForm::TurnAllOff() {
  HOTFIX(this);
  for (const auto& [subject, view] : chatPageMap) view->TurnPage(false);
}

void WorldChatUIForm::OnClickChatPage(InfoChatPage& view, bool isOn) {
  HOTFIX(this, view, isOn);
  view.GetNode().SetActive(isOn);
  if (!isOn) return;
  auto& page = *view.data;
  currentChatPage = page.subject;
  const bool isFriend = currentChatPage > WORLD_CHAT_INDEX;
  tip->SetActive(isFriend);
  if (isFriend && page.hasNewChat) SendReadFriendChat(view);
  page.hasNewChat = false;
  view.UpdateUI();
  UpdateHasNewChat();
  SendMessage(SysDefine::MSG_CLICK_CHAT_PAGE);
}

void WorldChatUIForm::UpdateHasNewChat() {
  HOTFIX(this);
  Player().hasNewChat =
      std::ranges::any_of(chatPageDataMap, [](const auto& entry) { return entry.second->hasNewChat; });
}

// Lines of the street and the guild.

void WorldChatUIForm::OnMsgWorldChatOne(const std::string& message) {
  HOTFIX(this, message);
  const auto line = Network::Read<Network::S2C_WorldChatOne>(message);
  if (!line) return;
  if (line->Pid == 0)
    GiveBack();
  else
    TakeLine(WORLD_CHAT_INDEX, CreateWorldChatData(*line));
}

void WorldChatUIForm::OnMsgGuildChatOne(const std::string& message) {
  HOTFIX(this, message);
  const auto line = Network::Read<Network::S2C_GuildChatOne>(message);
  if (!line) return;
  if (line->Pid == 0)
    GiveBack();
  else
    TakeLine(GUILD_CHAT_INDEX, CreateGuildChatData(*line));
}

void WorldChatUIForm::TakeLine(std::int32_t subject, const std::shared_ptr<ChatData>& line) {
  HOTFIX(this, subject, line);
  const auto* page = chatPageDataMap.Find(subject);
  if (line && line->pid == Player().Pid) unheard.clear();
  if (!line || !page || !CheckFinishCacheMsg()) return;
  line->isNew = true;
  (*page)->chatDatas.insert((*page)->chatDatas.begin(), line);
  if (!IsShown()) return;
  if (currentChatPage != subject) (*page)->hasNewChat = Player().hasNewChat = true;
  UpdateUI();
  if (line->pid == Player().Pid) (*chatPageMap.Find(subject))->ScrollToNewest();
}

std::shared_ptr<Model::ChatData> WorldChatUIForm::CreateWorldChatData(const Network::S2C_WorldChatOne& line) {
  HOTFIX_RETURN(std::shared_ptr<ChatData>, line);
  return ReadLine(line);
}

std::shared_ptr<Model::ChatData> WorldChatUIForm::CreateGuildChatData(const Network::S2C_GuildChatOne& line) {
  HOTFIX_RETURN(std::shared_ptr<ChatData>, line);
  return ReadLine(line);
}

// What the player does.

void WorldChatUIForm::OnClickSend() {
  HOTFIX(this);
  const std::string text = chatInput->Text();
  const auto texts = SysHelper::GetLanguage();
  if (!CheckUnlock()) return;
  if (ChatText::IsBlank(text)) return SysHelper::Tips(texts->language4003);
  if (ChatText::Length(text) > Model::ValueOf(world_chat_limit)) return SysHelper::Tips(texts->language4004);
  if (currentChatPage == GUILD_CHAT_INDEX) {
    if (UIFW::UIHelps::CheckSendGuildChat()) Net_Helps::SendGuildChat(text, false);
  } else if (currentChatPage != WORLD_CHAT_INDEX) {
    SendFriendChat(currentChatPage, text, false);
  } else {
    if (!TakeTurn()) return;
    Net_Helps::SendWorldChat(text, false);
  }
  if (currentChatPage <= WORLD_CHAT_INDEX) {
    unheard = text;
    isDoubtful = false;
  }
  chatInput->SetText("");
}

void WorldChatUIForm::GiveBack() {
  HOTFIX(this);
  const auto text = std::exchange(unheard, "");
  if (chatInput->Text().empty()) chatInput->SetText(text);
}

bool WorldChatUIForm::CheckUnlock() const {
  HOTFIX_RETURN(bool, this);
  if (currentChatPage > WORLD_CHAT_INDEX && !Player().friendMap.contains(currentChatPage)) {
    SysHelper::Tips(SysHelper::GetLanguage(4886));  // the page outlasts the friendship
    return false;
  }
  if (Player().Level >= Model::ValueOf(world_chat_unlock)) return true;
  if (const auto function = Model::Row<Model::IFunction>("function2017"))
    SysHelper::Tips(
        Engine::Format(SysHelper::GetLanguage()->language1032, function->lvl_limit, function->name));
  return false;
}

bool WorldChatUIForm::TakeTurn() {
  HOTFIX_RETURN(bool, this);
  const auto now = Player().Timestamp();
  if (now - Player().lastSendWorldChatTime <= Model::ValueOf(world_chat_interval)) {
    SysHelper::Tips(SysHelper::GetLanguage()->language4005);
    return false;
  }
  Player().lastSendWorldChatTime = now;
  return true;
}

void WorldChatUIForm::OnMsgClickChatIcon(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto* line = kv ? kv->Values.Find<std::shared_ptr<ChatData>>() : nullptr;
  if (!line) return;
  BlackBoard::Instance().catUserPid = (*line)->pid;
  OpenUIForm(SysDefine::UI_PRE_USER_INFO_DETAIL_UIFORM);
}

void WorldChatUIForm::OnMsgClickFriendTalk() {
  HOTFIX(this);
  if (_isCache) UpdateUI();
}

void WorldChatUIForm::OnMsgJoinNewGuild() {
  HOTFIX(this);
  isGuildNew = true;
  SendMsgGuildChat();
}

/// Its lines are the members' own.
void WorldChatUIForm::OnMsgQuitGuild() {
  HOTFIX(this);
  if (const auto* view = chatPageMap.Find(GUILD_CHAT_INDEX)) (*view)->ClearAllMessage();
}

}  // namespace View
