/*
 * Gives the features one place to send common requests and to handle what comes back. The class
 * has no data of its own: senders read the player's state when they are called, so that state must
 * be up to date by then. Handlers have the signature of NetManager's MsgListener and can be added
 * there directly. Senders that report gold or dishes also leave a record in FloorReports, which
 * may call them again after a lost link.
 */
#pragma once
#include <cstdint>
#include <string>

namespace Engine {
// Forward declarations are enough for the pointers and references below, and keep the model's
// headers out of the many places that only send. Whoever looks inside these types includes their
// definitions.
class Object;
}
namespace Global {
struct Order;
}
namespace Model {
struct PosToFurniture;
}

namespace Network {

/// Requests that several features send, and what replies do to the player's state whichever form is open.
class Net_Helps {
 public:
  // Requests that say no more than who asks.

  static void SendMsgFirstSolicit();
  static void SendMsgSucceedSolicit();
  static void SendMsgFirstPay();
  static void SendMsgSevenDay();
  static void SendMsgShopInfo();
  // Asks for one of the two parts of the total score and leaves the value held so far in place.
  // SendGetTotalScore clears both parts before it asks.
  static void SendMsgCookAttr();
  static void SendMsgLineupAttributes();
  static void SendMsgCardSoreFrom();
  static void SendMsgBackpack();
  static void SendMsgCardSkillsLevel();
  static void SendMsgNextEventRefreshTime();
  static void SendMsgBusinessEventRefresh();
  static void RequesUnlockCustomers();
  // Names no dish: the request carries the player's id alone. It is meant for the moment after a
  // dish was developed.
  static void SendMsgForDevelopFoods();
  static void SendMsgUserCardInfo();
  static void SendGetStoriesCompletedRequest();
  static void SendGetAllEquipRequest();
  static void SendGetGuideInfo();
  static void SendGetPraiseInfo();
  static void SendMsgStaffData();
  static void SendMsgFurnitureInfo();
  static void SendLogout();
  static void SendOfflineRevenueRequest();
  static void SendGetUserBuildingInfo();
  static void SendGetFriendList();
  static void SendMsgGetUseFoodCount();
  static void SendMsgGetFeverCount();

  // Requests with more to say.

  static void SendGetVimRequest();
  // Sends the player's level along, like the request above. After a level-up, call it once the new
  // level is in the player's state.
  static void SendGetEnergyRequest();
  /// `targetId` is the partner who gets the item, 0 for none.
  static void SendMsgPropUse(int id, int num, int targetId, int position, Engine::Object* sender = nullptr);
  // `goldNum` is the amount before the bonuses, which are worked out for the current shop.
  // `comfortRate` and `type` are passed on unchanged and have no part in that estimate.
  static void SendMsgGoldIncome(float goldNum, int comfortRate, int type);
  // `goldNum` is the full gain; a caller with bonuses to add does so beforehand.
  static void SendMsgCoinInCome(int goldNum);
  static void SenMsgExpIncomeTimes(int shopId);
  static void SendMsgExpIncome(int expNum);
  static void SendMsgDropGold(int shopId);
  // Reports a single portion, so three cooked portions take three calls. The portion must be in
  // the stock already, because FloorReports subtracts it again to find the count before the
  // report.
  static void SenMsgCookedFoodSumit(int foodID);
  // The dishes must still be in the stock when this is called, for they leave it with the reply.
  // The order is only read during the call, and what is needed later is copied, so the caller may
  // drop it afterwards.
  static void SendMsgCookedFoodConsume(const Global::Order& order, int shopId);
  // The player's Sid goes along with the order, so it has to be set before this is called.
  static void SendMsgPayNotice(int payId, const std::string& orderNo, int createTime);
  static void SendFinishGuide(int guideGroupId);
  // Also stores the target in SysDefine::praisePid, which holds only the latest one.
  static void SendPraise(int targetPid);
  /// Asks about another player.
  static void SendMsgUserInfo(int targetId);
  // Typed text is filtered for dirty words on the way, so the caller passes it as entered. With
  // `isEmoji` set the content is sent untouched.
  static void SendWorldChat(const std::string& content, bool isEmoji);
  // Fills the same fields by the same rules as the world chat; only the type of the request
  // differs.
  static void SendGuildChat(const std::string& content, bool isEmoji);
  /// Forgets what the total score is made of, and asks for it anew.
  static void SendGetTotalScore();

