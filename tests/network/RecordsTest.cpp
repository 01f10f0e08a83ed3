#include <gtest/gtest.h>

#include "engine/script/Json.hpp"

#include "game/network/records/Account.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Player.hpp"
#include "game/network/records/Premises.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/network/records/Social.hpp"

#include "tests/fixtures/Bridge.hpp"

// Messages on their whole way: between the record that the game holds and the bytes on the wire.

using Engine::FromJson;
using Engine::ToJson;
using namespace Network;

TEST(Records, AreWrittenAsJson) {
  EXPECT_EQ(ToJson(C2S_ServerList()), "{}");
  EXPECT_EQ(ToJson(C2S_Login{.Account = "厨", .Server = 2}), R"({"Account":"厨","Passwd":null,"Server":2})");
  EXPECT_EQ(ToJson(C2S_GrantProp{.Pid = 1, .Num = 3'000'000'000}),
            R"({"Pid":1,"PropID":0,"Num":3000000000})");
  EXPECT_EQ(ToJson(C2S_SetStaff{.StaffType = C2S_SetStaff_StaffType::CookSpeed, .CardIDs = {5}}),
            R"({"Pid":0,"StaffType":2,"CardIDs":[5],"ShopPid":0})");
  EXPECT_EQ(ToJson(C2S_ONE_KEY_FINISH_ACHIEVEMENT_TASK()), R"({"Pid":0,"TaskIds":null})");
  EXPECT_EQ(ToJson(S2C_BE_FRIEND()), R"({"friend":null})");
}

TEST(Records, StartAsTheMessagesLeaveThem) {
  EXPECT_FALSE(FromJson<S2C_ServerList>("{}").servers);
  EXPECT_FALSE(FromJson<S2C_GET_PAY_TOTAL_INFO>("{}").receivedList);
  EXPECT_TRUE(FromJson<S2C_Backpack>("{}").Items.empty());
  EXPECT_TRUE(FromJson<S2C_Register>("{}").Result == 0);
  EXPECT_FALSE(FromJson<S2C_PropUse>("{}").child);
  EXPECT_TRUE(FromJson<S2C_PropUse>("{}").Msg.IsNull());
  const auto fund = FromJson<S2C_FundInfo>(R"({"result":1,"buyed":"[3]"})");
  EXPECT_EQ(fund.buyed, "[3]");
  for (const auto& text : {fund.free_grow_up, fund.fund_grow_up, fund.free_upbring, fund.fund_upbring,
                           fund.free_comfort, fund.fund_comfort})
    EXPECT_EQ(text, "[]");
}

TEST(Records, KeepWhatIsPrivateOutOfJson) {
  EXPECT_EQ(ToJson(FromJson<S2C_new_mail_dot>(R"({"mail":5})")), "{}");
  EXPECT_EQ(ToJson(FromJson<S2C_BuildingLvUp>(R"({"result":1,"msg":"x"})")), R"({"result":1})");
}

TEST(Records, CrossTheWire) {
  const Bridge bridge;
  const auto there = [&]<class T>(const char* message, const T& record) {
    return FromJson<T>(bridge.Decode(message, bridge.Encode(message, ToJson(record))));
  };
  S2C_KernalData core{.Result = 1, .Name = "Ann", .Gold = 5'000'000'000};
  core = there("S2C_KernalData", core);
  EXPECT_EQ(core.Gold, 5'000'000'000);
  EXPECT_EQ(core.Name, "Ann");
  EXPECT_TRUE(core.Portrait.IsNull());

  S2C_BE_FRIEND push;
  push.friend_ = std::make_shared<C2S_Friend_Data>(C2S_Friend_Data{.pid = 7, .name = "Bo"});
  push = there("S2C_BE_FRIEND", push);
  ASSERT_TRUE(push.friend_);
  EXPECT_EQ(push.friend_->name, "Bo");

  EXPECT_TRUE(there("C2S_CHILD_RAISE", C2S_CHILD_RAISE{.IsOneKey = true}).IsOneKey);
  const C2S_SUBMIT_SURVERY survey{.options = {{{.id = 4, .index = {0, 2}, .content = ""}}}};
  const auto answered = there("C2S_SUBMIT_SURVERY", survey);
  ASSERT_TRUE(answered.options);
  EXPECT_EQ(answered.options->at(0).index, (std::vector<std::int32_t>{0, 2}));
}
