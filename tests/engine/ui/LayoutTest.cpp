#include "engine/core/Files.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Layouts.hpp"

#include "tests/fixtures/Interface.hpp"
#include "tests/fixtures/Places.hpp"

namespace Engine {
namespace {

class LayoutTest : public InterfaceTest {
 protected:
  static void SetUpTestSuite() {
    Font::standard = std::make_shared<Font>(Files::Read(Places::testFont).value(), 2);
  }
  static void TearDownTestSuite() { Font::standard.reset(); }

  /// Children of the given sizes, the first named "0".
  void Fill(Node& node, std::vector<Vec2> sizes) {
    for (auto& size : sizes) Box(std::to_string(node.ChildCount()), node, {0, 0}, size);
  }
  Label& Text(Node& node, std::string text) {
    Label& label = Box("text", node, {0, 0}, {100, 50}).Add<Label>();
    label.text = std::move(text);
    return label;
  }
  /// Left, top, width and height of each shown child, from the node's upper left corner.
  static std::string Places(const Node& node) {
    std::string all;
    for (int i = 0; i < node.ChildCount(); ++i) {
      const Node& child = node.Child(i);
      if (!child.IsActiveSelf()) continue;
      const auto own = child.GetRect()->Bounds(), outer = node.GetRect()->Bounds();
      for (float value : {child.LocalPosition().x + own.left - outer.left,
                          outer.Top() - child.LocalPosition().y - own.Top(), own.width, own.height})
        all += std::to_string(std::lround(value)) + " ";
      all.back() = '|';
    }
    return all;
  }

  Node& list = Box("list", canvas, {0, 0}, {400, 500});
};

template <class T>
void Pad(T& group) {
  group.padding = {10, 20, 30, 40};
}

TEST_F(LayoutTest, Lines) {
  Fill(list, {{100, 50}, {200, 60}, {50, 70}});
  auto& rows = list.Add<VerticalGroup>();
  rows.spacing = 5;
  Pad(rows);
  Steps();
  EXPECT_EQ(Places(list), "10 30 100 50|10 85 200 60|10 150 50 70|");

  rows.align = {0.5f, 0};  // a field that code changes counts at the end of the frame
  Steps();
  EXPECT_EQ(Places(list), "145 270 100 50|95 325 200 60|170 390 50 70|");

  rows.align = {0, 1};
  list.Child(0).SetActive(false);
  list.Child(2).SetSiblingIndex(1);
  Steps();
  EXPECT_EQ(Places(list), "10 30 50 70|10 105 200 60|");
  EXPECT_EQ(list.Child(1).GetRect()->AnchoredPosition(), (Vec2{35, -65}));

  rows.controlsWidth = true;  // who prefers nothing gets all there is
  Steps();
  EXPECT_EQ(Places(list), "10 30 370 70|10 105 370 60|");

  Node::Destroy(rows);
  list.Child(0).SetActive(true);
  auto& columns = list.Add<HorizontalGroup>();
  columns.spacing = 10;
  columns.align = {1, 0.5f};
  Steps();
  EXPECT_EQ(Places(list), "-460 225 100 50|-350 215 370 70|30 220 370 60|") << "the sizes are kept";
}

struct GridCase {
  const char* name;
  int columns;
  Vec2 align;
  const char* places;
};

TEST_F(LayoutTest, Grids) {
  Fill(list, {{1, 1}, {2, 2}, {3, 3}});
  auto& grid = list.Add<GridGroup>();
  grid.cell = {180, 100};
  grid.spacing = {10, 20};
  Pad(grid);
  const GridCase cases[] = {
      {"fixed", 2, {0, 1}, "10 30 180 100|200 30 180 100|10 150 180 100|"},
      {"as many as the width holds", 0, {0, 1}, "10 30 180 100|200 30 180 100|10 150 180 100|"},
      {"one", 1, {0.5f, 1}, "105 30 180 100|105 150 180 100|105 270 180 100|"},
      {"at the bottom", 3, {0, 0}, "10 360 180 100|200 360 180 100|390 360 180 100|"},
  };
  for (auto& c : cases) {
    grid.columns = c.columns;
    grid.align = c.align;
    Steps();
    EXPECT_EQ(Places(list), c.places) << c.name;
  }
}

TEST_F(LayoutTest, AListGrowsWithItsRowsAndTheirTexts) {
  auto& rows = list.Add<VerticalGroup>();
  rows.spacing = 10;
  list.Add<SizeFitter>();
  Node& row = Box("row", list, {0, 0}, {300, 10});
  auto& frame = row.Add<VerticalGroup>();
  frame.padding = {20, 20, 10, 10};
  frame.controlsWidth = frame.controlsHeight = true;
  row.Add<SizeFitter>();
  Label& text = Text(row, "短");
  Fill(list, {{300, 40}});
  Steps();
  const float line = text.PreferredHeight();
  EXPECT_GT(line, 30);
  EXPECT_FLOAT_EQ(row.GetRect()->Height(), line + 20);
  EXPECT_FLOAT_EQ(list.GetRect()->Height(), line + 20 + 10 + 40);

  text.text = "一二三四五六七八九十一二三四五六七八九十";
  Steps();
  const int lines = text.LineCount();
  EXPECT_EQ(lines, 3) << "of seven letters each";
  EXPECT_FLOAT_EQ(text.GetNode().GetRect()->Width(), 260);
  EXPECT_NEAR(list.GetRect()->Height(), line * 3 + 70, 0.1);

  // The bubble of a chat: as wide as its text, up to a limit that code sets.
  row.Get<SizeFitter>()->width = true;
  Steps();
  EXPECT_FLOAT_EQ(row.GetRect()->Width(), 20 * 36 + 40);
  frame.controlsWidth = false;
  text.GetNode().GetRect()->SetSize({360, 0});
  Steps();
  EXPECT_FLOAT_EQ(row.GetRect()->Width(), 400);
  EXPECT_EQ(text.LineCount(), 2);
}

TEST_F(LayoutTest, RebuildIsForNowAndForHiddenNodesToo) {
  list.SetActive(false);
  list.Add<HorizontalGroup>().spacing = 10;
  list.Add<SizeFitter>().width = true;
  Fill(list, {{100, 50}, {200, 60}});
  Layouts::Rebuild(canvas);
  EXPECT_EQ(list.GetRect()->Size(), (Vec2{310, 60}));
}

}  // namespace
}  // namespace Engine
