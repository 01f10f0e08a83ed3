#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/commerce/pay/PayActivityData.hpp"
#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/ObjectPool.hpp"

namespace Engine {
class Button;
class Image;
class InputField;
class Label;
class Lua;
class Rect;
class Slider;
class Toggle;
}  // namespace Engine
namespace Control {
class StateList;
}
namespace Model {
struct AchievementTaskData;
struct DailyAwardData;
struct DailyTaskData;
struct ICustomer;
struct IFunction;
struct IItem;
struct IOnlineAward;
struct IPayActivity;
struct IRole_grow;
struct ItemData;
struct MainTaskData;
struct NoticeData;
struct RandomNoticeData;
}  // namespace Model

namespace View {

class FoodTipUIForm;
class InfoItem;
class InfoMainTask;
class NoticeTipUIForm;

/// What lies over the city all the time, and leads to every feature. Each topic has a source file of its own.
class MainCity_Info : public UIFW::BaseUIForm {
  template <class T>
  using List = std::vector<std::shared_ptr<T>>;

 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;
  void Opened() override;
  void Hidden() override;

 private:
  friend class Control::StateList;
  // --- Set-up: MainCity_Info.cpp.
  void HearServer();
  void HearGame();
  void HearControls();
  void LoadTables();
  void MakeRoomForNotch();
  /// Asks the server for all that tasks and dots depend on: the hub's part of the StateList.
  void SendRequests();
  bool isCacheUIForm = false;  // has asked
  /// What every showing begins with.
  void StartInit();
  void ShowAllUI(bool isShow);
  void OnMsgShowAllUI();
  void OnMsgHideAllUI();
  /// Slides everything but the fever's own display out of the way, or back.
  void PlayHideTween(bool isForward);
  void CreateHideTweens();
  Engine::Tween CreateHideTween(Engine::Node& node, bool isX) const;
  void OnMsgShopSwitch();
  void OnMsgGetRoleShopInfo();
  void OnMsgUpdateBackup();
  void OnClickExpand();
  void OnClickShops();

  Engine::Lua* luaEnv = nullptr;
  Bound<> titleRoot, titleDetailRoot, topRoot, topBtnRoot, leftRoot, leftCollectionRoot, rightRoot;
  Bound<> rightCollectionRoot, bottomRoot, extraPanel, midRoot, midRightRoot, mainTaskRoot;
  Bound<Engine::Rect> titleFrame;
  Bound<Engine::Button> expandBtn{this, &MainCity_Info::OnClickExpand};
  Bound<Engine::Button> btn_Shops{this, &MainCity_Info::OnClickShops};
  std::vector<Engine::Tween> hideTweenList;
  Engine::Tween tabsHide;  // one of them

  // --- The top bar: MainCity_InfoTitle.cpp.
  std::shared_ptr<Model::IItem> FindItem(const std::string& key) const;
  std::shared_ptr<Model::ItemData> LoadTitleCell(const Engine::Ref<InfoItem>& cell, const std::string& key,
                                                 bool isConversion);
  void LoadTitle();
  void LoadHeadImg();
  /// The name and the level of the shop on screen.
  void UpdateMainUI();
  void UpdateExpSlider();
  void ShowNextLevel(const std::shared_ptr<Model::IRole_grow>& next);
  void UpdateCoins();
  void CountGold();
  void TotalScore(const std::string& key);
  /// Experience flies to its bar.
  void StartGainExpEffect();
  void OnMsgBuyFurniture();
  void OnMsgRefreshTitleInfo(const std::string& message);
  void OnMsgMainItemRefresh();
  void OnMsgUpdateUserInfo();
  void OnMsgUpdateComfort();
  void OnMsgUpgardeLevel();
  void OnClickHeadImg();
  void OnClickTitleDiamond();

