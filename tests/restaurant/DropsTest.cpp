/*
 * Drives coins, experience drops, order rings and speech bubbles frame by frame and checks what
 * they show, what they send and whom they tell. The fixture swaps the sending functions for Lua
 * ones that append to a string; Sent() takes that string and empties it, while a message listener
 * counts clicks in told. Shops 0 and 3 both own a place 0303, so a message aimed at one can be
 * seen to leave the other alone. Time moves on through Steps, with 60 steps to the second.
 */
#include "engine/graphics/Camera.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/NPCDialogue.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/TimeEffect.hpp"

#include "tests/fixtures/Setting.hpp"
#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Engine::Node;
using Global::SysDefine;
using Model::PlayerKernalData;
using Tests::Setting;
using UIFW::MessageCenter;

/// Two restaurants with one place each, and what lies there.
class DropsTest : public Tests::SmallGame {
 public:
  static void SetUpTestSuite() {
    // GoldNum starts inactive, which lets Shown() tell a drop that displayed its amount from one
    // that never did.
    Start({{"bundles.lua",
            "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', 'prefabs/common.ab', "
            "'prefabs/map_prop.ab' }"},
           {"forms/map_prop/AI_Drop.lua", R"(
             return Node { 'AI_Drop', width = 100, height = 100, components = { Component 'Engine.Button' {} },
               Image { 'GoldIcon', width = 80, height = 80, y = 120 }, Node { 'Shadow' }, Node { 'GuideRoot', active = false },
               Node { 'GoldNum', active = false, components = { Component 'Engine.Label' {} } } })"},
           {"forms/map_prop/AI_Dialogue.lua", R"(
             return Node { 'AI_Dialogue', Node { 'Tex_content', components = { Component 'Engine.Label' {} } } })"},
           {"forms/map_prop/AI_TimeEffect.lua",
            "return Node { 'AI_TimeEffect', width = 100, height = 100, Image { 'Icon', width = 80, height = "
            "80 } }"}});
  }

 protected:
  void SetUp() override {
    // Each replacement writes the message's number and its arguments, so a normal drop of 100
    // leaves '1021 100 5 2;'. The semicolon keeps several messages in a row apart.
    LuaFW::LuaHelper::GetInstance().DoString(R"(
      sent = ''
      local helps = native.Network.Net_Helps
      hotfix(helps, 'SendMsgGoldIncome', function(gold, rate, kind) sent = sent .. ('1021 %d %d %d;'):format(gold, rate, kind) end)
      hotfix(helps, 'SendMsgCoinInCome', function(gold) sent = sent .. ('1093 %d;'):format(gold) end)
      hotfix(helps, 'SendMsgExpIncome', function(exp) sent = sent .. ('1075 %d;'):format(exp) end)
    )",
                                             "test");
    SysDefine::goldGuideIntervalMisc = Setting({3, 2});
    SysDefine::likeAddMisc = Setting({1});
    // Buff and debuff are both 5, so the rate is 5 whichever of the two is applied.
    SysDefine::comfortBuffMisc = Setting({5});
    SysDefine::comfortDebuffMisc = Setting({5});
    SysDefine::goldItem = SysDefine::expItem = std::make_shared<Model::IItem>();
    PlayerKernalData::GetInstance().comfortLevel = std::make_shared<Model::IComfortLevel>();
    for (const int id : {0, 3}) {
      const auto shop = std::make_shared<Model::ShopData>();
      shop->shopPid = id;
      // The assignment runs once per shop, so root is left pointing at the place of shop 3.
      shop->dicMapPosObj["0303"] = root = Node::Create("0303");
      SysDefine::dicShops[id] = shop;
    }
    MessageCenter::AddMsgListener(SysDefine::MSG_CLICK_GOLD, [this](const UIFW::Payload& kv) {
      const auto taken = kv->Values.As<ShopGold>();
      // The message's key must name the shop that the gold itself belongs to.
      EXPECT_EQ(taken.Key, taken.Value->shopId);
      ++told;
    });
  }
  void TearDown() override {
    // A drop or ring may have destroyed itself during the test; its Ref is then empty and must be
    // skipped.
    for (const auto& drop : made)
      if (drop) drop->Destroy();
    PlayerKernalData::ResetPlayerData();
    SmallGame::TearDown();
  }

  // The reference is good only until the drop destroys itself. Tests that step past that moment
  // keep an Engine::Ref beside it and ask that instead.
  Gold& Drop(float amount, GoldType type = GoldType::Normal, int shop = 0, const char* tag = "_tagGold") {
    Node& node = *Copy("AI_Drop");
    node.tag = tag;
    auto& drop = node.Add<Gold>();
    drop.Init(shop, amount, "0303", type, true);
    return drop;
  }
  // The ring runs for two seconds, about 120 steps, and counts in orders however its order came to
  // be placed.
  Global::TimeEffect& Ring(int shop) {
    auto& ring = Copy("AI_TimeEffect")->Add<Global::TimeEffect>();
    ring.Init(shop, "0303", 2, [this] { ++orders; });
    return ring;
  }
  Engine::Ref<Node> Copy(const char* name) {
    made.push_back(AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
        "prefabs/map_prop.ab", name, false, nullptr));
    return made.back();
  }
  // Taking also empties the string, so a second call reports only what was sent since the first.
  static std::string Sent() {
    auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
    lua.Run("function take() local all = sent sent = '' return all end");
    return lua.Function<std::string()>("take")();
  }
  static std::string Shown(const Gold& drop) {
    const auto label = drop.GetNode().Find("GoldNum");
    return label->IsActive() ? label->Get<Engine::Label>()->text : "";
  }

  std::vector<Engine::Ref<Node>> made;
  Engine::Ref<Node> root;
  int told = 0, orders = 0;
};

