/*
 * Builds requests from the player's current state and passes them to Requests. Gold and dishes
 * from the floor are also remembered in FloorReports, each with a settle callback for the case
 * that the link breaks before the reply. For gold and cooked dishes that callback runs the same
 * method again when the server hadn't taken the report; for served dishes it posts a result in
 * place of the lost reply. The request goes out first and is remembered after, so both keep the
 * same order.
 */
#include "game/network/Net_Helps.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Geometry.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/ReplaceDirtyWords.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Customers.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/network/records/Social.hpp"

namespace Network {

using Global::Debugger;
using Global::SysDefine;
using Model::Player;

namespace {

// World and guild chat use different record types with the same field names, and one template
// fills both. A field renamed in only one of them stops the build.
template <class Line>
Line ChatLine(const std::string& content, bool isEmoji) {
  Line line;
  line.Pid = Player().Pid;
  line.VipLevel = Player().VipLevel;
  line.Name = Player().PlayerName;
  line.Portrait = Player().HeadImgID;
  // Only typed text passes the word filter; an emoji's content goes out as it came.
  line.Msg = isEmoji ? content : Global::ReplaceDirtyWords::WordsFilter(content);
  // The flag is 1 for an emoji and 2 for text, so 2 must not be read as true.
  line.IsEmoji = isEmoji ? 1 : 2;
  line.monthCardMap = Player().MonthCardMapStr;
  return line;
}

}  // namespace

void Net_Helps::SendMsgFirstSolicit() {
  HOTFIX();
  // Braces fill a record by position here and in the requests below, so the order of a record's
  // fields matters to these calls.
  Requests::Tell(C2S_FirstSolicit{Player().Pid});
}

void Net_Helps::SendMsgSucceedSolicit() {
  HOTFIX();
  Requests::Tell(C2S_SucceedSolicit{Player().Pid});
}

void Net_Helps::SendMsgFirstPay() {
  HOTFIX();
  Requests::Send(C2S_FirstPay{Player().Pid});
}

void Net_Helps::SendMsgSevenDay() {
  HOTFIX();
  Requests::Send(C2S_SevenDayLogin{Player().Pid});
}

void Net_Helps::SendMsgShopInfo() {
  HOTFIX();
  Requests::Send(C2S_ShopInfo{Player().Pid});
}

void Net_Helps::SendMsgCookAttr() {
  HOTFIX();
  Requests::Send(C2S_CookAttr{Player().Pid});
}

void Net_Helps::SendMsgLineupAttributes() {
  HOTFIX();
  Requests::Send(C2S_LineupAttributes{Player().Pid});
}

void Net_Helps::SendMsgCardSoreFrom() {
  HOTFIX();
  Requests::Send(C2S_CardScoreFrom{Player().Pid});
}

void Net_Helps::SendMsgBackpack() {
  HOTFIX();
  Requests::Send(C2S_Backpack{Player().Pid});
}

void Net_Helps::SendMsgCardSkillsLevel() {
  HOTFIX();
  Requests::Send(C2S_UserSkillSort{Player().Pid});
}

void Net_Helps::SendMsgNextEventRefreshTime() {
  HOTFIX();
  Requests::Send(C2S_NextEventRefreshTime{Player().Pid});
}

void Net_Helps::SendMsgBusinessEventRefresh() {
  HOTFIX();
  Requests::Send(C2S_BusinessEventRefresh{Player().Pid});
}

void Net_Helps::RequesUnlockCustomers() {
  HOTFIX();
  Debugger::Log("----------- 请求解锁顾客组 pid：" + std::to_string(Player().Pid));
  Requests::Send(C2S_UnlockCustomers{Player().Pid});
}

void Net_Helps::SendMsgForDevelopFoods() {
  HOTFIX();
  Debugger::Log("接收指定料理开发成功，开始请求最新数据：");
  Requests::Send(C2S_FoodsData{Player().Pid});
}

void Net_Helps::SendMsgUserCardInfo() {
  HOTFIX();
  Requests::Send(C2S_UserCardInfo{Player().Pid});
}

void Net_Helps::SendGetStoriesCompletedRequest() {
  HOTFIX();
  Requests::Send(C2S_GET_STORIES_COMPLETED{Player().Pid});
}

void Net_Helps::SendGetAllEquipRequest() {
  HOTFIX();
  Requests::Send(C2S_GET_ALL_EQUIP{Player().Pid});
}

void Net_Helps::SendGetGuideInfo() {
  HOTFIX();
  Requests::Send(C2S_GET_GUIDE_INFO{Player().Pid});
}

void Net_Helps::SendGetPraiseInfo() {
  HOTFIX();
  Requests::Send(C2S_Praise_Info{Player().Pid});
}

void Net_Helps::SendMsgStaffData() {
  HOTFIX();
  Requests::Send(C2S_StaffData{Player().Pid});
}

void Net_Helps::SendMsgFurnitureInfo() {
  HOTFIX();
  Requests::Send(C2S_UserFurnitureInfo{Player().Pid});
}

void Net_Helps::SendLogout() {
  HOTFIX();
  Requests::Send(C2S_LogOut{Player().Pid});
}

void Net_Helps::SendOfflineRevenueRequest() {
  HOTFIX();
  Requests::Send(C2S_OfflineRevenue{Player().Pid});
}

void Net_Helps::SendGetUserBuildingInfo() {
  HOTFIX();
  Requests::Send(C2S_UserBuildingInfo{Player().Pid});
}

void Net_Helps::SendGetFriendList() {
  HOTFIX();
  Requests::Send(C2S_FriendList{Player().Pid});
}

void Net_Helps::SendMsgGetUseFoodCount() {
  HOTFIX();
  Requests::Send(C2S_GET_USE_FOOD_COUNT{Player().Pid});
}

void Net_Helps::SendMsgGetFeverCount() {
  HOTFIX();
  Requests::Send(C2S_GET_FEVER_COUNT{Player().Pid});
}

void Net_Helps::SendGetVimRequest() {
  HOTFIX();
  // The level is read at the moment of the call, as it is for energy below.
  Requests::Send(C2S_GET_VIM{Player().Pid, Player().Level});
}

void Net_Helps::SendGetEnergyRequest() {
  HOTFIX();
  Requests::Send(C2S_GET_ENERGY{Player().Pid, Player().Level});
}

void Net_Helps::SendMsgPropUse(int id, int num, int targetId, int position, Engine::Object* sender) {
  HOTFIX(id, num, targetId, position, sender);
  // The target starts as 0, which means none, and the lookup below may replace it.
  C2S_PropUse request{Player().Pid, id, num, 0, position};
  // The caller names a partner by card id, but the request carries the card's key. If card 12 has
  // key 5012, then 5012 is sent. Without the list, or without that card in it, the target stays 0.
  if (SysDefine::cardScoreFrom) {
    const auto& cards = SysDefine::cardScoreFrom->CardScoreFroms;
    const auto target = std::ranges::find(cards, targetId, &PB_CardScoreFrom::cardId);
    if (target != cards.end()) request.TargetId = target->cardKeyId;
  }
  Requests::SendOnce(request, sender);
  Debugger::LogFormat("1062 使用道具：Pid：{0}    PropId:{1}    PropNum:{2}    TargetId:{3}",
                      {std::to_string(request.Pid), std::to_string(id), std::to_string(num),
                       std::to_string(request.TargetId)});
}

void Net_Helps::SendMsgGoldIncome(float goldNum, int comfortRate, int type) {
  HOTFIX(goldNum, comfortRate, type);
  // The server is told the plain amount, with its fraction converted away and without the bonuses.
  Requests::Tell(C2S_PickupGold{Player().Pid, Engine::ToInt(goldNum), comfortRate, type});
  // This is the estimate that the new totals are later compared with: 200 gold at 125 percent
  // gives 250. The division comes last, since dividing the rate first would turn 125 percent into
  // 1.
  const auto gold = Engine::ToInt(goldNum) * FloorReports::GoldRate(SysDefine::currShopPid) / 100;
  // The arguments are captured by value, because settle runs long after this call has returned.
  // Telling it again goes through this method, so the report is remembered anew with the rate of
  // that moment.
  FloorReports::Remember({.reply = Net_Define::ID_S2C_PICKUP_GOLD, .gold = gold, .settle = [=](bool isTaken) {
                            if (!isTaken) SendMsgGoldIncome(goldNum, comfortRate, type);
                          }});
}

void Net_Helps::SendMsgCoinInCome(int goldNum) {
  HOTFIX(goldNum);
  Requests::Tell(C2S_COIN_IN_COME{Player().Pid, goldNum});
  // The amount counts as it is, with no percentage on top, unlike gold that is picked up.
  FloorReports::Remember(
      {.reply = Net_Define::ID_S2C_COIN_IN_COME, .gold = goldNum, .settle = [=](bool isTaken) {
         if (!isTaken) SendMsgCoinInCome(goldNum);
       }});
}

void Net_Helps::SenMsgExpIncomeTimes(int shopId) {
  HOTFIX(shopId);
  // This report is not remembered in FloorReports, so Settle has nothing to tell again for it. The
  // same goes for the two methods below.
  Requests::Tell(C2S_ExpIncomeTimes{Player().Pid, shopId});
}

void Net_Helps::SendMsgExpIncome(int expNum) {
  HOTFIX(expNum);
  Requests::Tell(C2S_ExpIncome{Player().Pid, expNum});
}

void Net_Helps::SendMsgDropGold(int shopId) {
  HOTFIX(shopId);
  Requests::Tell(C2S_DROP_GOLD{Player().Pid, shopId});
}

void Net_Helps::SenMsgCookedFoodSumit(int foodID) {
  HOTFIX(foodID);
  Requests::Tell(C2S_CookedFoodSubmit{Player().Pid, foodID});
  FloorReports::Remember(
      {.reply = Net_Define::ID_S2C_COOKED_FOOD_SUMIT, .dishes = {{foodID, 1}}, .settle = [=](bool isTaken) {
         if (isTaken) return;
         // The server's new total lacks this portion when the report wasn't taken. It goes back
         // into the stock before the report is told again, because Doubt expects reported portions
         // to be in there already.
         Global::SysHelper::SetAppointPropNum(foodID, 1);
         SenMsgCookedFoodSumit(foodID);
       }});
}

void Net_Helps::SendMsgCookedFoodConsume(const Global::Order& order, int shopId) {
  HOTFIX(order, shopId);
  C2S_CookedFoodConsume request{Player().Pid, shopId, {}};
  FloorReports::Report report{.reply = Net_Define::ID_S2C_COOKED_FOOD_CONSUME};
  for (const auto& [food, count] : order.dicOrderContent) {
    request.foods.push_back({food, count});
    // The request carries the portions as a positive count, the report as a change of the stock:
    // two portions served are 2 there and -2 here.
    report.dishes[food] = -count;
  }
  Requests::Tell(request);
  // The restaurant still waits for the reply. When it comes, the dishes are taken out of the stock.
  report.settle = [foods = request.foods, shopId](bool isTaken) {
    // The new total already lacks dishes that were taken, and the reply posted next takes them out
    // once more. So they are put back first: from 5 with 2 served the server says 3, this makes it
    // 5, and the reply brings it to 3 again. If the report wasn't taken, the total still holds
    // them.
    if (isTaken)
      for (const auto& food : foods) Global::SysHelper::SetAppointPropNum(food.foodId, food.consumeNum);
    // Something has to be posted in either case, as the restaurant would wait forever otherwise.
    // The result is 1 for taken and 2 for not taken, and the order is not told again from here.
    Post(SysDefine::MSG_COOKED_FOOD_CONSUME, S2C_CookedFoodConsume{isTaken ? 1 : 2, "", shopId});
  };
  FloorReports::Remember(std::move(report));
}

void Net_Helps::SendMsgPayNotice(int payId, const std::string& orderNo, int createTime) {
  HOTFIX(payId, orderNo, createTime);
  Requests::Send(C2S_PayNotice{Player().Pid, payId, orderNo, createTime, Player().Sid});
}

void Net_Helps::SendFinishGuide(int guideGroupId) {
  HOTFIX(guideGroupId);
  Requests::Tell(C2S_FINISH_GUIDE{Player().Pid, guideGroupId});
}

void Net_Helps::SendPraise(int targetPid) {
  HOTFIX(targetPid);
  // The target is noted before the request leaves, so it is set by the time a reply can arrive.
  SysDefine::praisePid = targetPid;
  Requests::Send(C2S_Praise{Player().Pid, targetPid});
}

void Net_Helps::SendMsgUserInfo(int targetId) {
  HOTFIX(targetId);
  // The id sent is the other player's; the one who asks isn't named.
  Requests::Send(C2S_WorldChatUserInfo{targetId});
}

void Net_Helps::SendWorldChat(const std::string& content, bool isEmoji) {
  HOTFIX(content, isEmoji);
  Requests::Send(ChatLine<C2S_WorldChatOne>(content, isEmoji));
}

void Net_Helps::SendGuildChat(const std::string& content, bool isEmoji) {
  HOTFIX(content, isEmoji);
  Requests::Send(ChatLine<C2S_GuildChatOne>(content, isEmoji));
}

void Net_Helps::SendGetTotalScore() {
  HOTFIX();
  // Both are cleared before either request goes out, so clearing can't wipe a new answer. Until
  // they are set again they are null, and readers have to check for that.
  SysDefine::cookAttr = nullptr;
  SysDefine::lineupAttributes = nullptr;
  SendMsgCookAttr();
  SendMsgLineupAttributes();
}

}  // namespace Network
