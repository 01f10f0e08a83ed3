// Stand-ins: the messages arrive, and nothing becomes of them yet. What each does to the player's state comes
// with the loading of the player's data.
#include "engine/script/reflect/Hotfix.hpp"

#include "game/network/Net_Helps.hpp"

namespace Network {

void Net_Helps::OnMsgPickupGold(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCookedFoodSumit(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCookedFoodConsume(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgExpIncomeTimes(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgExpIncome(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgFirstSolicit(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgSucceedSolicit(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgDropGold(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCoinInCome(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgBackpack(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetStoriesCompletedRequest(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgPropUse(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgVimRequest(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetGuideInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgFinishGuide(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetEnergyRequest(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgOfflineRevenue(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetUseFoodCount(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetFeverCount(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUserCardsInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCardLvUp(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCardAdvUp(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgAddCardFavors(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCardScoreFrom(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCookAttr(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgLineupAttributes(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetAllEquipRequest(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgStaffData(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUpgradeCardSkill(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgCardSkillsLevel(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUnLockCustomers(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUnlockCus(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgFoodsData(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgNextEventRefreshTime(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgBusinessEventRefresh(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgShopInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetUserBuildingInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUserFurnitureInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgBeLike(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgBeMarry(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetPraiseInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgPraise(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgUserInfo(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgGetFriendList(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgNewFriendChat(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgBeFriend(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgNewFriendApply(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgPayPropFall(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgPayNotice(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgSevenDay(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgS2C_GetLoginAward(const std::string& message) { HOTFIX(message); }
void Net_Helps::OnMsgFirstPay(const std::string& message) { HOTFIX(message); }

}  // namespace Network
