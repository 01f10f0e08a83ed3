#pragma once
#include <array>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

struct Insets {
  float left = 0, right = 0, top = 0, bottom = 0;
  bool operator==(const Insets&) const = default;
};

/// A component that sizes or places interface nodes. It does so at the end of a frame in which something
/// changed: the children, a text, a size, or a field of its own.
class Layout : public Component {
 public:
  enum class Axis { X, Y };

 protected:
  using Watched = std::array<float, 14>;
  /// All values that count, in any order, to see when one changes.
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

/// Children of one size in lines of equal length, the first at the upper left.
class GridGroup final : public LayoutGroup {
 public:
  Vec2 cell{100, 100}, spacing;
  int columns = 0;  // 0: as many as the width holds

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
