#include <sstream>

#include "engine/core/Clock.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/commerce/pay/MonthCardData.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/premises/buildings/BuildingData.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/social/friends/UserData.hpp"
#include "game/ui/MessageCenter.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace {

using Global::SysDefine;
using Network::Net_Helps;
using Ids = std::vector<std::int32_t>;

/// What replies and pushes do: to the player's state, and, in the order in which they do it, what they post
/// (+), which hooks they call (*), what they ask the server (>) and what the player is told ("").
class Replies : public Tests::SmallGame {
 protected:
  Replies() {
    lua.Run(R"(
      for name, text in pairs { language114 = 'failed', language123 = 'raised', language139 = 'paid',
                                language140 = 'not paid' } do
        tab_language[name] = text
      end
      card1 = { id = 1, prefab = 'cook' } customer3 = { id = 3 } food31 = { id = 31 } skill77 = { id = 77 }
      item9 = { id = 9 } equip9 = { id = 9, attribution = { 1, 15 } } attribution1 = { id = 1, score = 10000 }
      equip_enhance2 = { id = 2, attribution = { 1, 5 } }
      equip_refining4 = { id = 4, attri_rate = { { 1, 1 }, { 1, 2 } } }
      building11 = { id = 11, type = 1, lvl = 1 } building21 = { id = 21, type = 2, lvl = 1 }
      business_event1 = { id = 1, event_type = 1, event_cost = { 51, 52, 53 } }
      business_event2 = { id = 2, event_type = 2, event_cost = { 61 } }
      take_out51 = { takeout_request = { 30, 1 } } take_out52 = {} take_out53 = { takeout_request = { 31, 2 } }
      special_customer61 = { create_level_range = 5 }
      role_grow7 = { level = 7, furniture = { 1 }, furn_pos = { 'p1' } }
    )");
    lua.RefreshRows();
    player.Pid = 100;
    for (const char* key :
         {"GetExpIncomeTimes", "ShowNewUnlockCustomer", "ClearBusinessEventAI", "GenBusinessEventAI",
          "UpdateBusinessEvent", "UpdateOrder", "UpdateMonthCard", "MainItemRefresh", "PayPropFall"})
      UIFW::MessageCenter::AddMsgListener(key, [this, key](UIFW::Payload payload) {
        Tell(std::string("+") + key);
        values = payload ? payload->Values : nullptr;
      });
    SysDefine::actNormalHandle.Add([this](const std::string& key) { Tell("*" + key); });
    SysDefine::actStrHandle.Add([this](const std::string& key, const std::string&) { Tell("*" + key); });
    Logged();
  }
  ~Replies() override { Model::PlayerKernalData::ResetPlayerData(); }

  using Handler = void (*)(const std::string&);
  std::string After(Handler handler, const std::string& message) {
    handler(message);
    Tell("");
    return std::exchange(story, {});
  }

  /// The log holds what was asked and what the player was told since the last entry.
  void Tell(const std::string& what) {
    std::istringstream log(Logged());
    for (std::string line; std::getline(log, line);) {
      constexpr std::string_view asks = "开始发送数据 ：", tips = "tip:";
      if (const auto at = line.find(asks); at != line.npos) Add(">" + line.substr(at + asks.size()));
      if (const auto at = line.find(tips); at != line.npos) Add("\"" + line.substr(at + tips.size()) + "\"");
    }
    if (!what.empty()) Add(what);
  }
  void Add(const std::string& what) { story += (story.empty() ? "" : " ") + what; }

  Engine::Lua& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  Model::PlayerKernalData& player = Model::PlayerKernalData::GetInstance();
  std::string story;
  Engine::Any values;  // of the last post
};

template <class Map>
Ids Keys(const Map& map) {
  Ids keys;
  for (const auto& entry : map) keys.push_back(entry.first);
  return keys;
}

