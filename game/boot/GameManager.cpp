#include "game/boot/GameManager.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"

#include "game/account/LoadingUIForm.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IEquipStar.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IFund.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IRandomName.hpp"
#include "game/model/rows/IRandomNotice.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/SharedReplies.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/social/chat/WorldChatUIForm.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Global::AudioManager;
using Global::PlayMusicType;
using Global::SysDefine;
using Global::SysHelper;
using Network::Net_Define;
using Network::Net_Helps;
using Network::NetManager;
using UIFW::UIHelps;

namespace {

template <class T>
void Group(Engine::Lua& lua, std::int32_t T::*group, Model::IdMap<std::vector<std::shared_ptr<T>>>& groups) {
  groups.clear();
  for (auto& row : lua.Rows<T>()) groups[(*row).*group].push_back(row);
}

/// Of several rows with the same two keys the first one counts.
template <class T>
void Group(Engine::Lua& lua, std::int32_t T::*outer, std::int32_t T::*inner,
           Model::IdMap<Model::IdMap<std::shared_ptr<T>>>& groups) {
  for (auto& row : lua.Rows<T>()) {
    auto& group = groups[(*row).*outer];
    if (!group.contains((*row).*inner)) group[(*row).*inner] = row;
  }
}

}  // namespace

void GameManager::Wake() {
  HOTFIX(this);
  AddMsgListeners();
  ownAnswers.HearAnswer<Network::C2S_UserFurnitureInfo>(&Net_Helps::OnMsgUserFurnitureInfo);
  ownAnswers.HearAnswer<Network::C2S_StaffData>(&Net_Helps::OnMsgStaffData);
  ownAnswers.HearAnswer<Network::C2S_LineupAttributes>(&Net_Helps::OnMsgLineupAttributes);
  Network::FloorReports::Forget();
  NetManager::AddMsgListener(Net_Define::ID_S2C_CONNECT_FAIL, {this, &GameManager::OnMsgConnectFail});
  NetManager::AddMsgListener(Net_Define::ID_S2C_CONNECT_SUCC, {this, &GameManager::OnMsgConnectSucc});
  NetManager::AddMsgListener(Net_Define::ID_S2C_AddTodayOnline, {this, &GameManager::OnMsgCaughtUp});
  NetManager::AddMsgListener(Net_Define::ID_S2C_REMOTE_LOGIN, {this, &GameManager::OnMsgRemoteLogin});
  StartRoutine(WatchDay());
  if (SysDefine::isStaticDataCache) return;
  CacheStaticData();
  GetUserSet();
  SysDefine::isStaticDataCache = true;
}

