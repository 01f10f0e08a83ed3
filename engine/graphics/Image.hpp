#pragma once
#include <memory>

#include "engine/graphics/Graphic.hpp"
#include "engine/graphics/Picture.hpp"

namespace Engine {

/// A picture in the interface; without a picture, a plain coloured rectangle.
class Image : public Graphic {
 public:
  enum class Mode {
    Stretch,  // fills the rectangle; the picture's borders keep their size
    Tile,     // copies side by side
    Bar,      // as Stretch, but only a part of it is visible, from one side
    Radial,   // only a sector, as on a clock
  };
  enum class Side { Left, Top, Right, Bottom };

  std::shared_ptr<Picture> picture;
  Mode mode = Mode::Stretch;
  bool keepsShape = false;  // keeps the picture's proportions, centred in the rectangle
  float fill = 1;           // of Bar and Radial: how much is shown, from 0 to 1
  Side fillFrom = Side::Left;
  bool clockwise = true;

  /// Gives the node the picture's own size.
  void TakePictureSize();

  void Draw(Painter& painter) override;
  float PreferredWidth() override { return picture ? picture->size.x : 0; }
  float PreferredHeight() override { return picture ? picture->size.y : 0; }

 private:
  Box Area() const;
  void DrawBar(Painter& painter, const Box& area) const;
  void DrawSector(Painter& painter, const Box& area) const;
};

}  // namespace Engine
