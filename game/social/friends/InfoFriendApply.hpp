#pragma once
#include "engine/core/Delegate.hpp"

#include "game/social/friends/FriendApplyData.hpp"
#include "game/social/friends/InfoUser.hpp"

namespace Engine {
class Button;
}

namespace View {

/// Somebody who would like to be a friend, until the player has decided and a while longer.
class InfoFriendApply : public UIFW::InfoBase<Model::FriendApplyData> {
 public:
  void Load(std::shared_ptr<Model::FriendApplyData> record) override;
  /// Shows what the player has decided.
  void UpdateUI();

  Engine::Delegate<void()> agreeCallback, rejectCallback;

 private:
  void OnClickAgree();
  void OnClickReject();

  Bound<InfoUser> info{"InfoUser"};
  Bound<Engine::Button> agreeBtn{this, &InfoFriendApply::OnClickAgree};
  Bound<Engine::Button> rejectBtn{this, &InfoFriendApply::OnClickReject};
  Bound<> stateRoot{"State"};
  Bound<Engine::Label> stateText;
};

}  // namespace View
