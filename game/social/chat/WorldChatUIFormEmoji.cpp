// Pictures for the chat: small ones go into the text, large ones are sent at once.
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/ButtonEx.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IExpression.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/social/chat/WorldChatUIForm.hpp"

namespace View {

using Model::IExpression;
using Network::Net_Helps;

namespace {

Engine::Image& ShowPicture(const Engine::Node& cell, const IExpression& row) {
  auto& picture = *UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(cell, "Pic");
  using namespace AssetBundleFW;
  picture.picture =
      AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_UI, row.pic, false, nullptr);
  return picture;
}

}  // namespace

void WorldChatUIForm::InitEmojiUI() {
  HOTFIX(this);
  constexpr std::int32_t isBig = 1;
  for (const auto& row : Model::Rows<IExpression>())
    if (row->id_type_output == isBig)
      AddBigEmoji(row);
    else
      AddSmallEmoji(row);
  smallEmojiToggle->onChanged.Add({this, &WorldChatUIForm::OnClickSmallEmojiPage});
  bigEmojiToggle->onChanged.Add({this, &WorldChatUIForm::OnClickBigEmojiPage});
}

/// A tap sends it, a longer press only shows it.
void WorldChatUIForm::AddBigEmoji(const std::shared_ptr<IExpression>& row) {
  HOTFIX(this, row);
  const auto& cell = bigEmojis.Add();
  const Engine::Ref<Engine::Image> picture = ShowPicture(cell, *row);
  auto& press = UIFW::UIHelps::FindTheChildNode(cell, "Click")->GetOrAdd<Global::ButtonEx>();
  press.invokeTime = 999999;
  press.shortCallback = [this, row] { OnClickBigEmoji(row); };
  press.callback = [this, picture] { ShowBigEmoji(*picture); };
  press.upCallback = {this, &WorldChatUIForm::HideBigEmoji};
}

void WorldChatUIForm::AddSmallEmoji(const std::shared_ptr<IExpression>& row) {
  HOTFIX(this, row);
  const auto& cell = smallEmojis.Add();
  ShowPicture(cell, *row);
  UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::Button>(cell, "Click")->onClick.Add([this, row] {
    OnClickSmallEmoji(row);
  });
}

void WorldChatUIForm::OnClickEmoji() {
  HOTFIX(this);
  ShowEmojiPanel(!emojiPanel->IsActiveSelf());
  if (!emojiPanel->IsActiveSelf()) return;
  if (smallEmojiToggle->IsOn())
    OnClickSmallEmojiPage(true);
  else
    smallEmojiToggle->SetOn(true);
}

/// The newest lines stand above it.
void WorldChatUIForm::ShowEmojiPanel(bool on) {
  HOTFIX(this, on);
  if (emojiPanel->IsActiveSelf() == on) return;
  emojiPanel->SetActive(on);
  auto& lines = *chatPageRoot->GetRect();
  const float height = emojiPanel->GetRect()->Height();
  lines.SetOffsets(lines.OffsetMin() + Engine::Vec2{0, on ? height : -height}, lines.OffsetMax());
}

void WorldChatUIForm::OnClickSmallEmojiPage(bool isOn) {
  HOTFIX(this, isOn);
  smallEmojiSelected->SetActive(isOn);
}

void WorldChatUIForm::OnClickBigEmojiPage(bool isOn) {
  HOTFIX(this, isOn);
  bigEmojiSelected->SetActive(isOn);
  bigEmojiTip->SetActive(isOn);
}

void WorldChatUIForm::OnClickSmallEmoji(const std::shared_ptr<IExpression>& row) {
  HOTFIX(this, row);
  chatInput->SetText(chatInput->Text() + row->desc);
}

void WorldChatUIForm::OnClickBigEmoji(const std::shared_ptr<IExpression>& row) {
  HOTFIX(this, row);
  if (!CheckUnlock()) return;
  const auto content = std::to_string(row->id);
  if (currentChatPage == GUILD_CHAT_INDEX) return Net_Helps::SendGuildChat(content, true);
  if (currentChatPage != WORLD_CHAT_INDEX) return SendFriendChat(currentChatPage, content, true);
  if (TakeTurn()) Net_Helps::SendWorldChat(content, true);
}

/// Above the finger.
void WorldChatUIForm::ShowBigEmoji(const Engine::Image& cell) {
  HOTFIX(this, cell);
  constexpr float gap = 50;
  auto& node = bigEmojiShowImg->GetNode();
  node.SetActive(true);
  node.SetWorldPosition(cell.GetNode().WorldPosition());
  auto& rect = *node.GetRect();
  rect.SetAnchoredPosition(rect.AnchoredPosition() + Engine::Vec2{0, rect.Height() / 2 + gap});
  bigEmojiShowImg->picture = cell.picture;
}

void WorldChatUIForm::HideBigEmoji() {
  HOTFIX(this);
  bigEmojiShowImg->GetNode().SetActive(false);
}

}  // namespace View
