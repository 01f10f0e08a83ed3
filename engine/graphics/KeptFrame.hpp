#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

/// The picture of the last frame, cut into tiles. Only those are drawn anew whose shapes have changed. For
/// machines without a graphics card, where every pixel costs the processor.
///
/// All areas are in pixels of the window.
class KeptFrame {
 public:
  KeptFrame();
  ~KeptFrame();
  KeptFrame(const KeptFrame&) = delete;
  /// Whether the driver has what this takes.
  static bool IsPossible();

  /// What is drawn from now on goes into this picture, until End copies it to the window.
  void Begin(const Box& view);
  /// Announces a shape, in the order in which they lie over each other. `looks` stands for all that decides
  /// about its pixels.
  void Add(const Box& area, std::uint64_t looks);
  /// Takes back what was announced in this frame.
  void Forget();
  /// Empties the tiles that have changed, and protects the others. While shapes are still to come, all have.
  void Open(bool complete);
  /// Whether any tile of the area has changed.
  bool IsOpen(const Box& area) const;
  void End();

  /// Has the next frame drawn whole.
  void Refresh() { before.clear(); }

 private:
  struct Range {
    std::size_t left, right, from, to;  // ends included
  };
  Range TilesOf(const Box& area) const;
  void Resize(int newWidth, int newHeight);
  void ClearOpen() const;

  static constexpr int side = 32;
  Box view;
  int width = 0, height = 0;
  std::size_t across = 0, up = 0;
  std::vector<std::uint64_t> before, now;  // what the shapes of each tile add up to
  std::vector<char> open;                  // in this frame, once that is known
  unsigned frame = 0, colors = 0, depths = 0;
};

}  // namespace Engine
