#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/foundation/SysDefine.hpp"

namespace View {

using Global::SysDefine;

// Each has a method of its own, so that a script can change what one message does.

void MainCity_Info::OnMsgGetFoodData() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_GET_FOOD_DATA);
}

void MainCity_Info::OnMsgUpdateCustomer() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_UPDATE_CUSTOMER);
}

void MainCity_Info::OnMsgUpgradeCustomerFriendship() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP);
}

void MainCity_Info::OnMsgUpgradeCustomerFetters() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS);
}

void MainCity_Info::OnMsgGetVim() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_GET_VIM);
}

void MainCity_Info::OnMsgGetStoryCompleted() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_GET_STORY_COMPLETED);
}

void MainCity_Info::OnMsgGetAllEquip() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_GET_ALL_EQUIP);
}

void MainCity_Info::OnMsgEquipPutOff() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_EQUIP_PUT_OFF);
}

void MainCity_Info::OnMsgEquipRecyle() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_EQUIP_RECYCLE_FINISH);
}

void MainCity_Info::OnMsgFinishLottery() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_FINISH_LOTTERY);
}

void MainCity_Info::OnMsgUpdateLottery() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_FINISH_LOTTERY);
}

void MainCity_Info::OnMsgUpdateFurniture() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_UPDATE_FURNITURE);
}

void MainCity_Info::OnMsgFinishSetBuilding() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_FINISH_SET_BUILDING);
}

void MainCity_Info::OnMsgCompletedBuilding() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_COMPLETED_BUILDING);
}

void MainCity_Info::OnMsgNewfriendApply() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_NEW_FRIEND_APPLY);
}

void MainCity_Info::OnMsgClickChatPage() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_CLICK_CHAT_PAGE);
}

void MainCity_Info::OnMsgUpdateChatRedDot() {
  HOTFIX(this);
  UpdateChatRedDot();
}

void MainCity_Info::OnMsgUpdateFriendApplyRedDot() {
  HOTFIX(this);
  UpdateFriendRedDot();
}

// What changes more than dots.

void MainCity_Info::OnMsgAdjustCardWork() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_ADJUST_CARD_WORK);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgGetCardList() {
  HOTFIX(this);
  SendMsgFundInfo();
  UpdateRedDot(SysDefine::MSG_GET_CARD_LIST);
}

void MainCity_Info::OnMsgEquipPutOn() {
  HOTFIX(this);
  SendMsgFundInfo();
  UpdateRedDot(SysDefine::MSG_EQUIP_PUT_ON);
}

// What the server is asked about anew.

void MainCity_Info::OnMsgNewMail() {
  HOTFIX(this);
  SendGetMailList();
}

void MainCity_Info::OnMsgReceiveDailyTaskReward() {
  HOTFIX(this);
  SendDailyTaskInfoRequest();
}

void MainCity_Info::OnMsgReceiveDailyAward() {
  HOTFIX(this);
  SendDailyTaskInfoRequest();
}

void MainCity_Info::OnMsgPayPropFall() {
  HOTFIX(this);
  SendGetPayDailyInfo();
  SendGetPayContinuedInfo();
  SendGetPayTotalInfo();
}

void MainCity_Info::OnMsgGainChild() {
  HOTFIX(this);
  SendMsgFundInfo();
  SendGetChildrenRequest();
}

void MainCity_Info::OnMsgRaiseChild() {
  HOTFIX(this);
  SendMsgFundInfo();
  SendGetChildrenRequest();
}

}  // namespace View