void GameManager::AddMsgListeners() {
  HOTFIX();
  using Handler = void (*)(const std::string&);
  static constexpr std::pair<std::int32_t, Handler> handlers[] = {
      {Net_Define::ID_S2C_KERNAL_DATA, &View::LoadingUIForm::OnMsgKernalData},
      {Net_Define::ID_S2C_UNLOCK_CUSTOMERS, &Net_Helps::OnMsgUnLockCustomers},
      {Net_Define::ID_S2C_UNLOCKCUS, &Net_Helps::OnMsgUnlockCus},
      {Net_Define::ID_S2C_BACKPACK, &Net_Helps::OnMsgBackpack},
      {Net_Define::ID_S2C_PICKUP_GOLD, &Net_Helps::OnMsgPickupGold},
      {Net_Define::ID_S2C_FOODS_DATA, &Net_Helps::OnMsgFoodsData},
      {Net_Define::ID_S2C_USER_CARD_INFO, &Net_Helps::OnMsgUserCardsInfo},
      {Net_Define::ID_S2C_CARD_LV_UP, &Net_Helps::OnMsgCardLvUp},
      {Net_Define::ID_S2C_CARD_ADV_UP, &Net_Helps::OnMsgCardAdvUp},
      {Net_Define::ID_S2C_ADD_CARD_FAVORS, &Net_Helps::OnMsgAddCardFavors},
      {Net_Define::ID_S2C_GET_STORIES_COMPLETED, &Net_Helps::OnMsgGetStoriesCompletedRequest},
      {Net_Define::ID_S2C_COOKED_FOOD_SUMIT, &Net_Helps::OnMsgCookedFoodSumit},
      {Net_Define::ID_S2C_COOKED_FOOD_CONSUME, &Net_Helps::OnMsgCookedFoodConsume},
      {Net_Define::ID_S2C_NEXT_EVENT_REFRESH_TIME, &Net_Helps::OnMsgNextEventRefreshTime},
      {Net_Define::ID_S2C_BUSINESS_EVENT_REFRESH, &Net_Helps::OnMsgBusinessEventRefresh},
      {Net_Define::ID_S2C_CARD_SCORE_FROM, &Net_Helps::OnMsgCardScoreFrom},
      {Net_Define::ID_S2C_COOK_ATTR, &Net_Helps::OnMsgCookAttr},
      {Net_Define::ID_S2C_SHOP_INFO, &Net_Helps::OnMsgShopInfo},
      {Net_Define::ID_S2C_PAY_PROP_FALL, &Net_Helps::OnMsgPayPropFall},
      {Net_Define::ID_S2C_PAY_NOTICE, &Net_Helps::OnMsgPayNotice},
      {Net_Define::ID_S2C_EXP_INCOME_TIMES, &Net_Helps::OnMsgExpIncomeTimes},
      {Net_Define::ID_S2C_EXP_INCOME, &Net_Helps::OnMsgExpIncome},
      {Net_Define::ID_S2C_PROP_USE, &Net_Helps::OnMsgPropUse},
      {Net_Define::ID_S2C_GET_VIM, &Net_Helps::OnMsgVimRequest},
      {Net_Define::ID_S2C_GET_ALL_EQUIP, &Net_Helps::OnMsgGetAllEquipRequest},
      {Net_Define::ID_S2C_SEVEN_DAY_LOGIN, &Net_Helps::OnMsgSevenDay},
      {Net_Define::ID_S2C_GET_LOGIN_AWARD, &Net_Helps::OnMsgS2C_GetLoginAward},
      {Net_Define::ID_S2C_FIRST_PAY, &Net_Helps::OnMsgFirstPay},
      {Net_Define::ID_S2C_GET_GUIDE_INFO, &Net_Helps::OnMsgGetGuideInfo},
      {Net_Define::ID_S2C_FINISH_GUIDE, &Net_Helps::OnMsgFinishGuide},
      {Net_Define::ID_S2C_GET_ENERGY, &Net_Helps::OnMsgGetEnergyRequest},
      {Net_Define::ID_S2C_BE_LIKE, &Net_Helps::OnMsgBeLike},
      {Net_Define::ID_S2C_BE_MARRY, &Net_Helps::OnMsgBeMarry},
      {Net_Define::ID_S2C_PRAISE_INFO, &Net_Helps::OnMsgGetPraiseInfo},
      {Net_Define::ID_S2C_PRAISE, &Net_Helps::OnMsgPraise},
      {Net_Define::ID_S2C_FIRST_SOLICIT, &Net_Helps::OnMsgFirstSolicit},
      {Net_Define::ID_S2C_SUCCEED_SOLICIT, &Net_Helps::OnMsgSucceedSolicit},
      {Net_Define::ID_S2C_DROP_GOLD, &Net_Helps::OnMsgDropGold},
      {Net_Define::ID_S2C_OFFLINE_REVENUE, &Net_Helps::OnMsgOfflineRevenue},
      {Net_Define::ID_S2C_COIN_IN_COME, &Net_Helps::OnMsgCoinInCome},
      {Net_Define::ID_S2C_USER_BUILDING_INFO, &Net_Helps::OnMsgGetUserBuildingInfo},
      {Net_Define::ID_S2C_FRIEND_LIST, &Net_Helps::OnMsgGetFriendList},
      {Net_Define::ID_S2C_RECEIVE_FRIEND_CHAT, &Net_Helps::OnMsgNewFriendChat},
      {Net_Define::ID_S2C_SEND_FRIEND_CHAT, &View::WorldChatUIForm::OnMsgSendFriendChat},
      {Net_Define::ID_S2C_BE_FRIEND, &Net_Helps::OnMsgBeFriend},
      {Net_Define::ID_S2C_NEW_FRIEND_APPLY, &Net_Helps::OnMsgNewFriendApply},
      {Net_Define::ID_S2C_GET_USE_FOOD_COUNT, &Net_Helps::OnMsgGetUseFoodCount},
      {Net_Define::ID_S2C_GET_FEVER_COUNT, &Net_Helps::OnMsgGetFeverCount},
  };
  static_assert(
      std::ranges::none_of(handlers, Network::IsAmbiguous, &std::pair<std::int32_t, Handler>::first),
      "it may answer somebody else: ownAnswers tells by the request");
  for (const auto& [id, handler] : handlers) NetManager::AddMsgListener(id, handler);
  // Handed on, with what was asked, to whoever shows players.
  NetManager::AddMsgListener(Net_Define::ID_S2C_WORLD_CHAT_USER_INFO, &Net_Helps::OnMsgUserInfo);
}