// Amounts lose their fraction before anything else: 12.9 becomes 12. Only the normal kind shows a
// bonus, 5 for comfort and 1 for each of 3 likes, so 100 shows as +108, yet the message carries
// the bare 100 and the rate 5. During fever nothing is shown or sent, but the click is still
// announced.
TEST_F(DropsTest, EachKindIsReportedInItsOwnWay) {
  struct Case {
    GoldType type;
    const char* tag;
    float amount;
    const char *shown, *sent;
    bool fever = false;
  };
  const Case cases[] = {
      {GoldType::Normal, "_tagGold", 100, "+108", "1021 100 5 2;"},
      {GoldType::Sale, "_tagGold", 12.9f, "+12", "1021 12 5 1;"},
      {GoldType::FixValue, "_tagGold", 37.9f, "+37", "1093 37;"},
      {GoldType::Exp, "_tagExp", 0, "", "1075 0;"},
      {GoldType::Normal, "_tagGold", 100, "", "", true},
  };
  PlayerKernalData::GetInstance().BelikeCount = 3;
  for (const Case& c : cases) {
    SysDefine::dicShops.at(0)->isFever = c.fever;
    auto& drop = Drop(c.amount, c.type, 0, c.tag);
    const Engine::Ref<Gold> held = drop;
    drop.GoldGuide();
    // The first call settles the drop. A second collection and a theft after it must neither send
    // nor announce anything again.
    drop.GoldGuide();
    drop.GoldStolen();
    EXPECT_EQ(Shown(drop), c.shown);
    EXPECT_EQ(Sent(), c.sent);
    EXPECT_EQ(std::exchange(told, 0), 1);
    // Forty steps are enough for the collected drop to fly off and destroy itself, which empties
    // held.
    Steps(40);
    EXPECT_FALSE(held);
  }
}

TEST_F(DropsTest, EachPieceOfAPileCountsByItself) {
  auto& pile = Drop(10.9f);
  // Pieces are cut to whole coins one by one: 10 + 20 + 55 is 85, where the sum of the raw amounts
  // would give 86.
  pile.PileUp(20.9f);
  pile.PileUp(55);
  EXPECT_EQ(pile.Sum(), 85);
  // A theft takes the piece added last, the 55, and leaves 30.
  pile.GoldStolen();
  EXPECT_EQ(told, 0) << "the rest lies there still";
  EXPECT_EQ(pile.Sum(), 30);
  pile.GoldGuide();
  EXPECT_EQ(told, 1);
  EXPECT_EQ(Shown(pile), "+31") << "10 and 20 with 5 % more, whole coins each";
  // The remaining pieces go out as separate messages, though the player sees one number and one
  // click is announced.
  EXPECT_EQ(Sent(), "1021 10 5 2;1021 20 5 2;");
}

