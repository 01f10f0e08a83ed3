#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/model/IdMap.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/chat/ChatRecord.hpp"
#include "game/social/chat/InfoChatPage.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class InputField;
}
namespace Model {
struct IExpression;
struct IMisc_conf;
}  // namespace Model

namespace View {

/// The chat: a page for the street, one for the guild, and one for each friend. Whoever opens it may name a
/// friend in BlackBoard::talkFriendPid.
class WorldChatUIForm : public UIFW::BaseUIForm {
 public:
  using ChatData = Model::ChatData;
  using ChatPageData = Model::ChatPageData;
  static constexpr std::int32_t WORLD_CHAT_INDEX = 0;
  static constexpr std::int32_t GUILD_CHAT_INDEX = -1;
  static constexpr const char* FRIEND_CHAT_KEY = "FriendChat_";

  void SendMsgWorldChat();
  void SendMsgGuildChat();
  void SendFriendChatList();

  /// Says to friends what the server may not have heard. Needs no open form, nor does its reply.
  static void SendUnconfirmed();
  static void OnMsgSendFriendChat(const std::string& message);

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  // What was said before. It is complete once all three lists have come.
  void OnConnected();
  void SendMissing();
  void OnMsgWorldChat(const std::string& message);
  void OnMsgGuildChat(const std::string& message);
  void OnMsgFriendChatList(const std::string& message);
  bool CheckFinishCacheMsg() const;
  void FinshCacheMsg();
  /// Marks a list as come. True for the one that completes them.
  bool TakeList(std::int32_t protoID);
  std::shared_ptr<ChatPageData> FixedPage(std::int32_t subject, const std::string& pageName);
  void AddMissing(ChatPageData& page, const std::vector<std::shared_ptr<ChatData>>& lines);

  // Pages.
  void UpdateUI();
  void AddPageView(const std::shared_ptr<ChatPageData>& page);
  void SelectPage(std::int32_t subject);
  void TurnAllOff();
  void OnClickChatPage(InfoChatPage& view, bool isOn);
  void UpdateHasNewChat();

  // Lines of the street and the guild. There is none when nobody can read it.
  void OnMsgWorldChatOne(const std::string& message);
  void OnMsgGuildChatOne(const std::string& message);
  void TakeLine(std::int32_t subject, const std::shared_ptr<ChatData>& line);
  static Engine::OrNone<std::shared_ptr<ChatData>> CreateWorldChatData(const Network::S2C_WorldChatOne& line);
  static Engine::OrNone<std::shared_ptr<ChatData>> CreateGuildChatData(const Network::S2C_GuildChatOne& line);

  // What the player does.
  void OnClickSend();
  /// What the server didn't take can be sent again.
  void GiveBack();
  bool CheckUnlock() const;
  /// Whether the player may say something in the street again, which counts as said then.
  bool TakeTurn();
  void OnMsgClickChatIcon(const UIFW::Payload& kv);
  void OnMsgClickFriendTalk();

  void OnMsgJoinNewGuild();
  void OnMsgQuitGuild();

  // Friends.
  std::shared_ptr<ChatPageData> CreateFriendChatPageData(std::int32_t subject, const std::string& pageName);
  static std::vector<Model::ChatRecord> ReadFriendChatData(std::int32_t subject);
  static void RecordFriendChatData(const ChatPageData& page);
  Engine::OrNone<std::shared_ptr<ChatPageData>> FriendPage(std::int32_t pid);
  void AddNewFriendChatData(std::int32_t pid, const std::string& msg, bool isEmoji, std::int32_t time,
                            bool isSelf);
  static Engine::OrNone<std::shared_ptr<ChatData>> CreateFriendChatData(std::int32_t friendPid,
                                                                        const std::string& msg, bool isEmoji,
                                                                        std::int32_t time);
  static std::shared_ptr<ChatData> CreateUserChatData(const std::string& msg, bool isEmoji,
                                                      std::int32_t time);
  void SendFriendChat(std::int32_t targetPid, std::string content, bool isEmoji);
  /// What friends were told and the server hasn't confirmed, the oldest first.
  static std::vector<Network::C2S_SendFriendChat> ReadUnconfirmed();
  static void KeepUnconfirmed(const std::vector<Network::C2S_SendFriendChat>& lines);
  void SendReadFriendChat(const InfoChatPage& view);
  void OnMsgReadFriendChat(const std::string& message);
  void OnMsgReceiveFriendChat(const UIFW::Payload& kv);
  void OnMsgRemoveChatPage(const UIFW::Payload& kv);

  // Emoji.
  void InitEmojiUI();
  void AddBigEmoji(const std::shared_ptr<Model::IExpression>& row);
  void AddSmallEmoji(const std::shared_ptr<Model::IExpression>& row);
  void OnClickEmoji();
  void ShowEmojiPanel(bool on);
  void OnClickSmallEmojiPage(bool isOn);
  void OnClickBigEmojiPage(bool isOn);
  void OnClickSmallEmoji(const std::shared_ptr<Model::IExpression>& row);
  void OnClickBigEmoji(const std::shared_ptr<Model::IExpression>& row);
  void ShowBigEmoji(const Engine::Image& cell);
  void HideBigEmoji();

  Model::IdMap<std::shared_ptr<ChatPageData>> chatPageDataMap;
  Model::IdMap<Engine::Ref<InfoChatPage>> chatPageMap;
  std::int32_t currentChatPage = WORLD_CHAT_INDEX;
  std::map<std::int32_t, bool> cacheMsgMap;  // by the reply's id: whether it has come
  bool _isCache = false;                     // it was open before
  bool isGuildNew = false;                   // its lines are on their way
  std::string unheard;      // what the player last said in the street or the guild, until it has come back
  bool isDoubtful = false;  // the link was lost meanwhile: only the lists know whether that was heard
  std::shared_ptr<Model::IMisc_conf> world_chat_unlock, world_chat_limit, world_chat_interval;

  Bound<Engine::ToggleGroup> pageGroup;
  Bound<Engine::ScrollView> tabs{"Pages"};
  Bound<> tip, chatPageRoot, chatPageModule;
  Bound<Engine::InputField> chatInput;
  Bound<Engine::Button> sendBtn{this, &WorldChatUIForm::OnClickSend};
  Bound<Engine::Button> blockBtn{this, &WorldChatUIForm::OnClickExit};
  UIFW::RowList<InfoChatPage> pages{chatPageModule, chatPageRoot};

  Bound<Engine::Button> emojiBtn{this, &WorldChatUIForm::OnClickEmoji};
  Bound<Engine::Toggle> smallEmojiToggle, bigEmojiToggle;
  Bound<> emojiPanel, smallEmojiRoot, smallEmojiModule, smallEmojiSelected;
  Bound<> bigEmojiRoot, bigEmojiModule, bigEmojiSelected, bigEmojiTip;
  Bound<Engine::Image> bigEmojiShowImg;
  UIFW::RowList<> smallEmojis{smallEmojiModule, smallEmojiRoot}, bigEmojis{bigEmojiModule, bigEmojiRoot};
};

}  // namespace View
