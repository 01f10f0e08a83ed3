#include "tools/pack/Drawing.hpp"

#include <algorithm>
#include <cmath>
#include <librsvg/rsvg.h>
#include <memory>
#include <stdexcept>

#include "tools/pack/Freed.hpp"

namespace Pack {
namespace {

using Handle = std::unique_ptr<RsvgHandle, Freed<g_object_unref>>;
using Surface = std::unique_ptr<cairo_surface_t, Freed<cairo_surface_destroy>>;
using Context = std::unique_ptr<cairo_t, Freed<cairo_destroy>>;

void Require(bool worked, GError* error) {
  if (worked) return;
  std::string why = error ? error->message : "it can't be drawn";
  g_clear_error(&error);
  throw std::runtime_error(why);
}

/// Cairo keeps blue first.
Engine::Bitmap ToBitmap(cairo_surface_t* surface) {
  cairo_surface_flush(surface);
  Engine::Bitmap bitmap(cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface));
  const std::uint8_t* from = cairo_image_surface_get_data(surface);
  auto stride = static_cast<std::size_t>(cairo_image_surface_get_stride(surface));
  auto width = static_cast<std::size_t>(bitmap.width), height = static_cast<std::size_t>(bitmap.height);
  for (std::size_t y = 0; y < height; ++y)
    for (std::size_t x = 0; x < width; ++x) {
      const std::uint8_t* pixel = from + y * stride + 4 * x;
      std::uint8_t* to = &bitmap.pixels[4 * (y * width + x)];
      to[0] = pixel[2], to[1] = pixel[1], to[2] = pixel[0], to[3] = pixel[3];
    }
  return bitmap;
}

/// Smooth shades change a little from pixel to pixel and hardly pack. Where nobody sees the difference, a
/// pixel takes the colour of the one to its left or above it.
void Calm(Engine::Bitmap& bitmap) {
  constexpr int unseen = 2;
  const auto alike = [](int a, int b) { return std::abs(a - b) <= unseen; };
  const std::size_t row = 4 * static_cast<std::size_t>(bitmap.width);
  for (std::size_t i = row; i < bitmap.pixels.size(); i += 4)
    for (const std::size_t back : {std::size_t{4}, row}) {
      std::uint8_t *pixel = &bitmap.pixels[i], *beside = pixel - back;
      if (pixel[3] != beside[3] || !std::equal(pixel, pixel + 3, beside, alike)) continue;
      std::copy_n(beside, 3, pixel);
      break;
    }
}

}  // namespace

std::vector<Drawing> Drawing::List(const rapidjson::Value& fromScript) {
  std::vector<Drawing> drawings;
  if (!fromScript.IsArray()) return drawings;
  for (auto& entry : fromScript.GetArray()) {
    Drawing& drawing = drawings.emplace_back();
    drawing.name = entry["name"].GetString();
    drawing.svg = entry["svg"].GetString();
    drawing.scale = entry["scale"].GetFloat();
    for (rapidjson::SizeType i = 0; i < 4; ++i) drawing.border[i] = entry["border"][i].GetFloat();
    for (rapidjson::SizeType i = 0; i < 2; ++i) drawing.pivot[i] = entry["pivot"][i].GetFloat();
  }
  return drawings;
}

Engine::Bitmap Drawing::Rasterise() const {
  GError* error = nullptr;
  Handle handle(rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error));
  Require(handle != nullptr, error);
  double width = 0, height = 0;
  Require(
      rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) && width >= 1 && height >= 1,
      nullptr);
  double w = std::round(width * scale), h = std::round(height * scale);
  Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, static_cast<int>(w), static_cast<int>(h)));
  Context context(cairo_create(surface.get()));
  RsvgRectangle area{0, 0, w, h};
  Require(rsvg_handle_render_document(handle.get(), context.get(), &area, &error), error);
  Engine::Bitmap bitmap = ToBitmap(surface.get());
  Calm(bitmap);
  return bitmap;
}

}  // namespace Pack
