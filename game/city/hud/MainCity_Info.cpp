#include "game/city/hud/MainCity_Info.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/boot/StateList.hpp"
#include "game/city/hud/FoodTipUIForm.hpp"
#include "game/city/hud/NoticeTipUIForm.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/commerce/popups/ItemTipUIForm.hpp"
#include "game/commerce/tasks/DailyAwardData.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/IDailyAward.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IOnlineAward.hpp"
#include "game/model/rows/IPayActivity.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Social.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Model::Player;
using Network::Requests;
using UIFW::UIHelps;

void MainCity_Info::Wake() {
  HOTFIX(this);
  ShowAs(Type::Fixed);
  luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  foodTip->GetNode().SetActive(false);
  noticeTip->GetNode().SetActive(false);
  payRedDot->SetActive(true);
  LoadTitle();
  LoadTables();
  MakeRoomForNotch();
  CreateHideTweens();
  GetTestComponent();
  HearServer();
  HearGame();
  HearControls();
}

void MainCity_Info::LoadTables() {
  HOTFIX(this);
  dailyTimeValue = Model::Setting("daily_time");
  for (auto& row : luaEnv->Rows<Model::IDailyAward>())
    dailyAwardDatas.push_back(
        std::make_shared<Model::DailyAwardData>(std::move(row), Model::DailyAwardState::NotComplete));
  for (const auto& row : luaEnv->Rows<Model::IPayActivity>()) payActivityMap[row->act_type].push_back(row);
  onlineAwards = luaEnv->Rows<Model::IOnlineAward>();

  bottomToggleList = {mainToggle,  buildingToggle, partnerToggle, adventureToggle,
                      arenaToggle, backpackToggle, extraToggle};
  const auto add = [this](const char* constId, const Engine::Ref<Engine::Button>& button) {
    if (const auto function = GetFunction(constId)) btnMap[function->jump_to] = button;
  };
  add(SysDefine::CONST_FUNC_RAISE, raiseBtn);
  add(SysDefine::CONST_FUNC_DAILY_TASK, dailyTaskBtn);
  add(SysDefine::CONST_FUNC_ACHIEVEMENT, achievementTaskBtn);
  add(SysDefine::CONST_FUNC_PAY, Btn_Recharge);
  add(SysDefine::CONST_FUNC_EXPLORE, exploreBtn);
  add(SysDefine::CONST_FUNC_MONTH_CARD, monthCardBtn);
  add(SysDefine::CONST_FUNC_FRIEND, friendBtn);
  for (const char* privilege : {SysDefine::CONST_FUNC_AUTO_SOLICIT, SysDefine::CONST_FUNC_AUTO_ORDER,
                                SysDefine::CONST_FUNC_ONE_KEY_PICK, SysDefine::CONST_FUNC_MAKE_FOOD_AUTO})
    GetFunction(privilege);
}

/// The top hangs below the display's cut-out; the bar's frame still reaches up to the edge.
void MainCity_Info::MakeRoomForNotch() {
  HOTFIX(this);
  for (const auto& node : {titleRoot, topRoot, midRightRoot}) UIHelps::MoveByNotch(*node);
  const auto notch = static_cast<float>(Control::SDKManager::Instance().GetNotchHeight());
  titleFrame->SetOffsets(titleFrame->OffsetMin(), titleFrame->OffsetMax() + Engine::Vec2{0, notch});
}

