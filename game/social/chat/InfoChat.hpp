#pragma once
#include "game/social/chat/ChatData.hpp"
#include "game/social/friends/InfoUser.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class SizeFitter;
}  // namespace Engine

namespace View {

/// A line of a chat: who says it, and either a text or a large picture. Its layout has one of them.
class InfoChat : public UIFW::InfoBase<Model::ChatData> {
 public:
  static constexpr float CHAT_MAX_WIDTH = 620;

  void Load(std::shared_ptr<Model::ChatData> line) override;
  /// A line that is far out of view keeps its place, and costs nothing.
  void SetNear(bool on);

 private:
  void ShowText();
  void ShowEmoji();
  void OnClick();
  void OnClickText();

  bool isNear = true;
  Bound<InfoUser> infoUser;
  Bound<Engine::Label> textMesh{"TextClickBtn/Text?"};
  Bound<Engine::SizeFitter> textContentSize{"TextClickBtn/Text?"};
  Bound<Engine::Image> emojiPic{Optional};
  Bound<Engine::Button> clickBtn{this, &InfoChat::OnClick, Optional};
  Bound<Engine::Button> textClickBtn{this, &InfoChat::OnClickText, Optional};
};

}  // namespace View
