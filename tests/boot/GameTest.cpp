#include "engine/script/Lua.hpp"

#include "game/boot/GameMain.hpp"
#include "game/boot/GameManager.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IAchievementTask.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Restaurant.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Global::SysDefine;
using Model::PlayerKernalData;
using Network::Net_Helps;

class GameTest : public Tests::SmallGame {
 protected:
  static void Run(const char* script) { LuaFW::LuaHelper::GetInstance().DoString(script, "test"); }
};

TEST_F(GameTest, TheConfigurationIsTakenOverOnce) {
  // The id lists, not the ids, set the order in which rows are taken: achievement 6 comes before 5
  // in its list and stays ahead of it in the group. Each special case has rows of its own, such as
  // two skills with the same group and level and two items with the same const_id.
  Run(R"(
    skill1 = { id = 1, group = 7, level = 2 } skill2 = { id = 2, group = 7, level = 2 }
    skill3 = { id = 3, group = 7, level = 1 } skillIds = { 'skill1', 'skill2', 'skill3' }
    achievement5 = { id = 5, group = 4 } achievement6 = { id = 6, group = 4 }
    achievementIds = { 'achievement6', 'achievement5' }
    item1 = { id = 1, main_type = 7, const_id = 'gold' } item2 = { id = 2, const_id = 'gold' }
    item3 = { id = 3, const_id = 'exp' } itemIds = { 'item1', 'item2', 'item3' }
    misc_conffever_time = { value = { 60 } }
  )");
  auto& root = Engine::Node::Create("root");
  // Adding the component is enough to fill SysDefine; no further call is needed.
  auto& first = root.Add<GameManager>();

  const auto& levels = SysDefine::skillMap.at(7);
  EXPECT_EQ(levels.size(), 2u);
  EXPECT_EQ(levels.at(2)->id, 1);  // the first of two rows with the same level
  const auto& tasks = SysDefine::achievementMap.at(4);
  ASSERT_EQ(tasks.size(), 2u);
  EXPECT_EQ(tasks[0]->id, 6);
  ASSERT_EQ(SysDefine::buildingSpeedUpList.size(), 1u);
  EXPECT_EQ(SysDefine::buildingSpeedUpList[0]->id, 1);
  // Items 1 and 2 both claim 'gold' and the later one in itemIds wins, the opposite of the skill
  // levels, where the first row stays.
  EXPECT_EQ(SysDefine::goldItem->id, 2);
  EXPECT_EQ(SysDefine::expItem->id, 3);
  EXPECT_EQ(SysDefine::feverTime->value[0], 60);
  EXPECT_FALSE(SysDefine::startStroy);

  // The next login finds everything as it was.
  Engine::Node::Destroy(first);
  Network::NetManager::ClearAllMsgListener();
  // The null is a marker. A second reading of the tables would put item 2 back here, so a field
  // that is still empty shows that the new manager left the configuration alone.
  SysDefine::goldItem = nullptr;
  root.Add<GameManager>();
  EXPECT_FALSE(SysDefine::goldItem);
  Network::NetManager::ClearAllMsgListener();
  root.Destroy();
}

