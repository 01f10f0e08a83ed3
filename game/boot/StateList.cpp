/*
 * Holds two tables of requests, each row with the function that sends it, the id of its reply and
 * whether it counts by the day. The other methods only walk these tables: for the hub, for a new
 * day, after a lost link, or to collect the reply ids. A new piece of server state therefore needs
 * just a row, in the table whose moment and order suit it. Nothing here waits for a reply.
 */
#include "game/boot/StateList.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/reflect/Registry.hpp"

#include "game/account/LoadingUIForm.hpp"
#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/social/chat/WorldChatUIForm.hpp"
#include "game/ui/UIManager.hpp"

namespace Control {

using Network::Net_Define;
using Network::Net_Helps;
using View::LoadingUIForm;
using View::MainCity_Info;

namespace {

/// For a request that a form sends. It needn't be open, but must have been.
template <class Form, void (Form::*send)()>
void Through() {
  // The form is looked up by its class name without the part up to the first dot: "A.B" gives "B".
  // Without a dot, find() returns npos, npos + 1 wraps to 0, and the whole name is used.
  const std::string name = reflect::FindClass(typeid(Form))->name;
  const auto form = UIFW::UIManager::GetInstance().GetForm<Form>(name.substr(name.find('.') + 1));
  // Without the form, the request is dropped silently and the rest of the table goes on.
  if (form) ((*form).*send)();
}
// With the method as a template argument, each row gets a plain function of its own, which is what
// Line::ask can hold.
template <void (LoadingUIForm::*send)()>
constexpr auto loading = &Through<LoadingUIForm, send>;
template <void (MainCity_Info::*send)()>
constexpr auto hub = &Through<MainCity_Info, send>;

// Gives the last column of a row a readable name; rows without it keep isDaily at false.
constexpr bool daily = true;

/// Who hasn't learnt about people with requests yet is left alone.
void AskForVisitor() {
  // The row stays in the table in any case, so Replies() names its id even while nothing is asked.
  if (GuideHelper::CheckGuideCompleted(Global::SysDefine::businessEventMainGuide))
    Net_Helps::SendMsgNextEventRefreshTime();
}

}  // namespace

// The order of the rows counts here, so a request that needs another's reply must stand below it.
// One reply id may serve several rows, as with the two friend apply lists. The table is built at
// the first call and lives on, so references to it stay good.
const std::vector<StateList::Line>& StateList::Loading() {
  HOTFIX_RETURN(const std::vector<Line>&);
  static const std::vector<Line> lines = {
      {"till", &Net_Helps::SendOfflineRevenueRequest, Net_Define::ID_S2C_OFFLINE_REVENUE},
      {"player", loading<&LoadingUIForm::SendKernalData>, Net_Define::ID_S2C_KERNAL_DATA},
      {"customers", &Net_Helps::RequesUnlockCustomers, Net_Define::ID_S2C_UNLOCK_CUSTOMERS},
      {"staff", &Net_Helps::SendMsgStaffData, Net_Define::ID_S2C_STAFF_DATA},
      {"partners", &Net_Helps::SendMsgUserCardInfo, Net_Define::ID_S2C_USER_CARD_INFO},
      {"backpack", &Net_Helps::SendMsgBackpack, Net_Define::ID_S2C_BACKPACK},
      {"stories", &Net_Helps::SendGetStoriesCompletedRequest, Net_Define::ID_S2C_GET_STORIES_COMPLETED},
      {"skills", &Net_Helps::SendMsgCardSkillsLevel, Net_Define::ID_S2C_USER_SKILL_SORT},
      {"scores", &Net_Helps::SendMsgCardSoreFrom, Net_Define::ID_S2C_CARD_SCORE_FROM},
      {"scores", &Net_Helps::SendMsgCookAttr, Net_Define::ID_S2C_COOK_ATTR},
      {"scores", &Net_Helps::SendMsgLineupAttributes, Net_Define::ID_S2C_LINEUP_ATTRIBUTES},
      {"strength", &Net_Helps::SendGetVimRequest, Net_Define::ID_S2C_GET_VIM},
      {"children", &Net_Helps::SendGetEnergyRequest, Net_Define::ID_S2C_GET_ENERGY},
      {"equipment", &Net_Helps::SendGetAllEquipRequest, Net_Define::ID_S2C_GET_ALL_EQUIP},
      {"purchases", &Net_Helps::SendMsgFirstPay, Net_Define::ID_S2C_FIRST_PAY},
      {"likes", &Net_Helps::SendGetPraiseInfo, Net_Define::ID_S2C_PRAISE_INFO, daily},
      {"shops", &Net_Helps::SendMsgShopInfo, Net_Define::ID_S2C_SHOP_INFO},
      {"dishes", &Net_Helps::SendMsgForDevelopFoods, Net_Define::ID_S2C_FOODS_DATA},
      {"furniture", &Net_Helps::SendMsgFurnitureInfo, Net_Define::ID_S2C_USER_FURNITURE_INFO},
      {"lessons", &Net_Helps::SendGetGuideInfo, Net_Define::ID_S2C_GET_GUIDE_INFO},
      {"buildings", &Net_Helps::SendGetUserBuildingInfo, Net_Define::ID_S2C_USER_BUILDING_INFO},
      {"friends", &Net_Helps::SendGetFriendList, Net_Define::ID_S2C_FRIEND_LIST},
      {"friends", loading<&LoadingUIForm::SendGetFriendApplyList>, Net_Define::ID_S2C_FRIEND_APPLY_LIST},
      {"friends", loading<&LoadingUIForm::SendGetFriendApplyList2>, Net_Define::ID_S2C_FRIEND_APPLY_LIST},
      {"chat", loading<&LoadingUIForm::SendGetFriendChatList>, Net_Define::ID_S2C_FRIEND_CHAT_LIST},
      {"dishes", &Net_Helps::SendMsgGetUseFoodCount, Net_Define::ID_S2C_GET_USE_FOOD_COUNT, daily},
      {"rush", &Net_Helps::SendMsgGetFeverCount, Net_Define::ID_S2C_GET_FEVER_COUNT, daily},
      {"merchant", loading<&LoadingUIForm::SendRandomShopInfoRequest>, Net_Define::ID_S2C_RANDOM_SHOP_INFO},
      {"seven days", &Net_Helps::SendMsgSevenDay, Net_Define::ID_S2C_SEVEN_DAY_LOGIN},
  };
  return lines;
}

// Backpack and seven days stand in Loading() too, but are marked daily only here, so a new day
// asks for each of them once.
const std::vector<StateList::Line>& StateList::Hub() {
  HOTFIX_RETURN(const std::vector<Line>&);
  static const std::vector<Line> lines = {
      {"tasks", hub<&MainCity_Info::SendMainTaskInfoRequest>, Net_Define::ID_S2C_MAIN_TASK_INFO},
      {"tasks", hub<&MainCity_Info::SendDailyTaskInfoRequest>, Net_Define::ID_S2C_DAILY_TASK_INFO, daily},
      {"tasks", hub<&MainCity_Info::SendAchievementTaskInfoRequest>,
       Net_Define::ID_S2C_ACHIEVEMENT_TASK_INFO},
      {"sign-in", hub<&MainCity_Info::SendMsgSignInfo>, Net_Define::ID_S2C_SIGN_INFO, daily},
      {"offers", hub<&MainCity_Info::SendGetPayDailyInfo>, Net_Define::ID_S2C_GET_PAY_DAILY_INFO, daily},
      {"offers", hub<&MainCity_Info::SendGetPayContinuedInfo>, Net_Define::ID_S2C_GET_PAY_CONTINUED_INFO,
       daily},
      {"offers", hub<&MainCity_Info::SendGetPayTotalInfo>, Net_Define::ID_S2C_GET_PAY_TOTAL_INFO, daily},
      {"chat", &View::WorldChatUIForm::SendUnconfirmed, Net_Define::ID_S2C_SEND_FRIEND_CHAT},
      {"mail", hub<&MainCity_Info::SendGetMailList>, Net_Define::ID_S2C_GET_MAIL_LIST, daily},
      {"ranks", hub<&MainCity_Info::SendRankList>, Net_Define::ID_S2C_RANK_LIST, daily},
      {"ranks", hub<&MainCity_Info::SendGetComfortRankList>, Net_Define::ID_S2C_COMFORT_RANKING, daily},
      {"talents", hub<&MainCity_Info::SendMsgTalentTree>, Net_Define::ID_S2C_TALENT_TREE},
      {"children", hub<&MainCity_Info::SendGetChildrenRequest>, Net_Define::ID_S2C_GET_CHILDREN},
      {"children", hub<&MainCity_Info::SendGetMarriageListRequest>, Net_Define::ID_S2C_GET_MARRIAGE_LIST},
      {"funds", hub<&MainCity_Info::SendMsgFundInfo>, Net_Define::ID_S2C_FUND_INFO},
      {"seven days", &Net_Helps::SendMsgSevenDay, Net_Define::ID_S2C_SEVEN_DAY_LOGIN, daily},
      {"online awards", hub<&MainCity_Info::SendOnlineTime>, Net_Define::ID_S2C_TodayOnlineTime, daily},
      {"visitors", &AskForVisitor, Net_Define::ID_S2C_NEXT_EVENT_REFRESH_TIME},
      {"backpack", &Net_Helps::SendMsgBackpack, Net_Define::ID_S2C_BACKPACK, daily},  // with forgotten thanks
  };
  return lines;
}

// Sends everything in one go; rows that go through MainCity_Info need that form to have been made.
void StateList::AskForHub() {
  HOTFIX();
  for (const auto& line : Hub()) line.ask();
}

// Checks neither the link nor the hub: GameManager::TurnDay() does both before it calls. The daily
// rows of Loading() go straight through Net_Helps, so they don't depend on the loading form.
void StateList::AskForDay() {
  HOTFIX();
  for (const auto* lines : {&Loading(), &Hub()})
    for (const auto& line : *lines)
      if (line.isDaily) line.ask();
}

// The requests follow each other without a pause for replies. Rows that stand in both tables, such
// as the backpack, are sent twice.
void StateList::AskAgain() {
  HOTFIX();
  for (const auto& line : Loading()) line.ask();
  AskForHub();
}

// The ids come in table order, with repeats: the friend apply list, the backpack and the seven
// days each appear twice. Whoever counts or removes entries has to allow for that.
std::vector<std::int32_t> StateList::Replies() {
  HOTFIX_RETURN(std::vector<std::int32_t>);
  std::vector<std::int32_t> replies;
  for (const auto* lines : {&Loading(), &Hub()})
    for (const auto& line : *lines) replies.push_back(line.reply);
  return replies;
}

}  // namespace Control
