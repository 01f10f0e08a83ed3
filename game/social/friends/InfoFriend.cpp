#include "game/social/friends/InfoFriend.hpp"

#include "engine/ui/Button.hpp"

#include "game/model/Player.hpp"

namespace View {

void InfoFriend::Load(std::shared_ptr<Model::UserData> record) {
  HOTFIX(this, record);
  InfoUser::Load(std::move(record));
  UpdateUI();
}

void InfoFriend::UpdateUI() {
  HOTFIX(this);
  const bool isLiked = Model::Player().LikePidMap.contains(data->pid);
  likeBtn->GetNode().SetActive(!isLiked);
  likedBtn->SetActive(isLiked);
}

void InfoFriend::OnClickLike() {
  HOTFIX(this);
  if (likeCallback) likeCallback();
}

void InfoFriend::OnClickMarry() {
  HOTFIX(this);
  if (marryCallback) marryCallback();
}

void InfoFriend::OnClickCat() {
  HOTFIX(this);
  if (catCallback) catCallback();
}

}  // namespace View