void MainCity_Info::HearServer() {
  HOTFIX(this);
  using namespace Network;
  whileAlive.Hear<S2C_GrantProp>({this, &MainCity_Info::OnMsgGrantProp});
  whileAlive.Hear<S2C_WorldChatOne>({this, &MainCity_Info::OnMsgWorldChatOne});
  whileAlive.Hear<S2C_GuildChatOne>({this, &MainCity_Info::OnMsgGuildChatOne});
  whileAlive.Hear<S2C_RANDOM_SHOP_INFO>({this, &MainCity_Info::OnMsgRandomShopInfoRequest});
  whileAlive.Hear<S2C_MAIN_TASK_INFO>({this, &MainCity_Info::OnMsgMainTaskInfoRequest});
  whileAlive.Hear<S2C_FINISH_MAIN_TASK>({this, &MainCity_Info::OnMsgFinishMainTaskRequest});
  whileAlive.Hear<S2C_DAILY_TASK_INFO>({this, &MainCity_Info::OnMsgDailyTaskInfoRequest});
  whileAlive.Hear<S2C_ACHIEVEMENT_TASK_INFO>({this, &MainCity_Info::OnMsgAchievementTaskInfoRequest});
  whileAlive.Hear<S2C_SignInfo>({this, &MainCity_Info::OnMsgSignInfo});
  whileAlive.Hear<S2C_GET_PAY_DAILY_INFO>({this, &MainCity_Info::OnMsgGetPayDailyInfo});
  whileAlive.Hear<S2C_GET_PAY_CONTINUED_INFO>({this, &MainCity_Info::OnMsgGetPayContinuedInfo});
  whileAlive.Hear<S2C_GET_PAY_TOTAL_INFO>({this, &MainCity_Info::OnMsgGetPayTotalInfo});
  whileAlive.Hear<S2C_new_mail_dot>({this, &MainCity_Info::OnMsgNewMail});
  whileAlive.Hear<S2C_GET_MAIL_LIST>({this, &MainCity_Info::OnMsgGetMailList});
  whileAlive.Hear<S2C_RANK_LIST>({this, &MainCity_Info::OnMsgRankList});
  whileAlive.Hear<S2C_COMFORT_RANKING>({this, &MainCity_Info::OnMsgGetComfortRankList});
  whileAlive.Hear<S2C_TalentTree>({this, &MainCity_Info::OnMsgTalentTree});
  whileAlive.Hear<S2C_GET_CHILDREN>({this, &MainCity_Info::OnMsgGetChildrenRequest});
  whileAlive.Hear<S2C_GET_MARRIAGE_LIST>({this, &MainCity_Info::OnMsgGetMarriageListRequest});
  whileAlive.Hear<S2C_FundInfo>({this, &MainCity_Info::OnMsgFundInfo});
  whileAlive.Hear<S2C_TodayOnlineTime>({this, &MainCity_Info::OnMsgOnlineTime});
  whileAlive.Hear<S2C_AddTodayOnline>({this, &MainCity_Info::OnMsgAddOnlineTime});
  whileAlive.Hear<S2C_OnlineAward>({this, &MainCity_Info::OnMsgGetOnlineAward});
  whileAlive.Hear<S2C_RefreshTitleInfo>({this, &MainCity_Info::OnMsgRefreshTitleInfo});
}

