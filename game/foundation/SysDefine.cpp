/*
 * Holds the storage for the game's shared static state and puts the part that belongs to a login
 * back to its starting values. Code elsewhere reads and writes these members directly, so a value
 * stays until somebody overwrites it or ResetData runs. The members fall into three stretches:
 * scene objects and shared forms, login state with its hooks, and configuration rows. ResetData
 * touches only the middle one.
 */
#include "game/foundation/SysDefine.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/network/records/Adventure.hpp"

namespace Global {

// From here to _environment nothing is reset: these references and the generator carry over from
// one login to the next.
Engine::Random SysDefine::random;
Engine::Ref<Control::GameMain> SysDefine::gameMain;
Engine::Ref<View::TipsUIForm> SysDefine::tipsUIForm;
Engine::Ref<View::FoodTipUIForm> SysDefine::foodTipUIForm;
Engine::Ref<View::ItemTipUIForm> SysDefine::itemTipUIForm;
Engine::Ref<View::NoticeTipUIForm> SysDefine::noticeTipUIForm;
Engine::Ref<Engine::Camera> SysDefine::UI_Camera;
Engine::Ref<Control::DragZoom> SysDefine::dragZoom;
Engine::Ref<Engine::Node> SysDefine::_environment;

// Members without an initialiser still start out defined: static storage is zeroed first, so
// numbers are 0, flags false and shared pointers empty. The first login therefore finds the same
// values that ResetData leaves for later ones.
std::int32_t SysDefine::currentSelectPropsID;
std::int32_t SysDefine::currFurniIndex;
std::string SysDefine::currFurniPos;
std::int32_t SysDefine::currSelectStuffID;
std::shared_ptr<Model::IItem> SysDefine::currentSelectPackageItem;
std::int32_t SysDefine::manageCurrentPortType;
std::int32_t SysDefine::patnerSelectCardID;
std::int32_t SysDefine::patnerWhereLis;
std::int32_t SysDefine::dailyInteractionNum;
std::shared_ptr<Model::ICustomer> SysDefine::currCustomer;
bool SysDefine::isUnlocking;
Model::FoodState SysDefine::currFoodState;
std::shared_ptr<Model::IExplore> SysDefine::explore;
Engine::Ref<Engine::Node> SysDefine::attackEffect;
std::int32_t SysDefine::skillCoverRate;
bool SysDefine::isPackagSys;
std::int32_t SysDefine::swordsmanRate;
std::int32_t SysDefine::kingRate;
std::int32_t SysDefine::sageRate;
std::shared_ptr<Network::S2C_ChapterBattle> SysDefine::currChapterBattle;
std::shared_ptr<Model::IFair> SysDefine::currFair;
std::vector<std::string> SysDefine::lisExhibitionResult;
std::int32_t SysDefine::exhibitionResultID;
// The volumes need their 1 spelled out, since static storage would start them at 0. ResetData
// repeats the number, so a new default has to go in both places.
float SysDefine::audioBgVolume = 1;
float SysDefine::audioEfVolume = 1;
std::shared_ptr<Network::S2C_NextEventRefreshTime> SysDefine::nextEventRefreshTime;
bool SysDefine::enterBattle;
std::int32_t SysDefine::propExchangeId;
std::shared_ptr<Network::S2C_CardScoreFrom> SysDefine::cardScoreFrom;
std::shared_ptr<Network::S2C_LineupAttributes> SysDefine::lineupAttributes;
std::shared_ptr<Network::S2C_CookAttr> SysDefine::cookAttr;
std::shared_ptr<Model::ISkill> SysDefine::selectCardSkill;
Engine::Ref<Engine::Node> SysDefine::makeListPanel;
bool SysDefine::isCardUpgradeFast;
std::int32_t SysDefine::cardUpgradeCount;

// Zero is a real choice here, the main shop, and not a mark for "none"; a fresh start and a reset
// both select it.
std::int32_t SysDefine::currShopPid;
std::int32_t SysDefine::shopPosX;
std::int32_t SysDefine::praisePid;
std::int32_t SysDefine::upgradeShopId;
bool SysDefine::playingOtherUIform;
// The four sizes are written again in ResetData and have to be changed there as well. currCamSize
// starts equal to normalCamSize, 9.6, which lies between minCamSize at 4.5 and defaultCamSize at
// 20.
float SysDefine::defaultCamSize = 20;
float SysDefine::normalCamSize = 9.6f;
float SysDefine::minCamSize = 4.5f;
float SysDefine::currCamSize = 9.6f;
std::int32_t SysDefine::cardShowEntrance;
std::int32_t SysDefine::businessEventRefresh;
std::vector<Engine::Ref<Engine::Node>> SysDefine::lisSkillObjSort;
Model::IdMap<std::int64_t> SysDefine::dicRewardProp;
Model::IdMap<std::shared_ptr<Model::ShopData>> SysDefine::dicShops;
// The records lie in the vector by value, so clearing it needs their full type here; for those
// behind a shared_ptr the forward declarations in the header are enough.
std::vector<Network::S2C_Explore_SingleProp> SysDefine::lisMultiProp;
std::vector<std::int32_t> SysDefine::lisSortDownCard;
std::int32_t SysDefine::currSkillCardID;
bool SysDefine::isAutoSwitchRoleUIForm;
bool SysDefine::isAutoSwitchCulture;

// The hooks differ only in what follows the key: nothing, a second string, or one, two or three
// integers. A sender and its subscribers have to use the same hook, as a key raised on one isn't
// heard on another.
Engine::Event<const std::string&> SysDefine::actNormalHandle;
Engine::Event<const std::string&, const std::string&> SysDefine::actStrHandle;
Engine::Event<const std::string&, std::int32_t> SysDefine::actIntHandle;
Engine::Event<const std::string&, std::int32_t, std::int32_t> SysDefine::actDoubleHandle;
Engine::Event<const std::string&, std::int32_t, std::int32_t, std::int32_t> SysDefine::actTriHandle;

// The flag and the rows below it have to stay in step. ResetData leaves both alone; clearing just
// the rows would leave a flag that still reports them as taken over.
bool SysDefine::isStaticDataCache;
std::array<std::string, 3> SysDefine::strUnits;
Engine::OrderedMap<std::string, std::string> SysDefine::funcConstIds;
Model::IdMap<Model::IdMap<std::shared_ptr<Model::ISkill>>> SysDefine::skillMap;
// List and Setting are private aliases of the class. They can be named out here because these
// lines define its members, but they need the SysDefine:: in front, as the return to class scope
// only comes with the member's name.
Model::IdMap<SysDefine::List<Model::IAchievementTask>> SysDefine::achievementMap;
Model::IdMap<SysDefine::List<Model::IShop>> SysDefine::shopMap;
Model::IdMap<Model::IdMap<std::shared_ptr<Model::IEquipStar>>> SysDefine::equipStarMap;
Model::IdMap<SysDefine::List<Model::IFund>> SysDefine::fundMap;
Model::IdMap<SysDefine::List<Model::IRandomName>> SysDefine::randomNameMap;
Model::IdMap<std::shared_ptr<Model::IAttribution>> SysDefine::attributionMap;
SysDefine::List<Model::IComfortLevel> SysDefine::comfortLevelList;
std::vector<std::string> SysDefine::loginAwardIds;
Model::IdMap<SysDefine::List<Model::IBuilding>> SysDefine::buildingMap;
SysDefine::List<Model::IItem> SysDefine::buildingSpeedUpList;
std::shared_ptr<Model::IStory> SysDefine::startStroy;
SysDefine::List<Model::IRandomNotice> SysDefine::randomNoticeList;
// Each setting is a pointer to its row and empty until the configuration is taken over, so it
// can't be dereferenced before that. In a shared declaration every name needs its own SysDefine::,
// or it would define a separate variable in the namespace.
SysDefine::Setting SysDefine::mainGuideGroupMisc, SysDefine::customerGuideBornPos,
    SysDefine::customerGuideSolicit, SysDefine::foodScale, SysDefine::customerMealTime;
SysDefine::Setting SysDefine::promoterTime, SysDefine::blinkTime, SysDefine::customerTalk,
    SysDefine::randomShopRefresh, SysDefine::solicitSuccRate, SysDefine::orderTime;
SysDefine::Setting SysDefine::allCardList, SysDefine::miscDropExpTime, SysDefine::feverTime,
    SysDefine::feverMoveSpeed, SysDefine::feverMealTime, SysDefine::feverOrderTime;
SysDefine::Setting SysDefine::feverGenCustomerTime, SysDefine::feverCookTime, SysDefine::feverTipRate,
    SysDefine::feverTipAddRate, SysDefine::businessEventGoldNum;
SysDefine::Setting SysDefine::businessEventMainGuide, SysDefine::likeAddMisc, SysDefine::offlineMinTime,
    SysDefine::businessEventRefreshTime;
std::shared_ptr<Model::IFunction> SysDefine::offlineFunc;
SysDefine::Setting SysDefine::surveyContentLengthMisc, SysDefine::goldGuideIntervalMisc,
    SysDefine::goldGuideEndMisc, SysDefine::goldGuideBeginMisc;
SysDefine::Setting SysDefine::saleTableFinishTime, SysDefine::feverGenCustomerSaleTime,
    SysDefine::comfortDialogueTimeMisc, SysDefine::comfortBuffMisc;
SysDefine::Setting SysDefine::comfortDebuffMisc, SysDefine::randomNoticeTime, SysDefine::randomNoticeGuide,
    SysDefine::likeNumMisc, SysDefine::belikeNumMisc;
std::shared_ptr<Model::IMonthCard> SysDefine::monthCardData, SysDefine::yearCardData;
SysDefine::Setting SysDefine::friendLimitMisc, SysDefine::talkConditionMisc;
std::shared_ptr<Model::IFunction> SysDefine::friendFunc;
std::shared_ptr<Model::IItem> SysDefine::goldItem, SysDefine::expItem;

// Works through the members one by one, so a new member that belongs to a login needs a line here
// too, or the next player inherits its value. For shared pointers only this class's share is given
// up: an object that a form still holds lives on.
void SysDefine::ResetData() {
  HOTFIX();
  currentSelectPropsID = 0;
  currFurniIndex = 0;
  currFurniPos.clear();
  currSelectStuffID = 0;
  currentSelectPackageItem = nullptr;
  manageCurrentPortType = 0;
  patnerSelectCardID = 0;
  patnerWhereLis = 0;
  dailyInteractionNum = 0;
  currCustomer = nullptr;
  isUnlocking = false;
  currFoodState = Model::FoodState();
  explore = nullptr;
  attackEffect = nullptr;
  skillCoverRate = 0;
  isPackagSys = false;
  swordsmanRate = 0;
  kingRate = 0;
  sageRate = 0;
  currChapterBattle = nullptr;
  currFair = nullptr;
  lisExhibitionResult.clear();
  exhibitionResultID = 0;
  audioBgVolume = 1;
  audioEfVolume = 1;
  nextEventRefreshTime = nullptr;
  enterBattle = false;
  propExchangeId = 0;
  cardScoreFrom = nullptr;
  // Empty also means that new values are awaited, so readers have to expect none after a reset
  // just as they do during a request.
  lineupAttributes = nullptr;
  cookAttr = nullptr;
  selectCardSkill = nullptr;
  makeListPanel = nullptr;
  isCardUpgradeFast = false;
  cardUpgradeCount = 0;
  // With currShopPid at 0 the main shop is the selected one again. shopPosX goes back together
  // with dicShops below: once the shops are forgotten, building starts from position 0 again.
  currShopPid = 0;
  shopPosX = 0;
  praisePid = 0;
  upgradeShopId = 0;
  playingOtherUIform = false;
  defaultCamSize = 20;
  normalCamSize = 9.6f;
  minCamSize = 4.5f;
  currCamSize = 9.6f;
  cardShowEntrance = 0;
  businessEventRefresh = 0;
  lisSkillObjSort.clear();
  dicRewardProp.clear();
  dicShops.clear();
  lisMultiProp.clear();
  lisSortDownCard.clear();
  currSkillCardID = 0;
  isAutoSwitchRoleUIForm = false;
  isAutoSwitchCulture = false;
  // Drops the subscribers of the old login, so its forms no longer get keys. Whatever outlives the
  // login and still wants them has to subscribe again after this call.
  actNormalHandle.Clear();
  actStrHandle.Clear();
  actIntHandle.Clear();
  actDoubleHandle.Clear();
  actTriHandle.Clear();
}

}  // namespace Global
