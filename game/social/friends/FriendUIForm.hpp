#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/network/OneAtATime.hpp"
#include "game/social/friends/InfoFriend.hpp"
#include "game/social/friends/InfoFriendApply.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"

namespace Engine {
class InputField;
class Toggle;
}  // namespace Engine

namespace View {

/// The player's friends, and those who would like to be.
class FriendUIForm : public UIFW::BaseUIForm {
 public:
  enum class PageType : std::int32_t { Friend = 1, Apply };

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void StartInit();
  void OnClickFriendPage(bool isOn);
  void OnClickApplyPage(bool isOn);

  // Drawing. A page turns when the server has sent its list.
  void UpdateUI();
  void UpdateFriendUI();
  void ShowFriend(InfoFriend& row, std::size_t place);
  void UpdateApplyUI();
  void ShowApply(InfoFriendApply& row, std::size_t place);
  void OnMsgFriends();
  void OnMsgApplyList(const std::string& message);

  // What one can do for a friend.
  void OnClickLike(InfoFriend& row);
  void OnMsgFinishPraise();
  void OnClickOneKeyLike();
  void OnMsgOneKeyLike(const std::string& message);
  void OnClickMarry(std::int32_t pid);
  void OnClickCat(std::int32_t pid);

  // New friends.
  void OnClickAddFriend();
  void OnMsgAddFriend(const std::string& message);
  void OnClickDealFriendApply(InfoFriendApply& row, bool accept);
  void OnMsgDealFriendApply(const std::string& message);

  PageType pageType{};
  Network::OneAtATime requests{this};
  std::vector<std::shared_ptr<Model::UserData>> friends;  // as they are listed
  std::vector<std::shared_ptr<Model::FriendApplyData>> applyDatas;

  Bound<Engine::Toggle> friendToggle, applyToggle;
  Bound<> friendPanel, friendModule, friendRoot, friendEmpty;
  Bound<> applyPanel, applyModule, applyRoot, applyEmpty, applyRedDot;
  UIFW::LongList<InfoFriend> friendInfoList{friendModule, friendRoot};
  UIFW::LongList<InfoFriendApply> applyInfoList{applyModule, applyRoot};
  Bound<Engine::InputField> inputFieldFriend;
  Bound<Engine::Button> addFriendBtn{this, &FriendUIForm::OnClickAddFriend};
  Bound<Engine::Button> onekeyLikeBtn{this, &FriendUIForm::OnClickOneKeyLike};
  Bound<Engine::Button> blackMask{this, &FriendUIForm::OnClickExit};
};

}  // namespace View
