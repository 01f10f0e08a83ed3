#include "engine/graphics/Upload.hpp"

#include <GLES2/gl2.h>
#include <algorithm>
#include <bit>
#include <cstring>
#include <utility>

namespace Engine {
namespace {

/// Old devices reduce only pictures whose sides are powers of two.
bool Reducible(int width, int height) {
  static const bool anySize = [] {
    auto* names = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    return names && std::strstr(names, "GL_OES_texture_npot");
  }();
  return anySize || (std::has_single_bit(static_cast<unsigned>(width)) &&
                     std::has_single_bit(static_cast<unsigned>(height)));
}

/// The mean of four pixels, two of whose bytes are reckoned at once.
std::uint32_t Mean(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d) {
  constexpr std::uint32_t half = 0x00ff00ff, round = 0x00020002;
  const std::uint32_t low = (a & half) + (b & half) + (c & half) + (d & half) + round;
  const std::uint32_t high = (a >> 8 & half) + (b >> 8 & half) + (c >> 8 & half) + (d >> 8 & half) + round;
  return (low >> 2 & half) | (high >> 2 & half) << 8;
}

/// Halves `count` pixels of two rows.
void Halve(const std::uint8_t* upper, const std::uint8_t* lower, std::size_t next, std::uint8_t* to,
           int count) {
  const auto pixel = [](const std::uint8_t* at) {
    std::uint32_t value;
    std::memcpy(&value, at, 4);
    return value;
  };
  for (int i = 0; i < count; ++i, upper += 8, lower += 8, to += 4) {
    const std::uint32_t mean = Mean(pixel(upper), pixel(upper + next), pixel(lower), pixel(lower + next));
    std::memcpy(to, &mean, 4);
  }
}

}  // namespace

Upload::Upload(Bitmap picture, bool withSmaller) : isOpaque(IsOpaque(picture)), hasSmaller(withSmaller) {
  if (!isOpaque) visible = FindVisible(picture);
  levels.push_back(std::move(picture));
  while (withSmaller && levels.back().width * levels.back().height > 1) levels.push_back(Half(levels.back()));
}

bool Upload::IsOpaque(const Bitmap& bitmap) {
  const auto& pixels = bitmap.pixels;
  std::size_t alpha = 3;
  while (alpha < pixels.size() && pixels[alpha] == 255) alpha += 4;
  return alpha >= pixels.size();
}

/// Where a side is odd, its middle pixels are left out, so that nothing moves by more than half of one.
Bitmap Upload::Half(const Bitmap& whole) {
  Bitmap half(std::max(1, whole.width / 2), std::max(1, whole.height / 2));
  const auto row = [](const Bitmap& of, int y) {
    return 4ul * static_cast<std::size_t>(of.width) * static_cast<std::size_t>(y);
  };
  const auto skipped = [](int side, int at) { return side > 1 && side % 2 == 1 && at >= side / 4 ? 1 : 0; };
  const int middle = whole.width % 2 == 1 && whole.width > 1 ? half.width / 2 : half.width;
  const std::size_t next = whole.width > 1 ? 4 : 0;
  for (int y = 0; y < half.height; ++y) {
    const int from = 2 * y + skipped(whole.height, y);
    const std::uint8_t* upper = &whole.pixels[row(whole, from)];
    const std::uint8_t* lower = &whole.pixels[row(whole, std::min(from + 1, whole.height - 1))];
    std::uint8_t* to = &half.pixels[row(half, y)];
    Halve(upper, lower, next, to, middle);
    const int right = 8 * middle + 4;
    if (middle < half.width) Halve(upper + right, lower + right, next, to + 4 * middle, half.width - middle);
  }
  return half;
}

unsigned Upload::Create(unsigned filter) {
  GLuint id = 0;
  glGenTextures(1, &id);
  glBindTexture(GL_TEXTURE_2D, id);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  // By this the driver knows at once for how many copies it needs room.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, static_cast<GLint>(filter));
  return id;
}

void Upload::MakeRoom() {
  hasSmaller &= Reducible(levels[0].width, levels[0].height);
  if (!hasSmaller) levels.resize(1);
  id = Create(hasSmaller ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
  GLint depth = 0;
  for (const Bitmap& one : levels)
    glTexImage2D(GL_TEXTURE_2D, depth++, GL_RGBA, one.width, one.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 nullptr);
}

void Upload::Send() {
  constexpr int size = 1 << 20;
  if (id) {
    glBindTexture(GL_TEXTURE_2D, id);
  } else {
    MakeRoom();
  }
  const Bitmap& from = levels[level];
  const auto depth = static_cast<GLint>(level);
  const int rows = std::min(from.height - row, std::max(1, size / (4 * from.width)));
  glTexSubImage2D(GL_TEXTURE_2D, depth, 0, row, from.width, rows, GL_RGBA, GL_UNSIGNED_BYTE,
                  &from.pixels[4 * static_cast<std::size_t>(from.width) * static_cast<std::size_t>(row)]);
  row += rows;
  if (row < from.height) return;
  row = 0;
  if (++level == levels.size()) levels.clear();
}

std::vector<Upload::Piece> Upload::FindVisible(const Bitmap& bitmap) {
  const auto& [width, height, pixels] = bitmap;
  std::vector<Piece> visible;
  constexpr int side = 64, margin = 8;  // reduced copies take their colours from around
  const int across = width / side, up = height / side;
  if (across < 4 || up < 4) return visible;
  const auto isEmpty = [&](int column, int row) {
    const int right = column == across - 1 ? width : std::min(width, (column + 1) * side + margin);
    const int bottom = row == up - 1 ? height : std::min(height, (row + 1) * side + margin);
    for (int y = std::max(0, row * side - margin); y < bottom; ++y)
      for (int x = std::max(0, column * side - margin); x < right; ++x)
        if (pixels[(static_cast<std::size_t>(y) * width + x) * 4 + 3] != 0) return false;
    return true;
  };
  // Runs of cells that aren't empty; one that stands exactly below another makes that longer.
  const auto edge = [](int cell, int count, int length) {
    return cell == count ? 1 : static_cast<float>(cell * side) / static_cast<float>(length);
  };
  std::size_t above = 0;
  for (int row = 0; row < up; ++row) {
    const std::size_t first = visible.size();
    for (int column = 0; column < across; ++column) {
      if (isEmpty(column, row)) continue;
      const int start = column;
      while (column + 1 < across && !isEmpty(column + 1, row)) ++column;
      visible.push_back({edge(start, across, width), edge(row, up, height), edge(column + 1, across, width),
                         edge(row + 1, up, height)});
    }
    const auto same = [](const Piece& a, const Piece& b) { return a.left == b.left && a.right == b.right; };
    if (first > above && std::equal(visible.begin() + above, visible.begin() + first, visible.begin() + first,
                                    visible.end(), same)) {
      for (std::size_t i = above; i < first; ++i) visible[i].bottom = edge(row + 1, up, height);
      visible.resize(first);
    } else {
      above = first;
    }
  }
  if (visible.size() == 1 && visible[0].right - visible[0].left == 1 &&
      visible[0].bottom - visible[0].top == 1)
    visible.clear();
  return visible;
}

}  // namespace Engine
