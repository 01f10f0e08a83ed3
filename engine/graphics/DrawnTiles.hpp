#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

/// Remembers for each small tile of the Screen which step of the frame last drew there.
class DrawnTiles {
 public:
  DrawnTiles() : steps(static_cast<std::size_t>(across * up)) {}
  void Clear() { steps.assign(steps.size(), 0); }
  /// The last step that drew to any tile of the area; 0: none did.
  std::uint16_t Last(const Box& area) const;
  void Mark(const Box& area, std::uint16_t step);

 private:
  static constexpr int side = 8;                // in units of the Screen
  static constexpr int across = 135, up = 300;  // as high as it gets
  struct Range {
    std::size_t left, right, from, to;  // ends included
    explicit Range(const Box& area);
  };
  std::vector<std::uint16_t> steps;
};

}  // namespace Engine