TEST_F(DropsTest, TheftsAreHeardWhereThePlayerLooks) {
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  lua.Run(R"(
    local count = 0
    hotfix(native.Global.AudioManager, 'GetAudioClip', function() count = count + 1 end)
    function heard() return count end
  )");
  const auto heard = lua.Function<int()>("heard");
  // The theft sound depends on this state: the city form is open and shop 0 is the one looked at,
  // so shop 3 stays silent.
  UIFW::UI_Define::lisOpenedUIForm = {SysDefine::UI_PREFABS_MAIN_CITY_INFO};
  SysDefine::currShopPid = 0;
  Drop(5, GoldType::Normal, 3).GoldStolen();
  EXPECT_EQ(heard(), 0);
  Drop(5).GoldStolen();
  EXPECT_EQ(heard(), 1);
}

TEST_F(DropsTest, OnlyWhatStillLiesThereIsStolenOrCleared) {
  auto &stolen = Drop(5), &flying = Drop(5), &lying = Drop(5), &elsewhere = Drop(5, GoldType::Normal, 3);
  // The drops get destroyed below, which would leave the plain references dangling; these Refs
  // turn empty instead.
  const Engine::Ref<Gold> refs[] = {stolen, flying, lying, elsewhere};
  stolen.GoldStolen();
  flying.GoldGuide();
  EXPECT_EQ(Sent(), "1021 5 5 2;");
  // The value 0 limits the clearing to shop 0. Drops already stolen or flying keep going to their
  // own end, so only the lying one is gone after a step.
  MessageCenter::SendMessage(SysDefine::MSG_CLEAR_GOLD, std::make_shared<UIFW::KeyValuesUpdate>("", 0));
  Steps(1);
  EXPECT_TRUE(refs[0] && refs[1] && refs[3]);
  EXPECT_FALSE(refs[2]);
  EXPECT_EQ(told, 3);
  // Without a payload the message reaches the drop in shop 3 too. Cleared drops are announced but
  // never sent.
  MessageCenter::SendMessage(SysDefine::MSG_CLEAR_GOLD);
  Steps(70);
  for (const auto& drop : refs) EXPECT_FALSE(drop);
  EXPECT_EQ(told, 4);
  EXPECT_EQ(Sent(), "");
}

TEST_F(DropsTest, ARingPlacesItsOrderOnce) {
  int hurried = 0;
  MessageCenter::AddMsgListener(SysDefine::MSG_FINISH_CLICK_MENU, [&](const UIFW::Payload&) { ++hurried; });
  auto& tapped = Ring(0);
  Ring(3);
  Steps(60);
  tapped.SubmitOrder();
  tapped.SubmitOrder();
  EXPECT_EQ(orders, 1);
  Steps(30);
  EXPECT_FALSE(made[0]);
  EXPECT_EQ(orders, 1);
  // That makes 122 steps since the rings were made, just past the two seconds of the untouched
  // one.
  Steps(32);
  EXPECT_EQ(orders, 2) << "left alone it places its order after two seconds";
  EXPECT_EQ(hurried, 1);

  Ring(0);
  Ring(3);
  MessageCenter::SendMessage(SysDefine::MSG_REMOVE_TIME_EFFECT,
                             std::make_shared<UIFW::KeyValuesUpdate>("", 0));
  MessageCenter::SendMessage(SysDefine::MSG_CLICK_AUTO_ORDER);
  // This runs past two seconds again. The ring of shop 0 was removed without an order, and the
  // other must not order both on the message and on its timeout, so the count rises by just one.
  Steps(130);
  EXPECT_EQ(orders, 3);
}

TEST_F(DropsTest, ALineStaysForThreeSecondsAfterTheLastWord) {
  const auto bubble = Copy("AI_Dialogue");
  auto& dialogue = bubble->Add<NPCDialogue>();
  dialogue.SetStatus(root, 0, 80, "");
  dialogue.ShowDialogue("one");
  Steps(60);
  dialogue.ShowDialogue("two");
  // By now 230 steps have passed since the first line but only 170 since the second, so the bubble
  // stays only if the second line restarted the three seconds.
  Steps(170);
  EXPECT_TRUE(bubble->IsActive());
  Steps(15);
  EXPECT_FALSE(bubble->IsActive());
}

}  // namespace
}  // namespace Control
