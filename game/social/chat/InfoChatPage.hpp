#pragma once
#include <vector>

#include "game/social/chat/ChatPageData.hpp"
#include "game/social/chat/InfoChat.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class ScrollView;
class Toggle;
class ToggleGroup;
}  // namespace Engine

namespace View {

/// A page of the chat with its tab. It shows the newest lines, and older ones as the player scrolls up to
/// them.
class InfoChatPage : public UIFW::InfoBase<Model::ChatPageData> {
 public:
  static constexpr int CHAT_NUM_INVTERVAL = 10;
  static constexpr int CHAT_NUM_MOST = 30;  // that are shown at once, however many have come
  static constexpr int CHAT_SHOW_TIME_MIN = 600;
  static constexpr float EXIT_INVTERVAL_TIME = 0.25f;

  void Load(std::shared_ptr<Model::ChatPageData> page) override;
  /// Shows what has come since.
  void UpdateUI();
  /// Hangs the tab among the others.
  void SetToggle(const Engine::Ref<Engine::ToggleGroup>& group, const Engine::Delegate<void(bool)>& handler);
  /// Turns the tab without the player's touch. Whether it changed.
  bool TurnPage(bool isOn);
  void ScrollToNewest();
  void ClearAllMessage();

  Bound<Engine::Toggle> page;
  Bound<Engine::ScrollView> scroll;

 protected:
  void Wake() override;
  void Destroyed() override;

 private:
  void ShowNewLines();
  void ShowOnlyNear();
  /// How much longer the page is than its view.
  float HiddenHeight() const;
  void ShowFirstLines();
  void ClearRows();
  Engine::Ref<InfoChat> CreateChat(int index, bool isLast);
  void CreateTime(std::int32_t time, bool isLast);
  void OnScorll(Engine::Vec2 position);
  void OnClickPageExit(bool isOn);

  std::vector<Engine::Ref<InfoChat>> infoChats;  // the newest first: row i shows line i
  double lastClickExitTime = -1;
  bool isTurned = false;  // by code

  Bound<Engine::Label> nameText;
  Bound<> root, redDot, timeModule, silence;
  Bound<> leftChatModule{"leftChatModule"}, leftChatEmojiModule{"leftChatEmojiModule"},
      rightChatModule{"rightChatModule"}, rightChatEmojiModule{"rightChatEmojiModule"};
  UIFW::RowList<InfoChat> leftChats{leftChatModule, root}, leftEmojis{leftChatEmojiModule, root},
      rightChats{rightChatModule, root}, rightEmojis{rightChatEmojiModule, root};
  UIFW::RowList<> times{timeModule, root};
};

}  // namespace View