void GameManager::OnMsgConnectFail() {
  HOTFIX(this);
  if (UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_LOGIN_UIFORM)) return;  // it looks after its link itself
  if (!Model::PlayerKernalData::GetInstance().isLogout) return UIHelps::ShowReconnectUIForm(true);
  SysHelper::RestartGame();
  const auto& toast = SysDefine::tipsUIForm;
  if (!toast || !toast->GetNode().IsActiveSelf()) return;
  // It has said why, and says it anew where the login form keeps room for it.
  toast->GetNode().SetActive(false);
  toast->GetNode().SetActive(true);
}

void GameManager::OnMsgRemoteLogin(const std::string& message) {
  HOTFIX(this, message);
  const auto push = Engine::FromJson<Network::S2C_RemoteLogin>(message);
  const auto texts = SysHelper::GetLanguage();
  SysHelper::Tips(push.ExceptionType == 1 ? texts->language145 : texts->language146);
  constexpr float timeToRead = 4;  // nothing else tells why the restaurant is gone
  if (const auto& toast = SysDefine::tipsUIForm) toast->Stay(timeToRead);
  // The server closes the connection then, and the game starts anew.
  Model::PlayerKernalData::GetInstance().isLogout = true;
  Net_Helps::SendLogout();
}

void GameManager::CacheStaticData() {
  HOTFIX(this);
  _luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  Engine::Lua& lua = *_luaEnv;
  Group(lua, &Model::ISkill::group, &Model::ISkill::level, SysDefine::skillMap);
  Group(lua, &Model::IAchievementTask::group, SysDefine::achievementMap);
  Group(lua, &Model::IShop::shop_type, SysDefine::shopMap);
  Group(lua, &Model::IEquipStar::equip, &Model::IEquipStar::star, SysDefine::equipStarMap);
  Group(lua, &Model::IFund::grow_type, SysDefine::fundMap);
  Group(lua, &Model::IRandomName::name_type, SysDefine::randomNameMap);
  for (auto& row : lua.Rows<Model::IAttribution>()) SysDefine::attributionMap[row->id] = row;
  CacheSettings();

  SysDefine::startStroy = lua.NamedRow<Model::IStory>(SysDefine::CONST_STORY_START);
  SysDefine::funcConstIds.clear();
  for (const auto& [key, row] : lua.NameMap("functionConstIds")) SysDefine::funcConstIds[key] = row;
  SysDefine::offlineFunc = lua.NamedRow<Model::IFunction>(SysDefine::CONST_FUNC_OFFLINE);
  SysDefine::loginAwardIds = lua.Names("login_awardIds");
  const auto texts = SysHelper::GetLanguage();
  SysDefine::strUnits = {texts->language135, texts->language136, texts->language137};
  SysDefine::comfortLevelList = lua.Rows<Model::IComfortLevel>();
  SysDefine::randomNoticeList = lua.Rows<Model::IRandomNotice>();
  Group(lua, &Model::IBuilding::type, SysDefine::buildingMap);
  CacheItems();
  SysDefine::monthCardData = lua.NamedRow<Model::IMonthCard>(SysDefine::CONST_MONTH_CARD);
  SysDefine::yearCardData = lua.NamedRow<Model::IMonthCard>(SysDefine::CONST_YEAR_CARD);
  SysDefine::friendFunc = lua.NamedRow<Model::IFunction>(SysDefine::CONST_FUNC_FRIEND);
}

