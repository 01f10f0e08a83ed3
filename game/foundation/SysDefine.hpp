#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Ref.hpp"

#include "game/foundation/SysNames.hpp"
#include "game/model/FoodState.hpp"
#include "game/model/IdMap.hpp"

namespace Engine {
class Camera;
class Node;
}  // namespace Engine
namespace Control {
class DragZoom;
class GameMain;
}  // namespace Control
namespace Model {
struct IAchievementTask;
struct IAttribution;
struct IBuilding;
struct IComfortLevel;
struct ICustomer;
struct IEquipStar;
struct IExplore;
struct IFair;
struct IFunction;
struct IFund;
struct IItem;
struct IMisc_conf;
struct IMonthCard;
struct IRandomName;
struct IRandomNotice;
struct IShop;
struct ISkill;
struct IStory;
struct ShopData;
}  // namespace Model
namespace Network {
struct S2C_CardScoreFrom;
struct S2C_ChapterBattle;
struct S2C_CookAttr;
struct S2C_Explore_SingleProp;
struct S2C_LineupAttributes;
struct S2C_NextEventRefreshTime;
}  // namespace Network
namespace View {
class FoodTipUIForm;
class ItemTipUIForm;
class NoticeTipUIForm;
class TipsUIForm;
}  // namespace View

namespace Global {

/// The state that all parts of the game share. What belongs to a login starts afresh with ResetData.
class SysDefine : public SysNames {
  template <class T>
  using List = std::vector<std::shared_ptr<T>>;
  using Setting = std::shared_ptr<Model::IMisc_conf>;

 public:
  /// Starts afresh what belongs to a login: everything from the selections to the hooks.
  static void ResetData();

  // Scene objects and shared forms.
  static Engine::Random random;
  static Engine::Ref<Control::GameMain> gameMain;
  static Engine::Ref<View::TipsUIForm> tipsUIForm;
  static Engine::Ref<View::FoodTipUIForm> foodTipUIForm;
  static Engine::Ref<View::ItemTipUIForm> itemTipUIForm;
  static Engine::Ref<View::NoticeTipUIForm> noticeTipUIForm;
  static Engine::Ref<Engine::Camera> UI_Camera;
  static Engine::Ref<Control::DragZoom> dragZoom;
  static Engine::Ref<Engine::Node> _environment;  // the restaurants with their camera

  // Selections that one form leaves for another.
  static std::int32_t currentSelectPropsID;
  static std::int32_t currFurniIndex;
  static std::string currFurniPos;
  static std::int32_t currSelectStuffID;  // the item whose sources are listed
  static std::shared_ptr<Model::IItem> currentSelectPackageItem;
  static std::int32_t
      manageCurrentPortType;  // the post being edited: 0 promoter, 2 cook, 3 waiter, 4 shop owner
  static std::int32_t patnerSelectCardID;
  static std::int32_t patnerWhereLis;
  static std::int32_t dailyInteractionNum;
  static std::shared_ptr<Model::ICustomer> currCustomer;
  static bool isUnlocking;
  static Model::FoodState currFoodState;
  static std::shared_ptr<Model::IExplore> explore;
  static Engine::Ref<Engine::Node> attackEffect;
  static std::int32_t skillCoverRate;
  static bool isPackagSys;
  static std::int32_t swordsmanRate;
  static std::int32_t kingRate;
  static std::int32_t sageRate;
  static std::shared_ptr<Network::S2C_ChapterBattle> currChapterBattle;
  static std::shared_ptr<Model::IFair> currFair;
  static std::vector<std::string> lisExhibitionResult;
  static std::int32_t exhibitionResultID;
  static float audioBgVolume;
  static float audioEfVolume;
  static std::shared_ptr<Network::S2C_NextEventRefreshTime> nextEventRefreshTime;
  static bool enterBattle;
  static std::int32_t propExchangeId;
  static std::shared_ptr<Network::S2C_CardScoreFrom> cardScoreFrom;
  static std::shared_ptr<Network::S2C_LineupAttributes> lineupAttributes;  // none while new ones are awaited
  static std::shared_ptr<Network::S2C_CookAttr> cookAttr;                  // likewise
  static std::shared_ptr<Model::ISkill> selectCardSkill;
  static Engine::Ref<Engine::Node> makeListPanel;
  static bool isCardUpgradeFast;
  static std::int32_t cardUpgradeCount;

