#include <gtest/gtest.h>

#include "game/ui/MessageCenter.hpp"

namespace UIFW {
namespace {

class MessagesTest : public testing::Test {
 protected:
  void TearDown() override { MessageCenter::ClearAllMsgListener(); }
  MessageCenter::DelMessageDelivery Say(const char* word) {
    return [this, word](Payload) { said += word; };
  }
  std::string said;
};

TEST_F(MessagesTest, ReachEveryoneWhoWasThereWhenTheyWerePosted) {
  const auto late = Say("late "), second = Say("second ");
  MessageCenter::AddMsgListener("order", [&](Payload) {
    said += "first ";
    MessageCenter::RemoveMsgListener("order", second);
    MessageCenter::AddMsgListener("order", late);
    MessageCenter::SendMessage("nested");
  });
  MessageCenter::AddMsgListener("order", second);
  MessageCenter::AddMsgListener("nested", Say("nested "));
  MessageCenter::SendMessage("order");
  EXPECT_EQ(std::exchange(said, ""), "first nested second ");
  MessageCenter::SendMessage("order");
  EXPECT_EQ(said, "first nested late ");
}

TEST_F(MessagesTest, TwiceAddedIsTwiceCalled) {
  const auto twice = Say("x");
  MessageCenter::AddMsgListener("order", twice);
  MessageCenter::AddMsgListener("order", twice);
  MessageCenter::SendMessage("order");
  MessageCenter::RemoveMsgListener("order", twice);
  MessageCenter::SendMessage("order");
  EXPECT_EQ(said, "xxx");
  MessageCenter::RemoveMsgListener("order", twice);
  MessageCenter::RemoveMsgListener("order", twice);
  MessageCenter::RemoveMsgListener("unknown", twice);
  MessageCenter::SendMessage("order");
  EXPECT_EQ(said, "xxx");
}

TEST_F(MessagesTest, AnErrorEndsTheDeliveryAndReachesTheSender) {
  MessageCenter::AddMsgListener("order", [](Payload) { throw std::runtime_error("on purpose"); });
  MessageCenter::AddMsgListener("order", Say("never"));
  EXPECT_THROW(MessageCenter::SendMessage("order"), std::runtime_error);
  EXPECT_EQ(said, "");
}

TEST_F(MessagesTest, CarryAnythingOrNothing) {
  int sum = 0;
  MessageCenter::AddMsgListener("gold",
                                [&](Payload update) { sum += update ? update->Values.As<int>() : 100; });
  MessageCenter::SendMessage("gold", std::make_shared<KeyValuesUpdate>("", 7));
  MessageCenter::SendMessage("gold");
  EXPECT_EQ(sum, 107);
}

TEST_F(MessagesTest, AListenerMayClearTheBus) {
  MessageCenter::AddMsgListener("order", [](Payload) { MessageCenter::ClearAllMsgListener(); });
  MessageCenter::AddMsgListener("order", Say("still "));
  MessageCenter::SendMessage("order");
  MessageCenter::SendMessage("order");
  EXPECT_EQ(said, "still ");
}

}  // namespace
}  // namespace UIFW
