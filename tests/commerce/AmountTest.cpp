/*
 * Checks that an amount picker keeps its number, its text field and its slider in agreement and
 * within the range on offer. The fixture wires the parts while the node is inactive and then
 * activates it; each test makes an offer of least, most and starting amount before it changes
 * anything.
 */
#include <gtest/gtest.h>

#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Slider.hpp"

#include "game/commerce/items/AmountPicker.hpp"

namespace {

using Engine::Node;

class AmountTest : public testing::Test {
 protected:
  AmountTest() {
    picker.slider = Node::Create("Slider", &node).Add<Engine::Slider>();
    picker.field = Node::Create("Field", &node).Add<Engine::InputField>();
    picker.field->label = Node::Create("Text", &node).Add<Engine::Label>();
    // Comes after the wiring, so the picker wakes with its slider and field in place.
    node.SetActive(true);
    picker.onChanged.Add([this](std::int64_t) { ++changes; });
  }

  /// What a layout says is known before anything wakes.
  static Node& Hidden(const char* name) {
    Node& made = Node::Create(name);
    made.SetActive(false);
    return made;
  }

  Engine::Scene scene;
  Node& node = Hidden("Amount");
  View::AmountPicker& picker = node.Add<View::AmountPicker>();
  int changes = 0;
};

TEST_F(AmountTest, WhatIsTypedStaysWithinTheOffer) {
  picker.Offer(1, 20, 1);
  // A number outside the range goes to the nearer end, 99 to 20. Text that can't be read as a
  // number gives the least, and so does one too long for 64 bits.
  const std::pair<const char*, std::int64_t> cases[] = {
      {"12", 12}, {"99", 20}, {"0", 1}, {"7x", 1}, {"-3", 1}, {"", 1}, {"99999999999999999999", 1}};
  for (const auto& [typed, wanted] : cases) {
    // Starting from 5 shows that a 1 comes from the typed text.
    picker.SetAmount(5);
    picker.field->SetText(typed);
    EXPECT_EQ(picker.Amount(), wanted) << typed;
    EXPECT_EQ(picker.field->Text(), std::to_string(wanted)) << typed;
    EXPECT_EQ(picker.slider->Value(), wanted) << typed;
  }
}

TEST_F(AmountTest, LargeAmountsAreExact) {
  constexpr std::int64_t most = (std::int64_t{1} << 53) + 1;  // no slider can tell it from its neighbour
  picker.Offer(0, most, most);
  // The amount must not be read back from the slider, where rounding would change it.
  EXPECT_EQ(picker.Amount(), most);
  EXPECT_EQ(picker.field->Text(), std::to_string(most));
  EXPECT_EQ(changes, 1);
}

TEST_F(AmountTest, NothingOnOfferLeavesTheLeast) {
  picker.Offer(0, 0, 1);
  // The range is 0 to 0, so the slider's 3 is refused and no change is reported.
  picker.slider->SetValue(3);
  EXPECT_EQ(picker.Amount(), 0);
  EXPECT_EQ(changes, 0);
}

}  // namespace