  // The restaurants and their camera.
  static std::int32_t currShopPid;  // the one on screen; 0: the main shop
  static std::int32_t shopPosX;     // where the next one is built
  static std::int32_t praisePid;
  static std::int32_t upgradeShopId;
  static bool playingOtherUIform;  // a reward or an expansion plays: new customers wait
  static float defaultCamSize;
  static float normalCamSize;
  static float minCamSize;
  static float currCamSize;
  static std::int32_t cardShowEntrance;
  static std::int32_t businessEventRefresh;
  static std::vector<Engine::Ref<Engine::Node>> lisSkillObjSort;
  static Model::IdMap<std::int64_t> dicRewardProp;  // counts by item
  static Model::IdMap<std::shared_ptr<Model::ShopData>> dicShops;
  static std::vector<Network::S2C_Explore_SingleProp> lisMultiProp;
  static std::vector<std::int32_t> lisSortDownCard;
  static std::int32_t currSkillCardID;
  static bool isAutoSwitchRoleUIForm;
  static bool isAutoSwitchCulture;

  // Hooks by which replies and the restaurant reach open forms. Each subscriber gets every key.
  static Engine::Event<const std::string&> actNormalHandle;
  static Engine::Event<const std::string&, const std::string&> actStrHandle;
  static Engine::Event<const std::string&, std::int32_t> actIntHandle;
  static Engine::Event<const std::string&, std::int32_t, std::int32_t> actDoubleHandle;
  static Engine::Event<const std::string&, std::int32_t, std::int32_t, std::int32_t> actTriHandle;

  // Rows of the configuration, taken over once in a process.
  static bool isStaticDataCache;
  static std::array<std::string, 3> strUnits;  // for 10^4, 10^8 and 10^12
  static Engine::OrderedMap<std::string, std::string> funcConstIds;
  static Model::IdMap<Model::IdMap<std::shared_ptr<Model::ISkill>>> skillMap;  // by group and level
  static Model::IdMap<List<Model::IAchievementTask>> achievementMap;           // by group
  static Model::IdMap<List<Model::IShop>> shopMap;                             // by type
  static Model::IdMap<Model::IdMap<std::shared_ptr<Model::IEquipStar>>>
      equipStarMap;                                             // by equipment and star
  static Model::IdMap<List<Model::IFund>> fundMap;              // by type
  static Model::IdMap<List<Model::IRandomName>> randomNameMap;  // by part of the name
  static Model::IdMap<std::shared_ptr<Model::IAttribution>> attributionMap;
  static List<Model::IComfortLevel> comfortLevelList;
  static std::vector<std::string> loginAwardIds;
  static Model::IdMap<List<Model::IBuilding>> buildingMap;  // levels by type
  static List<Model::IItem> buildingSpeedUpList;
  static std::shared_ptr<Model::IStory> startStroy;
  static List<Model::IRandomNotice> randomNoticeList;
  static Setting mainGuideGroupMisc, customerGuideBornPos, customerGuideSolicit, foodScale, customerMealTime;
  static Setting promoterTime, blinkTime, customerTalk, randomShopRefresh, solicitSuccRate, orderTime;
  static Setting allCardList, miscDropExpTime, feverTime, feverMoveSpeed, feverMealTime, feverOrderTime;
  static Setting feverGenCustomerTime, feverCookTime, feverTipRate, feverTipAddRate, businessEventGoldNum;
  static Setting businessEventMainGuide, likeAddMisc, offlineMinTime, businessEventRefreshTime;
  static std::shared_ptr<Model::IFunction> offlineFunc;
  static Setting surveyContentLengthMisc, goldGuideIntervalMisc, goldGuideEndMisc, goldGuideBeginMisc;
  static Setting saleTableFinishTime, feverGenCustomerSaleTime, comfortDialogueTimeMisc, comfortBuffMisc;
  static Setting comfortDebuffMisc, randomNoticeTime, randomNoticeGuide, likeNumMisc, belikeNumMisc;
  static std::shared_ptr<Model::IMonthCard> monthCardData, yearCardData;
  static Setting friendLimitMisc, talkConditionMisc;
  static std::shared_ptr<Model::IFunction> friendFunc;
  static std::shared_ptr<Model::IItem> goldItem, expItem;
};

}  // namespace Global
