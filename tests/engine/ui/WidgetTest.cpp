#include "engine/ui/Button.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Toggle.hpp"

#include "tests/fixtures/Interface.hpp"

namespace Engine {
namespace {

class WidgetTest : public InterfaceTest {
 protected:
  std::string story;
  std::string Told() { return std::exchange(story, {}); }
};

TEST_F(WidgetTest, AButtonGivesWayAndPales) {
  Node& node = Panel("button", canvas, {0, 0}, {200, 100});
  Node& look = Panel("look", node, {0, 0}, {200, 100});
  Button& button = node.Add<Button>();
  int taps = 0;
  button.onClick.Add([&] { ++taps; });
  Color& color = node.Get<Image>()->color;
  color = {1, 0.5f, 0, 1};

  Press({0, 0});
  EXPECT_LT(color.r, 1);
  color.a = 0.5f;  // fading out meanwhile
  Release();
  Steps();
  EXPECT_EQ(color, (Color{1, 0.5f, 0, 0.5f}));
  EXPECT_EQ(taps, 1);

  button.pressTarget = look;
  Press({99, 0});
  EXPECT_LT(look.LocalScale().x, 1);
  Release();
  Steps();
  EXPECT_EQ(look.LocalScale(), (Vec3{1, 1, 1}));
  EXPECT_EQ(taps, 2);
  button.pressTarget = node;
  Press({99, 0});
  Release();
  EXPECT_EQ(taps, 3) << "it gives way under the finger";

  button.interactable = false;
  Tap({0, 0});
  EXPECT_LT(color.r, 1);
  EXPECT_EQ(taps, 3);
  button.Click();
  EXPECT_EQ(taps, 4);
  button.interactable = true;
  Steps();
  EXPECT_FLOAT_EQ(color.r, 1);
}

TEST_F(WidgetTest, TogglesOfAGroup) {
  ToggleGroup& group = canvas.Add<ToggleGroup>();
  std::vector<Toggle*> toggles;
  for (int i = 0; i < 3; ++i) {
    Node& node = Panel(std::string(1, static_cast<char>('a' + i)), canvas, {i * 200.0f, 0}, {150, 100});
    toggles.push_back(&node.Add<Toggle>());
    toggles[i]->group = group;
    toggles[i]->mark = Box("mark", node, {0, 0}, {9, 9});
    toggles[i]->onChanged.Add([this, name = node.name](bool on) { story += name + (on ? "+" : "-"); });
  }
  auto& [a, b, c] = *reinterpret_cast<Toggle*(*)[3]>(toggles.data());
  a->startsOn = true;
  const struct {
    const char* name;
    std::function<void()> act;
    const char* told;
  } cases[] = {
      {"a tap on another",
       [&] {
         Tap({200, 0});
       },
       "a-b+"},
      {"a tap on the one that is on",
       [&] {
         Tap({200, 0});
       },
       "b+"},
      {"by code, without a change", [&] { b->SetOn(true); }, ""},
      {"by code", [&] { c->SetOn(true); }, "b-c+"},
      {"code may turn all off", [&] { c->SetOn(false); }, "c-"},
      {"hidden ones count", [&] { a->GetNode().SetActive(false), a->SetOn(true), b->SetOn(true); }, "a+a-b+"},
      {"none is allowed",
       [&] {
         group.allowsNone = true, Tap({200, 0});
       },
       "b-"},
      {"out of the group", [&] { c->group = nullptr, c->SetOn(true), b->SetOn(true); }, "c+b+"},
      {"its handler turns it off again",
       [&] {
         b->SetOn(false);
         b->onChanged.Add([&](bool on) {
           if (on) b->SetOn(false);
         });
         Tap({200, 0});
       },
       "b-b+b-"},
  };
  for (auto& one : cases) {
    one.act();
    EXPECT_EQ(Told(), one.told) << one.name;
  }
  EXPECT_TRUE(c->mark->IsActive());
  EXPECT_FALSE(b->mark->IsActive());
}

TEST_F(WidgetTest, ASliderKeepsItsBounds) {
  Node& node = Panel("slider", canvas, {0, 0}, {400, 40});
  Slider& slider = node.Add<Slider>();
  slider.fill = Box("fill", node, {0, 0}, {0, 0});
  slider.fill->GetRect()->SetAnchors({0, 0}, {1, 1});
  slider.onChanged.Add(
      [this](double value) { story += std::to_string(static_cast<long long>(value)) + " "; });
  slider.max = 9'000'000'000'000'000;
  slider.whole = true;
  slider.SetValue(8'999'999'999'999'999);
  slider.SetValue(1e300);
  slider.SetValue(-5);
  slider.SetValue(0);
  EXPECT_EQ(Told(), "8999999999999999 9000000000000000 0 ");

  slider.max = 10;
  Tap({-55, 10});
  EXPECT_EQ(Told(), "4 ") << "3.6, to the nearest";
  Steps();
  EXPECT_FLOAT_EQ(slider.fill->GetRect()->Width(), 160);
  Press({-40, 0});
  Move({65, 10});
  Move({900, 10});
  Release();
  EXPECT_EQ(Told(), "7 10 ");
  slider.max = 5;
  EXPECT_EQ(slider.Value(), 5);
  slider.interactable = false;
  Tap({-60, 10});
  EXPECT_EQ(Told(), "");
}

class ScrollTest : public WidgetTest {
 protected:
  ScrollTest() {
    content.GetRect()->SetPivot({0.5f, 1});
    content.GetRect()->SetAnchors({0.5f, 1}, {0.5f, 1});
    content.GetRect()->SetAnchoredPosition({0, 0});
    scroll.content = content;
    row.Add<Button>().onClick.Add([this] { story += "tap "; });
  }
  float Y() const { return content.GetRect()->AnchoredPosition().y; }

  Node& view = Panel("view", canvas, {0, 0}, {400, 500});
  Node& content = Box("content", view, {0, 0}, {400, 1500});
  Node& row = Panel("row", content, {0, 700}, {400, 100});
  ScrollView& scroll = view.Add<ScrollView>();
};

TEST_F(ScrollTest, ItsRowsCanBeTappedAndItIsDragged) {
  Tap({0, 200});
  EXPECT_EQ(Told(), "tap ");
  Press({0, 200});
  Move({5, 250});
  Move({5, 300});
  EXPECT_FLOAT_EQ(Y(), 50) << "from where the drag was noticed";
  Move({5, 300});
  Steps(20);
  Release();
  Steps(60);
  EXPECT_FLOAT_EQ(Y(), 50) << "held still, it doesn't glide";
  EXPECT_EQ(Told(), "");

  Press({0, 0});
  for (int y = 20; y <= 200; y += 20) Move({0, static_cast<float>(y)});
  Release();
  const float released = Y();
  Steps(120);
  EXPECT_GT(Y(), released + 100) << "glides on";
  Steps(300);
  const float rest = Y();
  Steps(10);
  EXPECT_EQ(Y(), rest);

  Panel("rows", content, {0, 0}, {400, 1500}).Add<Button>().onClick.Add([this] { story += "tap "; });
  Press({0, 0});
  for (int y = 20; y <= 200; y += 20) Move({0, static_cast<float>(y)});
  Release();
  Tap({0, 0});
  Tap({0, 0});
  EXPECT_EQ(Told(), "") << "a tap only stops it, and so does a double tap";
  Steps(20);
  Tap({0, 0});
  EXPECT_EQ(Told(), "tap ");
}

TEST_F(ScrollTest, ItComesBackFromBeyondItsEnds) {
  Press({0, 200});
  Move({0, 100});
  Move({0, -100});
  EXPECT_LT(Y(), -50);
  EXPECT_GT(Y(), -150) << "it goes harder there";
  Release();
  Steps(90);
  EXPECT_EQ(Y(), 0);
  scroll.elastic = false;
  Press({0, 200});
  Move({0, 100});
  Move({0, -100});
  EXPECT_EQ(Y(), 0);
}

TEST_F(ScrollTest, ItsContentMayChangeUnderTheFinger) {
  Press({0, 200});
  Move({0, 300});
  scroll.content = nullptr;
  Release();
  scroll.content = content;
  scroll.SetVertical(1);
  Press({0, 200});
  Move({0, 250});
  Move({0, 300});
  EXPECT_FLOAT_EQ(Y(), 50);
}

TEST_F(ScrollTest, PositionsCountFromTheBottom) {
  scroll.onChanged.Add([this](Vec2 to) { story += std::to_string(std::lround(to.y * 100)) + " "; });
  Steps();
  Told();
  EXPECT_EQ(scroll.Position(), (Vec2{0, 1}));
  scroll.SetVertical(0);
  EXPECT_FLOAT_EQ(Y(), 1000);
  scroll.SetVertical(0.25f);
  EXPECT_FLOAT_EQ(Y(), 750);
  Steps(3);
  EXPECT_EQ(Told(), "25 ");
  scroll.ScrollTo(row);
  EXPECT_FLOAT_EQ(Y(), 0);
  content.GetRect()->SetSize({400, 300});
  Steps(60);
  EXPECT_EQ(scroll.Position(), (Vec2{0, 1}));
  EXPECT_FLOAT_EQ(Y(), 0);
  Press({0, 100});
  Move({0, 300});
  Move({0, 400});
  EXPECT_FLOAT_EQ(Y(), 0) << "what fits doesn't move";
}

TEST_F(ScrollTest, AListInAListTakesOnlyItsOwnWay) {
  Node& inner = Panel("inner", content, {0, 550}, {400, 200});
  Node& cards = Box("cards", inner, {0, 0}, {1000, 200});
  cards.GetRect()->SetPivot({0, 0.5f});
  cards.GetRect()->SetAnchors({0, 0.5f}, {0, 0.5f});
  cards.GetRect()->SetAnchoredPosition({0, 0});
  ScrollView& sideways = inner.Add<ScrollView>();
  sideways.content = cards;
  sideways.horizontal = true;
  sideways.vertical = false;
  Press({0, 50});
  Move({10, 100});
  Move({10, 150});
  EXPECT_FLOAT_EQ(Y(), 50);
  Release();
  scroll.SetVertical(1);
  Press({0, 50});
  Move({-50, 60});
  Move({-100, 70});
  EXPECT_FLOAT_EQ(Y(), 0);
  EXPECT_FLOAT_EQ(cards.GetRect()->AnchoredPosition().x, -50);
}

}  // namespace
}  // namespace Engine
