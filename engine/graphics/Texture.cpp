#include "engine/graphics/Texture.hpp"

#include <GLES2/gl2.h>
#include <algorithm>
#include <atomic>
#include <bit>
#include <cstring>
#include <mutex>
#include <semaphore>
#include <stdexcept>
#include <utility>

#include "engine/core/Immortal.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Unpacking.hpp"

namespace Engine {
namespace {

std::mutex destroyedLock;
Immortal<std::vector<GLuint>> destroyed;

/// Old devices reduce only pictures whose sides are powers of two.
bool Reducible(int width, int height) {
  static const bool anySize = [] {
    auto* names = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    return names && std::strstr(names, "GL_OES_texture_npot");
  }();
  return anySize || (std::has_single_bit(static_cast<unsigned>(width)) &&
                     std::has_single_bit(static_cast<unsigned>(height)));
}

int CheckedSide(int side) {
  if (side < 0 || side > 1 << 14) throw std::invalid_argument("no texture has such a size");
  return side;
}

}  // namespace

Texture::Texture(Bitmap bitmap, bool withSmaller)
    : width(bitmap.width), height(bitmap.height), smaller(withSmaller), content(Study(std::move(bitmap))) {}

Texture::Texture(int w, int h, std::function<Bitmap()> make)
    : width(w), height(h), smaller(true), coming(std::async(Unpacking::when, [w, h, make = std::move(make)] {
        static std::counting_semaphore<> workers(4);
        workers.acquire();
        Content made;
        try {
          made = Study(make());
        } catch (const std::runtime_error& e) {
          Log::Error(std::string("a picture can't be shown: ") + e.what());
          made = Study(Bitmap(w, h));
        }
        workers.release();
        return made;
      })) {}

Texture::Texture(int w, int h)
    : width(w),
      height(h),
      coverage(true),
      content{std::vector<std::uint8_t>(static_cast<std::size_t>(CheckedSide(w)) *
                                        static_cast<std::size_t>(CheckedSide(h)) * 2),
              false,
              {}} {}

Texture::~Texture() {
  if (!id) return;
  std::lock_guard hold(destroyedLock);
  destroyed.value.push_back(id);
}

const Texture::Content& Texture::Ready() const {
  if (coming.valid()) content = coming.get();
  return content;
}

Texture::Content Texture::Study(Bitmap bitmap) {
  const auto& pixels = bitmap.pixels;
  std::size_t alpha = 3;
  while (alpha < pixels.size() && pixels[alpha] == 255) alpha += 4;
  const bool opaque = alpha >= pixels.size();
  std::vector<Piece> visible;
  if (!opaque) visible = FindVisible(bitmap);
  return {std::move(bitmap.pixels), opaque, std::move(visible)};
}

std::vector<Texture::Piece> Texture::FindVisible(const Bitmap& bitmap) {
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

void Texture::Collect() {
  std::lock_guard hold(destroyedLock);
  if (destroyed.value.empty()) return;
  glDeleteTextures(static_cast<GLsizei>(destroyed.value.size()), destroyed.value.data());
  destroyed.value.clear();
}

void Texture::Write(int left, int top, int w, int h, std::span<const std::uint8_t> values) {
  // Luminance and alpha both hold the coverage: the page then draws like a white, premultiplied picture.
  Update update{left, top, w, h, {}};
  update.pixels.reserve(values.size() * 2);
  for (std::uint8_t value : values) update.pixels.insert(update.pixels.end(), 2, value);
  updates.push_back(std::move(update));
  version = NextVersion();
}

std::uint64_t Texture::NextVersion() {
  static std::atomic<std::uint64_t> last = 0;
  return ++last;
}

void Texture::Use(unsigned reducing) {
  if (id) {
    glBindTexture(GL_TEXTURE_2D, id);
  } else {
    Create();
  }
  if (!updates.empty()) SendUpdates();
  // Choosing among reduced copies costs time for each pixel, even where the whole picture is taken.
  if (!smaller) reducing = GL_LINEAR;
  if (reducing == filter) return;
  filter = reducing;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, static_cast<GLint>(filter));
}

void Texture::SendUpdates() {
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  for (auto& p : updates)
    glTexSubImage2D(GL_TEXTURE_2D, 0, p.left, p.top, p.width, p.height, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE,
                    p.pixels.data());
  updates.clear();
}

void Texture::Create() {
  Ready();
  glGenTextures(1, &id);
  glBindTexture(GL_TEXTURE_2D, id);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  GLenum format = coverage ? GL_LUMINANCE_ALPHA : GL_RGBA;
  glTexImage2D(GL_TEXTURE_2D, 0, static_cast<GLint>(format), width, height, 0, format, GL_UNSIGNED_BYTE,
               content.pixels.data());
  smaller &= Reducible(width, height);
  if (smaller) glGenerateMipmap(GL_TEXTURE_2D);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  std::vector<std::uint8_t>().swap(content.pixels);
}

}  // namespace Engine
