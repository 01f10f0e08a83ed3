#include <gtest/gtest.h>

#include "engine/graphics/Image.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {
namespace {

using Engine::Rect;
using Engine::Vec2;

TEST(UIHelps, SizesOfBarsAndLists) {
  Engine::Scene scene;
  auto make = [](Vec2 size) -> Rect& {
    auto& rect = Engine::Node::Create("rect").Add<Rect>();
    rect.SetSizeDelta(size);
    return rect;
  };
  Rect &view = make({400, 300}), &rect = make({50, 20});
  const auto is = [&](Vec2 size, Vec2 place) {
    return rect.SizeDelta() == size && rect.AnchoredPosition() == place;
  };

  UIHelps::RectTransformSetUp(rect, 200, 1, 4, false);
  EXPECT_TRUE(is({50, 20}, {25, 0}));
  UIHelps::RectTransformSetUp(rect, 200, 2, 4, true);
  EXPECT_TRUE(is({100, 20}, {-50, 0}));
  UIHelps::RectTransformSetUp(rect, 200, 2, 0, true);
  EXPECT_TRUE(is({100, 20}, {-50, 0}));
  UIHelps::UpdateTransHeight(7, 3, view.GetNode(), rect, 10, 100, 20, false);
  EXPECT_TRUE(is({100, 380}, {0, -190}));
  UIHelps::UpdateTransHeight(0, 3, view.GetNode(), rect, 10, 100, 20, true);
  EXPECT_TRUE(is({100, 300}, {0, 150}));
  UIHelps::UpdateTransWidth(3, 300, rect, 10, 100, 21, false);
  EXPECT_TRUE(is({383, 300}, {191, 0}));
  UIHelps::UpdateVerticalLayout(4, view, rect, 10, 100, 20, true);
  EXPECT_TRUE(is({383, 480}, {0, -240}));
  UIHelps::UpdateHorizontalLayout(view, rect, 2, 100, 10, 20);
  EXPECT_TRUE(is({400, 300}, {200, 0}));
  UIHelps::UpdateHorizontalLayout(view, rect, 4, 100, 10, 20);
  EXPECT_TRUE(is({490, 300}, {245, 0}));
}

TEST(UIHelps, TimeOnTheGamesOwnClock) {
  const struct {
    int seconds;
    const char *format, *shown;
  } formats[] = {{3725, "{0:D2}:{1:D2}:{2:D2}", "01:02:05"},
                 {90061, "{3} {0} {1} {2}", "1 1 1 1"},
                 {-61, "{1} {2}", "-1 -1"}};
  for (auto& c : formats) EXPECT_EQ(UIHelps::TimeFormatConvert(c.seconds, c.format), c.shown);

  const std::pair<int, Global::DateTime> moments[] = {{0, {1970, 1, 1, 8, 0, 0}},
                                                      {1'700'000'000, {2023, 11, 15, 6, 13, 20}},
                                                      {-8 * 3600 - 1, {1969, 12, 31, 23, 59, 59}}};
  for (auto& [seconds, date] : moments) {
    EXPECT_EQ(UIHelps::ConvertTimeStampToDateTime(seconds), date);
    EXPECT_EQ(UIHelps::ConvertDateTimeToTimeStamp(date), seconds);
  }
}

TEST(UIHelps, ColoursOfQuality) {
  EXPECT_EQ(UIHelps::GetColor(5, "菜"), "<color=#FF5B3B>菜</color>");
  EXPECT_EQ(UIHelps::GetColor(6, "菜"), "菜");
  EXPECT_EQ(UIHelps::HexToColor("FF0033"), (Engine::Color{1, 0, 0.2f, 1}));
  EXPECT_EQ(UIHelps::HexToColor("F"), (Engine::Color{0, 0, 0, 1}));
}

TEST(Debugger, KeepsSignaturesToItself) {
  using Global::Debugger;
  EXPECT_EQ(Debugger::WithoutSignatures(R"({"SignedURL":"https://a.b/c.ab?sign=1&x=2","Result":1} ?)"),
            R"({"SignedURL":"https://a.b/c.ab","Result":1} ?)");
  EXPECT_EQ(Debugger::WithoutSignatures("url:http:\\/\\/a?b c?"), "url:http:\\/\\/a c?");
}

}  // namespace
}  // namespace UIFW
