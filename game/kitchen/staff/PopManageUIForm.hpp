#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/kitchen/staff/InfoStaffCard.hpp"
#include "game/kitchen/staff/InfoStaffHead.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"
#include "game/ui/RowList.hpp"

namespace Network {
enum class C2S_SetStaff_StaffType : std::int32_t;
}

namespace View {

/// Chooses the partners for one post of the restaurant on screen.
class PopManageUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  // The post's places, and everybody who could fill them.
  void PostAllocation();
  void HalfCardInstantiate();
  void SelectStateSetUp(std::int32_t card);
  /// The post of a partner; 5 for those without one.
  std::int32_t SeekCardSport(std::int32_t cardID) const;
  /// The restaurant in which a partner has a post; -1 for none.
  std::int32_t GetCardShopType(std::int32_t cardSprt, std::int32_t cardId) const;
  std::string CardEffectInfo(std::int32_t sportType, std::int32_t cardID) const;

  void HalfCardBtnFunction(InfoStaffCard& row);
  void PortHeadBtnFunction(InfoStaffHead& head);
  void Choose(std::int32_t card);
  void ShowChosen();
  void PostHeadShow();
  /// Says who would leave another restaurant for this one.
  void ShowLeaving();
  void ShowCardSelectedTip(std::int32_t cardID) const;

  void OnClickConfirm();
  void ConfirmFunction(std::int32_t portType);
  void OnClickLeaveEmpty();
  void OnClickCancel();
  Network::C2S_SetStaff_StaffType GetServerPostType(std::int32_t portType) const;
  void SendMsgSetStaff(std::int32_t type);
  void OnMsgSetStaff(const std::string& json);
  void OnMsgSetStaffSucc();
  void OnMsgCaughtUp();
  void Empty();

  std::vector<std::int32_t> cardIds;              // all who could be chosen
  bool isSet = false;                             // and the new list of who works where is on its way
  std::vector<std::int32_t> _lisSlectHalfCardID;  // chosen, in the order of the places
  std::vector<std::int32_t> _currPostCardIds;     // who worked there when the form opened
  UIFW::RowList<InfoStaffHead> heads{_Pop_Img_ManageHeadIcon, _Empty_PortDetailContents};
  UIFW::RowList<> lockedHeads{_Pop_Img_ManageLock_bg, _Empty_PortDetailContents};
  UIFW::LongList<InfoStaffCard> cards{_Pop_RoleModule_bg, _Empty_DetailContents};

  Bound<Engine::Label> _Tex_PortManage_Title{"Tex_PortManage_Title"},
      setStaffDescription{"SetStaffConfirmPanel/DescriptionText"}, leavingText;
  Bound<> _Empty_DetailContents{"Empty_DetailContents"},
      _Empty_PortDetailContents{"Empty_PortDetailContents"};
  Bound<> _Pop_RoleModule_bg{"Pop_RoleModule_bg"}, _Pop_Img_ManageHeadIcon{"Pop_Img_ManageHeadIcon"},
      _Pop_Img_ManageLock_bg{"Pop_Img_ManageLock_bg"};
  Bound<> setStaffConfirmPanel, morePartners;
  Bound<Engine::Button> btn_confirm{this, &PopManageUIForm::OnClickConfirm, "Btn_confirm"};
  Bound<Engine::Button> setStaffExitBtn{this, &PopManageUIForm::OnClickCancel,
                                        "SetStaffConfirmPanel/CancelBtn"};
  Bound<Engine::Button> setStaffConfirmBtn{this, &PopManageUIForm::OnClickLeaveEmpty,
                                           "SetStaffConfirmPanel/ConfirmBtn"};
};

}  // namespace View
