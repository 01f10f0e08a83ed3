#pragma once
#include <array>
#include <functional>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

struct Insets {
  float left = 0, right = 0, top = 0, bottom = 0;
  bool operator==(const Insets&) const = default;
};

class Label;

/// A component that sizes or places interface nodes. It does so at the end of a frame in which something
/// changed: the children, a text, a size, or a field of its own.
class Layout : public Component {
 public:
  enum class Axis { X, Y };

 protected:
  using Settings = std::array<float, 11>;
  /// All fields that count, in any order, to see when one changes.
  virtual Settings Read() const = 0;
  /// Calls `visit` with the nodes whose own texts decide about sizes.
  virtual void VisitMeasured(const std::function<void(Node&)>& visit) const = 0;

  void Shown() override;
  void Hidden() override;
  void ChildrenChanged() override { changed = true; }
  void SizeChanged() override { changed = true; }

 private:
  friend class Layouts;
  /// A text, and the size that it preferred when it was laid out.
  struct Text {
    Ref<Label> label;
    Vec2 size;
  };
  static Vec2 Measure(Label& label);
  bool IsStale() const;
  void Settle();

  Settings seen{};
  std::vector<Text> texts;
  bool changed = true;
};

/// Places the shown children of its node in rows or columns, in their order. They hang on the upper left
/// corner then, so their anchored positions count from there.
class LayoutGroup : public Layout {
 public:
  Insets padding;
  /// Where the children stand in space left over: from 0, 0 (left, bottom) to 1, 1 (right, top).
  Vec2 align{0, 1};

 protected:
  friend class Layouts;
  virtual float Preferred(Axis axis) const = 0;
  virtual void Arrange(Axis axis) = 0;
};

/// Children in one line.
class LineGroup : public LayoutGroup {
 public:
  float spacing = 0;
  /// Whether a child gets its preferred size instead of its own: that of its text or layout group. Across the
  /// line it never gets more than there is, and all there is when it prefers none.
  bool controlsWidth = false, controlsHeight = false;

 protected:
  explicit LineGroup(Axis a) : along(a) {}
  Settings Read() const override;
  void VisitMeasured(const std::function<void(Node&)>& visit) const override;
  float Preferred(Axis axis) const override;
  void Arrange(Axis axis) override;

 private:
  const Axis along;
};

class VerticalGroup final : public LineGroup {
 public:
  VerticalGroup() : LineGroup(Axis::Y) {}
};

class HorizontalGroup final : public LineGroup {
 public:
  HorizontalGroup() : LineGroup(Axis::X) {}
};

/// Children of one size in lines of equal length, the first at the upper left.
class GridGroup final : public LayoutGroup {
 public:
  Vec2 cell{100, 100}, spacing;
  int columns = 0;  // 0: as many as the width holds

 protected:
  Settings Read() const override;
  void VisitMeasured(const std::function<void(Node&)>& visit) const override;
  float Preferred(Axis axis) const override;
  void Arrange(Axis axis) override;

 private:
  int Columns() const;
  float Used(Axis axis) const;
};

/// Gives its node the preferred size of its layout group or text.
class SizeFitter final : public Layout {
 public:
  bool width = false, height = true;
  bool Fits(Axis axis) const { return IsEnabled() && (axis == Axis::X ? width : height); }

 protected:
  Settings Read() const override;
  void VisitMeasured(const std::function<void(Node&)>& visit) const override;
};

}  // namespace Engine