void MainCity_Info::HearGame() {
  HOTFIX(this);
  whileAlive.Hear(SysDefine::MSG_UPGRADE_LEVEL, {this, &MainCity_Info::OnMsgUpgardeLevel});
  whileAlive.Hear(SysDefine::MSG_REFRESH_RANDOM_SHOP, {this, &MainCity_Info::OnMsgRefreshRandomShop});
  whileAlive.Hear(SysDefine::MSG_OPEN_RANDOM_SHOP, {this, &MainCity_Info::OnMsgOpenRandomShop});
  whileAlive.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &MainCity_Info::OnMsgMainItemRefresh});
  whileAlive.Hear(SysDefine::MSG_JUMP_UI, {this, &MainCity_Info::OnMsgJumpUIForm});
  whileAlive.Hear(SysDefine::MSG_UPDATE_BACKPACK, {this, &MainCity_Info::OnMsgUpdateBackup});
  whileAlive.Hear(SysDefine::MSG_SHOP_SWITCH, {this, &MainCity_Info::OnMsgShopSwitch});
  whileAlive.Hear(SysDefine::MSG_GET_ROLE_SHOPINFO, {this, &MainCity_Info::OnMsgGetRoleShopInfo});
  whileAlive.Hear(SysDefine::MSG_GET_CARD_LIST, {this, &MainCity_Info::OnMsgGetCardList});
  whileAlive.Hear(SysDefine::MSG_ADJUST_CARD_WORK, {this, &MainCity_Info::OnMsgAdjustCardWork});
  whileAlive.Hear(SysDefine::MSG_GET_FOOD_DATA, {this, &MainCity_Info::OnMsgGetFoodData});
  whileAlive.Hear(SysDefine::MSG_UPDATE_CUSTOMER, {this, &MainCity_Info::OnMsgUpdateCustomer});
  whileAlive.Hear(SysDefine::MSG_GET_VIM, {this, &MainCity_Info::OnMsgGetVim});
  whileAlive.Hear(SysDefine::MSG_GET_STORY_COMPLETED, {this, &MainCity_Info::OnMsgGetStoryCompleted});
  whileAlive.Hear(SysDefine::MSG_EQUIP_RECYCLE_FINISH, {this, &MainCity_Info::OnMsgEquipRecyle});
  whileAlive.Hear(SysDefine::MSG_EQUIP_PUT_OFF, {this, &MainCity_Info::OnMsgEquipPutOff});
  whileAlive.Hear(SysDefine::MSG_EQUIP_PUT_ON, {this, &MainCity_Info::OnMsgEquipPutOn});
  whileAlive.Hear(SysDefine::MSG_FINISH_LOTTERY, {this, &MainCity_Info::OnMsgFinishLottery});
  whileAlive.Hear(SysDefine::MSG_UPDATE_LOTTERY, {this, &MainCity_Info::OnMsgUpdateLottery});
  whileAlive.Hear(SysDefine::MSG_GET_ALL_EQUIP, {this, &MainCity_Info::OnMsgGetAllEquip});
  whileAlive.Hear(SysDefine::MSG_RECEIVE_DAILY_TASK_REWARD,
                  {this, &MainCity_Info::OnMsgReceiveDailyTaskReward});
  whileAlive.Hear(SysDefine::MSG_RECEIVE_DAILY_AWARD, {this, &MainCity_Info::OnMsgReceiveDailyAward});
  whileAlive.Hear(SysDefine::MSG_PAY_PROP_FALL, {this, &MainCity_Info::OnMsgPayPropFall});
  whileAlive.Hear(SysDefine::MSG_GAIN_CHILD, {this, &MainCity_Info::OnMsgGainChild});
  whileAlive.Hear(SysDefine::MSG_RAISE_CHILD, {this, &MainCity_Info::OnMsgRaiseChild});
  whileAlive.Hear(SysDefine::MSG_UPDATE_FURNITURE, {this, &MainCity_Info::OnMsgUpdateFurniture});
  whileAlive.Hear(SysDefine::MSG_GET_LIKE_INFO, {this, &MainCity_Info::OnMsgGetLikeInfo});
  whileAlive.Hear(SysDefine::MSG_BE_LIKE, {this, &MainCity_Info::OnMsgBelike});
  whileAlive.Hear(SysDefine::MSG_BE_MARRY, {this, &MainCity_Info::OnMsgBeMarry});
  whileAlive.Hear(SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP,
                  {this, &MainCity_Info::OnMsgUpgradeCustomerFriendship});
  whileAlive.Hear(SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS,
                  {this, &MainCity_Info::OnMsgUpgradeCustomerFetters});
  whileAlive.Hear(SysDefine::MSG_CHOICE_FEVER, {this, &MainCity_Info::OnMsgChoiceFever});
  whileAlive.Hear(SysDefine::MSG_FINISH_CLICK_GOLD, {this, &MainCity_Info::OnMsgFinishClickGold});
  whileAlive.Hear(SysDefine::MSG_START_BUSINESS_EVENT, {this, &MainCity_Info::OnMsgStartBusinessEvent});
  whileAlive.Hear(SysDefine::MSG_SHOW_NEW_UNLOCK_CUSTOMER,
                  {this, &MainCity_Info::OnMsgShowNewUnlockCustomer});
  whileAlive.Hear(SysDefine::MSG_UPDATE_BUSINESS_EVENT, {this, &MainCity_Info::OnMsgUpdateBusinessEvent});
  whileAlive.Hear(SysDefine::MSG_BUY_FURNITURE, {this, &MainCity_Info::OnMsgBuyFurniture});
  whileAlive.Hear(SysDefine::MSG_FINISH_SURVEY, {this, &MainCity_Info::OnMsgFinishSurvey});
  whileAlive.Hear(SysDefine::MSG_FORCE_STOP_FEVER, {this, &MainCity_Info::OnMsgForceStopFever});
  whileAlive.Hear(SysDefine::MSG_UPDATE_RAISE_BUFF, {this, &MainCity_Info::OnMsgUpdateRaiseBuff});
  whileAlive.Hear(SysDefine::MSG_SHOW_NOTICE_TIP, {this, &MainCity_Info::OnMsgShowNoticeTip});
  whileAlive.Hear(SysDefine::MSG_GUIDE_GROUP_FINISH, {this, &MainCity_Info::OnMsgGuideGroupFinish});
  whileAlive.Hear(SysDefine::MSG_UPDATE_TIP_STATE, {this, &MainCity_Info::OnMsgUpdateTipState});
  whileAlive.Hear(SysDefine::MSG_SHOW_ALL_UI, {this, &MainCity_Info::OnMsgShowAllUI});
  whileAlive.Hear(SysDefine::MSG_HIDE_ALL_UI, {this, &MainCity_Info::OnMsgHideAllUI});
  whileAlive.Hear(SysDefine::MSG_UPDATE_COMFORT, {this, &MainCity_Info::OnMsgUpdateComfort});
  whileAlive.Hear(SysDefine::MSG_FINISH_SET_BUILDING, {this, &MainCity_Info::OnMsgFinishSetBuilding});
  whileAlive.Hear(SysDefine::MSG_COMPLETED_BUILDING, {this, &MainCity_Info::OnMsgCompletedBuilding});
  whileAlive.Hear(SysDefine::MSG_NEW_FRIEND_APPLY, {this, &MainCity_Info::OnMsgNewfriendApply});
  whileAlive.Hear(SysDefine::MSG_NEW_FRIEND_CHAT, {this, &MainCity_Info::OnMsgNewFriendChat});
  whileAlive.Hear(SysDefine::MSG_CLICK_CHAT_PAGE, {this, &MainCity_Info::OnMsgClickChatPage});
  whileAlive.Hear(SysDefine::MSG_UPDATE_CHAT_REDDOT, {this, &MainCity_Info::OnMsgUpdateChatRedDot});
  whileAlive.Hear(SysDefine::MSG_UPDATE_FRIEND_APPLY_REDDOT,
                  {this, &MainCity_Info::OnMsgUpdateFriendApplyRedDot});
  whileAlive.Hear(SysDefine::MSG_UPDATE_USER_INFO, {this, &MainCity_Info::OnMsgUpdateUserInfo});
  whileAlive.Hear(SysDefine::MSG_UPDATE_MONTHCARD, {this, &MainCity_Info::OnMsgUpdateMonthCard});
  whileAlive.Hear(SysDefine::MSG_CLOSE_UIFORM, {this, &MainCity_Info::OnMsgCloseUIForm});

  whileAlive.Hear(SysDefine::actNormalHandle, {this, &MainCity_Info::TotalScore});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &MainCity_Info::UpdateAutoSolicitOrder});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &MainCity_Info::OnMsgSevenDay});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &MainCity_Info::OnMsgFirstCharge});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &MainCity_Info::AutoPickup});
}