  Bound<Engine::Image> headImg{"Img_Head"}, expIcon;
  Bound<Engine::Button> headFrame{this, &MainCity_Info::OnClickHeadImg};
  Bound<Engine::Label> userNameText{"Tex_Role_Name"}, chainsNameText, chainsLevelText, scoreValue,
      comfortValue;
  Bound<Engine::Label> expSliderText, shopsText{"Btn_Shops/Text"};
  Bound<Engine::Slider> expSlider;
  Bound<Engine::Button> nextLevelBtn{this, &MainCity_Info::OnClickExpand};
  Bound<Engine::Label> nextLevelText;
  Bound<> nextLevelReady;
  Bound<> scoreRoot, comfortRoot, effectRoot, effectModule;
  Bound<InfoItem> titleGold, titleDiamond, titleCardExp;
  std::shared_ptr<Model::ItemData> titleGoldData, titleDiamondData, titleCardExpData;
  Engine::Tween countingGold, countingComfort;
  std::int64_t shownComfort = 0;
  double coinsArrive = 0;  // when the first of those that fly does
  std::shared_ptr<Model::IItem> expItem;
  UIFW::ObjectPool itemEffectPool;

  // --- Buttons, and what they lead to: MainCity_InfoButtons.cpp; the tabs and jumps: MainCity_InfoTabs.cpp.
  Engine::OrNone<std::shared_ptr<Model::IFunction>> GetFunction(const std::string& constId);
  bool CheckUnlockFunction(const std::string& constId);
  /// Shows what the player's level allows.
  void CheckAndUpdateFunctionUI();
  void TipLock(const std::string& constId);
  void ShowMainBtn(bool isShow);
  void ShowAllBtn(bool isShow);
  void PlaceChat(bool isOnPage);
  /// Opens a feature's form, or, when it has been opened by a jump already, only makes room for it.
  void OpenOrMakeRoom(const char* form, bool hasChat);
  /// Opens it, if the feature is unlocked; says why not.
  void OpenUnlocked(const char* constId, const char* form);

  void OnClickSign();
  void OnClickDailyTask();
  void OnClickAchievementTask();
  void OnClickShop();
  void OnClickMonthCard();
  void OnClickLottery();
  void OnClickPayActivity();
  void OnClickFund();
  void OnClickRecharge();
  void OnClickSevenDay();
  void OnClickFirstChar();
  void OnClickSurvey();
  void OnClickMail();
  void OnClickSetup();
  void OnClickCustomer();
  void OnClickFood();
  void OnClickManage();
  void OnClickFurniture();
  void OnClickWorldChat();
  void OnClickFriend();
  void OnClickExplore();
  void OnClickRaise();
  void OnClickDungeon();
  void OnClickRank();
  void OnClickExhibition();
  void OnClickTalentTree();
  void OnClickGuild();

  void OnClickMain(bool isOn);
  void OnClickBuilding(bool isOn);
  void OnClickPartner(bool isOn);
  void OnClickAdventure(bool isOn);
  void OnClickArena(bool isOn);
  void OnClickBackpack(bool isOn);
  void OnClickExtra(bool isOn);
  void OnClickBuildingLock();
  void OnClickPartnerLock();
  void OnClickAdventureLock();
  void OnClickArenaLock();
  void OnClickBackpackLock();
  void OnClickExtraLock();
  void ShowOnlyChat();
  void ShowTitle(bool isAway);
  /// Whether a tab was tapped, and its feature is open: then it jumps there, and the jump comes back to the
  /// tab.
  bool JumpToTab(const char* constId);
  void OnMsgJumpUIForm(const UIFW::Payload& kv);
  void OnMsgCloseUIForm();

  /// A row with too many buttons is folded into one.
  void FoldTopRow();
  void OnClickCollectOn();
  void OnClickCollectOff();
  void OnClickLeftCollection(bool isOn);
  void OnClickRightCollection(bool isOn);
  void OnClickMidRightCollection(bool isOn);

  void OnMsgShowNewUnlockCustomer();
  void WelcomeCustomer();
  void IntroduceCustomer(Engine::Node& form, const Model::ICustomer& customer);
  Engine::Tween newRegular;
  void OnMsgFinishSurvey();