TEST_F(Replies, BadOnesDoNoHarmAndAreTold) {
  struct Case {
    Handler handler;
    const char* told = "";  // of a failure
  };
  const Case cases[]{
      {&Net_Helps::OnMsgPickupGold},
      {&Net_Helps::OnMsgCoinInCome, "failed"},
      {&Net_Helps::OnMsgExpIncome},
      {&Net_Helps::OnMsgExpIncomeTimes},
      {&Net_Helps::OnMsgDropGold, "failed"},
      {&Net_Helps::OnMsgCookedFoodSumit},
      {&Net_Helps::OnMsgCookedFoodConsume},
      {&Net_Helps::OnMsgSucceedSolicit, "failed"},
      {&Net_Helps::OnMsgFirstSolicit},
      {&Net_Helps::OnMsgBackpack},
      {&Net_Helps::OnMsgPropUse},
      {&Net_Helps::OnMsgVimRequest},
      {&Net_Helps::OnMsgGetEnergyRequest},
      {&Net_Helps::OnMsgOfflineRevenue},
      {&Net_Helps::OnMsgGetStoriesCompletedRequest, "failed"},
      {&Net_Helps::OnMsgGetGuideInfo, "failed"},
      {&Net_Helps::OnMsgFinishGuide, "failed"},
      {&Net_Helps::OnMsgGetUseFoodCount, "failed"},
      {&Net_Helps::OnMsgGetFeverCount, "failed"},
      {&Net_Helps::OnMsgCardLvUp, "failed"},
      {&Net_Helps::OnMsgCardAdvUp, "failed"},
      {&Net_Helps::OnMsgAddCardFavors},
      {&Net_Helps::OnMsgCardSkillsLevel, "failed"},
      {&Net_Helps::OnMsgUpgradeCardSkill},
      {&Net_Helps::OnMsgCardScoreFrom},
      {&Net_Helps::OnMsgCookAttr},
      {&Net_Helps::OnMsgLineupAttributes},
      {&Net_Helps::OnMsgStaffData, "failed"},
      {&Net_Helps::OnMsgGetAllEquipRequest, "failed"},
      {&Net_Helps::OnMsgFoodsData},
      {&Net_Helps::OnMsgUnLockCustomers},
      {&Net_Helps::OnMsgShopInfo, "failed"},
      {&Net_Helps::OnMsgUserFurnitureInfo},
      {&Net_Helps::OnMsgGetUserBuildingInfo, "failed"},
      {&Net_Helps::OnMsgBusinessEventRefresh},
      {&Net_Helps::OnMsgGetFriendList, "failed"},
      {&Net_Helps::OnMsgNewFriendChat, "failed"},
      {&Net_Helps::OnMsgGetPraiseInfo, "failed"},
      {&Net_Helps::OnMsgPraise, "failed"},
      {&Net_Helps::OnMsgBeLike},
      {&Net_Helps::OnMsgBeMarry},
      {&Net_Helps::OnMsgUserInfo},
      {&Net_Helps::OnMsgPayNotice, "not paid"},
      {&Net_Helps::OnMsgFirstPay},
      {&Net_Helps::OnMsgSevenDay, "failed"},
      {&Net_Helps::OnMsgS2C_GetLoginAward},
  };
  player.Gold = 500;
  player.DicMaterials[5] = 5;
  int number = 0;
  for (const auto& [handler, told] : cases) {
    SCOPED_TRACE(number++);
    const std::string before = Engine::ToJson(player);
    EXPECT_NE(After(handler, R"({"Result":0,"result":0,"Msg":"why"})").find(told), std::string::npos);
    EXPECT_EQ(Engine::ToJson(player), before);
    After(handler, R"({"Result":1,"result":1})");  // a success without what it brings
    After(handler, "null");
  }
}

