#include "engine/core/Files.hpp"
#include "engine/ui/InputField.hpp"

#include "tests/fixtures/Interface.hpp"
#include "tests/fixtures/Places.hpp"

namespace Engine {
namespace {

class InputFieldTest : public InterfaceTest {
 protected:
  static void SetUpTestSuite() {
    Font::standard = std::make_shared<Font>(Files::Read(Places::testFont).value(), 2);
  }
  static void TearDownTestSuite() { Font::standard.reset(); }
  InputFieldTest() {
    field.label = label;
    field.placeholder = Box("hint", node, {0, 0}, {10, 10});
    field.onChanged.Add([this](std::string to) { story += "[" + to + "]"; });
    field.onSubmit.Add([this](std::string to) { story += "done:" + to; });
  }
  void Keys(std::initializer_list<Key> keys) {
    for (Key key : keys) {
      input.Press(key);
      if (key != Key::Shift && key != Key::Control) input.Release(key);
    }
    input.Release(Key::Shift);
    input.Release(Key::Control);
    Steps();
  }
  void Type(std::string text) {
    input.Type(std::move(text));
    Steps();
  }
  std::string Told() { return std::exchange(story, {}); }

  std::string story;
  Node& node = Panel("field", canvas, {0, 0}, {400, 60});
  Label& label = Box("text", node, {0, 0}, {360, 60}).Add<Label>();
  InputField& field = node.Add<InputField>();
};

TEST_F(InputFieldTest, ATapOpensItAndEnterOrATapElsewhereClosesIt) {
  Type("lost");
  EXPECT_TRUE(field.placeholder->IsActive());
  Tap({0, 0});
  Type("小");
  input.Compose("ni");
  Steps();
  EXPECT_EQ(label.text, "小ni") << "what the input method has not settled";
  Type("你");
  EXPECT_FALSE(field.placeholder->IsActive());
  Keys({Key::Enter});
  EXPECT_EQ(Told(), "[小][小你]done:小你");
  Type("lost");
  Tap({0, 0});
  EXPECT_TRUE(field.IsEditing());
  Tap({0, 500});
  EXPECT_FALSE(field.IsEditing());
  Type("lost");
  EXPECT_EQ(Told(), "");
  field.interactable = false;
  Tap({0, 0});
  EXPECT_FALSE(field.IsEditing());
}

TEST_F(InputFieldTest, TabGoesOnToTheNextField) {
  InputField* all[] = {&field, nullptr, nullptr};
  for (int i = 1; i < 3; ++i) {
    Node& other = Panel("other", canvas, {0, 100.0f * static_cast<float>(i)}, {400, 60});
    all[i] = &other.Add<InputField>();
    all[i]->label = Box("text", other, {0, 0}, {360, 60}).Add<Label>();
  }
  const auto edited = [&] {
    std::string which;
    for (auto* one : all) which += one->IsEditing() ? "x" : "-";
    return which;
  };
  Tap({0, 0});
  Keys({Key::Tab});
  EXPECT_EQ(edited(), "-x-");
  all[2]->interactable = false;
  Keys({Key::Tab});
  EXPECT_EQ(edited(), "x--");
  Keys({Key::Shift, Key::Tab});
  EXPECT_EQ(edited(), "-x-");
}

TEST_F(InputFieldTest, Editing) {
  const struct {
    const char* name;
    std::string start;
    std::function<void()> act;
    const char* text;
  } cases[] = {
      {"whole characters", "a海b",
       [&] {
         Keys({Key::Left, Key::Backspace});
       },
       "ab"},
      {"at its ends", "ab",
       [&] {
         Keys({Key::Delete, Key::Home, Key::Backspace, Key::Delete});
       },
       "b"},
      {"over a selection", "abcd",
       [&] {
         Keys({Key::Left, Key::Shift, Key::Left, Key::Left}), Type("x");
       },
       "axd"},
      {"cut and pasted", "abc",
       [&] {
         Keys({Key::Control, Key::A, Key::X, Key::V, Key::V});
       },
       "abcabc"},
      {"a picture is one character", "a<sprite=smile>b",
       [&] {
         Keys({Key::Left, Key::Backspace});
       },
       "ab"},
      {"no line breaks", "", [&] { Type("a\nb\tc"); }, "abc"},
      {"broken bytes", "", [&] { Type("a\xff"); }, "a"},
      {"the limit", "1234567", [&] { field.limit = 9, Type("八九十"); }, "1234567八九"},
      {"the limit is full", "123456789", [&] { Type("x"); }, "123456789"},
  };
  for (auto& c : cases) {
    field.SetText(c.start);
    field.Edit();
    c.act();
    EXPECT_EQ(field.Text(), c.text) << c.name;
    field.StopEditing();
  }
}

TEST_F(InputFieldTest, FingersPlaceTheCaretAndSelect) {
  field.SetText("一二三四五");  // of 36 units each, from -180
  Tap({-180 + 75, 0});
  Type("x");
  EXPECT_EQ(field.Text(), "一二x三四五");
  Press({-180, 0});
  Move({-180 + 75, 0});
  Release();
  Type("y");
  EXPECT_EQ(field.Text(), "yx三四五");
  Steps(60);
  Tap({0, 0});
  Tap({0, 0});
  Type("z");
  EXPECT_EQ(field.Text(), "z") << "two taps select all";
}

TEST_F(InputFieldTest, TheCaretStaysInSight) {
  Tap({0, 0});
  Type("一二三四五六七八九十一二三四五六");
  const auto left = [&] { return label.GetNode().GetRect()->AnchoredPosition().x; };
  EXPECT_NEAR(left(), 360 - 16 * 36, 1);
  Keys({Key::Home});
  EXPECT_NEAR(left(), 0, 1);
  Keys({Key::End});
  Tap({0, 500});
  Steps();
  EXPECT_EQ(left(), 0);
}

TEST_F(InputFieldTest, SecretsAreDots) {
  node.SetActive(false);
  Node& other = Panel("password", canvas, {0, 200}, {400, 60});
  InputField& secret = other.Add<InputField>();
  secret.label = Box("text", other, {0, 0}, {360, 60}).Add<Label>();
  secret.password = true;
  Tap({0, 200});
  Type("<b>密");
  EXPECT_EQ(secret.label->text, "●●●●");
  input.SetClipboard("before");
  Keys({Key::Control, Key::A, Key::C});
  EXPECT_EQ(input.Clipboard(), "before");
  EXPECT_EQ(secret.Text(), "<b>密");
}

}  // namespace
}  // namespace Engine
