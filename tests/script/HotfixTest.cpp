/*
 * Compiles the hotfix macros in functions of many shapes, from a constructor to a coroutine, and
 * checks that with their slots empty the functions' own code runs and its results come back.
 */
#include <gtest/gtest.h>
#include <string>

#include "engine/scene/Scene.hpp"
#include "engine/script/reflect/Hotfix.hpp"

namespace {

struct Untold {};

class Stall {
 public:
  explicit Stall(int coins) : coins(coins) { HOTFIX(this, coins); }
  int Sell(std::string dish, const Untold& untold) {
    HOTFIX_RETURN(int, this, dish, untold);
    return coins += static_cast<int>(dish.size());
  }
  const std::string& Name() const {
    HOTFIX_RETURN(const std::string&, this);
    return name;
  }
  static int Tax(int price) {
    HOTFIX_RETURN(int, price);
    return price / 10;
  }
  static void Nothing() { HOTFIX(); }
  Engine::Routine Open(int days) {
    HOTFIX_TASK(this, days);
    co_await Engine::NextFrame();
    coins += days;
  }
  std::string name = "stall";
  int coins;
};

TEST(Hotfix, EmptySlotsChangeNothing) {
  Stall stall(5);
  Stall::Nothing();
  // "soup" has four letters: 5 + 4 coins.
  EXPECT_EQ(stall.Sell("soup", {}), 9);
  EXPECT_EQ(stall.Name(), "stall");
  EXPECT_EQ(Stall::Tax(50), 5);
}

}  // namespace