  Bound<Engine::Button> signBtn{this, &MainCity_Info::OnClickSign};
  Bound<Engine::Button> dailyTaskBtn{this, &MainCity_Info::OnClickDailyTask};
  Bound<Engine::Button> achievementTaskBtn{this, &MainCity_Info::OnClickAchievementTask};
  Bound<Engine::Button> shopBtn{this, &MainCity_Info::OnClickShop};
  Bound<Engine::Button> monthCardBtn{this, &MainCity_Info::OnClickMonthCard};
  Bound<Engine::Button> lotteryBtn{this, &MainCity_Info::OnClickLottery};
  Bound<Engine::Button> payActivityBtn{this, &MainCity_Info::OnClickPayActivity};
  Bound<Engine::Button> Btn_Fund{this, &MainCity_Info::OnClickFund};
  Bound<Engine::Button> Btn_Recharge{this, &MainCity_Info::OnClickRecharge};
  Bound<Engine::Button> Btn_SevenDay{this, &MainCity_Info::OnClickSevenDay};
  Bound<Engine::Button> Btn_FirstCharge{this, &MainCity_Info::OnClickFirstChar};
  Bound<Engine::Button> surveyBtn{this, &MainCity_Info::OnClickSurvey};
  Bound<Engine::Button> mailBtn{this, &MainCity_Info::OnClickMail};
  Bound<Engine::Button> setUpBtn{this, &MainCity_Info::OnClickSetup};
  Bound<Engine::Button> customerBtn{this, &MainCity_Info::OnClickCustomer};
  Bound<Engine::Button> foodBtn{this, &MainCity_Info::OnClickFood};
  Bound<Engine::Button> manageBtn{this, &MainCity_Info::OnClickManage};
  Bound<Engine::Button> furnitureBtn{this, &MainCity_Info::OnClickFurniture};
  Bound<Engine::Button> worldChatBtn{this, &MainCity_Info::OnClickWorldChat};
  Bound<Engine::Button> friendBtn{this, &MainCity_Info::OnClickFriend};
  Bound<Engine::Button> exploreBtn{this, &MainCity_Info::OnClickExplore};
  Bound<Engine::Button> raiseBtn{this, &MainCity_Info::OnClickRaise};
  Bound<Engine::Button> dungeonBtn{this, &MainCity_Info::OnClickDungeon};
  Bound<Engine::Button> rankBtn{this, &MainCity_Info::OnClickRank};
  Bound<Engine::Button> exhibitionBtn{this, &MainCity_Info::OnClickExhibition};
  Bound<Engine::Button> talentTreeBtn{this, &MainCity_Info::OnClickTalentTree};
  Bound<Engine::Button> guildBtn{this, &MainCity_Info::OnClickGuild};
  Bound<> petBtn{Optional};
  Bound<> exploreLock, raiseLock, dungeonLock, rankLock, exhibitionLock, talentTreeLock, guildLock;

  Bound<Engine::Toggle> mainToggle, buildingToggle, partnerToggle, adventureToggle, arenaToggle;
  Bound<Engine::Toggle> backpackToggle, extraToggle;
  Bound<Engine::Button> buildingLockBtn{this, &MainCity_Info::OnClickBuildingLock, "BuildingLock"};
  Bound<Engine::Button> partnerLockBtn{this, &MainCity_Info::OnClickPartnerLock, "PartnerLock"};
  Bound<Engine::Button> adventureLockBtn{this, &MainCity_Info::OnClickAdventureLock, "AdventureLock"};
  Bound<Engine::Button> arenaLockBtn{this, &MainCity_Info::OnClickArenaLock, "ArenaLock"};
  Bound<Engine::Button> backpackLockBtn{this, &MainCity_Info::OnClickBackpackLock, "BackpackLock"};
  Bound<Engine::Button> extraLockBtn{this, &MainCity_Info::OnClickExtraLock, "ExtraLock"};

