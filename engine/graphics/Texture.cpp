#include "engine/graphics/Texture.hpp"

#include <GLES2/gl2.h>
#include <algorithm>
#include <bit>
#include <cstring>
#include <mutex>
#include <utility>

namespace Engine {
namespace {

std::mutex destroyedLock;
std::vector<GLuint> destroyed;

/// Old devices reduce only pictures whose sides are powers of two.
bool Reducible(int width, int height) {
  static const bool anySize = [] {
    auto* names = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    return names && std::strstr(names, "GL_OES_texture_npot");
  }();
  return anySize || (std::has_single_bit(static_cast<unsigned>(width)) &&
                     std::has_single_bit(static_cast<unsigned>(height)));
}

}  // namespace

Texture::Texture(Bitmap bitmap, bool withSmaller)
    : width(bitmap.width),
      height(bitmap.height),
      smaller(withSmaller),
      pixels(std::move(bitmap.pixels)),
      changedTo(height) {}

// Luminance and alpha both hold the coverage: the page then draws like a white, premultiplied picture.
Texture::Texture(int w, int h)
    : width(w),
      height(h),
      bytesPerPixel(2),
      pixels(static_cast<std::size_t>(w) * static_cast<std::size_t>(h) * 2),
      changedTo(h) {}

Texture::~Texture() {
  if (!id) return;
  std::lock_guard hold(destroyedLock);
  destroyed.push_back(id);
}

void Texture::Collect() {
  std::lock_guard hold(destroyedLock);
  if (destroyed.empty()) return;
  glDeleteTextures(static_cast<GLsizei>(destroyed.size()), destroyed.data());
  destroyed.clear();
}

void Texture::Write(int left, int top, int w, int h, std::span<const std::uint8_t> coverage) {
  for (int y = 0; y < h; ++y) {
    auto* to = &pixels[(static_cast<std::size_t>(top + y) * static_cast<std::size_t>(width) +
                        static_cast<std::size_t>(left)) *
                       2];
    auto* from = &coverage[static_cast<std::size_t>(y) * static_cast<std::size_t>(w)];
    for (int x = 0; x < w; ++x) to[2 * x] = to[2 * x + 1] = from[x];
  }
  bool clean = changedFrom == changedTo;
  changedFrom = clean ? top : std::min(changedFrom, top);
  changedTo = clean ? top + h : std::max(changedTo, top + h);
}

void Texture::Use() {
  bool fresh = id == 0;
  if (fresh) glGenTextures(1, &id);
  glBindTexture(GL_TEXTURE_2D, id);
  if (fresh || changedFrom != changedTo) Upload();
}

void Texture::Upload() {
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  if (bytesPerPixel == 2 && changedTo - changedFrom < height) {
    auto* rows = &pixels[static_cast<std::size_t>(changedFrom) * static_cast<std::size_t>(width) * 2];
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, changedFrom, width, changedTo - changedFrom, GL_LUMINANCE_ALPHA,
                    GL_UNSIGNED_BYTE, rows);
    changedFrom = changedTo = 0;
    return;
  }
  GLenum format = bytesPerPixel == 2 ? GL_LUMINANCE_ALPHA : GL_RGBA;
  glTexImage2D(GL_TEXTURE_2D, 0, static_cast<GLint>(format), width, height, 0, format, GL_UNSIGNED_BYTE,
               pixels.data());
  bool reduced = smaller && Reducible(width, height);
  if (reduced) glGenerateMipmap(GL_TEXTURE_2D);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, reduced ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  changedFrom = changedTo = 0;
  if (bytesPerPixel == 4) std::vector<std::uint8_t>().swap(pixels);
}

}  // namespace Engine
