#include <gtest/gtest.h>

#include "game/network/Net_Define.hpp"
#include "game/network/ProtobufConfig.hpp"

namespace Network {
namespace {

TEST(Protocol, NamesMessagesByDirection) {
  const ProtobufConfig config;
  const std::pair<std::int32_t, const char*> requests[] = {{102, "C2S_GrantProp"},
                                                           {103, "C2S_GrantProp"},
                                                           {1988, "C2S_GetUseFoodCount"},
                                                           {2000, "C2S_GuildChatOne"}};
  for (const auto& [id, name] : requests) EXPECT_EQ(config.protobufC2S.at(id), name);
  const std::pair<std::int32_t, const char*> replies[] = {{2000, "S2C_DailyExplorNum"},
                                                          {2025, "S2C_RANK_LIST"},
                                                          {10000, "S2C_Pong"},
                                                          {10003, "S2C_CONNECT_FAIL"}};
  for (const auto& [id, name] : replies) EXPECT_EQ(config.protobufS2C.at(id), name);
}

/// Names that follow from the message's, and some that don't.
static_assert(Net_Define::ID_C2S_CUSTOMER_ATTR == 1001);
static_assert(Net_Define::ID_C2S_PRAISE_ONE_KEY == 1092);
static_assert(Net_Define::ID_S2C_GET_USE_FOOD_COUNT == 2988);
static_assert(Net_Define::ID_C2S_GRANT_PROP == 102);
static_assert(Net_Define::ID_C2S_LOGOUT == 118);
static_assert(Net_Define::ID_S2C_FRIEND_APPLY_LIST == 2151);

TEST(Protocol, NetEnvPicksTheAndroidEntries) {
  Model::NetEnv env;
  env.netType = {{"a", 1, ""}, {"b", 2, ""}};
  env.channelType.android = {"one", "two"};
  env.platform.android.netIndex = 1;
  env.platform.ios = {7, 7, ""};
  EXPECT_EQ(env.data().ip, "b");
  EXPECT_EQ(env.channel(), "one");
  env.platform.android.netIndex = -1;
  EXPECT_THROW(env.data(), std::out_of_range);
}

}  // namespace
}  // namespace Network