/// Buttons name their handlers where they are declared.
void MainCity_Info::HearControls() {
  HOTFIX(this);
  mainToggle->onChanged.Add({this, &MainCity_Info::OnClickMain});
  buildingToggle->onChanged.Add({this, &MainCity_Info::OnClickBuilding});
  partnerToggle->onChanged.Add({this, &MainCity_Info::OnClickPartner});
  adventureToggle->onChanged.Add({this, &MainCity_Info::OnClickAdventure});
  arenaToggle->onChanged.Add({this, &MainCity_Info::OnClickArena});
  backpackToggle->onChanged.Add({this, &MainCity_Info::OnClickBackpack});
  extraToggle->onChanged.Add({this, &MainCity_Info::OnClickExtra});
  leftCollectionToggle->onChanged.Add({this, &MainCity_Info::OnClickLeftCollection});
  rightCollectionToggle->onChanged.Add({this, &MainCity_Info::OnClickRightCollection});
  midRightCollectionToggle->onChanged.Add({this, &MainCity_Info::OnClickMidRightCollection});
  autoOrderToggle->onChanged.Add({this, &MainCity_Info::OnClickAutoOrder});
  autoSolicitToggle->onChanged.Add({this, &MainCity_Info::OnClickAutoSolicit});
}

void MainCity_Info::Start() {
  HOTFIX(this);
  LoadHeadImg();
  leftCollectionToggle->SetOn(false);
  rightCollectionToggle->SetOn(false);
  midRightCollectionToggle->SetOn(true);
  SendRequests();
  UpdateExpSlider();
  UpdateMainUI();
  CheckAndUpdateFunctionUI();
  FoldTopRow();
  ShowFeverDescription();
}

