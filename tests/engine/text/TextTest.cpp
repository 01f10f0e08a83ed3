#include "engine/core/Files.hpp"
#include "engine/text/GlyphAtlas.hpp"
#include "engine/text/Label.hpp"

#include "tests/fixtures/Drawn.hpp"
#include "tests/fixtures/Places.hpp"

namespace Engine {
namespace {

std::shared_ptr<Font> TestFont() {
  static const auto font = std::make_shared<Font>(Files::Read(Places::testFont).value(), 2);
  return font;
}

/// The text with a bar where a line of `width` Han characters ends.
std::string Broken(const std::string& text, float width) {
  RichText rich(text);
  TextLayout layout(rich, {.font = TestFont(), .size = 10, .width = width * 10});
  std::string result = text;
  auto& lines = layout.Lines();
  for (std::size_t i = lines.size() - 1; i > 0; --i) result.insert(rich.symbols[lines[i].from].from, "|");
  return result;
}

TEST(Text, LinesEndWhereReadersExpectIt) {
  struct Case {
    float width;
    const char* broken;
  };
  for (auto& [width, broken] : {
           Case{4, "客人点了|一碗汤面"},
           Case{4, "客人点|了，谢谢"},       // no comma at a line's start
           Case{4, "他说好|“来了”"},         // no opening mark at a line's end
           Case{5, "好的！|Welcome |back"},  // words stay whole
           Case{3, "Extra|ordin|ary"},       // unless they are longer than a line
           Case{4, "一二三四 |五六"},        // spaces hang
           Case{9, "一二\n|三四"},           // as written
           Case{4, "一二<b>三四|五</b>六"},  // tags take no room
           Case{4, "价格为|¥12.50|元"},
       }) {
    std::string text = broken;
    std::erase(text, '|');
    EXPECT_EQ(Broken(text, width), broken);
  }
}

TEST(Text, TagsAreNeverTorn) {
  const std::string text = "一<color=#ff0000>二<b>三</b>四</color><sprite=x>五 <3";
  EXPECT_EQ(RichText::Length(text), 9);
  EXPECT_EQ(RichText::Head(text, 3), "一<color=#ff0000>二<b>三</b></color>");
  EXPECT_EQ(RichText::Tail(text, 2), "<color=#ff0000><b>三</b>四</color><sprite=x>五 <3");
  EXPECT_EQ(RichText::Head(text, 99), text);
  EXPECT_EQ(RichText::Tail(text, 99), "");
  // What only looks like a tag is text.
  for (const char* plain :
       {"a<b", "<color=red>", "<c>", "<link>", "<>", "<color=#12345g>", "<size=nan>", "<size=big>"})
    EXPECT_EQ(RichText::Length(plain), static_cast<int>(std::string_view(plain).size())) << plain;
}

TEST(Text, TagsWithinTagsHaveAnEnd) {
  std::string text;
  for (int i = 0; i < 4000; ++i) text += "<link=" + std::to_string(i) + ">";
  EXPECT_EQ(RichText(text).links.size(), 32u);  // the others are text
}

class LabelTest : public Drawn {
 protected:
  LabelTest() {
    Node& node = Node::Create("Label", &canvas->GetNode());
    node.Add<Rect>().SetSize({400, 400});
    label = node.Add<Label>();
    label->font = TestFont();
    label->fontSize = 100;
  }
  /// How many pixels of the label's rectangle have the colour, roughly.
  int Ink(Pixel color) {
    Draw();
    int count = 0;
    for (float y = -198; y < 200; y += 4)
      for (float x = -198; x < 200; x += 4) {
        Pixel p = At(x, y);
        count += std::abs(p[0] - color[0]) + std::abs(p[1] - color[1]) + std::abs(p[2] - color[2]) < 100;
      }
    return count;
  }
  Ref<Label> label;
};

TEST_F(LabelTest, KnowsItsSizeAndPlacesWithoutDrawing) {
  label->text = "一二三四<link=Mail>五六</link>七八";
  EXPECT_EQ(label->PreferredWidth(), 800);
  EXPECT_EQ(label->PreferredHeight(), 250);
  EXPECT_EQ(label->PreferredHeight(250), 500);
  EXPECT_EQ(label->LineCount(), 2);
  EXPECT_EQ(label->Caret(5), (Engine::Box{-100, -125, 0, 125}));
  EXPECT_EQ(label->CharacterAt({-90, -60}), 5);
  EXPECT_EQ(label->CharacterAt({190, 60}), 3);
  EXPECT_EQ(label->CharacterAt({500, -500}), 8);
  EXPECT_EQ(label->LinkAt({-150, -60}), "Mail");
  EXPECT_EQ(label->LinkAt({50, -60}), "");
  EXPECT_EQ(label->Links(), std::vector<std::string>{"Mail"});
  label->wrap = false;
  label->align = Label::Align::Right;
  EXPECT_EQ(label->LineCount(), 1);
  EXPECT_EQ(label->Caret(8).left, 200);
}

TEST_F(LabelTest, DrawsWhatIsVisibleInItsColours) {
  label->text = "田田<color=#00ff00>田田</color>田田田田";
  label->color = red;
  int all = Ink(redPixel), part = Ink(greenPixel);
  EXPECT_GT(part, 100);
  EXPECT_NEAR(all, 3 * part, part);
  label->visibleCharacters = 3;
  EXPECT_NEAR(Ink(greenPixel), part / 2, part / 8);
  EXPECT_NEAR(Ink(redPixel), part, part / 4);
  label->outlineColor = blue;
  label->outlineWidth = 8;
  EXPECT_GT(Ink(bluePixel), part);

  label->outlineWidth = label->shadowBlur = 0;
  label->shadowColor = blue;
  label->shadowOffset = {};
  EXPECT_LT(Ink(bluePixel), part / 4) << "the letters lie on it";
  label->shadowOffset = {0, -130};
  EXPECT_GT(Ink(bluePixel), part);

  // Letters that a frame has no time for come with the next one.
  label->shadowColor = {};
  label->fontSize = 90;
  auto& letters = GlyphAtlas::Shared();
  letters.BeginFrame(0);
  EXPECT_EQ(Ink(redPixel), 0);
  EXPECT_TRUE(letters.IsLate());
  letters.BeginFrame(std::numeric_limits<double>::infinity());
  EXPECT_GT(Ink(redPixel), part / 2);
  EXPECT_FALSE(letters.IsLate());
}

TEST_F(LabelTest, FitsAsItIsTold) {
  label->text = "田田田田田田";
  label->wrap = false;
  label->color = red;
  label->GetNode().GetRect()->SetSize({400, 130});
  label->overflow = Label::Overflow::Ellipsis;
  Draw();
  EXPECT_EQ(label->Caret(99).left, 200);  // three characters and the dots
  label->overflow = Label::Overflow::Shrink;
  Draw();
  EXPECT_LE(label->Caret(99).left, 200);
  EXPECT_GT(label->Caret(99).left, 160);
  EXPECT_EQ(label->CharacterCount(), 6);
}

TEST(Font, RefusesWhatIsNone) {
  EXPECT_THROW(Font("no font at all"), std::runtime_error);
  EXPECT_THROW(Font(""), std::runtime_error);
}

}  // namespace
}  // namespace Engine
