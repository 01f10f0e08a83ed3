/*
 * Checks the messages for gained items, the item cell and the price labels, each in a small scene
 * built by hand and stepped frame by frame. The tip tests queue items with Gain, then After runs
 * frames and packs the lines on show into one string, so a single comparison covers text, height,
 * fading and child order. The cell and price tests create the child nodes first, add the
 * component, and read the labels it writes. Language texts and unit names are globals, set before
 * use and cleared again at the end.
 */
#include <cmath>

#include "engine/graphics/FadeGroup.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/items/InfoCost.hpp"
#include "game/commerce/popups/ItemTipUIForm.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Engine::Node;

std::shared_ptr<Model::ItemData> Items(const std::string& name, std::int64_t amount) {
  const auto item = std::make_shared<Model::IItem>(Model::IItem{.name = name});
  return std::make_shared<Model::ItemData>(Model::ItemData{.staticData = item, .itemValue = amount});
}

class ItemTips : public Tests::Tables {
 protected:
  static constexpr float lineHeight = 62;

  ItemTips() {
    Model::ILanguage texts;
    // Name and amount follow each other directly, so an item "a" with amount 0 reads "a0".
    texts.language1257 = "{0}{1}";
    UIFW::UI_Define::sys_language = std::make_shared<Model::ILanguage>(texts);
    root.Add<Engine::Rect>();
    // The extra half unit is too little to change a rounded height: even four lines of 62.5 come
    // to 250, and 250 / 62 = 4.03 counts as 4. The template is inactive and stands beside root,
    // not in it, so After doesn't list it.
    line.Add<Engine::Rect>().SetSize({700, lineHeight + 0.5f});
    line.SetActive(false);
    Node::Create("TipText", &line).Add<Engine::Label>();
    tips = stack.Add<View::ItemTipUIForm>();
  }
  ~ItemTips() override { UIFW::UI_Define::sys_language = nullptr; }

  void Gain(const std::string& names) {
    // Each character becomes the name of its own item, so "bcd" asks for three tips within one
    // frame.
    for (const char name : names) tips->Tip(Items({name}, 0));
  }
  /// The lines on show after a while, each with its height in lines. "~": on its way out.
  std::string After(int steps) {
    while (steps-- > 0) scene.Step();
    std::string lines;
    // Lines are listed in child order, not by height. That shows when a line is used again: in
    // "e0@1 c0@3 d0@2" the newest comes first because it took over the first child.
    for (int i = 0; i < root.ChildCount(); ++i) {
      const Node& child = root.Child(i);
      if (!child.IsActiveSelf()) continue;
      lines += child.Find("TipText")->Get<Engine::Label>()->text + "@" +
               std::to_string(std::lround(child.GetRect()->AnchoredPosition().y / lineHeight)) +
               (child.Get<Engine::FadeGroup>()->alpha < 1 ? "~ " : " ");
    }
    return lines;
  }

  Engine::Scene scene;
  Node &stack = Node::Create("Tips"), &root = Node::Create("Root", &stack),
       &line = Node::Create("TipModule", &stack);
  Engine::Ref<View::ItemTipUIForm> tips;
};

TEST_F(ItemTips, RiseAndGoAfterFourSeconds) {
  Gain("a");
  EXPECT_EQ(After(0), "a0@0 ");
  EXPECT_EQ(After(32), "a0@1 ");
  // With 60 steps to a second, 237 steps are just short of four seconds and the line is still
  // whole; at 252 it is fading and at 277 it is gone.
  EXPECT_EQ(After(205), "a0@1 ");
  EXPECT_EQ(After(15), "a0@1~ ");
  EXPECT_EQ(After(25), "");
}

TEST_F(ItemTips, AFourthPushesTheFirstOut) {
  Gain("abcd");
  EXPECT_EQ(After(28), "a0@4~ b0@3 c0@2 d0@1 ");
  EXPECT_EQ(After(5), "b0@3 c0@2 d0@1 ");
  Gain("e");  // in the line that was the first
  EXPECT_EQ(After(33), "e0@1 c0@3 d0@2 ");
}