void MainCity_Info::SendRequests() {
  HOTFIX(this);
  Control::StateList::AskForHub();
}

void MainCity_Info::Opened() {
  HOTFIX(this);
  StartInit();
  ResumeFever();
  // What loading was told of the first purchase's gift came too early for the hub.
  if (iniLogin) Network::Net_Helps::SendMsgFirstPay();
  const bool isFirst = !std::exchange(isCacheUIForm, true);
  // Who hasn't learnt about people with requests yet is left alone.
  if (!Control::GuideHelper::CheckGuideCompleted(SysDefine::businessEventMainGuide)) return;
  if (Player().businessEventState.lastRefreshTime != 0) return StartBusinessEventTick();
  if (!isFirst) Network::Net_Helps::SendMsgNextEventRefreshTime();
}

void MainCity_Info::StartInit() {
  HOTFIX(this);
  CheckAndUpdateFunctionUI();
  UpdateRedDot("");
  UpdateLikeRiseValue();
  if (isCacheUIForm) SendOnlineTime();  // else it was just asked
  StartTickAddOnlineTime();
  StartSwtichMapTimeMask();
  CheckSatisfyFoodOrder();
  StartRandomNoticeTip();
  StartRedDotTick();
  EachSecond({this, &MainCity_Info::AskForMerchant});
  Global::AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_MANAGE);
}

void MainCity_Info::Shown() {
  HOTFIX(this);
  if (SysDefine::itemTipUIForm) SysDefine::itemTipUIForm->GetNode().SetActive(true);
  whileShown.Hear(SysDefine::MSG_GENERATE_ORDER, {this, &MainCity_Info::OnMsgGenerateOrder});
  whileShown.Hear(SysDefine::MSG_CLICK_MAKE_FOOD, {this, &MainCity_Info::OnMsgClickMakeFood});
  whileShown.Hear(SysDefine::MSG_UPDATE_ORDER, {this, &MainCity_Info::OnMsgUpdateOrder});
  whileShown.Hear(SysDefine::MSG_UPDATE_SETUP, {this, &MainCity_Info::OnMsgUpdateSetup});
}

void MainCity_Info::Hidden() {
  HOTFIX(this);
  if (foodTip) foodTip->GetNode().SetActive(false);
  if (noticeTip) noticeTip->GetNode().SetActive(false);
  if (SysDefine::itemTipUIForm) SysDefine::itemTipUIForm->GetNode().SetActive(false);
  StopBusinessEventTick();
  StopOnlineTick();
  StopTickAddOnlineTime();
  StopSwtichMapTimeMask();
  StopRandomNoticeTip();
  StopRedDotTick();
}

