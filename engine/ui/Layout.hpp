#pragma once
#include <array>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

struct Insets {
  float left = 0, right = 0, top = 0, bottom = 0;
  bool operator==(const Insets&) const = default;
};

/// A component that sizes or positions interface nodes. It runs at the end of each frame in which the
/// children, a text, a size or one of its own fields changed.
class Layout : public Component {
 public:
  enum class Axis { X, Y };

 protected:
  using Watched = std::array<float, 14>;
  /// All settings of the layout, in any order, to detect changes.
  virtual Watched Watch() const = 0;

  void Shown() override;
  void Hidden() override;
  void ChildrenChanged() override { changed = true; }
  void SizeChanged() override { changed = true; }

 private:
  friend class Layouts;
  Watched seen{};
  bool changed = true;
};

/// Arranges the active children of its node in rows or columns. It anchors them to the upper left corner, so
/// their anchored positions count from there.
class LayoutGroup : public Layout {
 public:
  Insets padding;
  /// Alignment of the children if there is room left: from 0, 0 (left, bottom) to 1, 1 (right, top).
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
  /// Whether children get their preferred size, that of their text or layout group, instead of their own.
  /// Across the line it is at most the available size, which children without a preferred size get.
  bool controlsWidth = false, controlsHeight = false;

 protected:
  explicit LineGroup(Axis a) : along(a) {}
  Watched Watch() const override;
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

/// Children of equal size in a grid, the first at the upper left.
class GridGroup final : public LayoutGroup {
 public:
  Vec2 cell{100, 100}, spacing;
  int columns = 0;  // 0: as many as fit the width

 protected:
  Watched Watch() const override;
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
  Watched Watch() const override;
};

}  // namespace Engine