void GameManager::CacheSettings() {
  HOTFIX(this);
  const std::pair<std::shared_ptr<Model::IMisc_conf>*, const char*> settings[] = {
      {&SysDefine::mainGuideGroupMisc, SysDefine::TABLE_MAIN_GUIDE_GROUP},
      {&SysDefine::customerGuideBornPos, SysDefine::TABLE_CUSTOMER_GUIDE_BORN_POS},
      {&SysDefine::customerGuideSolicit, SysDefine::TABLE_CUSTOMER_GUIDE_SOLICIT},
      {&SysDefine::foodScale, SysDefine::TABLE_FOOD_SCALE},
      {&SysDefine::customerMealTime, SysDefine::TABLE_CUSTOMER_MEAL_TIME},
      {&SysDefine::promoterTime, SysDefine::TABLE_PROMOTE_TIME},
      {&SysDefine::blinkTime, SysDefine::TABLE_AI_BLINK_TIME},
      {&SysDefine::customerTalk, SysDefine::TABLE_CUSTOMER_TALK},
      {&SysDefine::randomShopRefresh, SysDefine::TABLE_RANDOM_SHOP_REFRESH},
      {&SysDefine::solicitSuccRate, SysDefine::TABLE_SALES_SUCC_RATE},
      {&SysDefine::orderTime, SysDefine::TABLE_ORDER_TIME},
      {&SysDefine::allCardList, SysDefine::TABLE_CARD_LIST},
      {&SysDefine::miscDropExpTime, SysDefine::TABLE_EXP_DROP},
      {&SysDefine::likeAddMisc, SysDefine::TABLE_LIKE_ADD},
      {&SysDefine::feverTime, SysDefine::TABLE_FEVER_TIME},
      {&SysDefine::feverMoveSpeed, SysDefine::TABLE_FEVER_MOVE_SPEED},
      {&SysDefine::feverMealTime, SysDefine::TABLE_FEVER_MEAL_TIME},
      {&SysDefine::feverOrderTime, SysDefine::TABLE_FEVER_ORDER_TIME},
      {&SysDefine::feverGenCustomerTime, SysDefine::TABLE_FEVER_GEN_CUSTOMER_TIME},
      {&SysDefine::feverCookTime, SysDefine::TABLE_FEVER_COOK_TIME},
      {&SysDefine::feverTipRate, SysDefine::TABLE_FEVER_TIP_RATE},
      {&SysDefine::feverTipAddRate, SysDefine::TABLE_FEVER_TIP_ADD_RATE},
      {&SysDefine::businessEventGoldNum, SysDefine::TABLE_BUSINESS_EVENT_GOLD_NUM},
      {&SysDefine::businessEventMainGuide, SysDefine::TABLE_FIRST_EVENT_GUIDE_CLIENT},
      {&SysDefine::offlineMinTime, SysDefine::TABLE_OFFLINE_MIN_TIME},
      {&SysDefine::businessEventRefreshTime, SysDefine::TABLE_EVENT_REFRESH},
      {&SysDefine::surveyContentLengthMisc, SysDefine::TABLE_SURVEY_CONTENT_LENGTH},
      {&SysDefine::goldGuideIntervalMisc, SysDefine::TABLE_GOLD_GUIDE_INTERVAL},
      {&SysDefine::goldGuideBeginMisc, SysDefine::TABLE_GOLD_GUIDE_BEGIN},
      {&SysDefine::goldGuideEndMisc, SysDefine::TABLE_GOLD_GUIDE_END},
      {&SysDefine::saleTableFinishTime, SysDefine::TABLE_SALE_TABLE_FINISH_TIME},
      {&SysDefine::feverGenCustomerSaleTime, SysDefine::TABLE_FEVER_GEN_CUSTOMER_SALE_TIME},
      {&SysDefine::comfortDialogueTimeMisc, SysDefine::TABLE_COMFORT_DIALOGUE_TIME},
      {&SysDefine::comfortBuffMisc, SysDefine::TABLE_COMFORT_BUFF},
      {&SysDefine::comfortDebuffMisc, SysDefine::TABLE_COMFORT_DEBUFF},
      {&SysDefine::randomNoticeTime, SysDefine::TABLE_RANDOM_NOTICE_TIME},
      {&SysDefine::randomNoticeGuide, SysDefine::TABLE_RANDOM_NOTICE_GUIDE},
      {&SysDefine::likeNumMisc, SysDefine::TABLE_LIKE_NUM},
      {&SysDefine::belikeNumMisc, SysDefine::TABLE_BELIKE_NUM},
      {&SysDefine::friendLimitMisc, SysDefine::TABLE_FRIENDS_LIMIT},
      {&SysDefine::talkConditionMisc, SysDefine::TABLE_TALK_CONDITION},
  };
  for (const auto& [field, key] : settings) {
    *field = SysHelper::Get_Misc_conf_Data(key);
    if (!*field) *field = std::make_shared<Model::IMisc_conf>();  // whoever reads it finds no value
  }
}

void GameManager::CacheItems() {
  HOTFIX(this);
  constexpr std::int32_t speedsUpBuilding = 7;
  SysDefine::buildingSpeedUpList.clear();
  for (auto& item : _luaEnv->Rows<Model::IItem>()) {
    if (item->main_type == speedsUpBuilding) {
      SysDefine::buildingSpeedUpList.push_back(item);
    } else if (item->const_id == SysDefine::CONST_ITEM_GOLD) {
      SysDefine::goldItem = item;
    } else if (item->const_id == SysDefine::CONST_ITEM_EXP) {
      SysDefine::expItem = item;
    }
  }
}

void GameManager::GetUserSet() {
  HOTFIX(this);
  const auto volumes = Model::Settings(SysDefine::TABLE_MUSIC_VOLUME);
  for (std::size_t kind = 0; kind < volumes.size() && kind < 3; ++kind)
    if (const auto source = AudioManager::GetAppointAudioSource(static_cast<PlayMusicType>(kind)))
      source->volume = static_cast<float>(volumes[kind]) / 100;
}

}  // namespace Control