  Bound<Engine::Button> collectOnBtn{this, &MainCity_Info::OnClickCollectOn};
  Bound<Engine::Button> collectOffBtn{this, &MainCity_Info::OnClickCollectOff};
  Bound<Engine::Toggle> leftCollectionToggle, rightCollectionToggle, midRightCollectionToggle;
  Bound<> leftCollectionTurnOn{"LeftCollectionToggle/TurnOn"};
  Bound<> leftCollectionTurnOff{"LeftCollectionToggle/TurnOff"};
  Bound<> midRightCollectionTurnOn{"MidRightCollectionToggle/TurnOn"};
  Bound<> midRightCollectionTurnOff{"MidRightCollectionToggle/TurnOff"};
  Engine::Tween leftCollectionHide, midRightRootHide;

  std::vector<Engine::Ref<Engine::Toggle>> bottomToggleList;                   // by a function's jump_index
  Engine::OrderedMap<std::string, Engine::Ref<Engine::Button>> btnMap;         // by a function's jump_to
  Engine::OrderedMap<std::string, std::shared_ptr<Model::IFunction>> funcMap;  // by its key
  std::vector<Engine::Ref<Engine::Node>> hiddenNodes;  // while all of the interface is hidden
  bool isJump = false;          // a form has been opened already: tabs and buttons only make room for it
  bool iniLogin = true;         // until the player looks at the gift for the first purchase
  bool hasFirstCharge = false;  // that gift has been claimed

  // --- The travelling merchant: MainCity_InfoVisitors.cpp.
  void OnMsgRefreshRandomShop();
  bool AskForMerchant();
  void SendRandomShopInfoRequest();
  void OnMsgRandomShopInfoRequest(const std::string& message);
  void OnMsgOpenRandomShop();

  // --- Automatic work, and what makes the shop popular: MainCity_InfoAutomatic.cpp.
  void OnClickAutoOrder(bool isOn);
  void OnClickAutoSolicit(bool isOn);
  void UpdateAutoSolicitOrder(const std::string& delId);
  void OnClickAutoPickup();
  void AutoPickup(const std::string& delId);
  void AutoPickupGold();
  void OnMsgUpdateMonthCard();
  void UpdateLikeRiseValue();
  void OnMsgGetLikeInfo();
  void OnMsgBelike();
  void OnMsgUpdateRaiseBuff();
  void UpdateBuffUI();
  void OnClickLikeRise();
  void OnClickLikeRiseExit();
  void OnMsgBeMarry();
  void RemoveBeMarryHandle();
  void ReceiveBeMarryHandle();

  Bound<Engine::Toggle> autoOrderToggle, autoSolicitToggle;
  Bound<> autoOrderTurnOn{"AutoOrderToggle/TurnOn"}, autoOrderTurnOff{"AutoOrderToggle/TurnOff"};
  Bound<> autoSolicitTurnOn{"AutoSolicitToggle/TurnOn"}, autoSolicitTurnOff{"AutoSolicitToggle/TurnOff"};
  Bound<Engine::Button> autoPickupBtn{this, &MainCity_Info::OnClickAutoPickup};
  Bound<Engine::Button> likeRiseBtn{this, &MainCity_Info::OnClickLikeRise};
  Bound<Engine::Button> likeRiseExitBtn{this, &MainCity_Info::OnClickLikeRiseExit, "LikeRisePanel/ExitBtn"};
  Bound<Engine::Label> likeRiseValueText, likeRiseText;
  Bound<> raiseDownTip, raiseIcon{"RiseIcon"}, downIcon, likeRisePanel;
  UIFW::MessageCenter::DelMessageDelivery beMarryHandle;

  // --- Dots on whatever waits for the player: MainCity_InfoRedDots.cpp has the rules and the groups,
  // MainCity_InfoServerDots.cpp those that replies decide.
  /// Decides anew what a message may have changed; without one, everything that the game itself can tell.
  void UpdateRedDot(const std::string& msg);
  void UpdateExpendRedDot();
  void UpdateFurnitureRedDot();
  void UpdateManageRedDot();
  void UpdateFoodRedDot();
  void UpdateCustomerRedDot();
  void UpdatePartnerRedDot();
  void UpdateLotteryRedDot();
  void UpdateChatRedDot();
  void UpdateFriendRedDot();
  void UpdateTalentRedDot();
  void UpdateRankRedDot();
  void UpdateChildRaiseRedDot();
  void UpdateBuildingRedDot();
  /// The dots of what folds others away. They follow what their members show.
  void UpdateMainRedDot();
  void UpdateTopCollectionRedDot();
  void UpdateMailRedDot(bool isOn);
  void UpdateSignRedDot(bool isOn);
  void UpdateFundRedDot(bool isOn);
  void UpdatePayActivityRedDot();
  void StartRedDotTick();
  void StopRedDotTick();
  bool RedDotTick();

