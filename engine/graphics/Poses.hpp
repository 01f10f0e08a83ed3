#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

/// The arrangement of a figure's parts at each moment of a clip. Figures of one kind share it; each has its
/// own pictures and its own current moment.
struct Poses {
  struct Part {
    std::uint8_t number = 0;   // by which a figure hides it
    std::uint8_t picture = 0;  // of the figure's own
    Color color;
    template <class A>
    void Fields(A& a) {
      a(number, picture, color.r, color.g, color.b, color.a);
    }
  };
  /// From the picture's joint to the figure's feet, in canvas units.
  struct Place {
    Vec2 x{1, 0}, y{0, 1}, at;  // the images of the axes, and of the joint
    float alpha = 1;
    template <class A>
    void Fields(A& a) {
      a(x.x, x.y, y.x, y.y, at.x, at.y, alpha);
    }
  };
  std::vector<Part> parts;    // those farthest away first
  std::vector<Place> places;  // of every part at the first moment, then at the next …

  std::size_t Moments() const { return parts.empty() ? 0 : places.size() / parts.size(); }
  template <class A>
  void Fields(A& a) {
    a(parts, places);
  }
};

}  // namespace Engine
