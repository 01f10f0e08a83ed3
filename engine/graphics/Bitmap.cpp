/*
 * Reads and flips premultiplied pixels in memory and writes them as PNG, which wants colours that
 * aren't premultiplied. Save writes what ToPng returns.
 */
#include "engine/graphics/Bitmap.hpp"

#include <algorithm>
#include <fstream>
#include <png.h>
#include <stdexcept>

namespace Engine {

std::array<int, 4> Bitmap::At(int x, int y) const {
  const std::uint8_t* p = &pixels.at(
      (static_cast<std::size_t>(y) * static_cast<std::size_t>(width) + static_cast<std::size_t>(x)) * 4);
  return {p[0], p[1], p[2], p[3]};
}

void Bitmap::FlipVertically() {
  auto row = static_cast<std::ptrdiff_t>(width) * 4;
  // The middle row of an odd height stays in place.
  for (std::ptrdiff_t top = 0, bottom = height - 1; top < bottom; ++top, --bottom)
    std::swap_ranges(pixels.begin() + top * row, pixels.begin() + (top + 1) * row,
                     pixels.begin() + bottom * row);
}

std::string Bitmap::ToPng() const {
  // Works on a copy, since the bitmap itself must stay premultiplied.
  std::vector<std::uint8_t> plain = pixels;
  // Divides by alpha, rounded to nearest: colour 64 at alpha 128 gives (64 * 255 + 64) / 128 =
  // 128. Alpha 0 is left alone, as it can't divide, and a colour above its alpha is capped at 255.
  for (std::size_t i = 0; i + 3 < plain.size(); i += 4)
    for (std::size_t c = 0; c < 3 && plain[i + 3] > 0; ++c)
      plain[i + c] =
          static_cast<std::uint8_t>(std::min(255, (plain[i + c] * 255 + plain[i + 3] / 2) / plain[i + 3]));
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(width);
  image.height = static_cast<png_uint_32>(height);
  image.format = PNG_FORMAT_RGBA;
  image.flags = PNG_IMAGE_FLAG_FAST;
  // Room for the largest possible result; the call then sets `size` to what it used.
  std::string bytes(PNG_IMAGE_PNG_SIZE_MAX(image), '\0');
  png_alloc_size_t size = bytes.size();
  if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, plain.data(), 0, nullptr))
    throw std::runtime_error(std::string("can't make a PNG: ") + image.message);
  bytes.resize(size);
  return bytes;
}

void Bitmap::Save(const std::string& path) const {
  std::ofstream file(path, std::ios::binary);
  file << ToPng();
  // A failed open or write leaves the stream in a failed state, so this one check covers both.
  if (!file.flush()) throw std::runtime_error("can't write " + path);
}

}  // namespace Engine