TEST_F(Replies, BackpackAndProgress) {
  player.DicMaterials[5] = 5;
  Net_Helps::OnMsgBackpack(R"({"Result":1,"Items":[{"ItemId":7,"Num":3}]})");
  EXPECT_EQ(player.DicMaterials.at(7), 3);
  EXPECT_EQ(Keys(player.DicMaterials), Ids{7});
  Net_Helps::OnMsgBackpack(R"({"Result":0})");
  EXPECT_EQ(Keys(player.DicMaterials), Ids{7});
  Net_Helps::OnMsgVimRequest(R"({"Result":1,"Vim":5,"LastTime":60})");
  EXPECT_EQ(player.Vim, 5);
  EXPECT_EQ(player.VimLastTime, 60);

  Net_Helps::OnMsgGetEnergyRequest(R"({"Result":1,"energyStr":"[5,0,12]","LastTime":9})");
  EXPECT_EQ(Keys(player.EnergyMap), (Ids{1, 2, 3}));
  EXPECT_EQ(player.EnergyMap.at(3), 12);
  Net_Helps::OnMsgGetEnergyRequest(R"({"Result":1,"LastTime":10})");
  EXPECT_TRUE(player.EnergyMap.empty());
  EXPECT_EQ(player.EnergyLastTime, 10);

  Net_Helps::OnMsgOfflineRevenue(R"({"Result":1,"StrTime":60,"Revenue":5000000000,"TimeMax":70})");
  EXPECT_EQ(player.OfflineReward.revenue, 5000000000);
  EXPECT_EQ(player.OfflineReward.timeMax - player.OfflineReward.offlineTime, 10);
  Net_Helps::OnMsgGetStoriesCompletedRequest(R"({"Result":1,"Stories":[3,3,8]})");
  EXPECT_EQ(Keys(player.StoryMap), (Ids{3, 8}));
  Net_Helps::OnMsgGetGuideInfo(R"({"result":1,"guideGroupList":[4]})");
  EXPECT_EQ(Keys(player.GuideGroupMap), Ids{4});
  Net_Helps::OnMsgGetUseFoodCount(R"({"result":1,"useFoodCount":6})");
  Net_Helps::OnMsgGetFeverCount(R"({"result":1,"count":2})");
  Net_Helps::OnMsgExpIncomeTimes(R"({"Result":1,"IncomeTimes":4})");
  Net_Helps::OnMsgExpIncomeTimes(R"({"Result":1,"IncomeTimes":8,"ShopId":3})");
  EXPECT_EQ(values.As<Network::S2C_ExpIncomeTimes>().ShopId, 3);
  Net_Helps::OnMsgExpIncomeTimes(R"({"Result":0,"IncomeTimes":9})");
  EXPECT_EQ(player.foodUseCount * 100 + player.feverCount * 10 + player.expCountText, 624);
}

TEST_F(Replies, Partners) {
  SysDefine::allCardList = std::make_shared<Model::IMisc_conf>(Model::IMisc_conf{.value = {1, 2, 3}});
  const std::string cards =
      R"({"LisCard":[{"CardID":2,"Level":4,"Quality":5,"Favors":6,"Extend":7,"Cook":8,"Waiter":9,"Shopowner":10}]})";
  const std::map<int, int> valueByPost{{0, 7}, {2, 8}, {3, 9}, {4, 10}};
  for (const auto& [post, value] : valueByPost) {
    SysDefine::manageCurrentPortType = post;
    Net_Helps::OnMsgUserCardsInfo(cards);
    EXPECT_EQ(player.DicMultipleNature.at(2), value);
  }
  SysDefine::manageCurrentPortType = 1;
  Net_Helps::OnMsgUserCardsInfo(cards);
  EXPECT_TRUE(player.DicMultipleNature.empty());
  EXPECT_EQ(player.LisNotOwnedCard, (Ids{1, 3}));
  EXPECT_EQ(player.DicCardLevel.at(2) * 100 + player.DicQuality.at(2) * 10 + player.DicCardFavors.at(2), 456);
  EXPECT_EQ(player.LisCard.at(5).at(0).waiter, 9);
  SysDefine::allCardList = nullptr;

  Net_Helps::OnMsgStaffData(R"({"Result":1,"ShopStaffs":[{"ShopPid":3,"CookSet":"[1,2]","ServeSet":"[4]"},
                                {"ShopPid":3,"CookSet":"[5]","Shopowner":"[6"}]})");
  EXPECT_EQ(player.StaffMap.at(3).at(2), (Ids{1, 2, 5}));
  EXPECT_EQ(Keys(player.StaffMap.at(3)), (Ids{0, 2, 3, 4}));
  EXPECT_EQ(player.LisCard.at(2).size(), 3u);
  EXPECT_EQ(player.LisCard.at(3).at(0).shopPid, 3);

  SysDefine::patnerSelectCardID = 8;
  Net_Helps::OnMsgAddCardFavors(R"({"Result":1,"Favors":55,"Child":{"Id":4}})");
  EXPECT_EQ(player.DicCardFavors.at(8), 55);
  Net_Helps::OnMsgCardSkillsLevel(R"({"Result":1,"SkillsSort":[4,2]})");
  EXPECT_EQ(player.cardSkillsLevel, (Ids{4, 2}));
}