  void SendGetMailList();
  void SendMsgSignInfo();
  void SendGetPayDailyInfo();
  void SendGetPayContinuedInfo();
  void SendGetPayTotalInfo();
  void SendRankList();
  void SendGetComfortRankList();
  void SendMsgTalentTree();
  void SendMsgFundInfo();
  void SendGetChildrenRequest();
  void SendGetMarriageListRequest();
  void OnMsgNewFriendChat(const UIFW::Payload& kv);
  void OnMsgWorldChatOne(const std::string& message);
  void OnMsgGuildChatOne(const std::string& message);
  static bool CheckHeard(std::int32_t writer, const std::string& text);
  void TakeNewChat();
  void ShowChat(const std::string& pattern, const std::string& name, const std::string& text, bool isEmoji);
  void OnMsgGetMailList(const std::string& message);
  void OnMsgSignInfo(const std::string& message);
  void OnMsgGetPayDailyInfo(const std::string& message);
  void OnMsgGetPayContinuedInfo(const std::string& message);
  void OnMsgGetPayTotalInfo(const std::string& message);
  void TakePayActivity(Model::PayActivityType type, std::int32_t value,
                       const std::vector<std::int32_t>& received);
  void OnMsgFundInfo(const std::string& message);
  void OnMsgTalentTree(const std::string& message);
  void OnMsgRankList(const std::string& message);
  void OnMsgGetComfortRankList(const std::string& message);
  void OnMsgGetChildrenRequest(const std::string& message);
  void OnMsgGetMarriageListRequest(const std::string& message);
  void OnMsgSevenDay(const std::string& key, const std::string& message);
  void OnMsgFirstCharge(const std::string& key, const std::string& message);

  Bound<> expendRedDot, furnitureRedDot, manageRedDot, foodRedDot, customerRedDot, roleManageRedDot;
  Bound<> partnerRedDot, buildingRedDot, extraRedDot, talentRedDot, rankRedDot, childRaiseRedDot, guildRedDot;
  Bound<> signRedDot, dailyTaskRedDot, achievementTaskRedDot, lotteryRedDot, payRedDot, payActivityRedDot;
  Bound<> fundRedDot, SevenRedDot, FirstChargeRedDot, onlineAwardRedDot;
  Bound<> foodMatRequestRedDot{"FoodMatRequestBtn/RedDot?"}, topCollectionRedDot{"CollectOffBtn/RedDot"};
  Bound<> mailRedDot, leftCollectionRedDot, chatRedDot{"WorldChatBtn/RedDot"},
      friendRedDot{"FriendBtn/RedDot"};
  Bound<> chatPlace, lastLine;
  Bound<Engine::Label> worldChatContent{"WorldChatBtn/Content"};
  bool hasNoNameChildren = false, hasChildrenAndFullEnergy = false, hasUnMarriedChildren = false;
  bool canVisitRankForce = false, canVisitRankScore = false;
  Model::IdMap<std::int32_t> talentMap;                    // levels
  Model::IdMap<List<Model::IPayActivity>> payActivityMap;  // by kind
  Model::IdMap<bool> payActivityReceiveMap;                // by kind: whether something can be claimed
  std::int32_t dailyTimeValue = 0;                         // the hour at which a new day begins
  Engine::RoutineHandle redDotTickCoroutine;

