#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.hpp"
#include "engine/reflect/Property.hpp"

#include "game/model/AdventureLevel.hpp"
#include "game/model/BusinessEventStateData.hpp"
#include "game/model/CardShopJob.hpp"
#include "game/model/IdMap.hpp"
#include "game/model/OfflineRewardData.hpp"
#include "game/model/PosToFurniture.hpp"

namespace Global {
struct Order;
}

namespace Model {

struct BuildingData;
struct EquipData;
struct IArenaStage;
struct IComfortLevel;
struct MainTaskData;
struct MonthCardData;
struct ShopInfoData;
struct UserData;

/// The client's copy of what the logged-in player is and owns. Replies write it, every feature reads it.
class PlayerKernalData {
 public:
  static PlayerKernalData& GetInstance();
  /// Back to the state before a login.
  static void ResetPlayerData();

  /// The server's clock, in Unix seconds: set at the login, running on since.
  Engine::Property<std::int32_t> Timestamp() const;
  void SetTimestamp(std::int32_t serverTime);
  /// Whether the hub shows the food tip. Kept on the device for each player.
  Engine::Property<bool> IsShowFoodTip() const;
  void SetIsShowFoodTip(bool on);
  /// All partners, with their values for each post.
  const std::vector<CardShopJob>& OwnedCards() const;

  std::int32_t Pid = 0;
  std::string HeadImgID;
  std::string PlayerName;
  std::int32_t Level = 0;  // the main shop's too
  std::int64_t Gold = 0;
  std::int32_t Diamonds = 0;
  std::int32_t Popularity = 0;
  std::int32_t Exp = 0;
  std::string RestaurantName;
  std::int32_t CardExp = 0;
  std::int32_t VipLevel = 0;
  std::string Autograph;
  /// Counts by item, but for the currencies that have a field here.
  IdMap<std::int32_t> DicMaterials;
  /// Partners by post: 0 promoter, 2 cook, 3 waiter, 4 shop owner; 5: all, with their values. Empty before
  /// login.
  std::vector<std::vector<CardShopJob>> LisCard;
  IdMap<IdMap<std::vector<std::int32_t>>> StaffMap;  // partners by shop and post
  IdMap<std::int32_t> DicMultipleNature;             // each partner's value for the post being edited
  IdMap<std::int32_t> DicCardLevel;
  IdMap<std::int32_t> DicQuality;
  IdMap<std::int32_t> DicCardFavors;
  std::vector<std::int32_t> LisNotOwnedCard;
  std::vector<std::int32_t> LisCustomer;
  IdMap<std::int32_t> DicCustomer;  // levels
  IdMap<std::int32_t> DicCustomerTrammels;
  Model::AdventureLevel AdventureLevel;
  OfflineRewardData OfflineReward;
  IdMap<bool> StoryMap;  // the completed ones
  std::int32_t Combat = 0;
  std::int32_t TicketNum = 0;
  std::int32_t ArenaCoin = 0;
  std::shared_ptr<IArenaStage> ArenaStage;
  std::int32_t LastRefreshRandomShopTime = 0;
  std::string MonthCardMapStr;                                                 // JSON: card id to its end
  Engine::OrderedMap<std::string, std::shared_ptr<MonthCardData>> MonthCards;  // "monthCard" and "yearCard"
  std::int32_t Vim = 0;
  std::int32_t VimLastTime = 0;
  IdMap<std::int32_t> EnergyMap;  // by slot, from 1
  std::int32_t EnergyLastTime = 0;
  std::vector<std::shared_ptr<EquipData>> EquipDatas;
  std::string AreaServer;
  std::int32_t Sid = 0;
  std::shared_ptr<MainTaskData> MainTask;
  IdMap<bool> GuideGroupMap;  // the finished ones
  std::int32_t BelikeCount = 0;
  IdMap<bool> LikePidMap;  // whom this player likes
  std::int32_t TotalScore = 0;

  std::int32_t randomShopBuyCount = 0;
  std::vector<std::int32_t> cardSkillsLevel;
  std::vector<std::int32_t> lisRechargedIds;
  std::vector<std::shared_ptr<ShopInfoData>> shopInfoList;  // the main shop first
  IdMap<std::int32_t> dicShopPosX;
  IdMap<std::vector<std::int32_t>> lisDevelopFoods;  // dishes by shop
  IdMap<IdMap<std::int32_t>> dicDevelopFoodsLev;     // levels by shop and dish
  IdMap<IdMap<IdMap<bool>>> undevelopFoodMatMap;     // by shop and dish: the materials supplied already
  IdMap<std::vector<std::int32_t>> lisUnlockFoods;
  IdMap<Engine::OrderedMap<std::string, PosToFurniture>> dicUserFurniture;  // by shop and place
  std::int32_t randomShopIndex = 0;        // the shop where the travelling merchant stands
  std::int32_t businessEventAIIndex = -1;  // the shop of the business event's visitor
  std::int32_t lastDropExpTime = 0;
  std::shared_ptr<Global::Order> dropExpOrder;
  bool autoSolicit = false;
  bool autoOrder = false;
  bool isLogout = false;  // the client itself ends the connection
  BusinessEventStateData businessEventState;
  bool isFinishSurvey = false;
  std::vector<std::int32_t> sevenDayGainRewards;
  std::int32_t comfort = 0;
  std::shared_ptr<IComfortLevel> comfortLevel;
  std::int32_t totalOnlineTime = 0;
  IdMap<std::shared_ptr<BuildingData>> buildInfoMap;  // by type
  bool isUnlockBulding = false;
  IdMap<std::shared_ptr<UserData>> friendMap;
  IdMap<bool> addFriendMap;  // whom this player has asked
  bool isNewFriendApply = false;
  bool hasNewChat = false;
  std::int32_t foodUseCount = 0;
  std::int32_t feverCount = 0;
  std::int32_t lastSendWorldChatTime = 0;
  std::int32_t expCountText = 0;

 private:
  std::int32_t _loginTimestamp = 0;
  std::int32_t _lastRealtimeSinceStartup = 0;
};

}  // namespace Model