  // Replies and pushes. Each takes the JSON text of one message.

  // About the restaurant's floor.
  static void OnMsgPickupGold(const std::string& message);
  static void OnMsgCookedFoodSumit(const std::string& message);
  static void OnMsgCookedFoodConsume(const std::string& message);
  static void OnMsgExpIncomeTimes(const std::string& message);
  static void OnMsgExpIncome(const std::string& message);
  static void OnMsgFirstSolicit(const std::string& message);
  static void OnMsgSucceedSolicit(const std::string& message);
  static void OnMsgDropGold(const std::string& message);
  static void OnMsgCoinInCome(const std::string& message);

  // About the backpack, energy and progress.
  static void OnMsgBackpack(const std::string& message);
  static void OnMsgGetStoriesCompletedRequest(const std::string& message);
  static void OnMsgPropUse(const std::string& message);
  static void OnMsgVimRequest(const std::string& message);
  static void OnMsgGetGuideInfo(const std::string& message);
  static void OnMsgFinishGuide(const std::string& message);
  static void OnMsgGetEnergyRequest(const std::string& message);
  static void OnMsgOfflineRevenue(const std::string& message);
  static void OnMsgGetUseFoodCount(const std::string& message);
  static void OnMsgGetFeverCount(const std::string& message);

  // About partners, staff and equipment.
  static void OnMsgUserCardsInfo(const std::string& message);
  static void OnMsgCardLvUp(const std::string& message);
  static void OnMsgCardAdvUp(const std::string& message);
  static void OnMsgAddCardFavors(const std::string& message);
  static void OnMsgCardScoreFrom(const std::string& message);
  static void OnMsgCookAttr(const std::string& message);
  static void OnMsgLineupAttributes(const std::string& message);
  static void OnMsgGetAllEquipRequest(const std::string& message);
  static void OnMsgStaffData(const std::string& message);
  static void OnMsgUpgradeCardSkill(const std::string& message);
  static void OnMsgCardSkillsLevel(const std::string& message);

  // About dishes, customers, shops and events.
  static void OnMsgUnLockCustomers(const std::string& message);
  static void OnMsgUnlockCus(const std::string& message);
  static void OnMsgFoodsData(const std::string& message);
  static void OnMsgNextEventRefreshTime(const std::string& message);
  static void OnMsgBusinessEventRefresh(const std::string& message);
  static void OnMsgShopInfo(const std::string& message);
  static void OnMsgGetUserBuildingInfo(const std::string& message);
  static void OnMsgUserFurnitureInfo(const std::string& message);
  /// Fills a place of a restaurant; see SysHelper.
  static void FurniDataAdd(const std::string& strPosList, int j, Model::PosToFurniture& furniture,
                           const std::string& strCurrPosOwn);

  // About friends and likes.
  static void OnMsgBeLike(const std::string& message);
  static void OnMsgBeMarry(const std::string& message);
  static void OnMsgGetPraiseInfo(const std::string& message);
  static void OnMsgPraise(const std::string& message);
  static void OnMsgUserInfo(const std::string& message);
  static void OnMsgGetFriendList(const std::string& message);
  static void OnMsgNewFriendChat(const std::string& message);
  static void OnMsgBeFriend(const std::string& message);
  static void OnMsgNewFriendApply(const std::string& message);

  // About purchases and gifts.
  static void OnMsgPayPropFall(const std::string& message);
  static void OnMsgPayNotice(const std::string& message);
  static void OnMsgSevenDay(const std::string& message);
  static void OnMsgS2C_GetLoginAward(const std::string& message);
  static void OnMsgFirstPay(const std::string& message);
};

}  // namespace Network