/// What comes back is what the tab had shown.
void MainCity_Info::ShowAllUI(bool isShow) {
  HOTFIX(this, isShow);
  if (isShow) {
    for (const auto& node : std::exchange(hiddenNodes, {})) node->SetActive(true);
    return;
  }
  const Engine::Ref<Engine::Node> nodes[] = {leftRoot,   rightRoot,    midRoot,
                                             topRoot,    titleRoot,    bottomRoot,
                                             extraPanel, mainTaskRoot, &worldChatBtn->GetNode()};
  for (const auto& node : nodes) {
    if (!node->IsActiveSelf()) continue;
    node->SetActive(false);
    hiddenNodes.push_back(node);
  }
}

void MainCity_Info::OnMsgShowAllUI() {
  HOTFIX(this);
  ShowAllUI(true);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgHideAllUI() {
  HOTFIX(this);
  ShowAllUI(false);
  CheckSatisfyFoodOrder();
}

// Out of the way.

void MainCity_Info::CreateHideTweens() {
  HOTFIX(this);
  tabsHide = CreateHideTween(*bottomRoot, false);
  hideTweenList = {CreateHideTween(*rightRoot, true),
                   CreateHideTween(*mainTaskRoot, true),
                   CreateHideTween(worldChatBtn->GetNode(), true),
                   CreateHideTween(friendBtn->GetNode(), true),
                   CreateHideTween(feverBtn->GetNode(), true),
                   tabsHide,
                   CreateHideTween(*topRoot, false),
                   CreateHideTween(*titleDetailRoot, true),
                   CreateHideTween(worldChatBtn->GetNode(), false)};
  midRightRootHide = CreateHideTween(*midRightRoot, true);
  leftCollectionHide = CreateHideTween(*leftRoot, true);
}

Engine::Tween MainCity_Info::CreateHideTween(Engine::Node& node, bool isX) const {
  HOTFIX_RETURN(Engine::Tween, this, node, isX);
  constexpr float UI_HIDE_TIME = 0.4f;
  const auto at = node.GetRect()->AnchoredPosition();
  Engine::Tween tween(node);
  if (isX)
    tween.MoveX(-at.x, UI_HIDE_TIME);
  else
    tween.MoveY(-at.y, UI_HIDE_TIME);
  return tween.Ease(Engine::Ease::Linear).Keep().Pause();
}

void MainCity_Info::PlayHideTween(bool isForward) {
  HOTFIX(this, isForward);
  for (auto& tween : hideTweenList) {
    if (!isForward) {
      tween.PlayBackwards();
    } else {
      tween.Complete();  // clouds hide it, and open at once
    }
  }
}

// What several topics depend on.

void MainCity_Info::OnMsgShopSwitch() {
  HOTFIX(this);
  UpdateExpSlider();
  UpdateMainUI();
  UpdateRedDot(SysDefine::MSG_SHOP_SWITCH);
  UpdateLikeRiseValue();
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgGetRoleShopInfo() {
  HOTFIX(this);
  UpdateExpSlider();
  UpdateMainUI();
  UpdateRedDot(SysDefine::MSG_GET_ROLE_SHOPINFO);
}

void MainCity_Info::OnMsgUpdateBackup() {
  HOTFIX(this);
  UpdateRedDot(SysDefine::MSG_UPDATE_BACKPACK);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnClickExpand() {
  HOTFIX(this);
  if (extraPanel->IsActiveSelf()) mainToggle->SetOn(true);  // it would lie over the new room
  OpenUIForm(SysDefine::UI_PRE_POP_SHOP_EXPEND_UIFORM);
}

void MainCity_Info::OnClickShops() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PRE_POP_SHOP_SWITCH_UIFORM);
}

}  // namespace View
