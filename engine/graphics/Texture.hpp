#pragma once
#include <cstdint>
#include <functional>
#include <future>
#include <span>
#include <vector>

#include "engine/graphics/Bitmap.hpp"

namespace Engine {

/// Pixels for the graphics processor. Can be created and destroyed on any thread; they are uploaded when
/// first drawn.
class Texture {
 public:
  /// With `smaller`, it gets mipmaps, for pictures that are drawn much smaller than they are.
  explicit Texture(Bitmap bitmap, bool smaller = true);
  /// The same, but another thread makes the pixels meanwhile. Whoever draws it first waits for them; when
  /// they fail, which is logged, it stays invisible.
  Texture(int width, int height, std::function<Bitmap()> make);
  /// An empty page of coverage, as of letters, to be filled piece by piece.
  Texture(int width, int height);
  ~Texture();
  Texture(const Texture&) = delete;

  int Width() const { return width; }
  int Height() const { return height; }
  /// Whether nothing shows through it anywhere.
  bool IsOpaque() const { return Ready().opaque; }
  /// Another number for whatever it shows: no two textures ever have the same.
  std::uint64_t Version() const { return version; }
  /// Writes into a page of coverage; `top` counts from the page's first row.
  void Write(int left, int top, int w, int h, std::span<const std::uint8_t> coverage);

  /// Upright pieces that hold all that can be seen of a large picture with empty regions, from 0 to 1 with
  /// the first row at 0; none when it is best drawn whole.
  struct Piece {
    float left, top, right, bottom;
  };
  const std::vector<Piece>& VisiblePieces() const { return Ready().visible; }

  /// For the painter: makes it the one drawn with. Where it is shown smaller than it is, it goes through that
  /// filter of the driver.
  void Use(unsigned reducing);
  /// For the painter: frees what was destroyed since.
  static void Collect();

 private:
  struct Content {
    std::vector<std::uint8_t> pixels;  // until they have travelled
    bool opaque = false;
    std::vector<Piece> visible;
  };
  static Content Study(Bitmap bitmap);
  static std::vector<Piece> FindVisible(const Bitmap& bitmap);
  const Content& Ready() const;
  static std::uint64_t NextVersion();
  void Create();
  void SendUpdates();

  struct Update {
    int left, top, width, height;
    std::vector<std::uint8_t> pixels;
  };
  int width, height;
  bool coverage = false, smaller = false;
  unsigned filter = 0;  // that it was last used with
  std::uint64_t version = NextVersion();
  mutable Content content;
  mutable std::future<Content> coming;
  std::vector<Update> updates;  // written since the last use
  unsigned id = 0;
};

}  // namespace Engine