  // --- Messages that only change dots, or ask the server anew: MainCity_InfoMessages.cpp.
  void OnMsgGetFoodData();
  void OnMsgUpdateCustomer();
  void OnMsgUpgradeCustomerFriendship();
  void OnMsgUpgradeCustomerFetters();
  void OnMsgGetVim();
  void OnMsgGetStoryCompleted();
  void OnMsgGetAllEquip();
  void OnMsgEquipPutOff();
  void OnMsgEquipRecyle();
  void OnMsgFinishLottery();
  void OnMsgUpdateLottery();
  void OnMsgUpdateFurniture();
  void OnMsgFinishSetBuilding();
  void OnMsgCompletedBuilding();
  void OnMsgNewfriendApply();
  void OnMsgClickChatPage();
  void OnMsgUpdateChatRedDot();
  void OnMsgUpdateFriendApplyRedDot();
  void OnMsgAdjustCardWork();
  void OnMsgGetCardList();
  void OnMsgEquipPutOn();
  void OnMsgNewMail();
  void OnMsgReceiveDailyTaskReward();
  void OnMsgReceiveDailyAward();
  void OnMsgPayPropFall();
  void OnMsgGainChild();
  void OnMsgRaiseChild();

  // --- Tasks: MainCity_InfoTasks.cpp.
  void SendMainTaskInfoRequest();
  void SendDailyTaskInfoRequest();
  void SendAchievementTaskInfoRequest();
  void SendFinishMainTaskRequest();
  void OnMsgMainTaskInfoRequest(const std::string& message);
  void OnMsgFinishMainTaskRequest(const std::string& message);
  void OnMsgDailyTaskInfoRequest(const std::string& message);
  void OnMsgAchievementTaskInfoRequest(const std::string& message);
  void CreateMainTaskData(std::int32_t taskId, std::int64_t value);
  void ReceiveMainTaskMessage(Model::MainTaskData& task);
  void RemoveMainTaskMessage(Model::MainTaskData& task);
  void ReceiveDailyTaskMessage(Model::DailyTaskData& task);
  void RemoveDailyTaskMessage(Model::DailyTaskData& task);
  void ReceiveAchievementTaskMessage(Model::AchievementTaskData& task);
  void RemoveAchievementTaskMessage(Model::AchievementTaskData& task);
  void UpdateDailyTaskRedDot(bool isOn);
  void UpdateAchievementTaskRedDot(bool isOn);

  Bound<InfoMainTask> infoMainTask{"MainTask"};
  Bound<> emptyMainTaskRoot;
  List<Model::DailyTaskData> dailyTaskDatas;
  List<Model::AchievementTaskData> achievementTaskDatas;
  List<Model::DailyAwardData> dailyAwardDatas;
  std::int32_t dailyActiveValue = 0;

  // --- Time in the game, and its awards: MainCity_InfoOnline.cpp.
  void SendOnlineTime();
  void StartTickAddOnlineTime();
  void StopTickAddOnlineTime();
  Engine::Routine TickAddOnlineTime();
  void StartOnlineTick();
  void StopOnlineTick();
  Engine::Routine OnlineTick();
  bool CheckOnlineAward() const;
  bool CheckOnlineAwardFinish() const;
  /// The first that isn't claimed yet.
  std::shared_ptr<Model::IOnlineAward> GetNextOnlineAward() const;
  void UpdateOnlineAward();
  void OnClickOnline();
  void OnMsgOnlineTime(const std::string& message);
  void OnMsgAddOnlineTime(const std::string& message);
  void OnMsgGetOnlineAward(const std::string& message);

  Bound<Engine::Button> onlineAwardBtn{this, &MainCity_Info::OnClickOnline};
  Bound<Engine::Label> onlineAwardText;
  List<Model::IOnlineAward> onlineAwards;
  Model::IdMap<bool> onlineAwardMap;                        // those claimed today
  std::int32_t onlineTimeTotal = 0;                         // today's seconds
  std::shared_ptr<Model::IOnlineAward> currentOnlineAward;  // being claimed
  Engine::RoutineHandle onlineTick, addOnlineTick;

