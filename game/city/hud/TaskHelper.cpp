#include "game/city/hud/TaskHelper.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/tasks/TaskType.hpp"
#include "game/foundation/SysDefine.hpp"

namespace Control {

using Global::SysDefine;
using Model::TaskType;

std::string TaskHelper::GetMsgByTaskType(std::int32_t type) {
  HOTFIX_RETURN(std::string, type);
  switch (static_cast<TaskType>(type)) {
    case TaskType::UpgradeLevelLimit:
      return SysDefine::MSG_UPGRADE_LEVEL;
    case TaskType::ShopExpendCount:
      return SysDefine::MSG_FINISH_SHOP_EXPEND;
    case TaskType::UnlcokBuldingSys:
      return SysDefine::MSG_UNLOCK_BUILDING_SYS;
    case TaskType::CreateBuilding1:
    case TaskType::CreateBuilding2:
    case TaskType::CreateBuilding3:
    case TaskType::CreateBuilding4:
    case TaskType::UpgradeBuilding1:
    case TaskType::UpgradeBuilding2:
    case TaskType::UpgradeBuilding3:
    case TaskType::UpgradeBuilding4:
      return SysDefine::MSG_FINSIH_UPGRADE_BUILDING;
    case TaskType::BuySmallFurnitureCount:
    case TaskType::BuyMidFurnitureCount:
    case TaskType::BuyBigFurnitureCount:
    case TaskType::BuyDecorationCount:
    case TaskType::BuySaleFurnitureCount:
    case TaskType::BuyCookTableCount:
    case TaskType::BuyCashierCount:
    case TaskType::BuyWallCount:
    case TaskType::BuyFloorCount:
    case TaskType::BuyFenceCount:
    case TaskType::BuyDoorCount:
      return SysDefine::MSG_BUY_TABLE;
    case TaskType::FurnitureCount:
    case TaskType::ComfortLimit:
      return SysDefine::MSG_BUY_FURNITURE;
    case TaskType::DevelopFoodCount:
      return SysDefine::MSG_DEVELOP_FOOD;
    case TaskType::CookFoodCount:
      return SysDefine::MSG_COOK_FOOD;
    case TaskType::DevelopOrUpgradeFoodCount:
    case TaskType::FoodLevelSum:  // a dish that is learnt adds its first level
      return SysDefine::MSG_DEVELOP_OR_UPGRADE_FOOD;
    case TaskType::FoodLevelLimit:
      return SysDefine::MSG_UPGRADE_FOOD;
    case TaskType::SetStaffCount:
    case TaskType::SetSellStaff:
      return SysDefine::MSG_SET_STAFF;
    case TaskType::AddCardFavorCount:
    case TaskType::CardFavorSumLimit:
      return SysDefine::MSG_UPDATE_CARD_FAVOR;
    case TaskType::CardUpgradeLevelCount:
    case TaskType::CardLevelLimit:
    case TaskType::CardLevelSumLimit:
      return SysDefine::MSG_UPGRADE_CARD;
    case TaskType::CardNumLimit:
    case TaskType::CardColorLimit:
      return SysDefine::MSG_ADD_CARD;
    case TaskType::CardAdvancedLimit:
      return SysDefine::MSG_UPGRADE_CARD_ADVANCED;
    case TaskType::CardSkillLevelLimit:
      return SysDefine::MSG_UPGRADE_CARD_SKILL;
    case TaskType::CardCombatSumLimit:
      return SysDefine::MSG_UPDATE_COMBAT;
    case TaskType::DateCount:
      return SysDefine::MSG_FINISH_DATE;
    case TaskType::PutOnEquipCount:
      return SysDefine::MSG_EQUIP_PUT_ON;
    case TaskType::EuqipEnhanceMaxLevel:
      return SysDefine::MSG_UPGRADE_EQUIP_ENHANCE_FINISH;
    case TaskType::EquipRefiningCount:
      return SysDefine::MSG_REFRESH_EQUIP_REFINING_FINISH;
    case TaskType::EquipStartMax:
      return SysDefine::MSG_UPGRADE_EQUIP_STAR_FINISH;
    case TaskType::CustomerUnlockCount:
      return SysDefine::MSG_UPDATE_CUSTOMER;
    case TaskType::CustomerCheckoutCount:
      return SysDefine::MSG_FINISH_DROP_GOLD;
    case TaskType::CustomerFriendshipLevelSumLimit:
    case TaskType::CustomerFriendshipUpgradeCount:
    case TaskType::CustomerFriendshipMax:
      return SysDefine::MSG_UPGRADE_CUSTOMER_FRIENDSHIP;
    case TaskType::CustomerFettersLevelSumLimit:
    case TaskType::CustomerFettersMax:
      return SysDefine::MSG_UPGRADE_CUSTOMER_FETTERS;
    case TaskType::CustomerSucceedSolicitCount:
      return SysDefine::MSG_SUCCEED_SOLICIT;
    case TaskType::ChildRaiseCount:
      return SysDefine::MSG_RAISE_CHILD;
    case TaskType::ChildMarryCount:
    case TaskType::ChildMarryCount2:
      return SysDefine::MSG_MARRY_OR_BE_MARRY;
    case TaskType::ChildAdultCount:
      return SysDefine::MSG_ADULT_CHILD;
    case TaskType::ChildQualityGain:
      return SysDefine::MSG_GAIN_CHILD;
    case TaskType::ExhibitionStartCount:
      return SysDefine::MSG_START_EXHIBITION;
    case TaskType::AdventureForwardCount:
      return SysDefine::MSG_ADVENTURE_FORWARD;
    case TaskType::DungeonFinishCount:
      return SysDefine::MSG_DUNGEON_FINISH;
    case TaskType::ExploreCount:
      return SysDefine::MSG_EXPLORE;
    case TaskType::ChapterCount:
      return SysDefine::MSG_ADVENTURE_FINISH;
    case TaskType::ReciveChapterProfit:
      return SysDefine::MSG_RECEIVE_CHAPTER_PROFIT;
    case TaskType::ArenaBattleCount:
    case TaskType::ArenaStageLimit:
    case TaskType::ArenaRankLimit:
      return SysDefine::MSG_ARENA_BATTLE_FINISH;
    case TaskType::ArenaBattleWinCount:
      return SysDefine::MSG_ARENA_BATTLE_WIN;
    case TaskType::RankVisit:
      return SysDefine::MSG_RANK_VISIT;
    case TaskType::LotteryCount:
    case TaskType::DailyLotteryCount:
    case TaskType::DailyLotteryTenCount:
      return SysDefine::MSG_FINISH_LOTTERY;
    case TaskType::PraiseCount:
      return SysDefine::MSG_FINISH_PRAISE;
    case TaskType::TalentTotalLevel:
      return SysDefine::MSG_UPGRADE_TALENT;
    case TaskType::ExchangeCard:
      return SysDefine::MSG_FINISH_EXCHANGE_CARD;
    case TaskType::FinishFever:
      return SysDefine::MSG_FINISH_FEVER;
    case TaskType::BusinessEventCount:
      return SysDefine::MSG_FINISH_BUSINESS_EVENT;
    case TaskType::DailyTotalGoldCount:
    case TaskType::DailySaleCount:
      return SysDefine::MSG_CHECKOUT_CUSTOMER;
    case TaskType::DailyOfflineReward:
      return SysDefine::MSG_GAIN_OFFLINE_REVENUE;
    case TaskType::TotalGoldCount:
      return SysDefine::MSG_FINISH_PICK_GOLD;
    case TaskType::JoinGuild:
      return SysDefine::MSG_JOIN_NEW_GUILD;
    case TaskType::GainPet:
      return SysDefine::MSG_GAIN_PET;
    case TaskType::PetLevelMax:
      return SysDefine::MSG_UPGRADE_PET_LEVEL;
    case TaskType::ExploreExtraCount:
      return SysDefine::MSG_FINISH_EXPLORE_EXTRA;
    case TaskType::CompletedBuilding:
      return SysDefine::MSG_COMPLETED_BUILDING;
  }
  return "";
}

/// A rank is better the smaller it is.
bool TaskHelper::CheckTaskState(std::int32_t type, std::int64_t value, std::int32_t condition) {
  HOTFIX_RETURN(bool, type, value, condition);
  return static_cast<TaskType>(type) == TaskType::ArenaRankLimit ? condition >= value : value >= condition;
}

}  // namespace Control
