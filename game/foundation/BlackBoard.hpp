#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/core/Ref.hpp"
#include "engine/reflect/Property.hpp"

#include "game/model/BattleType.hpp"
#include "game/model/CardVoiceType.hpp"
#include "game/model/IdMap.hpp"

namespace Control {
class FurnitureComp;
}
namespace Model {
struct ArenaEnemyData;
struct BattleData;
struct BattleRoleAttributeDetail;
struct BuildingData;
struct ChapterEventData;
struct ChildData;
struct EquipData;
struct GuideData;
struct ICard;
struct IChild;
struct ICustomer;
struct IFunction;
struct IItem;
struct IShop;
struct IStory;
struct ItemData;
struct ShopInfoData;
struct UserData;
}  // namespace Model
namespace View {
class InfoItemFurniture;
class ScoreChangeUIForm;
}  // namespace View

namespace Global {

/// What one form hands to the next: forms open each other by name and can't pass arguments. The opener writes
/// a field; the opened form takes the value and puts the field back to what it is here.
class BlackBoard {
 public:
  static Engine::Property<BlackBoard&> Instance();
  /// Forgets everything of the last login.
  static void ResetData();

  std::shared_ptr<Model::ICard> dateTarget;
  std::vector<std::vector<std::int32_t>> dateRewards;  // item and count
  std::shared_ptr<Model::ChildData> dateChild;
  std::shared_ptr<Model::IChild> childDetail;
  std::shared_ptr<Model::ChildData> adultChild;
  std::optional<std::vector<std::vector<std::int64_t>>> itemRewards;  // item and count
  Engine::Delegate<void()> itemGainCallBack;
  std::shared_ptr<Model::IItem> itemSource;
  std::shared_ptr<Model::IStory> storyData;
  std::shared_ptr<Model::ArenaEnemyData> arenaEnemyData;
  std::shared_ptr<Model::BattleData> battleData;
  std::shared_ptr<Model::BattleRoleAttributeDetail> roleAttributeDetail;
  Model::BattleType battleType = Model::BattleType::Normal;
  std::shared_ptr<Model::EquipData> equipDetailData;
  std::shared_ptr<Model::EquipData> equipRaiseData;
  bool isShowRecycleBtn = false;
  std::vector<std::shared_ptr<Model::EquipData>> equipRecycleList;
  std::int32_t selectEquipCardId = 0;
  std::vector<std::shared_ptr<Model::EquipData>> equipList;
  std::shared_ptr<Model::IFunction> privilege;
  bool privilegeJump = false;
  std::shared_ptr<Model::GuideData> guide;
  std::shared_ptr<Model::ItemData> usePropData;
  std::int32_t usePropPosition = 0;
  std::int32_t appointPid = 0;
  // The old values of the change pop-up, -1 for none, and the gain that goes with them.
  std::int32_t originLikeValue = -1;
  std::int32_t originScoreValue = -1;
  std::int32_t originComfortValue = -1;
  std::int32_t originAddValue = 0;
  Model::CardVoiceType cardVoiceType = Model::CardVoiceType::Gain;
  std::shared_ptr<Model::ICard> showCardData;
  std::shared_ptr<Model::ChapterEventData> eventData;
  std::shared_ptr<Model::ChapterEventData> choiceEventData;
  std::shared_ptr<Model::IShop> quickShopItem;
  std::shared_ptr<Model::ShopInfoData> upgradeShopInfo;
  std::int32_t feverTotalMoney = 0;
  Model::IdMap<std::int32_t> skillSummaryMap;
  std::shared_ptr<Model::ICustomer> unlockCustomer;
  std::vector<std::shared_ptr<Model::ICustomer>> laterCustomers;  // who are introduced after that one
  Engine::Ref<View::InfoItemFurniture> selectFurniture;
  bool CanShowTip = true;
  bool CanNoticeShowTip = true;
  Engine::Ref<Control::FurnitureComp> furnitureComp;
  std::string furnJumpMapPos;
  std::shared_ptr<Model::UserData> catUserData;
  bool CanRayHit = true;
  std::shared_ptr<Model::BuildingData> currentBuildingData;
  std::int32_t catUserPid = 0;
  bool isCatUserShop = false;
  std::int32_t talkFriendPid = -1;
  bool isShowReconnectUI = false;
  bool isSendAchievementTaskInfo = false;
  bool isSendDailyTaskInfo = false;
  Engine::Ref<View::ScoreChangeUIForm> scoreChangeUIForm;
  std::int32_t jumpShopType = -1;
  std::shared_ptr<Model::ICard> quickCardUpgrade;
  bool canWaiterDelivery = true;
};

}  // namespace Global
