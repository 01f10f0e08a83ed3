#include "game/social/chat/InfoChat.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Layout.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IExpression.hpp"
#include "game/network/Replies.hpp"
#include "game/social/chat/ChatText.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Control::ChatText;
using Global::SysDefine;

void InfoChat::Load(std::shared_ptr<Model::ChatData> line) {
  HOTFIX(this, line);
  InfoBase::Load(std::move(line));
  SetNear(true);
  infoUser->Load(data->subject);
  if (textMesh) ShowText();
  if (emojiPic) ShowEmoji();
}

void InfoChat::SetNear(bool on) {
  HOTFIX(this, on);
  if (std::exchange(isNear, on) == on) return;
  auto& node = GetNode();
  for (const auto& layout : node.GetAll<Engine::Layout>()) layout->SetEnabled(on);
  for (int i = 0; i < node.ChildCount(); ++i) node.Child(i).SetActive(on);
}

void InfoChat::ShowText() {
  HOTFIX(this);
  textMesh->GetNode().SetActive(!data->isEmoji);
  textMesh->pictures = ChatText::Pictures();
  textMesh->text = ChatText::Marked(data->msg);
  const bool isLong = textMesh->PreferredWidth() >= CHAT_MAX_WIDTH;
  textContentSize->width = !isLong;
  auto& rect = *textMesh->GetNode().GetRect();
  if (isLong) rect.SetSize({CHAT_MAX_WIDTH, rect.Height()});
}

void InfoChat::ShowEmoji() {
  HOTFIX(this);
  const auto emoji = data->isEmoji ? ChatText::BigEmoji(data->msg) : nullptr;
  emojiPic->GetNode().SetActive(emoji != nullptr);
  if (!emoji) return;
  using namespace AssetBundleFW;
  emojiPic->picture =
      AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_UI, emoji->pic, false, nullptr);
}

void InfoChat::OnClick() {
  HOTFIX(this);
  Network::Post(SysDefine::MSG_CLICK_CHAT_ICON, data);
}

void InfoChat::OnClickText() {
  HOTFIX(this);
  const auto links = textMesh->Links();
  if (links.empty() || !ChatText::CanLinkTo(links.front())) return;
  if (links.front() == "FoodMatRequestUIForm") Global::BlackBoard::Instance().catUserPid = data->subject->pid;
  UIFW::UIManager::GetInstance().ShowUIForm_(links.front());
}

}  // namespace View
