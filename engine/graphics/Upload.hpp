#pragma once
#include <cstdint>
#include <vector>

#include "engine/graphics/Bitmap.hpp"

namespace Engine {

/// A picture on its way to the driver, and what the painter wants to know of it. All of that takes time, so
/// large pictures are studied beside the frames, and sent there or in pieces.
class Upload {
 public:
  /// With `withSmaller`, it gets copies for where it is drawn smaller than it is.
  Upload(Bitmap picture, bool withSmaller);

  /// An upright part, from 0 to 1 with the first row at 0.
  struct Piece {
    float left, top, right, bottom;
  };
  bool isOpaque;  // nothing shows through it anywhere
  /// Holds all that can be seen of a large picture; none when it is best drawn whole.
  std::vector<Piece> visible;

  /// Lets the driver set memory aside, which takes long for large ones.
  void MakeRoom();
  /// Sends a piece that takes about half a millisecond.
  void Send();
  bool IsDone() const { return levels.empty(); }
  unsigned Id() const { return id; }
  bool HasSmaller() const { return hasSmaller; }

  /// A texture of the driver, to be filled.
  static unsigned Create(unsigned filter);

 private:
  static bool IsOpaque(const Bitmap& bitmap);
  static std::vector<Piece> FindVisible(const Bitmap& bitmap);
  static Bitmap Half(const Bitmap& whole);

  bool hasSmaller;
  std::vector<Bitmap> levels;  // the picture, then copies of half the size each
  std::size_t level = 0;       // the next to send, from
  int row = 0;                 // this one on
  unsigned id = 0;
};

}  // namespace Engine