TEST_F(GameTest, RequestsSayWhatTheServerExpects) {
  // Send is replaced by a function that appends the message id, the JSON text and a line break to
  // "sent", so each request becomes one line and their order shows.
  Run(R"(
    sent = ''
    hotfix(native.Network.NetManager, 'Send', function(id, message) sent = sent .. id .. message .. '\n' end)
  )");
  auto& player = PlayerKernalData::GetInstance();
  player.Pid = 7, player.Level = 3, player.Sid = 2, player.VipLevel = 1;
  player.PlayerName = "Ann", player.HeadImgID = "cat", player.MonthCardMapStr = "{}";
  SysDefine::cardScoreFrom = std::make_shared<Network::S2C_CardScoreFrom>();
  // Card 4102 has the key 52, which is what a request for that card must carry. Card 4999 isn't
  // listed, and its request carries 0.
  SysDefine::cardScoreFrom->CardScoreFroms = {{.cardKeyId = 51, .cardId = 4101},
                                              {.cardKeyId = 52, .cardId = 4102}};
  // Present before the loop so that the check after it can tell that one of the requests drops it.
  SysDefine::cookAttr = std::make_shared<Network::S2C_CookAttr>();
  Global::Order order;
  // Food 9 goes in before food 3 and must come out first: the request keeps the order of insertion
  // and doesn't sort by id.
  order.dicOrderContent[9] = 2;
  order.dicOrderContent[3] = 1;

  struct Case {
    std::function<void()> send;
    std::string wanted;
  };
  // Some cases pin down a conversion: 12.9 gold is cut to 12, and the emoji flag travels as 1 for
  // true and 2 for false. The plain text "so bad" goes out as "so ***", while the guild's emoji
  // "bad" stays as it is. The last case sends two requests from one call.
  const Case cases[] = {
      {[] { Net_Helps::SendMsgBackpack(); }, R"(1022{"Pid":7})"},
      {[] { Net_Helps::SendMsgSevenDay(); }, R"(1078{"pid":7})"},
      {[] { Net_Helps::SendGetVimRequest(); }, R"(1038{"Pid":7,"Level":3})"},
      {[] { Net_Helps::SendMsgPropUse(1201, 5, 4102, 0); },
       R"(1062{"Pid":7,"PropId":1201,"PropNum":5,"TargetId":52,"position":0})"},
      {[] { Net_Helps::SendMsgPropUse(1201, 5, 4999, 1); },
       R"(1062{"Pid":7,"PropId":1201,"PropNum":5,"TargetId":0,"position":1})"},
      {[] { Net_Helps::SendMsgGoldIncome(12.9f, 5, 1); },
       R"(1021{"Pid":7,"GoldNum":12,"ComfortBuffRate":5,"type":1})"},
      {[&] { Net_Helps::SendMsgCookedFoodConsume(order, 4); },
       R"(1055{"pid":7,"shopId":4,"foods":[{"foodId":9,"consumeNum":2},{"foodId":3,"consumeNum":1}]})"},
      {[] { Net_Helps::SendMsgPayNotice(6, "A1", 100); },
       R"(107{"Pid":7,"PayId":6,"OrderNo":"A1","CreateTime":100,"ServerId":2})"},
      {[] { Net_Helps::SendMsgUserInfo(8); }, R"(1051{"Pid":8})"},
      {[] { Net_Helps::SendWorldChat("so bad", false); },
       R"(1050{"Pid":7,"VipLevel":1,"Name":"Ann","Portrait":"cat","Msg":"so ***","IsEmoji":2,"monthCardMap":"{}"})"},
      {[] { Net_Helps::SendGuildChat("bad", true); },
       R"(2000{"Pid":7,"VipLevel":1,"Name":"Ann","Portrait":"cat","Msg":"bad","IsEmoji":1,"monthCardMap":"{}"})"},
      {[] { Net_Helps::SendGetTotalScore(); }, "1069{\"Pid\":7}\n1028{\"Pid\":7}"},
  };
  for (const auto& [send, wanted] : cases) {
    Run("sent = ''");
    send();
    // The whole text is compared, so a request too many fails the case just as a wrong one does.
    EXPECT_EQ(LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Globals().Get<std::string>("sent"), wanted + "\n");
  }
  EXPECT_FALSE(SysDefine::cookAttr);
  // Nil takes the replacement away, so that later tests meet the real Send.
  Run("hotfix(native.Network.NetManager, 'Send', nil)");
  PlayerKernalData::ResetPlayerData();
}

TEST(PrivilegeHelper, ReadsWhenCardsEnd) {
  struct Case {
    const char* text;
    std::vector<std::pair<int, int>> ends;
  };
  // Quotes and braces may be missing, and an entry without an end, like the 8, is dropped. An end
  // of 0 is kept, the order of the text is kept, and an end too large for an int becomes
  // 2147483647.
  const Case cases[] = {
      {"", {}},
      {"{}", {}},
      {R"({"7": 5000})", {{7, 5000}}},
      {R"({"2":1766620800,"1":0})", {{2, 1766620800}, {1, 0}}},
      {"7:5000,8", {{7, 5000}}},
      {R"({"1":99999999999})", {{1, 2147483647}}},
  };
  for (const auto& [text, wanted] : cases) {
    std::vector<std::pair<int, int>> ends;
    for (const auto& [card, end] : PrivilegeHelper::ParseMonthCard(text)) ends.emplace_back(card, end);
    EXPECT_EQ(ends, wanted) << text;
  }
}

}  // namespace
}  // namespace Control