TEST_F(Replies, Equipment) {
  Net_Helps::OnMsgGetAllEquipRequest(R"({"Result":1,"Equips":[
    {"Id":9,"Eid":501,"Enhance":2,"CardId":1,"RefiningCount":7,"Refining":"[{\"id\":4,\"index\":2}]"},
    {"Id":88,"Eid":502}, {"Id":9,"Eid":503}]})");
  ASSERT_EQ(player.EquipDatas.size(), 2u) << "one has no row in this version";
  const auto& worn = *player.EquipDatas[0];
  EXPECT_EQ(worn.eid, 501);
  EXPECT_EQ(worn.refiningList.at(0)->attrValueIndex, 1);
  EXPECT_EQ(worn.score, 15 + 5 + 2);
  EXPECT_EQ(player.EquipDatas[1]->enhance, nullptr);

  // Many pieces come in parts; another first part begins anew.
  Net_Helps::OnMsgGetAllEquipRequest(R"({"Result":1,"Equips":[{"Id":9,"Eid":504}],"Before":3})");
  EXPECT_EQ(player.EquipDatas.size(), 3u);
  const auto onShow = player.EquipDatas.back();
  Net_Helps::OnMsgGetAllEquipRequest(R"({"Result":1,"Equips":[{"Id":9,"Eid":505}]})");
  EXPECT_EQ(player.EquipDatas.size(), 1u);
  Net_Helps::OnMsgGetAllEquipRequest(R"({"Result":1,"Equips":[{"Id":9,"Eid":504,"Enhance":2}],"Before":1})");
  EXPECT_EQ(player.EquipDatas.back(), onShow) << "a form may hold it";
  EXPECT_NE(onShow->enhance, nullptr);
}

TEST_F(Replies, DishesCustomersAndShops) {
  SysDefine::currShopPid = 3;
  SysDefine::currFoodState.food = lua.Row<Model::IFood>("food31");
  Net_Helps::OnMsgFoodsData(
      R"({"Result":1,"ShopFoods":[{"ShopPid":3,"LisDvlFoods":[{"Id":31,"Level":4},{"Id":30}],
    "LisUnlockFoodds":[9,8],"lisUnlockingFoods":[{"Id":40,"unLockItems":[{"id":5}]}]}]})");
  EXPECT_EQ(player.lisDevelopFoods.at(3), (Ids{30, 31}));
  EXPECT_EQ(player.lisUnlockFoods.at(3), (Ids{8, 9}));
  EXPECT_TRUE(player.undevelopFoodMatMap.at(3).at(40).at(5));
  EXPECT_EQ(SysDefine::currFoodState.level, 4);
  EXPECT_EQ(SysDefine::currFoodState.foodState, Model::FoodStateEnum::Developed);

  Net_Helps::OnMsgUnLockCustomers(
      R"({"Customers":[{"CustomerID":12,"CustomerLv":2},{"CustomerID":12,"CustomerLv":9},{"CustomerID":5}]})");
  EXPECT_EQ(player.LisCustomer, (Ids{12, 5}));
  EXPECT_EQ(player.DicCustomer.at(12), 2);
  story.clear();
  EXPECT_EQ(After(&Net_Helps::OnMsgUnlockCus, R"({"CustomerID":3})"), ">1023 +ShowNewUnlockCustomer");
  EXPECT_EQ(Global::BlackBoard::Instance().unlockCustomer->id, 3);
  SysDefine::playingOtherUIform = true;
  EXPECT_EQ(After(&Net_Helps::OnMsgUnlockCus, R"({"CustomerID":3})"), ">1023");

  player.Level = 7;
  Net_Helps::OnMsgShopInfo(R"({"Result":1,"ShopInfos":[{"ShopId":4,"Level":2,"ChainsId":6}]})");
  ASSERT_EQ(player.shopInfoList.size(), 2u);
  EXPECT_EQ(player.shopInfoList[0]->level, 7);
  EXPECT_EQ(player.shopInfoList[1]->chainsId, 6);
  Net_Helps::OnMsgUserFurnitureInfo(
      R"({"Result":1,"BranchStores":[{"ShopPid":0,"SingleTable":"[9]","SingleTableUsed":"[9]"},{"ShopPid":5}]})");
  EXPECT_EQ(Keys(player.dicUserFurniture), Ids{0});
  EXPECT_EQ(player.dicUserFurniture.at(0).at("p1").usingFurni, 9);
}