TEST_F(ItemTips, AFadingOnePushedOutKeepsItsFade) {
  Gain("a");
  After(255);
  Gain("bcd");
  // After 255 steps "a" was already fading. Ten steps into the push it must still be there, but
  // only its text is compared, since its height is changing.
  EXPECT_EQ(After(10).substr(0, 2), "a0");
  EXPECT_EQ(After(25), "b0@3 c0@2 d0@1 ");
}

TEST_F(ItemTips, AreTakenWhileThePageThatShowsThemIsHidden) {
  stack.SetActive(false);
  Gain("a");
  stack.SetActive(true);
  EXPECT_EQ(After(32), "a0@1 ");
}

using ItemCell = Tests::Tables;

TEST_F(ItemCell, ACellShowsWhatItsLayoutHas) {
  Engine::Scene scene;
  Global::SysDefine::strUnits = {"w", "y", "z"};
  auto& node = Node::Create("Cell");
  const auto label = [&](const char* name) -> Engine::Label& {
    return Node::Create(name, &node).Add<Engine::Label>();
  };
  auto &value = label("ItemValue"), &cost = label("ItemValueCost");
  auto& mark = Node::Create("Selected", &node);
  auto& toggle = Node::Create("SelectToggele", &node).Add<Engine::Toggle>();
  auto& source = Node::Create("ItemSourceBtn", &node).Add<Engine::Button>();
  auto& cell = node.Add<View::InfoItem>();

  struct Case {
    std::int64_t first, second;
    bool units;
    const char *value, *cost;
  };
  // The full number is kept up to 99'999; from 100'000 on it turns into 10.00w, but only with
  // isConversion set, as the last case shows.
  for (const auto& [first, second, units, shown, both] : {Case{3, 10, true, "3", "3/10"},
                                                          {99'999, 100'000, true, "99999", "99999/10.00w"},
                                                          {100'000, 1, false, "100000", "100000/1"}}) {
    const auto data = Items("", first);
    data->itemValue2 = second;
    data->isConversion = units;
    cell.Load(data);
    EXPECT_EQ(value.text, shown);
    EXPECT_EQ(cost.text, both);
  }

  toggle.SetOn(true);
  EXPECT_TRUE(mark.IsActiveSelf());
  toggle.SetOn(false);
  EXPECT_FALSE(mark.IsActiveSelf());

  int taps = 0;
  cell.sourceCallback = [&taps] { ++taps; };
  source.Click();
  // ResetInfo must let go of the callback, so the second click isn't counted and taps stays at 1.
  cell.ResetInfo();
  source.Click();
  EXPECT_EQ(taps, 1);
  Global::SysDefine::strUnits = {};
}

TEST_F(ItemCell, PricesFollowWhatThePlayerHas) {
  using Control::CostHelper;
  Engine::Scene scene;
  constexpr std::int32_t tomato = 1101;
  Define("item1101 = { id = 1101 }");
  auto& cell = Node::Create("Cell");
  auto& row = Node::Create("ItemValueCost", &cell).Add<Engine::Label>();
  auto &both = Node::Create("Both").Add<Engine::Label>(), &only = Node::Create("Only").Add<Engine::Label>();
  cell.Add<View::InfoCost>().Show(tomato, 5);
  CostHelper::Show(both, tomato, 5, CostHelper::Order::NeededFirst);
  CostHelper::Show(only, tomato, 5, CostHelper::Order::NeededOnly);
  // The colours are taken from GetColor itself, so this pins where they change, not their values:
  // owning exactly what is needed counts as enough.
  const auto enough = CostHelper::GetColor(5, 5), lacking = CostHelper::GetColor(4, 5);
  // Show was called just once; the labels must follow the player's stock by themselves. 6, 1, 5
  // crosses the limit downwards and then lands exactly on it.
  for (const auto owned : {6, 1, 5}) {
    player.DicMaterials[tomato] = owned;
    scene.Step();
    const auto count = std::to_string(owned);
    EXPECT_EQ(row.text, count + "/5");
    EXPECT_EQ(both.text, "5/" + count);
    EXPECT_EQ(only.text, "5");
    for (const auto* label : {&row, &both, &only}) EXPECT_EQ(label->color, owned < 5 ? lacking : enough);
  }
}

}  // namespace
