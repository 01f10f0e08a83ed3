/*
 * Checks what a shop offers, how many the player can buy, how a row shows locks and limits, and
 * how discounts are rounded. The fixture defines a few table rows that differ in one respect or
 * another; Offer turns such a row and the number already bought into the data that ShopHelper and
 * InfoShopItem work on. The language texts are global and are taken away again when a test ends.
 */
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/shops/InfoShopItem.hpp"
#include "game/commerce/shops/RandomShopUIForm.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IArenaStage.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::ShopHelper;
using Engine::Node;
using Model::Row;

class Shop : public Tests::Tables {
 protected:
  Shop() {
    Global::SysDefine::strUnits = {"w", "y", "z"};
    Model::ILanguage texts;
    texts.language3406 = "left";
    texts.language1024 = " first";
    UIFW::UI_Define::sys_language = std::make_shared<Model::ILanguage>(texts);
    // shop1 is the ordinary offer. shop2 has no limit, shop3 has another shop_type, shop4 lacks
    // the count in its award, shop5 names an item without a row, and shop6 costs nothing.
    Define(R"(
      item900001 = { id = 900001 } item900016 = { id = 900016 } item7 = { id = 7 }
      arena_stage5 = { id = 5, name = "silver" }
      shop1 = { id = 1, shop_type = 2, buy_limit = 5, condition = 5, award = { 7, 2 }, cost = { 900001, 30 } }
      shop2 = { id = 2, shop_type = 2, buy_limit = 0, award = { 7, 1 }, cost = { 900001, 30 } }
      shop3 = { id = 3, shop_type = 1, buy_limit = 2, condition = 5, award = { 7, 1 }, cost = { 900016, 3 } }
      shop4 = { id = 4, shop_type = 2, award = { 7 }, cost = { 900001, 30 } }
      shop5 = { id = 5, shop_type = 2, award = { 8, 1 }, cost = { 900001, 30 } }
      shop6 = { id = 6, shop_type = 2, award = { 7, 1 }, cost = { 900001, 0 } }
    )");
  }
  ~Shop() override { UIFW::UI_Define::sys_language = nullptr; }

  static std::shared_ptr<Model::ShopItemData> Offer(int id, int bought = 0) {
    return ShopHelper::Offer(Row<Model::IShop>(id), bought);
  }
};

TEST_F(Shop, SellsWhatIsLeftAndCanBePaid) {
  player.Gold = 100;
  struct Case {
    int offer, bought, left, affordable;
  };
  // With 100 gold at 30 each, three can be paid for, and the smaller of that and what is left
  // wins. Nine bought of five gives 0 and not -4, because a negative number stands for no limit.
  for (const auto& [offer, bought, left, affordable] : {
           Case{1, 0, 5, 3},   // three for the money
           Case{1, 3, 2, 2},   // two of five are left
           Case{1, 9, 0, 0},   // the table once had more
           Case{2, 50, -1, 3}  // no limit
       }) {
    const auto data = Offer(offer, bought);
    EXPECT_EQ(data->buyLimitNum, left);
    EXPECT_EQ(ShopHelper::Affordable(*data), affordable);
  }
  // A price of 0 must not be divided by; such an offer counts as not affordable.
  EXPECT_EQ(ShopHelper::Affordable(*Offer(6)), 0) << "without a price";
  EXPECT_FALSE(Offer(4)) << "without a count";
  EXPECT_FALSE(Offer(5)) << "an item that no table has";
  EXPECT_FALSE(Offer(99));
}

TEST_F(Shop, SomeOfTheArenasGoodsWaitForItsStages) {
  Engine::Scene scene;
  auto& node = Node::Create("Row");
  auto& lock = Node::Create("LockRoot", &node);
  auto& reason = Node::Create("LockText", &lock).Add<Engine::Label>();
  auto& left = Node::Create("BuyLimitText", &node).Add<Engine::Label>();
  auto& button = Node::Create("BuyBtn", &node).Add<Engine::Button>();
  auto& row = node.Add<View::InfoShopItem>();

  struct Case {
    int offer, stage;  // 0: the arena hasn't said yet
    bool isLocked;
  };
  // Offers 1 and 3 both have condition 5, but only the shop_type of offer 3 makes it wait for the
  // arena. An unknown stage locks it just as a lower one does, and reaching stage 5 exactly opens
  // it. One row is loaded again and again, so the lock has to go both on and off.
  for (const auto& [offer, stage, isLocked] :
       {Case{3, 0, true}, Case{3, 4, true}, Case{3, 5, false}, Case{1, 0, false}}) {
    player.ArenaStage =
        stage ? std::make_shared<Model::IArenaStage>(Model::IArenaStage{.id = stage}) : nullptr;
    row.Load(Offer(offer));
    EXPECT_EQ(lock.IsActiveSelf(), isLocked) << offer << " at stage " << stage;
  }
  EXPECT_EQ(reason.text, "silver first");

  row.Load(Offer(1, 5));
  EXPECT_EQ(left.text, "left：<color=#D02323>0</color>");
  // Without a limit the whole label is hidden, not merely emptied.
  row.Load(Offer(2));
  EXPECT_FALSE(left.GetNode().IsActiveSelf());

  int taps = 0;
  row.clickBuyCallBack = [&taps] { ++taps; };
  button.Click();
  row.ResetInfo();
  button.Click();
  EXPECT_EQ(taps, 1);
}

TEST(Merchant, RoundsPricesDownInSinglePrecision) {
  struct Case {
    int discount, price, wanted;
  };
  // Fractions are cut off: 49.5 gives 49 and 22.5 gives 22. For 70% of 30, the float nearest 0.7
  // lies just below it; the product rounds to 21 in single precision but would be cut to 20 if
  // kept in double.
  for (const auto& [discount, price, wanted] :
       {Case{50, 99, 49}, Case{0, 80, 0}, Case{100, 80, 80}, Case{70, 30, 21}, Case{90, 25, 22}})
    EXPECT_EQ(View::RandomShopUIForm::Discounted(discount, price), wanted) << discount << "% of " << price;
}

}  // namespace