TEST_F(Replies, Buildings) {
  for (const char* name : {"building11", "building21"}) {
    const auto row = lua.Row<Model::IBuilding>(name);
    SysDefine::buildingMap[row->type] = {row};
  }
  Net_Helps::OnMsgGetUserBuildingInfo(R"({"result":1,"isUnlock":1,"buildList":[{"id":21},{"id":99}]})");
  EXPECT_TRUE(player.isUnlockBulding);
  EXPECT_EQ(player.buildInfoMap.at(2)->state, Model::BuildingState::NotSet);
  EXPECT_EQ(player.buildInfoMap.at(1)->state, Model::BuildingState::Lock);
  SysDefine::buildingMap.clear();
}

TEST_F(Replies, BusinessEvents) {
  player.shopInfoList = {std::make_shared<Model::ShopInfoData>(4)};
  player.dicDevelopFoodsLev[0][31] = 1;
  player.Level = 4;
  struct Case {
    const char* what;
    std::string reply;
    std::string told;
    int request;
  };
  const std::string rest = "+UpdateBusinessEvent +UpdateOrder";
  const Case cases[]{
      {"failed", R"({"Result":2,"CurrEventId":1})", "\"failed\"", 0},
      {"no event", R"({"Result":1})", "+ClearBusinessEventAI " + rest, -1},
      {"the third dish is known", R"({"CurrEventId":1})", "+ClearBusinessEventAI +GenBusinessEventAI " + rest,
       2},
      {"the guest expects more", R"({"CurrEventId":2})", "+ClearBusinessEventAI +GenBusinessEventAI " + rest,
       -1},
  };
  for (const auto& [what, reply, told, request] : cases) {
    EXPECT_EQ(After(&Net_Helps::OnMsgNextEventRefreshTime, reply), told) << what;
    EXPECT_EQ(player.businessEventState.eventCostIndex, request) << what;
  }
  EXPECT_EQ(player.businessEventAIIndex, 4);

  // A visitor's wish stays, whatever the player learns meanwhile, unless it can't be served any more.
  auto& dishes = player.dicDevelopFoodsLev[0];
  const auto wish = [&] {
    After(&Net_Helps::OnMsgNextEventRefreshTime, R"({"CurrEventId":1,"Time":5})");
    return player.businessEventState.eventCostIndex;
  };
  EXPECT_EQ(wish(), 2);
  dishes[30] = 1;
  EXPECT_EQ(wish(), 2);
  dishes.erase(31);
  EXPECT_EQ(wish(), 0);
  dishes[31] = 1;
  EXPECT_EQ(wish(), 0);

  // Before the lesson about events, only the first visitor is placed.
  SysDefine::businessEventMainGuide = std::make_shared<Model::IMisc_conf>(Model::IMisc_conf{.value = {70}});
  EXPECT_EQ(After(&Net_Helps::OnMsgNextEventRefreshTime, R"({"CurrEventId":1})"), rest);
  player.businessEventAIIndex = -1;
  EXPECT_EQ(After(&Net_Helps::OnMsgNextEventRefreshTime, R"({"CurrEventId":1})"),
            "+GenBusinessEventAI " + rest);
  SysDefine::businessEventMainGuide = nullptr;
}

