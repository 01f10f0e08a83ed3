#include "engine/ui/InputField.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.hpp"
#include "engine/core/Utf8.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Font.hpp"

namespace Engine {
namespace {

constexpr double doubleTap = 0.3, blink = 0.5;
constexpr float barWidth = 4;

/// A rectangle of colour over the text, without a hold on touches.
Ref<Image> Plain(Node& parent, std::string name) {
  Node& node = Node::Create(std::move(name), &parent);
  Rect& rect = node.Add<Rect>();
  rect.SetPivot({0, 0});
  Image& image = node.Add<Image>();
  image.catchesTouches = false;
  return image;
}

void Cover(Image& image, const Box& area) {
  image.GetNode().GetRect()->SetSize({area.width, area.height});
  image.GetNode().SetLocalPosition({area.left, area.bottom, 0});
}

/// Without what no font has, as a phone's emoji: everybody would read boxes.
std::string Drawable(const std::string& text) {
  std::string kept;
  for (std::size_t at = 0; at < text.size();) {
    const std::size_t start = at;
    const char32_t character = Utf8::Next(text, at);
    if (character == '\n' || !Font::standard || Font::standard->Find(character).glyph)
      kept.append(text, start, at - start);
  }
  return kept;
}

}  // namespace

int InputField::Length() const { return LengthOf(text); }

int InputField::LengthOf(std::string_view some) const {
  return static_cast<int>(RichText(some, label && label->rich).symbols.size());
}

/// Where a character begins.
std::size_t InputField::Offset(std::string_view some, int character) const {
  const RichText whole(some, label && label->rich);
  const auto at = static_cast<std::size_t>(std::max(character, 0));
  return at < whole.symbols.size() ? whole.symbols[at].from : some.size();
}

void InputField::SetText(std::string to) {
  to = Utf8::Clean(to);
  if (to == text) return;
  text = std::move(to);
  caret = mark = Length();
  Show();
  onChanged(text);
}

void InputField::SelectAll() {
  mark = 0;
  caret = Length();
  Show();
}

void InputField::Replace(int from, int to, std::string with) {
  with = Drawable(Utf8::Clean(with));
  std::erase_if(with,
                [this](char c) { return static_cast<unsigned char>(c) < ' ' && !(multiline && c == '\n'); });
  if (limit > 0) with.resize(Offset(with, limit - Length() + to - from));
  const std::string head = text.substr(0, Offset(text, from)) + with;
  const std::string changed = head + text.substr(Offset(text, to));
  caret = mark = LengthOf(head);
  lastMove = Clock::Shared().Real();
  if (changed == text) return;
  text = changed;
  Show();
  onChanged(text);
}

void InputField::Edit() {
  if (editing || !interactable || !label || !label->GetNode().GetRect()) return;
  editing = true;
  home = label->GetNode().GetRect()->AnchoredPosition();
  caret = mark = Length();
  Input& input = Input::Current();
  input.Select(&GetNode());
  auto canvas = GetNode().GetInParents<Canvas>();
  const Camera* camera = canvas ? canvas->ShownBy() : nullptr;
  if (!camera || !GetNode().GetRect()) return input.OpenKeyboard({});
  const Box own = GetNode().GetRect()->Bounds();
  const Vec2 low = camera->ToScreen(GetNode().World().Point({own.left, own.bottom, 0}));
  const Vec2 high = camera->ToScreen(GetNode().World().Point({own.Right(), own.Top(), 0}));
  input.OpenKeyboard({low.x, low.y, high.x - low.x, high.y - low.y});
}

void InputField::StopEditing() {
  if (!editing) return;
  editing = false;
  if (label) label->GetNode().GetRect()->SetAnchoredPosition(home);
  Input& input = Input::Current();
  input.CloseKeyboard();
  if (input.Selected() == &GetNode()) input.Select(nullptr);
  Show();
}

bool InputField::Takes(PointerKind kind) const {
  switch (kind) {
    case PointerKind::Press:
    case PointerKind::Drag:
      return editing;
    case PointerKind::Tap:
    case PointerKind::Select:
    case PointerKind::Selected:
    case PointerKind::Deselect:
      return true;
    default:
      return false;
  }
}

void InputField::OnPointer(const PointerEvent& event) {
  switch (event.kind) {
    case PointerKind::Tap:
      return OnTap(event.world);
    case PointerKind::Press:
      return MoveCaret(CharacterAt(event.world), false);
    case PointerKind::Drag:
      return MoveCaret(CharacterAt(event.world), true);
    case PointerKind::Deselect:
      return StopEditing();
    case PointerKind::Selected:
      for (auto& typed : Input::Current().TypedNow())
        if (editing) Take(typed);
      return;
    default:
      return;
  }
}

void InputField::OnTap(Vec3 place) {
  const double now = Clock::Shared().Real();
  const bool twice = editing && now - std::exchange(lastTap, now) < doubleTap;
  Edit();
  if (!editing) return;
  MoveCaret(twice ? 0 : CharacterAt(place), false);
  if (twice) MoveCaret(Length(), true);
}

int InputField::CharacterAt(Vec3 world) const {
  return std::min(label->CharacterAt(label->GetNode().World().Inverse().Point(world).XY()), Length());
}

void InputField::MoveCaret(int to, bool select) {
  caret = std::clamp(to, 0, Length());
  if (!select) mark = caret;
  lastMove = Clock::Shared().Real();
}

void InputField::Take(const Input::Typed& typed) {
  const int from = std::min(caret, mark), to = std::max(caret, mark);
  const bool selected = from != to;
  if (!typed.text.empty()) return Replace(from, to, typed.text);
  switch (typed.key) {
    case Key::Backspace:
      return Replace(selected ? from : std::max(0, from - 1), to, "");
    case Key::Delete:
      return Replace(from, selected ? to : std::min(Length(), to + 1), "");
    case Key::Left:
      return MoveCaret(selected && !typed.shift ? from : caret - 1, typed.shift);
    case Key::Right:
      return MoveCaret(selected && !typed.shift ? to : caret + 1, typed.shift);
    case Key::Up:
      return MoveCaret(LineAway(1), typed.shift);
    case Key::Down:
      return MoveCaret(LineAway(-1), typed.shift);
    case Key::Home:
      return MoveCaret(0, typed.shift);
    case Key::End:
      return MoveCaret(Length(), typed.shift);
    case Key::Tab:
      return EditNeighbour(typed.shift);
    case Key::Enter:
      if (multiline) return Replace(from, to, "\n");
      StopEditing();
      return onSubmit(text);
    default:
      if (typed.control) TakeShortcut(typed.key, from, to);
  }
}

void InputField::EditNeighbour(bool before) {
  for (const Node* around = GetNode().Parent(); around; around = around->Parent()) {
    auto fields = around->GetInChildren<InputField>();
    std::erase_if(fields, [](const auto& field) { return !field->interactable; });
    if (fields.size() < 2) continue;
    const auto here = std::ranges::find(fields, this, [](const auto& field) { return field.Get(); });
    const auto step = before ? fields.size() - 1 : 1;
    const auto next = (static_cast<std::size_t>(here - fields.begin()) + step) % fields.size();
    StopEditing();
    return fields[next]->Edit();
  }
}

void InputField::TakeShortcut(Key key, int from, int to) {
  Input& input = Input::Current();
  if (key == Key::A) {
    MoveCaret(0, false);
    MoveCaret(Length(), true);
  }
  if ((key == Key::C || key == Key::X) && from != to && !password)
    input.SetClipboard(text.substr(Offset(text, from), Offset(text, to) - Offset(text, from)));
  if (key == Key::X && !password) Replace(from, to, "");
  if (key == Key::V) Replace(from, to, input.Clipboard());
}

int InputField::LineAway(int lines) const {
  const Box here = label->Caret(caret);
  return label->CharacterAt({here.left, here.bottom + here.height * (0.5f + static_cast<float>(lines))});
}

void InputField::Update() {
  if (!label) return;
  if (editing) Show();
  ShowSelection();
  ShowCaret();
}

void InputField::Show() {
  if (!label) return;
  label->wrap = multiline;
  if (password) label->rich = false;
  const std::string composing = editing ? Input::Current().Composing() : "";
  std::string shown = text;
  if (!composing.empty()) shown.insert(Offset(shown, caret), composing);
  if (password) {
    std::string dots;
    for (int i = LengthOf(shown); i > 0; --i) dots += "●";
    shown = dots;
  }
  if (placeholder) placeholder->SetActive(shown.empty());
  label->text = shown.empty() ? " " : shown;  // a caret needs a line to stand in
  composed = LengthOf(composing);
}

void InputField::ShowCaret() {
  if (!bar && !editing) return;
  if (!bar) {
    bar = Plain(label->GetNode(), "Caret");
    bar->color = caretColor;
  }
  if (!editing) return bar->GetNode().SetActive(false);
  const double since = std::fmod(Clock::Shared().Real() - lastMove, 2 * blink);
  bar->GetNode().SetActive(since < blink);
  const Box at = label->Caret(caret + composed);
  Cover(*bar, {at.left - barWidth / 2, at.bottom, barWidth, at.height});
  KeepInSight(at);
}

/// Moves a text that is too long so far that the caret stands where the label is while nobody types.
void InputField::KeepInSight(const Box& at) {
  Rect& rect = *label->GetNode().GetRect();
  const Box area = rect.Bounds();
  const Vec2 now = rect.AnchoredPosition() - home;
  Vec2 moved;
  if (multiline && label->PreferredHeight() > area.height)
    moved.y = std::min(std::max(now.y, area.bottom - at.bottom), area.Top() - at.Top());
  if (!multiline && label->PreferredWidth() > area.width)
    moved.x = std::min(std::max(now.x, area.left - at.left), area.Right() - at.left);
  rect.SetAnchoredPosition(home + moved);
}

void InputField::ShowSelection() {
  std::size_t used = 0;
  const int to = editing ? std::max(caret, mark) : 0;
  for (int from = editing ? std::min(caret, mark) : 0; from < to;) {
    const Box start = label->Caret(from);
    Box end = start;
    for (; from < to; ++from) {
      const Box next = label->Caret(from + 1);
      if (next.bottom != start.bottom) break;
      end = next;
    }
    if (from < to) ++from;  // what ended the line
    if (used == shades.size()) shades.push_back(Plain(label->GetNode(), "Selection"));
    shades[used]->color = caretColor.WithAlpha(0.25f);
    Cover(*shades[used++], {start.left, start.bottom, end.left - start.left, start.height});
  }
  for (std::size_t i = 0; i < shades.size(); ++i) shades[i]->GetNode().SetActive(i < used);
}

}  // namespace Engine
