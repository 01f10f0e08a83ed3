#include "game/social/friends/InfoFriendApply.hpp"

#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Model::FriendApplyState;

void InfoFriendApply::Load(std::shared_ptr<Model::FriendApplyData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  info->Load(data->subject);
  UpdateUI();
}

void InfoFriendApply::UpdateUI() {
  HOTFIX(this);
  const bool isOpen = data->state == FriendApplyState::None;
  agreeBtn->GetNode().SetActive(isOpen);
  rejectBtn->GetNode().SetActive(isOpen);
  stateRoot->SetActive(!isOpen);
  const auto texts = Global::SysHelper::GetLanguage();
  stateText->text = data->state == FriendApplyState::Agreement ? texts->language4804 : texts->language4805;
}

void InfoFriendApply::OnClickAgree() {
  HOTFIX(this);
  if (agreeCallback) agreeCallback();
}

void InfoFriendApply::OnClickReject() {
  HOTFIX(this);
  if (rejectCallback) rejectCallback();
}

}  // namespace View