TEST_F(Replies, FriendsAndLikes) {
  Net_Helps::OnMsgGetFriendList(
      R"({"result":1,"friends":[{"id":1,"pid":8,"name":"old"},{"pid":9,"monthCardMap":"{\"1\":50}"}]})");
  EXPECT_EQ(player.friendMap.at(9)->monthCardMap.at(1), 50);
  player.addFriendMap = {{8, true}, {7, true}};
  Net_Helps::OnMsgBeFriend(R"({"friend":{"id":3,"pid":8,"name":"new"}})");
  EXPECT_EQ(player.friendMap.at(8)->name, "new");
  EXPECT_EQ(Keys(player.addFriendMap), Ids{7});
  Net_Helps::OnMsgBeFriend("{}");
  EXPECT_FALSE(player.hasNewChat || player.isNewFriendApply);
  Net_Helps::OnMsgNewFriendChat(R"({"result":1})");
  Net_Helps::OnMsgNewFriendApply("");
  EXPECT_TRUE(player.hasNewChat && player.isNewFriendApply);

  Net_Helps::OnMsgGetPraiseInfo(R"({"result":1,"praisesPidSet":"[5,6,5]","praisesCount":30})");
  SysDefine::praisePid = 6;
  Net_Helps::OnMsgPraise(R"({"result":1})");
  SysDefine::praisePid = 7;
  Net_Helps::OnMsgPraise(R"({"result":1})");
  EXPECT_EQ(Keys(player.LikePidMap), (Ids{5, 6, 7}));
  EXPECT_EQ(player.BelikeCount, 30);
  Net_Helps::OnMsgBeLike(R"({"likeCount":31})");
  EXPECT_EQ(player.BelikeCount, 31);
  Net_Helps::OnMsgGetPraiseInfo(R"({"result":1})");
  EXPECT_TRUE(player.LikePidMap.empty());
}

TEST_F(Replies, Purchases) {
  const auto card = [](int id, int end) {
    return std::make_shared<Model::MonthCardData>(
        std::make_shared<Model::IMonthCard>(Model::IMonthCard{.id = id, .time = 30}), nullptr, end);
  };
  constexpr int now = 1700000000, day = 86400;
  player.SetTimestamp(now);
  player.MonthCards = {{"monthCard", card(1, now + 10 * day)}, {"yearCard", card(2, now - day)}};

  const std::string told = "*update_pay_page +MainItemRefresh +PayPropFall";
  EXPECT_EQ(After(&Net_Helps::OnMsgPayPropFall,
                  R"({"PayId":1,"Props":[{"PropId":7,"PropNum":5},{"PropId":900002,"PropNum":300},
                      {"PropId":900002,"PropNum":60}]})"),
            "+UpdateMonthCard " + told);
  EXPECT_EQ(player.Diamonds, 360);
  EXPECT_EQ(SysDefine::dicRewardProp.at(7), 5);
  EXPECT_EQ(player.MonthCardMapStr,
            "{\"1\":" + std::to_string(now + 40 * day) + ",\"2\":" + std::to_string(now - day) + "}");
  EXPECT_EQ(After(&Net_Helps::OnMsgPayPropFall, R"({"PayId":2})"), "+UpdateMonthCard " + told);
  EXPECT_EQ(player.MonthCards.at("yearCard")->endTime, now + 30 * day);
  EXPECT_EQ(After(&Net_Helps::OnMsgPayPropFall, R"({"PayId":3,"Props":[{"PropId":7,"PropNum":5}]})"), told);
  EXPECT_EQ(player.Diamonds, 360) << "nothing came as diamonds";

  Net_Helps::OnMsgFirstPay(R"({"BuyedPayids":"[3,4]"})");
  EXPECT_EQ(player.lisRechargedIds, (Ids{3, 4}));
  Net_Helps::OnMsgSevenDay(R"({"result":1,"getedAward":[1,2]})");
  EXPECT_EQ(player.sevenDayGainRewards, (Ids{1, 2}));
  SysDefine::actStrHandle.Clear();
  story.clear();
  EXPECT_EQ(After(&Net_Helps::OnMsgS2C_GetLoginAward, ""), "") << "nobody is there to see it";
}

}  // namespace
