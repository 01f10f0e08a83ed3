/*
 * Checks which listeners an Event calls, and in what order, while they are added and removed, even
 * during a call. Listeners append their letter to a shared string, so one comparison shows who was
 * called, how often and in what sequence.
 */
#include <deque>
#include <gtest/gtest.h>
#include <string>

#include "engine/core/Delegate.hpp"

namespace Engine {
namespace {

struct Listener {
  std::string* heard;
  char name;
  void Hear() { *heard += name; }
  void HearToo() { *heard += static_cast<char>(name - 'a' + 'A'); }
};

/// Few and many are kept in different ways, which nobody may notice.
TEST(DelegateTest, TheLastEqualListenerGoesAndTheOthersKeepTheirOrder) {
  for (const int others : {0, 100}) {
    std::string heard;
    Event<> event;
    Listener a{&heard, 'a'}, b{&heard, 'b'}, silent{&heard, 'c'};
    std::string ignored;
    // A deque leaves its elements in place as it grows, so the addresses held by the event stay
    // valid.
    std::deque<Listener> crowd;
    const auto add = [&](Listener& one) { event.Add({&one, &Listener::Hear}); };
    const auto remove = [&](Listener& one) { event.Remove({&one, &Listener::Hear}); };
    const auto call = [&] {
      heard.clear();
      event();
      return heard;
    };
    for (int i = 0; i < others; ++i) add(crowd.emplace_back(Listener{&ignored, '.'}));
    add(a);
    event.Add({&a, &Listener::HearToo});
    add(b);
    add(a);
    EXPECT_EQ(call(), "aAba") << others;
    // Equal means the same object and the same method. Of the two a's the later goes, turning aAba
    // into aAb, and A stays because it is another method.
    remove(a);
    // Removing one that was never added changes nothing.
    remove(silent);
    EXPECT_EQ(call(), "aAb") << others;
    for (auto& one : crowd) remove(one);
    EXPECT_EQ(event.Count(), 3u);
    add(a);
    EXPECT_EQ(call(), "aAba") << others;
    for (Listener* one : {&a, &a, &b}) remove(*one);
    EXPECT_EQ(call(), "A") << others;
    event.Remove({&a, &Listener::HearToo});
    EXPECT_TRUE(event.Empty());
  }
}

TEST(DelegateTest, ACallReachesThoseWhoWereThereWhenItBegan) {
  std::string heard;
  Event<> event;
  std::deque<Listener> crowd(100, Listener{&heard, 'x'});
  event.Add([&] {
    // Runs first and removes all the others, yet this call still reaches the 100; the next one
    // reaches none of them.
    for (auto& one : crowd) event.Remove({&one, &Listener::Hear});
  });
  for (auto& one : crowd) event.Add({&one, &Listener::Hear});
  event();
  EXPECT_EQ(heard.size(), 100u);
  event();
  EXPECT_EQ(heard.size(), 100u);
}

}  // namespace
}  // namespace Engine
