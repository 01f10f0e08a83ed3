#include "engine/ui/Layout.hpp"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Layouts.hpp"

namespace Engine {
namespace {

using Axis = Layout::Axis;

float Part(Vec2 v, Axis axis) { return axis == Axis::X ? v.x : v.y; }
float Both(const Insets& i, Axis axis) { return axis == Axis::X ? i.left + i.right : i.top + i.bottom; }
float Length(const Node& node, Axis axis) { return Part(node.GetRect()->Size(), axis); }

void SetLength(Node& node, Axis axis, float length) {
  const Vec2 size = node.GetRect()->Size();
  node.GetRect()->SetSize(axis == Axis::X ? Vec2{length, size.y} : Vec2{size.x, length});
}

/// `from` counts from the left, or from the top.
void SetPlace(Node& node, Axis axis, float from) {
  Rect& rect = *node.GetRect();
  constexpr Vec2 corner{0, 1};
  if (rect.AnchorMin() != corner || rect.AnchorMax() != corner) {
    const Vec2 size = rect.Size();
    rect.SetAnchors(corner, corner);
    rect.SetSizeDelta(size);
  }
  const Vec2 at = rect.AnchoredPosition();
  const Vec2 pivot = rect.Pivot();
  rect.SetAnchoredPosition(axis == Axis::X ? Vec2{from + pivot.x * rect.Width(), at.y}
                                           : Vec2{at.x, -from - (1 - pivot.y) * rect.Height()});
}

template <class F>
void EachPlaced(const Node& node, F&& visit) {
  for (int i = 0; i < node.ChildCount(); ++i)
    if (Node& child = node.Child(i); child.GetRect() && child.IsActiveSelf()) visit(child);
}

/// How far what fills a part of the room is pushed, from the left or from the top.
float Push(Vec2 align, Axis axis, float room) { return room * (axis == Axis::X ? align.x : 1 - align.y); }

}  // namespace

void Layout::Shown() {
  changed = true;
  GetNode().GetScene().Service<Layouts>().shown.push_back(this);
}

void Layout::Hidden() {
  auto& all = GetNode().GetScene().Service<Layouts>().shown;
  std::replace(all.begin(), all.end(), this, static_cast<Layout*>(nullptr));
}

std::optional<float> Layouts::Preferred(const Node& node, Axis axis) {
  if (auto group = node.Get<LayoutGroup>(); group && group->IsEnabled()) return group->Preferred(axis);
  if (auto text = node.Get<Label>())
    return axis == Axis::X ? text->PreferredWidth() : text->PreferredHeight();
  return {};
}

Layout::Watched LineGroup::Watch() const {
  return {padding.left,
          padding.right,
          padding.top,
          padding.bottom,
          align.x,
          align.y,
          spacing,
          controlsWidth * 1.0f,
          controlsHeight * 1.0f,
          controlsWidth ? Preferred(Axis::X) : 0,
          controlsHeight ? Preferred(Axis::Y) : 0};
}

float LineGroup::Preferred(Axis axis) const {
  const bool controlled = axis == Axis::X ? controlsWidth : controlsHeight;
  float sum = 0, most = 0;
  int count = 0;
  EachPlaced(GetNode(), [&](Node& child) {
    const float length = Layouts::Wanted(child, axis, controlled);
    sum += length;
    most = std::max(most, length);
    ++count;
  });
  return Both(padding, axis) +
         (axis == along ? sum + spacing * static_cast<float>(std::max(count - 1, 0)) : most);
}

void LineGroup::Arrange(Axis axis) {
  const Node& node = GetNode();
  const bool controlled = axis == Axis::X ? controlsWidth : controlsHeight;
  const float room = Length(node, axis) - Both(padding, axis);
  if (controlled) {
    EachPlaced(node, [&](Node& child) {
      auto length = Layouts::Preferred(child, axis);
      if (axis != along) length = std::min(length.value_or(room), room);
      if (length) SetLength(child, axis, std::max(*length, 0.0f));
    });
  }
  EachPlaced(node, [&](Node& child) { Layouts::Arrange(child, axis, controlled); });

  const float start = axis == Axis::X ? padding.left : padding.top;
  if (axis != along) {
    EachPlaced(node, [&](Node& child) {
      SetPlace(child, axis, start + Push(align, axis, room - Length(child, axis)));
    });
    return;
  }
  float used = -spacing;
  EachPlaced(node, [&](Node& child) { used += Length(child, axis) + spacing; });
  float place = start + Push(align, axis, room - used);
  EachPlaced(node, [&](Node& child) {
    SetPlace(child, axis, place);
    place += Length(child, axis) + spacing;
  });
}

Layout::Watched GridGroup::Watch() const {
  return {padding.left,
          padding.right,
          padding.top,
          padding.bottom,
          align.x,
          align.y,
          cell.x,
          cell.y,
          spacing.x,
          spacing.y,
          static_cast<float>(columns)};
}

int GridGroup::Columns() const {
  if (columns > 0) return columns;
  const float room = GetNode().GetRect()->Width() - Both(padding, Axis::X);
  constexpr float rounding = 0.01f;
  return std::max(1, ToInt((room + spacing.x + rounding) / (cell.x + spacing.x)));
}

float GridGroup::Used(Axis axis) const {
  int count = 0;
  EachPlaced(GetNode(), [&](Node&) { ++count; });
  const int perLine = Columns();
  const int cells = axis == Axis::X ? std::min(perLine, count) : (count + perLine - 1) / perLine;
  return static_cast<float>(cells) * (Part(cell, axis) + Part(spacing, axis)) -
         (cells ? Part(spacing, axis) : 0);
}

float GridGroup::Preferred(Axis axis) const { return Both(padding, axis) + Used(axis); }

void GridGroup::Arrange(Axis axis) {
  const float room = Length(GetNode(), axis) - Both(padding, axis);
  const float start = (axis == Axis::X ? padding.left : padding.top) + Push(align, axis, room - Used(axis));
  const float distance = Part(cell, axis) + Part(spacing, axis);
  int index = 0;
  EachPlaced(GetNode(), [&](Node& child) {
    const int place = axis == Axis::X ? index % Columns() : index / Columns();
    ++index;
    SetLength(child, axis, Part(cell, axis));
    Layouts::Arrange(child, axis, true);
    SetPlace(child, axis, start + static_cast<float>(place) * distance);
  });
}

Layout::Watched SizeFitter::Watch() const {
  return {width * 1.0f, height * 1.0f, width ? Layouts::Preferred(GetNode(), Axis::X).value_or(0) : 0,
          height ? Layouts::Preferred(GetNode(), Axis::Y).value_or(0) : 0};
}

Layouts::Layouts(Scene& scene) {
  scene.OnPhase(Scene::Phase::Layout, [this] { Run(); });
}

float Layouts::Wanted(const Node& node, Axis axis, bool controlled) {
  const auto fitter = node.Get<SizeFitter>();
  if (controlled || (fitter && fitter->Fits(axis))) {
    if (auto length = Preferred(node, axis)) return *length;
  }
  return Length(node, axis);
}

void Layouts::Arrange(Node& node, Axis axis, bool sized) {
  if (!sized) SetLength(node, axis, Wanted(node, axis, false));
  if (auto group = node.Get<LayoutGroup>(); group && group->IsEnabled()) group->Arrange(axis);
  if (axis == Axis::X) return;
  for (auto& layout : node.GetAll<Layout>()) {
    layout->changed = false;
    layout->seen = layout->Watch();
  }
}

void Layouts::Arrange(Node& top) {
  // Heights of texts depend on their widths.
  Arrange(top, Axis::X, false);
  Arrange(top, Axis::Y, false);
}

/// Whether nothing around a layout may follow its size.
bool Layouts::IsTop(const Node& node) {
  const Node* parent = node.Parent();
  return !parent || !parent->GetRect() || !parent->Get<Layout>();
}

void Layouts::Rebuild(Node& node) {
  node.Visit(true, [&](Node& n) {
    if (n.GetRect() && n.Get<Layout>() && (&n == &node || IsTop(n))) Arrange(n);
  });
}

void Layouts::Run() {
  constexpr int rounds = 4;  // a layout may change the size of another that isn't its child
  bool idle = false;
  for (int round = 0; round < rounds && !idle; ++round) {
    idle = true;
    for (std::size_t i = 0; i < shown.size(); ++i) {
      if (!shown[i] || !shown[i]->IsAlive() || !shown[i]->GetNode().GetRect()) continue;
      if (!shown[i]->changed && (round > 0 || shown[i]->Watch() == shown[i]->seen)) continue;
      Node* top = &shown[i]->GetNode();
      while (!IsTop(*top)) top = top->Parent();
      Arrange(*top);
      idle = false;
    }
  }
  std::erase(shown, nullptr);
}

}  // namespace Engine
