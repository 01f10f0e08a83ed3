#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/network/OneAtATime.hpp"
#include "game/social/friends/InfoUser.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
}

namespace View {

/// Another player's card, and all that one can do with that player. Whoever opens it says who it is in
/// BlackBoard::catUserPid, and by isCatUserShop that the way leads straight on into the restaurant.
class UserInfoDetailUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void StartInit();
  void SendUserInfo();
  void OnMsgUserInfo(const UIFW::Payload& kv);
  void UpdateUI();

  void OnClickLike();
  void OnMsgFinishPraise();
  void OnClickMarry();
  void OnClickTalk();
  void OnMsgMarryCount(const std::string& message);

  // Friends.
  void OnClickAddFriend();
  void OnMsgAddFriend(const std::string& message);
  void OnClickDelete();
  void HideDeletePanel();
  void OnClickDeleteConfirm();
  void OnMsgDeleteFriend(const std::string& message);

  // The restaurant: its furniture and its people come separately, in any order.
  void OnClickCat();
  void OnMsgFurniture(const std::string& message);
  void OnMsgStaff(const std::string& message);
  void StayOutside();
  void EnterShop();

  std::int32_t targetPid = 0;
  bool isCatShop = false;
  std::shared_ptr<Model::UserData> targetUserData;  // none until the server has told who it is
  bool hasFurniture = false, hasStaff = false;
  Network::OneAtATime requests{this};

  Bound<InfoUser> info;
  Bound<Engine::Button> likeBtn{this, &UserInfoDetailUIForm::OnClickLike};
  Bound<Engine::Button> marryBtn{this, &UserInfoDetailUIForm::OnClickMarry};
  Bound<Engine::Button> talkBtn{this, &UserInfoDetailUIForm::OnClickTalk};
  Bound<Engine::Button> addFriendBtn{this, &UserInfoDetailUIForm::OnClickAddFriend};
  Bound<Engine::Button> addedFriendBtn{this, &UserInfoDetailUIForm::OnClickAddFriend};
  Bound<Engine::Button> deleteBtn{this, &UserInfoDetailUIForm::OnClickDelete};
  Bound<Engine::Button> catBtn{this, &UserInfoDetailUIForm::OnClickCat};
  Bound<Engine::Button> catBtn2{this, &UserInfoDetailUIForm::OnClickCat};
  Bound<Engine::Button> deleteConfirmBtn{this, &UserInfoDetailUIForm::OnClickDeleteConfirm};
  Bound<Engine::Button> deleteCancelBtn{this, &UserInfoDetailUIForm::HideDeletePanel};
  Bound<Engine::Button> blackMask{this, &UserInfoDetailUIForm::OnClickExit};
  Bound<Engine::Button> exitBtn{this, &UserInfoDetailUIForm::OnClickExit};
  Bound<> page, likedBtn, ownText, deleteConfirmPanel;
};

}  // namespace View
