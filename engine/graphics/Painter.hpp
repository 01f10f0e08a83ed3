#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "engine/core/Geometry.hpp"
#include "engine/graphics/DrawnTiles.hpp"

namespace Engine {

class KeptFrame;
class Texture;

/// Draws a frame with few calls to the graphics processor. Shapes with the same texture and mask are drawn
/// together, also when others were drawn between them, as long as these don't overlap. Without a graphics
/// card, only what has changed since the last frame is drawn.
///
/// Shapes are given in the coordinates set by Place.
class Painter {
 public:
  Painter();
  ~Painter();
  Painter(const Painter&) = delete;

  /// Begins a frame in `view`, in pixels of the window; the rest of the window gets the colour of the bars.
  void Begin(const Box& view);
  Color bars{0, 0, 0, 1};
  /// Whether all pictures of this frame are there. If not, they are fetched until this thread has used so
  /// much processor time; then also those that may be shown next.
  bool Fetch(double until);
  /// Finishes the frame, and waits for whatever isn't there.
  void End();

  /// Sets the transformation of the following shapes to the Screen.
  void Place(const Affine& toScreen);
  Affine Placed() const { return {{xx, xy, 0}, {yx, yy, 0}, {0, 0, 1}, {atX, atY, 0}}; }
  /// Multiplies the alpha of the following shapes.
  void SetAlpha(float a) { alpha = a; }
  /// Pixels to a unit of the Screen.
  float PixelsPerUnit() const { return sharpness; }
  /// From the present coordinates to the Screen.
  Vec2 ToScreen(Vec2 p) const { return {xx * p.x + yx * p.y + atX, xy * p.x + yy * p.y + atY}; }

  struct Corner {
    Vec2 place;
    Vec2 texel;  // of the texture, from 0 to 1, its first row at 0
  };
  using Quad = std::array<Corner, 4>;  // round the shape, in either direction
  /// An axis-aligned rectangle; the y of `textureArea` counts from the texture's first row.
  static Quad QuadOf(const Box& area, const Box& textureArea);
  /// Without a texture the shape is filled with the colour.
  void Draw(const std::shared_ptr<Texture>& texture, const Quad& quad, Color color);
  void Fill(const Box& area, Color color) { Draw(nullptr, QuadOf(area, {}), color); }
  /// The same in coordinates of the Screen, whatever Place set, to match pixels exactly.
  void DrawOnScreen(const std::shared_ptr<Texture>& texture, const Quad& quad, Color color);
  /// Whether an area is at least partly visible.
  bool Sees(const Box& area) const;
  /// Whether an area is upright on the Screen, and so large that its pixels cost more than some further
  /// shapes.
  bool IsLarge(const Box& area) const;

  /// Clips the following shapes to a rectangle, within the current one. Returns that, to be restored.
  Box Limit(const Box& area);
  Box CurrentLimit() const { return limit; }
  void RestoreLimit(const Box& before) { limit = before; }

  /// Shapes drawn between OpenMask and CloseMask stay invisible, and make up the mask of the following ones.
  /// Masks nest; EndMask ends the innermost.
  void OpenMask();
  void CloseMask();
  void EndMask();
  /// Draws what follows outside of the masks in force.
  void SetOutside(bool on) { outside = on; }
  /// Suspends all masks; returns them, to be restored.
  struct Mask {
    std::uint32_t number = 0;
    Box around;  // its shapes
  };
  using Masks = std::vector<Mask>;
  Masks NoMasks() { return std::exchange(masks, {}); }
  void RestoreMasks(Masks before) { masks = std::move(before); }

  /// Shapes that can be drawn again when what they show is gone.
  class Afterglow;
  /// Notes the following shapes and masks until EndNote. Notes nest.
  void Note(Afterglow& glow);
  void EndNote();
  void Repeat(const Afterglow& glow, float strength);

  /// How many pixels a call may cover that draws from several textures at once; otherwise the graphics
  /// processor decides.
  void LimitMixing(float pixels) { mixing = pixels; }

  /// Has the next frame drawn whole, also where nothing has changed.
  void Refresh();

  struct Counts {
    int draws = 0, vertices = 0;
  };
  /// Those of the last complete frame.
  Counts Count() const { return last; }

 private:
  struct Vertex {
    float x, y, u, v;
    std::uint32_t color;
    float unit;  // which of its batch's textures
  };
  struct Program {
    unsigned id;
    int middle;  // where its code keeps the Screen's
  };
  static Program Link(const char* fragmentCode);
  struct Batch;
  void Emit(const std::shared_ptr<Texture>& texture, const std::array<Vertex, 4>& corners);
  void EmitCut(const std::shared_ptr<Texture>& texture, const std::array<Vertex, 4>& corners);
  /// The first batch from `earliest` on that a shape can join; a new one when there is none.
  std::size_t FindBatch(const std::shared_ptr<Texture>& texture, std::size_t earliest, float pixels);
  /// Whether nothing of what was drawn before can be seen any more.
  bool HidesAll(Texture& texture, const std::array<Vertex, 4>& corners) const;
  void Forget();
  void Empty();
  Box ToPixels(const Box& onScreen) const;
  /// Stands for all that decides about a shape's pixels.
  std::uint64_t LooksOf(const Texture& texture, const std::array<Vertex, 4>& corners) const;
  /// Leaves out the shapes that the last frame already shows.
  void LeaveOutKept();
  bool IsReduced(const Texture& texture, const std::array<Vertex, 4>& corners) const;
  static bool IsOpaque(Texture& texture, const Vertex& corner);
  Batch& AddBatch();
  /// `last`: the frame holds no further shapes.
  void Flush(bool last = false);
  void Run(const Batch& batch, std::size_t firstIndex);

  float xx = 1, xy = 0, yx = 0, yy = 1, atX = 0, atY = 0;  // images of the axes, and of the origin
  float alpha = 1, sharpness = 1;
  Box limit, view;
  bool outside = false, shaping = false;
  Masks masks;  // those in force, innermost last
  std::uint32_t maskNumber = 0;

  std::vector<Vertex> vertices;
  std::vector<std::uint16_t> indices;
  std::vector<std::unique_ptr<Batch>> batches;  // the first `used` are of this frame
  std::size_t used = 0;
  std::vector<std::vector<std::size_t>>
      ofMask;        // the batches' places by the innermost mask's number; 0: none
  DrawnTiles tiles;  // by the batches' places, from 1
  Counts counts, last;
  std::optional<float> mixing;
  float mostMixed = 0;
  bool software = false;
  std::unique_ptr<KeptFrame> kept;  // only without a graphics card

  Afterglow* noting = nullptr;
  std::shared_ptr<Texture> white;
  const Program colorProgram, mixedProgram, maskProgram;
  unsigned buffer = 0, indexBuffer = 0;
};

class Painter::Afterglow {
  friend Painter;
  enum class Kind { Shape, OpenMask, CloseMask, EndMask };
  struct Step {
    Kind kind = Kind::Shape;
    std::shared_ptr<Texture> texture;
    std::array<Vertex, 4> corners;
    bool isMasked = false;
    bool outside = false;
  };
  void Add(const Step& step) {
    steps.push_back(step);
    if (around) around->Add(step);
  }
  std::vector<Step> steps;
  Afterglow* around = nullptr;  // only while it is noted
};

}  // namespace Engine
