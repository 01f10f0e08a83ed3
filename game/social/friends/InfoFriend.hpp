#pragma once
#include "engine/core/Delegate.hpp"

#include "game/social/friends/InfoUser.hpp"

namespace Engine {
class Button;
}

namespace View {

/// A friend in the list, with what one can do for each.
class InfoFriend : public InfoUser {
 public:
  void Load(std::shared_ptr<Model::UserData> record) override;
  /// Shows whether the player has liked this one today.
  void UpdateUI();

  Engine::Delegate<void()> likeCallback, marryCallback, catCallback;

 private:
  void OnClickLike();
  void OnClickMarry();
  void OnClickCat();

  Bound<Engine::Button> likeBtn{this, &InfoFriend::OnClickLike}, marryBtn{this, &InfoFriend::OnClickMarry};
  Bound<Engine::Button> catBtn{this, &InfoFriend::OnClickCat};
  Bound<> likedBtn;
};

}  // namespace View