  // --- The rush hour, and when to ask for events: MainCity_InfoFever.cpp.
  void ShowFeverDescription();
  void OnClickFever();
  void OnClickFeverExit();
  void OnMsgChoiceFever();
  void OnMsgForceStopFever();
  void OnMsgFinishClickGold(const UIFW::Payload& kv);
  void BeginFever();
  void ShowFeverUI();
  /// On a page only the clock stays of the rush, and the tabs are back to leave by.
  void LeaveFeverUI();
  void StartTickFeverTimer();
  void StopTickFeverTimer();
  bool TickFeverTimer();
  /// A battle hides the hub, and with it the clock; the rush goes on.
  void ResumeFever();
  void StopFever(bool isForce);
  void StartBusinessEventTick();
  void StopBusinessEventTick();
  Engine::Routine BusinessEventTick();
  void OnMsgStartBusinessEvent();
  void OnMsgUpdateBusinessEvent();

  Bound<Engine::Button> feverBtn{this, &MainCity_Info::OnClickFever};
  Bound<Engine::Button> feverExitBtn{this, &MainCity_Info::OnClickFeverExit};
  Bound<> feverFrame, feverTimeRoot, feverNumOne, feverNumTwo, feverNumThree, feverGo, feverTip;
  Bound<Engine::Label> feverTimeText;
  Bound<InfoItem> feverGold;
  std::shared_ptr<Model::ItemData> feverGoldData;
  std::int32_t feverShopPid = 0;     // where the fever runs, whichever shop is on screen
  std::int32_t feverEnd = 0;         // server seconds; 0 while its clock stands
  std::int32_t merchantAskedAt = 0;  // by the server's clock
  Engine::RoutineHandle feverTick, businessEventTick;
  Engine::Tween feverCountdown;

  // --- Notices, and the light of the hour: MainCity_InfoNotices.cpp.
  void StartRandomNoticeTip();
  void StopRandomNoticeTip();
  Engine::Routine RandomNoticeTick();
  bool CheckUpdateRandomNotice() const;
  std::shared_ptr<Model::RandomNoticeData> CreateRandomNotice() const;
  Engine::OrNone<std::shared_ptr<Model::NoticeData>> CreateNoticeData(std::int32_t id) const;
  void ShowNoticeTip(const std::vector<std::int32_t>& ids);
  void ShowNoticeTip(const std::shared_ptr<Model::NoticeData>& notice);
  void OnMsgShowNoticeTip(const UIFW::Payload& kv);
  void OnMsgUpdateTipState();
  void OnMsgGuideGroupFinish();
  void StartSwtichMapTimeMask();
  void StopSwtichMapTimeMask();
  Engine::Routine SwtichMapTimeMask();

  Bound<NoticeTipUIForm> noticeTip{"NoticeTipUIForm"};
  std::shared_ptr<Model::RandomNoticeData> randomNoticeData;
  Engine::RoutineHandle noticeTick, mapMaskTick;
  bool hasNoticeTickStarted = false;
  std::int32_t lastMapMaskHourTime = 0;

  // --- The bubble that names a dish to cook: MainCity_InfoFoodTip.cpp.
  /// Shows it when guests wait for what nobody cooks.
  void CheckSatisfyFoodOrder();
  void OnMsgGenerateOrder();
  void OnMsgClickMakeFood();
  void OnMsgUpdateOrder();
  void OnMsgUpdateSetup();

  Bound<FoodTipUIForm> foodTip;

  // --- A panel for testers: MainCity_InfoTest.cpp. The server obeys it only when it was started for testing.
  void GetTestComponent();
  void OnClickName();
  void OnClickPop();
  void SenTestData();
  void OnMsgGrantProp(const std::string& message);

  Bound<> _DevelopTest{"_DevelopTest"}, input_bg{"_DevelopTest/Input_bg"};
  Bound<Engine::InputField> inputField_PropID{"_DevelopTest/InputField_PropID"};
  Bound<Engine::InputField> inputField_PropNum{"_DevelopTest/InputField_PropNum"};
  Bound<Engine::Button> btn_Send{this, &MainCity_Info::SenTestData, "_DevelopTest/Btn_Send"};
  Bound<Engine::Button> btn_Pop{this, &MainCity_Info::OnClickPop, "_DevelopTest/Btn_Pop"};
  std::int32_t testClickCount = 0;
};

}  // namespace View
